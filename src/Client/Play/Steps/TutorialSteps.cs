using System.Collections;
using Orvane.Battle;
using Orvane.Gacha;
using Orvane.Home;
using Orvane.Title;
using Orvane.Tutorial;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>"follow 11" does by touches what the tutorial asks for, until this step is reached or an error dialog opens.</summary>
sealed class FollowStep : TouchStep
{
    const string TAP = "tap ";

    public override string Name => "follow";
    public override float Limit => 900;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var wanted = (TutorialConstant.Sequence)(int)line.Value(0);
        while (TutorialProgress.Current < wanted && Front.Dialog is not (SystemErrorDialog or NetworkErrorDialog))
        {
            driver.Waiting = $"the tutorial stands at {TutorialProgress.Current}, in {Front.Name}";
            string? step = NextStep();
            // A tap doesn't wait for its target: a tip may cover that at any moment.
            var target =
                step == null ? Offered()
                : step.StartsWith(TAP) ? Finder.Find(new Word(step[TAP.Length..], IsQuoted: false))
                : null;
            if (target != null && Finder.Reach(target) is { } place)
                yield return Touch(line, place);
            else if (step?.StartsWith(TAP) == false)
                yield return driver.Run(step);
            yield return Wait.UnscaledSeconds(PAUSE);
        }
    }

    static GameObject? Offered() =>
        Scenes.Find<TutorialView>() is { } view
            ? view.Offered.Alive()?.GameObject ?? view.GetInChildren<TutorialMessageWindow>()?.GameObject
            : Scenes.Find<StyleGetAnimation>()?.tapArea.GameObject;

    static string? NextStep() =>
        Front.Screen switch
        {
            PlayerNameDialog { inputField.Value: "" } => InputField.Focused == null ? "tap inputField" : "type \"ハル\"",
            PlayerNameDialog => "tap setButton",
            YesNoDialog => "tap yesButton",
            PushInformationNotificationDialog or FirstClearDialog or OKDialog => "tap okButton",
            TitleLogoView => "tap gameStartButton",
            GachaAnimationPane { operateArea.IsLive: true } => "drag OperateArea 0 -300",
            DialogBase dialog when dialog.GetInChildren<NextAction>() != null => "tap EndButton",
            _ => FightStep.NextTouch(),
        };
}
