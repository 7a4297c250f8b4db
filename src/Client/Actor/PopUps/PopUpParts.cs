using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>A number of up to five digits.</summary>
public sealed class Damage : Component
{
    static readonly Dictionary<string, string> colorDic = new()
    {
        ["Damage"] = "#FFFFFF",
        ["DeadDamage"] = "#FF3C55",
        ["Heal"] = "#5BFF24",
    };

    /// <summary>The first digit first.</summary>
    public Text[] numList = [];

    public void SetDamage(int damage, bool isDead) => Setup(damage, colorDic[isDead ? "DeadDamage" : "Damage"]);

    public void SetHeal(int heal) => Setup(Math.Abs(heal), colorDic["Heal"]);

    public void Setup(int num, string color)
    {
        string digits = num.ToString();
        for (int i = 0; i < numList.Length; i++)
        {
            numList[i].GameObject.SetActive(i < digits.Length);
            if (i < digits.Length)
                numList[i].Value = $"<color={color}>{digits[i]}</color>";
        }
    }
}

/// <summary>Names a state that has begun, and starts its effects on the actor.</summary>
public sealed class DamageStatus : Component
{
    public Text text = null!;

    Transform charaTransform = null!;

    public void SetEffect(int id, Transform charaTransform)
    {
        this.charaTransform = charaTransform;
        if (SpecialEffectContainer.Get(id) is not { } spEffect)
            return;
        (text.Value, text.Color) = (spEffect.text_pop, ColorUtils.GetRGBAColor(spEffect.text_color + "FF"));
        text.OutlineColor = IsDark(text.Color) ? Theme.Cream : Theme.PlumDark;
        Need<KeptOnScreen>().margin.X = text.PreferredWidth / 2 + KeptOnScreen.AIR;
        PlayEffect(spEffect.ignition_effect_id);
        PlayEffect(spEffect.enchantment_effect_id);
    }

    static bool IsDark(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B < 0.56f;

    public void PlayEffect(string effName)
    {
        if (string.IsNullOrEmpty(effName))
            return;
        var actor = charaTransform;
        AssetBundleManager.I.Take<GameObject>(actor, BattleConstant.STATUS_EFFECT_EXTERNAL_PATH + effName, effName, template =>
        {
            if (template == null)
                return;
            // Status effects loop by default; this one plays once.
            var effect = actor.Need<ActorAttachment>().Attach(template, effName, Vector3.Zero);
            effect.GetOrAdd<OneShotAnimation>().target = effect.GetInChildren<ParticleSystem>(true)?.GameObject ?? effect;
        });
    }
}

/// <summary>The attribute that hit a weakness or a resistance.</summary>
public sealed class DamageAttribute : Component
{
    public Image icon = null!;

    /// <summary>In the order of the attributes.</summary>
    public List<Sprite> sprites = [];

    public Sprite GetSprite(int attribute) => sprites[attribute - 1];

    public void SetIcon(int attribute) => icon.Sprite = GetSprite(attribute);
}

/// <summary>The name of a skill over the one who uses it.</summary>
public sealed class BattleUIPopUp : AnimatorBase
{
    const float LEAST_WIDTH = 120,
        ENDS = 64,
        HEIGHT = 46,
        LINE = 34;

    public Text popup = null!;

    /// <summary>Whether it lies below a face, which further lines must not reach.</summary>
    public bool isBelow;

    public void SetText(string text)
    {
        popup.Value = text;
        float width = MathF.Max(LEAST_WIDTH, popup.PreferredWidth + ENDS);
        int more = text.Count('\n');
        var ribbon = popup.Transform.Parent!.Sized(width, HEIGHT + LINE * more);
        if (isBelow && more > 1)
            ribbon.LocalPosition = ribbon.LocalPosition with { Y = -LINE * (more - 1) / 2 };
        Need<KeptOnScreen>().margin.X = width / 2 + KeptOnScreen.AIR;
        SetupFinishEvent();
    }
}

/// <summary>An enemy's name. It stays away while the enemy's numbers and marks still rise.</summary>
public sealed class BattleEnemyName : Component
{
    const float LINE = 30,
        SPACE = 14;

    public Text label = null!;

    BattleUIDamage? popUps;

    KeptOnScreen Keeper => Need<KeptOnScreen>();

    public void Setup(string name, BattleUIDamage? popUps)
    {
        label.Value = name;
        this.popUps = popUps;
        Keeper.margin.X = label.PreferredWidth / 2 + KeptOnScreen.AIR;
        OnLateUpdate();
    }

    protected override void OnLateUpdate() => label.Enabled = popUps is not { IsShowing: true };

    /// <summary>Where enemies stand close together, the upper one's name makes room.</summary>
    public static void Separate(IEnumerable<BattleEnemyName> names)
    {
        List<(BattleEnemyName Name, Vector3 Place)> lower = [];
        foreach (var name in names.OrderBy(name => name.Keeper.Place(out _)?.Y))
        {
            var place = name.Keeper.Place(out _) ?? default;
            foreach (var (other, under) in lower.OrderBy(entry => entry.Place.Y))
            {
                float width = (name.label.PreferredWidth + other.label.PreferredWidth) / 2 + SPACE;
                if (MathF.Abs(place.X - under.X) < width && MathF.Abs(place.Y - under.Y) < LINE)
                    place.Y = under.Y + LINE;
            }
            name.Keeper.Raise(place.Y - (name.Keeper.Place(out _)?.Y ?? 0));
            lower.Add((name, place));
        }
    }
}
