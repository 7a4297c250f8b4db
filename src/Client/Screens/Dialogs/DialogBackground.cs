using Orvane.Manager;
using Orvane.UI;

namespace Orvane;

/// <summary>The picture behind the top dialog; a tap on it counts as the back key where the dialog allows that.</summary>
public sealed class DialogBackground : Component
{
    public StandardButton touchArea = null!;

    /// <summary>Asked each frame: a dialog may begin to allow it while it is open.</summary>
    public Func<bool> IsTouchable
    {
        get;
        set
        {
            field = value;
            touchArea.Enabled = value();
        }
    } = static () => false;

    protected override void OnUpdate() => touchArea.Enabled = IsTouchable();

    protected override void OnCreated() => touchArea.Silent().OnClick(() => BackActionManager.I.Back());
}
