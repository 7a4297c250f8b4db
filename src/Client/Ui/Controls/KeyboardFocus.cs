using Orvane.Manager;

namespace Orvane.UI;

/// <summary>Gives its field the keyboard whenever the field's dialog comes to the front.</summary>
public sealed class KeyboardFocus : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    bool wasInFront;

    protected override void OnUpdate()
    {
        bool isInFront = dialogManager.CurrentDialog is { TakesTouches: true } front && front == GetInParents<DialogBase>();
        if (isInFront && !wasInFront)
            Need<InputField>().Focus();
        wasInFront = isInFront;
    }
}
