/*
 * Covers the screen by movement: a closing hole, a sliding picture or an animator's states. The
 * base class calls InitLoadingView and then ShowLoadingView, and later HideLoadingView. The shown
 * callback moves the state on to Show, which ends WaitForShown; the hidden callback lets the
 * manager destroy the overlay. A hide can come before the show has finished, so each view stops
 * its running tween or tasks before it starts to leave.
 */
using System.Collections;
using System.Numerics;

namespace Orvane.Manager;

/// <summary>A black sheet with a hole that closes around the middle of the screen and opens again.</summary>
public sealed class PinholeLoadingView : LoadingViewAbstract
{
    static readonly ShaderProperty radius = "_PinHoleRadius",
        center = "_PinHoleCenter",
        resolution = "_PinHoleResolution";

    public RawImage sheet = null!;
    public GameObject loadingObject = null!,
        blockObject = null!;

    /// <summary>The hole reaches the corners of the screen, whatever its shape.</summary>
    float OpenRadius => sheet.Rect.Size.Length() / 2 + 2;

    protected override void InitLoadingView() => loadingObject.SetActive(false);

    protected override void ShowLoadingView(Action shownCallback)
    {
        GameObject.SetActive(true);
        blockObject.SetActive(true);
        // The radius changes all the time, so the sheet gets a material of its own and the one it
        // came with stays as it was.
        sheet.Material = new Material(sheet.Material!);
        var size = sheet.Rect.Size;
        sheet.Material.Set(resolution, new Vector4(size, 0, 0));
        sheet.Material.Set(center, new Vector4(size / 2, 0, 0));
        // For a sheet of 1920 by 1080 half the diagonal is about 1101.5, so the hole starts at
        // about 1103.5, just beyond the corners.
        sheet.Material.Set(radius, OpenRadius);
        Play(OpenRadius, 0)
            .OnCompleted(() =>
            {
                loadingObject.SetActive(true);
                shownCallback();
            });
    }

    protected override void HideLoadingView(Action hiddenCallback)
    {
        loadingObject.SetActive(false);
        Play(0, OpenRadius)
            .OnCompleted(() =>
            {
                hiddenCallback();
                blockObject.SetActive(false);
            });
    }

    Tween Play(float from, float to)
    {
        // A closing that is still running would otherwise write the same radius as the opening.
        this.KillTweens();
        return this.TweenValue(from, to, SystemDefine.PINHOLE_TIME, value => sheet.Material!.Set(radius, value)).Unscaled();
    }
}

/// <summary>A wide picture slides over the screen from the left and on to the right.</summary>
public class WipeLoadingView : LoadingViewAbstract
{
    public const float DURATION = 0.2f;

    public RectTransform wipeImageRect = null!;
    protected float startPositionX,
        finishPositionX;

    protected override void InitLoadingView()
    {
        // With a picture 2400 wide and a screen of 1920, half is 1200 + 960 = 2160. At -2160 the
        // picture's right edge lies at -960, the left edge of the screen; at 2160 it has just left
        // on the right.
        float half = wipeImageRect.SizeDelta.X * 0.5f + Screen.Width / 2;
        (startPositionX, finishPositionX) = (-half, half);
        wipeImageRect.LocalPosition = new Vector3(startPositionX, 0, 0);
    }

    protected override void ShowLoadingView(Action shownCallback)
    {
        GameObject.SetActive(true);
        wipeImageRect.MoveXTo(0, DURATION).Eased(Ease.Linear).Unscaled().OnCompleted(shownCallback);
    }

    protected override void HideLoadingView(Action hiddenCallback)
    {
        // An unfinished slide to 0 would pull against the slide to the right.
        wipeImageRect.KillTweens();
        wipeImageRect.MoveXTo(finishPositionX, DURATION).Eased(Ease.Linear).Unscaled().OnCompleted(hiddenCallback);
    }
}

/// <summary>The wipe with the battle's curtain.</summary>
public sealed class BattleLoadingView : WipeLoadingView
{
    /// <summary>
    /// Only switches the object on; the slides are started by ShowLoadingView and HideLoadingView.
    /// </summary>
    [EventOperation]
    public void StartFadeout() => GameObject.SetActive(true);
}

/// <summary>An overlay whose animator has states for showing and hiding.</summary>
public abstract class AnimatedLoadingView : LoadingViewAbstract
{
    public Animator anim = null!;

    /// <summary>Starts a state and calls back when it has played to its end.</summary>
    protected IEnumerator PlayAnim(string trigger, Action? callback)
    {
        // A trigger left over from an interrupted animation could lead the animator into the wrong
        // state.
        anim.ResetTriggers();
        anim.SetTrigger(trigger);
        // The animator takes up the trigger in its next update. Read at once, the time would be
        // that of the previous state, which may have ended already.
        yield return null;
        OnAnimStarted();
        yield return WaitForAnim(anim);
        callback?.Invoke();
    }

    protected virtual void OnAnimStarted() { }

    protected static IEnumerator WaitForAnim(Animator animator)
    {
        // A normalized time of 1 is one full pass, so a looping state also ends the wait after its
        // first round.
        while (animator.GetCurrentState().NormalizedTime < 1)
            yield return null;
    }
}

/// <summary>Paper diamonds close one after another.</summary>
public sealed class RhombusLoadingView : AnimatedLoadingView
{
    bool isOut = true;

    protected override void InitLoadingView() => GameObject.SetActive(true);

    protected override void ShowLoadingView(Action shownCallback)
    {
        isOut = false;
        StartTask(PlayAnim("In", () =>
            {
                shownCallback();
                // Once a hide has begun, starting the loop would reset the "Out" trigger.
                if (!isOut)
                    StartTask(PlayAnim("Loop", null));
            }));
    }

    protected override void HideLoadingView(Action hiddenCallback)
    {
        isOut = true;
        // Drops a pending "In" task, so neither its shown callback nor the loop can follow "Out".
        StopTasks();
        StartTask(PlayAnim("Out", hiddenCallback));
    }
}

/// <summary>Covers the screen with a random poster.</summary>
public sealed class DiamondLoadingView : AnimatedLoadingView
{
    public Image image = null!;
    public GameObject loadingImage = null!;

    protected override void InitLoadingView()
    {
        GameObject.SetActive(true);
        // The poster stays unseen until OnAnimStarted, when the animation has control of it.
        image.Enabled = false;
        loadingImage.SetActive(false);
    }

    protected override void OnAnimStarted() => image.Enabled = true;

    protected override void ShowLoadingView(Action shownCallback) =>
        TransitionPictures.Load(sprite =>
        {
            // The picture may arrive after the overlay was destroyed or told to hide; the entry
            // animation must not start then.
            if (!this.IsAlive() || IsHiding)
                return;
            // Without a sprite the image keeps what it has and the animation still runs, so the
            // shown callback comes and nobody waits forever.
            if (sprite != null)
                (image.Sprite, image.Color) = (sprite, Color.White);
            StartTask(PlayAnim("LoadingAnimation", () =>
                {
                    loadingImage.SetActive(true);
                    shownCallback();
                }));
        });

    protected override void HideLoadingView(Action hiddenCallback)
    {
        loadingImage.SetActive(false);
        StopTasks();
        StartTask(PlayAnim("LoadingOutAnimation", hiddenCallback));
    }
}
