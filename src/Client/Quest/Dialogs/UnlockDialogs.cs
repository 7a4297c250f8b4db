using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Announces what the last clear has unlocked, with the areas that opened at the same time, and offers to go there.</summary>
[DialogManifest("Quest/ContentsUnlockDialog")]
public sealed class ContentsUnlockDialog : QuestionDialog<ContentsUnlockDialog, ContentsUnlockDialog.Argument>
{
    public sealed class Argument
    {
        public string[] AreaNames = [];
        public string ContentsName = "";
        public Action? YesAction;

        /// <summary>Runs however the dialog is closed.</summary>
        public Action? CloseAction;
    }

    public GameObject areas = null!;
    public Text areaNameText = null!;
    public RichTextFormat contentsNameText = null!;

    [Template]
    static GameObject Build() =>
        Build("コンテンツ解放", d =>
            [
                Images.Emblem(QuestSkin.Key),
                d.areas = Stack
                    .Column(
                        Theme.Gap,
                        Label.Body(QuestContent.NEW_AREAS),
                        Frame.Inset(d.areaNameText = Label.Lines(Theme.Proud with { Size = TextSize.Heading }))
                    )
                    .GameObject,
                d.contentsNameText = Label.Lines(Theme.Proud).Formatted("「{0}」"),
                Label.Body("が解放されました！\nさっそく見に行きますか？"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        // Its answer leads elsewhere, and it opens over the list in which the player already reaches for the next quest.
        EarlyTouch.Rest = 0.5f;
        areas.SetActive(argument.AreaNames.Length > 0);
        areaNameText.Value = string.Join('\n', argument.AreaNames);
        contentsNameText.SetStrings(argument.ContentsName);
    }

    protected override void Submit() => Arg.YesAction?.Invoke();

    protected override void OnClosed()
    {
        base.OnClosed();
        Arg.CloseAction?.Invoke();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new() { AreaNames = [AreaContainer.Array[1].name], ContentsName = UnlockHelper.GetContentsName(UnlockContainer.Array[0]) }
        );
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
    public RichTextFormat[] messageText = [];

    protected override Action? CloseAction => Arg.Action;

    [Template]
    static GameObject Build() => Build("難易度解放", Skin.Arena, d =>
        {
            d.messageText = [.. Enum.GetValues<Difficulty>().Select(_ => Label.Body().Formatted("難易度「{0}」が解放されました！"))];
            return [d.areaNameText = Label.Of(Theme.Proud).Centered(), Frame.Inset([.. d.messageText])];
        });

    protected override void DialogPrepare(Argument argument)
    {
        areaNameText.Value = argument.AreaName;
        foreach (var (i, line) in messageText.Index())
        {
            line.GameObject.SetActive(i < argument.Difficulties.Length);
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

    [Template]
    static GameObject Build() =>
        Build("試練の更新", Skin.Medal, _ =>
            [Label.Body("月がかわり、クリア状況が\nリセットされました。\n今月も最初の試練から挑戦できます。")]
        );

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
