/*
 * Provides the pictures shared by menus: abilities, skills, rarities, roles, sale marks and stat
 * growth. Abilities and skills are open-ended, so SpriteAtlas loads them by a path made from their
 * icon number. The others are small fixed sets, read into fields at construction and chosen by a
 * switch.
 */
using Orvane.Model.Master;
using static Orvane.UI.IconSkin;

namespace Orvane;

/// <summary>Built-in pictures of one folder, by name.</summary>
public sealed class SpriteAtlas(string folder)
{
    /// <summary>
    /// Loads by path at each call and keeps nothing itself. Folder "Texture/Icon/Skill" and name
    /// "tex_skill_12" give "Texture/Icon/Skill/tex_skill_12".
    /// </summary>
    public Sprite? GetSprite(string name) => Resources.Load<Sprite>($"{folder}/{name}");
}

public sealed class AbilityIcon : SOSingletonBase<AbilityIcon>
{
    public const string FOLDER = "Texture/Icon/Ability",
        FILE = "tex_ability_{0}";

    /// <summary>
    /// The atlas stands for a folder, so a new picture with a fitting name is found without a
    /// change here.
    /// </summary>
    public SpriteAtlas spriteAtlas = new(FOLDER);

    /// <param name="id">The icon number of an ability's row.</param>
    public Sprite? Get(int id) => spriteAtlas.GetSprite(string.Format(FILE, id));
}

public sealed class SkillIcon : SOSingletonBase<SkillIcon>
{
    public const string FOLDER = "Texture/Icon/Skill",
        FILE = "tex_skill_{0}";

    public SpriteAtlas spriteAtlas = new(FOLDER);

    /// <param name="id">The icon number of a skill's row.</param>
    public Sprite? Get(int id) => spriteAtlas.GetSprite(string.Format(FILE, id));
}

public sealed class RarityIcon : SOSingletonBase<RarityIcon>
{
    /// <summary>
    /// Two separate objects filled from the same pieces, so large and small show the same letters
    /// until one is given others.
    /// </summary>
    public RaritySprites large = new(),
        small = new();

    public RaritySprites Large => large;
    public RaritySprites Small => small;
}

public sealed class RaritySprites
{
    public Sprite? SS = Of("Rarity/SS"),
        S = Of("Rarity/S"),
        A = Of("Rarity/A"),
        B = Of("Rarity/B"),
        C = Of("Rarity/C");

    /// <summary>
    /// Null for a value outside the five rarities.
    /// </summary>
    public Sprite? Get(Rarity rare) =>
        rare switch
        {
            Rarity.C => C,
            Rarity.B => B,
            Rarity.A => A,
            Rarity.S => S,
            Rarity.Ss => SS,
            _ => null,
        };
}

public sealed class RoleIcon : SOSingletonBase<RoleIcon>
{
    public RoleSprites large = new(),
        small = new();

    public RoleSprites Large => large;
    public RoleSprites Small => small;
}

public sealed class RoleSprites
{
    /// <summary>
    /// Get numbers these 1 to 4 in the order of the fields.
    /// </summary>
    public Sprite? attacker = Of("Role/Attacker"),
        defender = Of("Role/Defender"),
        jammer = Of("Role/Jammer"),
        supporter = Of("Role/Supporter");

    /// <summary>Not in the order of the master data's role numbers, where supporters come third.</summary>
    public Sprite? Get(int role) =>
        role switch
        {
            1 => attacker,
            2 => defender,
            3 => jammer,
            4 => supporter,
            _ => null,
        };
}

/// <summary>The shop's sale marks.</summary>
public sealed class ShopRibbonIcon : SOSingletonBase<ShopRibbonIcon>
{
    /// <summary>
    /// Both use the same type, so the initializers here decide which of them shows badges and which
    /// ribbons.
    /// </summary>
    public ShopRibbonSprites badge = new() { sale_one = Of("Sale/Badge1"), sale_two = Of("Sale/Badge2") },
        ribbon = new() { sale_one = Of("Sale/Ribbon1"), sale_two = Of("Sale/Ribbon2") };

    public ShopRibbonSprites Badge => badge;
    public ShopRibbonSprites Ribbon => ribbon;
}

public sealed class ShopRibbonSprites
{
    /// <summary>
    /// Null until the owner fills them, unlike the other holders, which fill their own fields.
    /// </summary>
    public Sprite? sale_one,
        sale_two;

    public Sprite? Get(ShopRibbon ribbonType) =>
        ribbonType switch
        {
            ShopRibbon.Sale => sale_one,
            ShopRibbon.Sale2 => sale_two,
            _ => null,
        };
}

/// <summary>How much a stat grows.</summary>
public sealed class StatusPromotionIcon : SOSingletonBase<StatusPromotionIcon>
{
    public Sprite? high = Of("Promotion/High"),
        middle = Of("Promotion/Middle"),
        low = Of("Promotion/Low");

    /// <summary>
    /// The higher bound must come first, since 5 also satisfies the second arm. So 4 and above is
    /// high, 1 to 3 middle, and zero or less low.
    /// </summary>
    public Sprite? Get(int promote) =>
        promote switch
        {
            >= 4 => high,
            >= 1 => middle,
            _ => low,
        };
}
