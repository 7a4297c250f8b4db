using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Battle;
using Orvane.Gacha;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Quest;
using Orvane.UI;

namespace Orvane.Tests.Month;

/// <summary>
/// Touches and waits as a patient player does. Unlike the steps of a script, each wait copes with what may come at any moment:
/// help is read, a failed connection is retried, and a way back to the title ends in an <see cref="Interruption"/>.
/// </summary>
sealed class Hands(PlayedGame game, Troubles troubles)
{
    public const double FRAME_SECONDS = 0.1;

    /// <summary>The probabilities of trouble at a touch, at one that pays or receives, and in a frame of a battle.</summary>
    const double TOUCH_RISK = 0.01,
        CONFIRM_RISK = 0.2,
        BATTLE_RISK = 0.0005;

    const float PATIENCE = 60,
        LONGEST_SHOW = 1800;
    const int CALM_FRAMES = 4;

    static RawInput Input => Display.Window.Input;

    /// <summary>Nothing loads, opens or changes.</summary>
    bool IsCalm =>
        Front.HasStarted
        && LoadingViewManager.I.CurrentView == null
        && game.Get<NetworkManager>().IsIdle
        && game.Get<DialogManager>().CurrentDialog is null or { TakesBackKey: true, IsClosing: false };

    public static GameObject? Named(string target) => Finder.Find(new Word(target.Trim('"'), IsQuoted: target.StartsWith('"')));

    public static bool IsUsable(GameObject? thing) =>
        thing is { IsActive: true } && thing.GetInParents<Control>() is not { IsInteractable: false };

    /// <summary>The components of a class that a touch would reach now.</summary>
    public static List<T> InReach<T>()
        where T : Component => [.. Scenes.FindAll<T>().Where(part => Finder.Reach(part.GameObject) != null)];

    public void Tap(string target) => Tap(() => Named(target), target, pays: false);

    public void Tap(Component target) => Tap(() => target.GameObject, target.Name, pays: false);

    /// <summary>A tap that pays or receives something. Most trouble comes here.</summary>
    public void Confirm(string target) => Tap(() => Named(target), target, pays: true);

    public void Confirm(Component target) => Tap(() => target.GameObject, target.Name, pays: true);

    void Tap(Func<GameObject?> find, string name, bool pays)
    {
        Settle();
        Vector2? place = null;
        Until(() => IsCalm && find() is { } thing && IsUsable(thing) && (place = ScrollTo(thing)) != null, $"a touch on {name}");
        // An object that was created in this frame takes input from the next one on.
        Frame();
        if (pays)
            troubles.BeforePaying(CONFIRM_RISK);
        else
            troubles.Risk(TOUCH_RISK);
        Touch(place!.Value);
        Settle();
    }

    /// <summary>Keeps a button down until it is disabled.</summary>
    public void Hold(StandardButton button)
    {
        troubles.BeforePaying(CONFIRM_RISK);
        Input.RecordMove(Finder.Reach(button.GameObject)!.Value);
        Input.RecordButton(true);
        Until(() => !button.Interactable, $"the end of holding {button.Name}", LONGEST_SHOW);
        Input.RecordButton(false);
        Settle();
    }

    public void Back()
    {
        game.Drive("back");
        Settle();
    }

    /// <summary>Waits until the screen has answered.</summary>
    public void Settle()
    {
        int calm = 0;
        Until(() => (calm = IsCalm ? calm + 1 : 0) > CALM_FRAMES, "a calm screen");
    }

    /// <summary>Waits until a screen is in front, closing other dialogs on the way.</summary>
    public T Await<T>()
        where T : Component
    {
        GoOn(() => Frontmost is T, typeof(T).Name);
        return (T)Frontmost!;
    }

    public static Component? Frontmost => Front.Dialog ?? Front.Pane ?? (Component?)Front.View;

