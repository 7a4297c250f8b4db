using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Asks how many of the next stage to make of one material.</summary>
[DialogManifest("Smith/SmithCompositionExecuteDialog")]
public sealed class SmithCompositionExecuteDialog : DialogBase<SmithCompositionExecuteDialog, SmithCompositionExecuteDialog.Argument>
{
    public sealed class Argument
    {
        public EquipmentMaterial EquipmentMaterial = null!;

        /// <summary>Sends the request for an item id and a count.</summary>
        public Func<int, int, ApiTaskListener>? Synthesize;

        /// <summary>Runs when the result has been closed.</summary>
        public Action? Prepare;
    }

    [Inject]
    DialogManager dialogManager = null!;

    public SmithCompositionExecuteContent content = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SmithCompositionExecuteDialog>("素材合成", d =>
            [d.content = SmithCompositionExecuteContent.Build(), Buttons.YesNo(out d.yesButton, out d.noButton, "合成する", "やめる")]
        );

    protected override void DialogPrepare(Argument argument)
    {
        content.Initialize(UntilClosed, argument.EquipmentMaterial);
        yesButton.Interactable = content.IsPossible;
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(Confirm);
        noButton.OnClick(Close);
    }

    void Confirm()
    {
        var result = new SmithCompositionResultDialog.Argument
        {
            CompositionResult = content.ExecuteItemCount,
            CompositionName = content.NextStage.name,
            ItemId = content.NextStage.id,
            Prepare = Arg.Prepare,
        };
        Arg.Synthesize?.Invoke(Arg.EquipmentMaterial.id, content.ExecuteItemCount)
            .OnSuccess(_ => dialogManager.OpenDialog<SmithCompositionResultDialog, SmithCompositionResultDialog.Argument>(result));
        Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { EquipmentMaterial = EquipmentMaterialContainer.Array[0] });
}
