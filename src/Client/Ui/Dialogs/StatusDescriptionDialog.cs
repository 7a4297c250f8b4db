using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>Explains what each stat does.</summary>
[DialogManifest("StatusDescriptionDialog")]
public sealed class StatusDescriptionDialog : DialogBase<StatusDescriptionDialog, Unit, Unit>
{
    static readonly (string Stat, string Meaning)[] lines =
    [
        ("腕力", "剣や斧など、多くの武器のダメージが増える"),
        ("体力", "武器で受けるダメージが減る"),
        ("器用さ", "銃・小剣・弓のダメージと技の命中が上がる"),
        ("素早さ", "先に動き、技をかわしやすくなる"),
        ("知力", "術で与えるダメージが増える"),
        ("精神", "術で受けるダメージと、状態異常が減る"),
        ("愛", "回復の効き目が上がる"),
        ("魅力", "状態異常を与えやすくなる"),
    ];

    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<StatusDescriptionDialog>("能力値について", d =>
            [
                Frame.Inset([
                    .. lines.Select(line =>
                        Stack
                            .Row(Theme.Gap, Label.Heading(line.Stat).Sized(110, 40), Label.Remark(line.Meaning).Sized(360, 40).Growing())
                            .GameObject
                    ),
                ]),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart() => closeButton.OnClick(() => Close(Unit.Default));
}
