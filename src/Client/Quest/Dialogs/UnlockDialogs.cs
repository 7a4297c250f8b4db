/*
 * Notices for progress in the quests: unlocked contents, new difficulties of an area, and the
 * reset of the trials. DialogPrepare fills the first two from their Argument, while the trial text
 * is fixed in its template. The contents dialog is a question with two callbacks, one for yes and
 * one for closing; the other two are notices whose single action runs on closing.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Announces what the last clear has unlocked, with the areas that opened at the same time, and offers to go to the first.</summary>
[DialogManifest("Quest/ContentsUnlockDialog")]
public sealed class ContentsUnlockDialog : QuestionDialog<ContentsUnlockDialog, ContentsUnlockDialog.Argument>
{
    public sealed class Argument
    {
        public Area[] Areas = [];
        /// <summary>
        /// Must hold at least one entry, because the yes button is named after the first.
        /// </summary>
        public Unlock[] Unlocks = [];
        public Action? YesAction;

        /// <summary>Runs however the dialog is closed.</summary>
        public Action? CloseAction;
    }

    public RichTextFormat contentsNameText = null!;

    [Template]
    static GameObject Build() =>
        Build(
            "コンテンツ解放",
            "行く",
            d =>
                [
                    Images.Emblem(QuestSkin.Key),
                    Label.Body("行けるところが増えました！"),
                    Frame.Inset(d.contentsNameText = QuestParts.Places().Formatted("{0}")),
                ],
            no: "あとで"
        );

    protected override void DialogPrepare(Argument argument)
    {
        // Evaluated lazily, when the join below walks through it.
        var features = argument.Unlocks.Select(unlock =>
            QuestParts.Place(UnlockHelper.GetPlaceName(unlock), UnlockHelper.GetContentsName(unlock))
        );
        // Areas come first, then features. Distinct keeps one line where an opened area and an
        // unlock give the same text.
        contentsNameText.SetStrings(string.Join('\n', argument.Areas.Select(QuestParts.Place).Concat(features).Distinct()));
        // Replaces the template's 行く with the first unlock's place, so the button names where
        // YesAction is meant to lead.
        yesButton.GetInChildren<Text>(true)!.Value = $"{UnlockHelper.GetPlaceName(argument.Unlocks[0])}へ";
    }

    /// <summary>
    /// On yes this runs first, and CloseAction follows once the dialog has closed; on no,
    /// CloseAction runs alone.
    /// </summary>
    protected override void Submit() => Arg.YesAction?.Invoke();

    protected override void OnClosed()
    {
        base.OnClosed();
        Arg.CloseAction?.Invoke();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { Areas = [.. AreaContainer.Array.Take(2)], Unlocks = [.. UnlockContainer.Array.Take(5)] });
}

/// <summary>Names the difficulties that have opened in an area.</summary>
[DialogManifest("Quest/NewDifficultyAppearDialog")]
public sealed class NewDifficultyAppearDialog : NoticeDialog<NewDifficultyAppearDialog, NewDifficultyAppearDialog.Argument>
{
    public sealed class Argument
    {
        public string AreaName = "";
        public Difficulty[] Difficulties = [];
        public Action? Action;
    }

    public Text areaNameText = null!;
    /// <summary>
    /// One line for each value of Difficulty, made in the template and reused by DialogPrepare.
    /// </summary>
    public RichTextFormat[] messageText = [];

    protected override Action? CloseAction => Arg.Action;

    [Template]
    static GameObject Build() => Build("難易度解放", Skin.Arena, d =>
        {
            // Filled before the return below, which puts these same lines into the frame. Having
            // as many lines as there are difficulties leaves room for any set without repeats.
            d.messageText = [.. Enum.GetValues<Difficulty>().Select(_ => Label.Body().Formatted("難易度「{0}」が解放されました！"))];
            return [d.areaNameText = Label.Of(Theme.Proud).Centered(), Frame.Inset([.. d.messageText])];
        });

    protected override void DialogPrepare(Argument argument)
    {
        areaNameText.Value = argument.AreaName;
        foreach (var (i, line) in messageText.Index())
        {
            line.GameObject.SetActive(i < argument.Difficulties.Length);
            // Beyond the end this yields the enum's default value, whose name lands in a hidden
            // line.
            line.SetStrings(argument.Difficulties.ElementAtOrDefault(i).ToDisplayName());
        }
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { AreaName = AreaContainer.Array[0].name, Difficulties = [Difficulty.Hard] });
}

/// <summary>Tells that the trials have started afresh.</summary>
[DialogManifest("Quest/TrialResetDialog")]
public sealed class TrialResetDialog : NoticeDialog<TrialResetDialog, TrialResetDialog.Argument>
{
    public sealed class Argument
    {
        public Action? OnSubmit;
    }

    protected override Action? CloseAction => Arg.OnSubmit;

    /// <summary>
    /// Nothing in the text depends on the argument, so no part is kept in a field and DialogPrepare
    /// isn't overridden.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Build("試しの一幕", Skin.Medal, _ =>
            [Label.Body("月がかわり、クリア状況が\nリセットされました。\n今月も一の段から挑戦できます。")]
        );

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
