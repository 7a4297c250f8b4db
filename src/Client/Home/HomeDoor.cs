using Orvane.Manager;

namespace Orvane.Home;

/// <summary>A house in the town that leads to its view. It has a sign once that view is there.</summary>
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

    public TransitionType type;
    public GameObject? sign;

    ViewInfo? View =>
        ScreenDirectory.Find(
            type switch
            {
                TransitionType.Gacha => ScreenDirectory.GACHA,
                TransitionType.Dojo => ScreenDirectory.DOJO,
                TransitionType.Smith => ScreenDirectory.SMITH,
                _ => ScreenDirectory.SHOP,
            }
        );

    protected override void OnStarted()
    {
        sign?.SetActive(View != null);
        if (View != null)
            Need<AddAction>().OnTapAction(OnTapAction);
    }

    void OnTapAction()
    {
        if (View is not { } view || type == TransitionType.Smith && !PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked)
            return;
        MediaManager.I.PlaySE("se_decision_normal");
        viewManager?.ChangeView(view);
    }
}
