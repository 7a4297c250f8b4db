using Orvane.Manager;

namespace Orvane.Home;

/// <summary>A house in the town that leads to its view.</summary>
public sealed class HomeDoor : Component
{
    public enum TransitionType
    {
        Gacha = 0,
        Dojo = 1,
        Smith = 2,
        Shop = 3,
    }

    [Inject(Optional = true)]
    ViewManager? viewManager;

    [Inject(Optional = true)]
    DialogManager? dialogManager;

    public TransitionType type;

    ViewInfo View =>
        new(
            type switch
            {
                TransitionType.Gacha => typeof(Gacha.GachaView),
                TransitionType.Dojo => typeof(Dojo.DojoView),
                TransitionType.Smith => typeof(Smith.SmithView),
                _ => typeof(Shop.ShopView),
            }
        );

    protected override void OnStarted() => Need<AddAction>().OnTapAction(OnTapAction);

    void OnTapAction()
    {
        if (type == TransitionType.Smith && !PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked)
        {
            dialogManager?.TellSmithyOpener();
            return;
        }
        MediaManager.I.PlaySE("se_decision_normal");
        viewManager?.ChangeView(View);
    }
}
