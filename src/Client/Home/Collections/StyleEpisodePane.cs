/*
 * Pages through the styles it is given, shows the episode of each with its rewards, and plays its
 * story. PanePrepare fills the first page itself and gives InitializeContents to the pager for
 * page changes. That method sets the current record, from which Episode, the reward marks and
 * StartStory all read. StartStory covers the screen, reports the episode as cleared, reloads the
 * episode list and then plays. The episode list must already be in the store when the pane is
 * prepared.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.UI;
using R3;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Home;

/// <summary>One page for each listed style: its illustration, what its episode is about, and the button that plays it.</summary>
[PaneManifest(nameof(StyleEpisodePane), "Home")]
public sealed class StyleEpisodePane : PaneBase<StyleEpisodePane, StyleEpisodePane.Argument>
{
    /// <param name="Index">The page that is shown first.</param>
    public new sealed record Argument(List<StyleDetail> List, int Index);

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    HomeStore homeStore = null!;

    [Inject]
    HomeAction homeAction = null!;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public StylePager styleEpisodeScrollRect = null!;
    public StyleName styleName = null!;
    public Text titleText = null!,
        descriptionText = null!,
        rewardName = null!;
    public Image rewardIcon = null!,
        secondRewardIcon = null!;
    public RichTextFormat compensationText = null!,
        secondCompensationText = null!;
    public GameObject received = null!;
    public StandardButton playbackButton = null!;

    /// <summary>Keeps the screen black until the story begins. Unlike a fade of the camera, it leaves error dialogs visible.</summary>
    readonly SerialDisposable fade = new();

    /// <summary>
    /// Keeps the order of the argument's list, so a page index means the same style in both.
    /// </summary>
    List<StyledCharacter> styleList = [];
    /// <summary>
    /// The player's record for the page now shown. It is null until InitializeContents has run, and
    /// Episode must not be read before that.
    /// </summary>
    Model.Api.StyleEpisode record = null!;

    Model.Master.StyleEpisode Episode => StyleEpisodeContainer.Get(record.StyleEpisodeId)!;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_STYLE_EPISODE;

    public override Action? OnBack() => () => PaneManager!.ChangePane<StyleListEpisodePane>();

    internal static GameObject Build() =>
        Screens.Page<StyleEpisodePane>(p =>
        {
            // Has places for two rewards but a name only for the first. InitializeContents hides
            // the second icon and count when there is just one.
            var reward = Stack.Row(
                Theme.Gap,
                Label.Remark("初回報酬").Wide(100),
                p.rewardIcon = Images.EmptyIcon(48),
                p.rewardName = Label.Heading().Fitted(),
                p.compensationText = Label.Number().Fitted().Formatted("×{0}"),
                p.secondRewardIcon = Images.EmptyIcon(48),
                p.secondCompensationText = Label.Number().Fitted().Formatted("×{0}"),
                Stack.Space(),
                p.received = Label
                    .Of(Theme.Raised with { Size = TextSize.Body }, "獲得済み", TextAlignment.MiddleRight)
                    .Wide(110)
                    .GameObject
            );
            return
            [
                p.styleEpisodeScrollRect = StylePager.Build().Loose(),
                Stack.Space(),
                Stack.Across(0, p.styleName = StyleName.Build(440)).High(84),
                Frame.Panel(
                    p.titleText = Label.Of(Theme.Proud with { Size = TextSize.Heading }),
                    p.descriptionText = Label.Of(Theme.Body).Wrapping().High(72),
                    Frame.Divider(),
                    reward
                ),
                Foot.Of(p.playbackButton = Buttons.Main("再生する").Wide(360)),
            ];
        });

    protected override void PanePrepare(Argument argument)
    {
        styleList = argument.List.ConvertAll(playerDataStore.GetStyledCharacter);
        // The page is filled before the pager starts, so the record is set by the time the play
        // button can be used.
        InitializeContents(argument.Index);
        styleEpisodeScrollRect.Initialize(styleList, argument.Index, InitializeContents);
        playbackButton.OnClick(() => StartTask(StartStory()));
    }

    /// <summary>
    /// Every listed style must have an episode record in the store. StyleListEpisodePane and the
    /// debug entry both filter their lists for this; a style without one would fail at the first
    /// use of Episode.
    /// </summary>
    void InitializeContents(int index)
    {
        var style = styleList[index].Style.MasterStyle;
        record = homeStore.EpisodeOf(style.id)!;
        styleName.Initialize(style);
        titleText.Value = Episode.name;
        // The master text marks line breaks with "<br>", so "a<br>b" is shown as two lines.
        descriptionText.Value = Episode.words.Replace("<br>", "\n");
        var rewards = Episode.first_rewards;
        // At least one reward is expected, since the first is read without a check. A third or
        // later one would not be shown.
        rewardName.Value = Show(rewards[0], rewardIcon, compensationText);
        secondRewardIcon.GameObject.SetActive(rewards.Count > 1);
        secondCompensationText.GameObject.SetActive(rewards.Count > 1);
        // The returned name is dropped, because the second reward has only an icon and a count.
        if (rewards.Count > 1)
            Show(rewards[1], secondRewardIcon, secondCompensationText);
        received.SetActive(record.LastClearedAt != null);
    }

    /// <summary>
    /// Fills the icon and the count, and returns the item's name so that the caller decides whether
    /// to show it.
    /// </summary>
    string Show(Model.Master.StyleEpisodeBase.Reward reward, Image icon, RichTextFormat count)
    {
        var item = commonItemHelper.ConvertFromRewardType((RewardType)reward.type, reward.id, reward.quantity);
        item.SetIcon?.Invoke(icon);
        count.SetStrings($"{reward.quantity}");
        return item.ItemName;
    }

    /// <summary>
    /// Runs as a coroutine started by the play button. All it needs from the current record is read
    /// before the first wait, so a page turned meanwhile doesn't change which story plays.
    /// </summary>
    IEnumerator StartStory()
    {
        var episode = Episode;
        // The pane is gone with its scene when the story ends.
        var views = viewManager;
        // Rewards are handed to the story only if the episode had not been cleared before, and a
        // replay gets null. Being built before the request, the argument keeps them even though
        // the reloaded list will show the episode as cleared.
        var story = new Storyloom.ViewArgument
        {
            script = ScenarioContainer.Get(episode.scenario_id)!.scenario_script_name,
            StyleEpisodeRewards = record.LastClearedAt == null ? episode.first_rewards : null,
            IsPaid = PlayerSetting.I.UnseenStories.Ids.Contains(episode.id),
            FinishCallback = () => views.ChangeView<HomeView, HomeView.Argument>(new() { styleEpisodeClear = true }),
        };
        var cover = LoadingViewManager.I.Show(LoadingType.Fade);
        // From here the cover belongs to the disposable: setting it to null, as a refused request
        // and the end of the pane do, takes the cover away.
        fade.Disposable = cover;
        // The request waits until the screen is fully covered, so a quick answer can't start the
        // story in the middle of the fade.
        yield return cover.WaitForShown();
        (story.StyleEpisodeRewards != null ? Storyloom.CountedStory.Count(episode.id, Ask) : Ask())
            // The rewards have been given by then, so the story plays whatever becomes of the list.
            .OnSuccess(_ => homeAction.GetStyleEpisodeList().OnSuccess(_ => Play()).OnApplicationError(_ => Play()))
            .IfRefusedShowError(() => fade.Disposable = null);

        // Used in both cases: a first clear passes it to CountedStory.Count together with the
        // episode's id, and a replay calls it directly.
        ApiTaskListener Ask() => homeAction.ClearStyleEpisode(episode.id);
        void Play() => Storyloom.CountedStory.Play(episode.id, viewManager, story);
    }

    /// <summary>
    /// Setting null removes a cover that is still up but leaves the disposable usable for the next
    /// time the pane is prepared.
    /// </summary>
    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        fade.Disposable = null;
        styleEpisodeScrollRect.Clear();
    }

    /// <summary>
    /// This ends it for good: a cover assigned after this would be disposed at once.
    /// </summary>
    protected override void OnDestroyed() => fade.Dispose();

    /// <summary>
    /// The list is loaded first, because the filter looks up the episodes in the store. The player
    /// must own at least one style with an episode, as page 0 is opened.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        homeAction
            .GetStyleEpisodeList()
            .OnSuccess(_ => callback(new(playerDataStore.StyleList.FindAll(style => homeStore.EpisodeOf(style.StyleId) != null), 0)));
}
