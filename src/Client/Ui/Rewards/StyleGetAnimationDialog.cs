using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>The introduction of styles over whatever screen they were won on.</summary>
[DialogManifest("StyleGetAnimationDialog")]
public sealed class StyleGetAnimationDialog : DialogBase<StyleGetAnimationDialog, StyleGetAnimationDialog.Argument>
{
    public sealed class Argument
    {
        public List<StyleReward> Styles = [];
        public Action? OnEnd;
    }

    [Inject]
    StyleGetAnimationFactory factory = null!;

    public RectTransform area = null!;

    StyleGetAnimation? presentation;
    Argument argument = new();

    [Template]
    static GameObject Build() =>
        Frame.FullDialog<StyleGetAnimationDialog>(d => [d.area = Stack.Free("Area").Filling()], animation: static _ => { });

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>The back key skips like a tap, and when a tap can: a plain close would never call OnEnd.</summary>
    public override Action? OnBack() => presentation is { tapArea.IsLive: true } ? presentation.TapAction : static () => { };

    protected override void DialogPrepare(Argument argument)
    {
        this.argument = argument;
        presentation ??= factory.Create(area);
        presentation.Initialize(false);
    }

    protected override void DialogStart() => presentation!.StartAnimation(argument.Styles, () =>
        {
            argument.OnEnd?.Invoke();
            Close();
        });

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Styles =
                [
                    .. StyleContainer
                        .Array.DistinctBy(style => style.rarity)
                        .Select(style => new StyleReward { StyleId = style.id, NewStyle = true }),
                ],
            }
        );
}
