using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>What a composition has made.</summary>
[DialogManifest("Smith/SmithCompositionResultDialog")]
public sealed class SmithCompositionResultDialog : DialogBase<SmithCompositionResultDialog, SmithCompositionResultDialog.Argument>
{
    public sealed class Argument
    {
        public int CompositionResult,
            ItemId;
        public string CompositionName = "";

        /// <summary>Runs after the dialog has closed.</summary>
        public Action? Prepare;
    }

    [Inject]
    SmithThumbnails thumbnails = null!;

    public RectTransform thumbnailRect = null!;
    public RichTextFormat materialName = null!;
    public Text count = null!;
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SmithCompositionResultDialog>("合成完了", d =>
            [
                Stack.Free("Picture", SmithScenery.Light(Skin.Rays, Theme.Gold, 280), d.thumbnailRect = SmithThumbnails.Place()).High(160),
                d.materialName = Label.Body().Formatted("「{0}」ができました。"),
                Frame.Inset(Row.Pair("合成した数", out d.count)),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        thumbnails.ShowMaterial(argument.ItemId, thumbnailRect);
        materialName.SetStrings(argument.CompositionName);
        count.Value = $"{argument.CompositionResult}";
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    protected override void OnClosed() => Arg.Prepare?.Invoke();

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        var material = EquipmentMaterialContainer.Array[^1];
        callback(
            new()
            {
                CompositionResult = 3,
                CompositionName = material.name,
                ItemId = material.id,
            }
        );
    }
}
