using System.Collections;
using Orvane.Storyloom;
using R3;

namespace Orvane.Manager;

/// <summary>Invisible: it is the current overlay while the companion overlay covers the screen, and counts as shown once that does.</summary>
public sealed class SimpleLoadingView : LoadingViewAbstract
{
    protected override void InitLoadingView() => GameObject.SetActive(true);

    protected override void ShowLoadingView(Action shownCallback) => RunTied(WaitForCompanion(shownCallback));

    static IEnumerator WaitForCompanion(Action shownCallback)
    {
        while (LoadingViewManager.I.DummyView.Alive() is { IsShow: false })
            yield return null;
        shownCallback();
    }

    protected override void HideLoadingView(Action hiddenCallback) => hiddenCallback();
}

/// <summary>Shows a sign; showing and hiding take one frame each.</summary>
public abstract class SignLoadingView : LoadingViewAbstract
{
    protected override void InitLoadingView() { }

    protected override void ShowLoadingView(Action shownCallback)
    {
        GameObject.SetActive(true);
        Observable.NextFrame().Subscribe(_ => shownCallback()).AddTo(this);
    }

    protected override void HideLoadingView(Action hiddenCallback) => Observable.NextFrame().Subscribe(_ => hiddenCallback()).AddTo(this);
}

/// <summary>A sign that something is under way. It goes while an error dialog waits for the player.</summary>
public sealed class WaitingSign : Component
{
    public GameObject tag = null!;

    protected override void OnUpdate() => tag.SetActive(!LoadingViewManager.I.IsBelowError);
}

/// <summary>Shown during requests.</summary>
public sealed class NetworkLoadingView : SignLoadingView;

/// <summary>Shown during short loads.</summary>
public sealed class IconAnimationLoadingView : SignLoadingView;

/// <summary>A black cover that fades in and out. The first one of the process is shown at once.</summary>
public sealed class FadeLoadingView : LoadingViewAbstract
{
    static bool isFirstTime = true;

    public Image cover = null!;

    protected override void InitLoadingView() => GameObject.SetActive(true);

    protected override void ShowLoadingView(Action shownCallback)
    {
        if (isFirstTime)
        {
            isFirstTime = false;
            shownCallback();
            return;
        }
        cover.Color = Color.Clear;
        cover.FadeTo(1, SystemDefine.FADE_TIME).Unscaled().OnCompleted(shownCallback);
    }

    protected override void HideLoadingView(Action hiddenCallback)
    {
        cover.KillTweens();
        cover.FadeTo(0, SystemDefine.FADE_TIME).Unscaled().OnCompleted(hiddenCallback);
    }
}

/// <summary>Freezes the screen on its last frame.</summary>
public sealed class FreezeLoadingView : LoadingViewAbstract
{
    public RawImage image = null!;
    public GameObject blockObject = null!;

    protected override void InitLoadingView() => blockObject.SetActive(false);

    protected override void ShowLoadingView(Action shownCallback)
    {
        var shot = CameraUtil.UICamera?.Get<ScreenShot>();
        if (shot == null)
            Log.Warning("There is no UI camera to freeze; the overlay comes without a picture.");
        shot?.Capture(ScreenShot.Type.Freeze);
        // The screen is covered from the next frame on. A button that is let go in that frame would still be clicked.
        Pointer.Cancel();
        Observable
            .NextFrame()
            .Subscribe(_ =>
            {
                GameObject.SetActive(true);
                blockObject.SetActive(true);
                image.Texture = shot?.FreezeImage;
                image.Enabled = image.Texture != null;
                shownCallback();
            })
            .AddTo(this);
    }

    protected override void HideLoadingView(Action hiddenCallback) =>
        Observable
            .NextFrame()
            .Subscribe(_ =>
            {
                blockObject.SetActive(false);
                hiddenCallback();
                GameObject.SetActive(false);
            })
            .AddTo(this);
}

/// <summary>A dot figure walks over the darkened screen.</summary>
public sealed class DotAnimationLoadingView : LoadingViewAbstract
{
    public const string FIGURES_BUNDLE = "episodescript/loadingdot",
        FIGURES = "LoadingDot";
    const float TIME = 0.2f;

    public Image background = null!;
    public LoadingDot loadingDot = null!;

    protected override void InitLoadingView()
    {
        GameObject.SetActive(true);
        background.Color = background.Color.WithAlpha(0);
    }

    protected override void ShowLoadingView(Action shownCallback)
    {
        background.FadeTo(1, TIME).Unscaled().OnCompleted(shownCallback);
        AssetBundleManager.I.Take(FIGURES_BUNDLE, handle =>
        {
            if (this.IsAlive() && handle.Get<StoryloomLoadDotList>(FIGURES)?.storyloomLoadDotList is { Count: > 0 } figures)
                loadingDot.On(figures[Randomness.Range(0, figures.Count)]);
        });
    }

    protected override void HideLoadingView(Action hiddenCallback)
    {
        background.KillTweens();
        background.FadeTo(0, TIME).Unscaled();
        loadingDot.Off();
        hiddenCallback();
    }
}