    /// <summary>Watches shows, reads stories, fights and closes dialogs, until the condition holds on a calm screen.</summary>
    public void GoOn(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string what = "")
    {
        int calm = 0;
        var (front, since) = (Frontmost, Time.Real);
        Until(
            () =>
            {
                if (Frontmost != front)
                    (front, since) = (Frontmost, Time.Real);
                if (Time.Real - since > PATIENCE && front is not (BattleTopView or Storyloom.StoryloomView))
                    Hang(what);
                calm = IsCalm && isDone() ? calm + 1 : 0;
                if (calm == 0 && IsCalm)
                    Proceed();
                return calm > CALM_FRAMES;
            },
            what,
            LONGEST_SHOW
        );
    }

    /// <summary>The touch that leads on from what is in front, if it needs one.</summary>
    void Proceed()
    {
        switch (Frontmost)
        {
            case Orvane.Home.AssetDownloadConfirmDialog:
                TouchIfReached(Named("downloadButton"));
                break;
            case BattleLoseDialog lost:
                TouchIfReached(lost.closeButton.GameObject);
                break;
            case DialogBase dialog when dialog.OnBack() != null:
                game.Drive("back");
                break;
            case DialogBase result:
                TouchIfReached(result.GetInChildren<NextAction>()?.endBattle.GameObject);
                break;
            case GachaAnimationPane draw when Sight.IsSeen(new Word("SwipeHint", IsQuoted: false)) && draw.operateArea.IsLive:
                game.Drive("drag OperateArea 0 -300");
                break;
            case GachaAnimationPane:
                TouchIfReached(Scenes.Find<StyleGetAnimation>()?.tapArea.GameObject);
                break;
            case Dojo.DojoSkillAwakeningResultPane:
                TouchIfReached(Named("tapArea"));
                break;
            case not null when Storyloom.StoryloomEngine.I is { HasEnded: false } story:
                TouchIfReached(ReadStep.NextTouch(story, answer: 1));
                break;
            case BattleTopView:
                troubles.Risk(BATTLE_RISK);
                if (Scenes.Find<AutoButton>()?.fullButton is { IsOn: false } auto)
                    TouchIfReached(auto.GameObject);
                break;
        }
    }

    void Until(Func<bool> condition, string what, float seconds = PATIENCE)
    {
        for (double end = Time.Real + seconds; ; Frame())
        {
            if (Front.Dialog is NetworkErrorDialog or SystemErrorDialog)
            {
                AnswerError();
                end = Time.Real + seconds;
            }
            else if (Front.Dialog is Help.HelpDialogBase help)
                TouchIfReached(help.button.GameObject);
            else if (Front.Dialog is TrialResetDialog newMonth)
                TouchIfReached(newMonth.okButton.GameObject);
            else if (condition())
                return;
            if (Time.Real > end)
                Hang(what);
        }
    }

    void AnswerError()
    {
        var dialog = Front.Dialog;
        Input.RecordButton(false);
        if (dialog is SystemErrorDialog)
            Assert.True(Finder.FindText("データの更新があります") != null, $"An error that nothing explains:\n{ScreenTree.Write()}");
        bool retries = dialog is NetworkErrorDialog && troubles.Retries();
        game.Drive($"tap {(retries ? "yesButton" : dialog is NetworkErrorDialog ? "noButton" : "okButton")}");
        if (!retries)
            throw new Interruption();
    }

    static void Hang(string what) => Assert.Fail($"Waited in vain for {what}, in {Front.Name}.\n{ScreenTree.Write()}");

    /// <summary>Where a touch reaches the thing. If it is out of sight in a list, the wheel is turned towards it.</summary>
    static Vector2? ScrollTo(GameObject thing)
    {
        if (Finder.Reach(thing) is { } place)
            return place;
        if (thing.GetInParents<ScrollRect>()?.Rect.ToScreen() is { } middle && thing.Rect.ToScreen() is { } hidden)
        {
            Input.RecordMove(middle);
            Input.RecordWheel(Math.Sign(hidden.Y - middle.Y) / 6f);
        }
        return null;
    }

    void TouchIfReached(GameObject? thing)
    {
        if (IsUsable(thing) && Finder.Reach(thing!) is { } place)
            Touch(place);
    }

    void Touch(Vector2 place)
    {
        Input.RecordMove(place);
        Input.RecordButton(true);
        Frame();
        Input.RecordButton(false);
        Frame();
    }

    void Frame() => game.Drive("frames 1");
}
