using Orvane.Manager;
using Orvane.UI;

namespace Orvane;

/// <summary>The picture behind the top dialog; a tap on it counts as the back key where the dialog allows that.</summary>
public sealed class DialogBackground : Component
{
    public StandardButton touchArea = null!;

    public bool Touchable
    {
        set => touchArea.Enabled = value;
    }

    protected override void OnCreated() => touchArea.Silent().OnClick(() => BackActionManager.I.Back());
}
