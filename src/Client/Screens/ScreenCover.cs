using Orvane.Network;
using Orvane.UI;

namespace Orvane;

/// <summary>
/// Lies over a screen while something is presented there, or asked of the server. Neither touches nor the back key reach the screen and
/// its bars then, and a new day waits. It goes with the screen.
/// </summary>
public sealed class ScreenCover : TouchArea
{
    /// <summary>For what else depends on it.</summary>
    public Action<bool>? Changed { get; set; }

    internal static ScreenCover Build()
    {
        var cover = GameObject.Ui("Cover").Add<ScreenCover>().Loose().Filling();
        cover.Set(false);
        return cover;
    }

    public void Set(bool isOn) => GameObject.SetActive(isOn);

    /// <summary>Covers the screen for a request. Whoever handles its answer uncovers it; a refusal does so here.</summary>
    public void SetFor(ApiTaskListener request, Action? onRefused = null)
    {
        Set(true);
        request.IfRefusedShowError(() =>
        {
            Set(false);
            onRefused?.Invoke();
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Tell(isOn: true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // The screen may have been left meanwhile.
        Set(false);
        Tell(isOn: false);
    }

    void Tell(bool isOn)
    {
        var view = GetInParents<ViewBase>();
        view?.Header.Alive()?.SetInteractable(!isOn);
        view?.Footer.Alive()?.SetInteractable(!isOn);
        Changed?.Invoke(isOn);
    }
}
