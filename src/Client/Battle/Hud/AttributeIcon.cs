using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>An attack attribute, marked as a weakness or a resistance. It glows when the chosen skill meets that.</summary>
public sealed class AttributeIcon : Component
{
    const float SIZE = 40;

    static readonly Color NORMAL_COL = new(0.55f, 0.5f, 0.55f);

    public Image normal = null!;
    public GameObject weak = null!,
        resist = null!,
        weakEffect = null!,
        resistEffect = null!;

    internal static RowLayout Row(out AttributeIcon[] icons)
    {
        icons =
        [
            .. Enumerable.Range(1, TypeEnum.ElementText.Length).Select(type => Build(AttackAttributeIcon.I.Get((AttackAttribute)type))),
        ];
        return Stack.Row(17, [.. icons]).Wide(BattleDisplayEnemy.WIDTH);
    }

    internal static AttributeIcon Build(Sprite? sprite)
    {
        var icon = Stack.Free("").Sized(SIZE, SIZE).Untouchable().As<AttributeIcon>();
        icon.normal = Images.EmptyIcon(SIZE);
        icon.normal.Sprite = sprite;
        return icon.With(
            icon.weakEffect = Glow(BattleLook.Weak),
            icon.resistEffect = Glow(BattleLook.Resist),
            icon.normal,
            icon.weak = Mark("弱", BattleLook.Weak),
            icon.resist = Mark("耐", BattleLook.Resist)
        );

        static GameObject Glow(Color color) =>
            Skin
                .Glow.Make(Skin.Cursor.Make().Sized(SIZE + 10, SIZE + 10))
                .Tinted(color)
                .Sized(SIZE * 2.2f, SIZE * 2.2f)
                .Animated(new Clip("Pulse").Scale("", (0, 1), (0.4f, 1.12f, Ease.OutSine), (0.8f, 1, Ease.InSine)), isLoop: true)
                .GameObject;

        static GameObject Mark(string text, Color color) =>
            BattleLook.Tag(text, color).Sized(26, 26).At(Pin.BottomRight, -12, -5).GameObject;
    }

    /// <summary>Fills a row of all attributes for one combatant.</summary>
    public static void Show(AttributeIcon[] row, BattleActorAbstract? actor, Skill? skill)
    {
        foreach (var (i, icon) in row.Index())
            icon.Show(actor?.GetResist((AttackAttribute)(i + 1)) ?? 0, isUsed: skill?.attack_attributes.Contains(i + 1) == true);
    }

    public void Show(int resistance, bool isUsed)
    {
        bool isWeak = resistance <= WEAK_POINT,
            isResist = resistance >= RESIST_POINT;
        normal.Color = isWeak || isResist || isUsed ? Color.White : NORMAL_COL;
        weak.SetActive(isWeak);
        resist.SetActive(isResist);
        weakEffect.SetActive(isUsed && isWeak);
        resistEffect.SetActive(isUsed && isResist);
    }
}
