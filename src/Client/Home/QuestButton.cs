/*
 * Loads the quest info for the home screen and sets the new icon by it. SetUp subscribes to the
 * store, then requests the data; the answer switches the icon, sets IsReady and runs the unlock
 * migration, which locks the footer's buttons if it did its work. The static helpers need only the
 * answer, not the component.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Home;

/// <summary>Loads the quest progress, and marks event areas without a cleared quest.</summary>
public sealed class QuestButton : Component
{
    [Inject]
    HomeAction homeAction = null!;

    [Inject]
    HomeStore homeStore = null!;

    /// <summary>
    /// Without it the migration is skipped and its flag stays set, so a later call can still do the
    /// work.
    /// </summary>
    [Inject(Optional = true)]
    QuestAction? questAction;

    public GameObject? newIconObject;

    readonly SerialDisposable questInfo = new();

    public bool IsReady { get; private set; }

    public void SetUp(Footer footer)
    {
        // Replaces the listener of an earlier SetUp, and is in place before the request below is
        // sent.
        questInfo.Disposable = homeStore
            .QuestInfoLoadedSubject.Take(1)
            .Subscribe(info =>
            {
                // With two open areas, one holding a cleared quest and one holding none, the
                // second turns the icon on.
                newIconObject?.SetActive(HasNewEventQuestArea(info));
                IsReady = true;
                if (MigrateUnlockedQuests(info))
                    footer.LockButtons();
            });
        homeAction.GetQuestInfo().OnApplicationError(ErrorManager.FatalApiError);
    }

    /// <summary>Once after a change of account: unlocks, without their effects, the features that its cleared quests have earned.</summary>
    public bool MigrateUnlockedQuests(QuestInfoResult questInfo)
    {
        var (migration, unlocks) = (PlayerSetting.I.UnlockMigration, PlayerSetting.I.UnlockSetting);
        if (!migration.ShouldMigrationUnlock || questAction == null)
            return false;
        // The steps below take no arguments, so the answer has to be handed over first.
        questAction.SetQuestInfoResult(questInfo);
        questAction.SetAllQuests();
        questAction.UnlockFeatures();
        questAction.SetAllAreas();
        questAction.SaveAndResetUnlockInfo();
        unlocks.MigrateUnlocked();
        unlocks.Save();
        // Cleared only after the unlocks are saved: if a step above throws, the migration runs
        // again next time.
        migration.ShouldMigrationUnlock = false;
        migration.Save();
        return true;
    }

    public static List<IQuest> GetEventQuests(QuestInfoResult questInfo)
    {
        var quests = new List<IQuest>();
        // Quests that the container does not know are left out.
        foreach (var info in questInfo.EventQuests)
            if (EventQuestContainer.Get(info.QuestId) is { } quest)
            {
                quest.TotalClearCount = info.ClearCount;
                quests.Add(quest);
            }
        return quests;
    }

    /// <summary>The answer also lists the quests of events that are over or yet to come.</summary>
    public static bool HasNewEventQuestArea(QuestInfoResult questInfo) =>
        GetEventQuests(questInfo)
            .Where(quest => questInfo.EventAreaIds.Contains(quest.AreaId))
            .GroupBy(quest => quest.AreaId)
            .Any(area => !area.Any(quest => quest.IsClear));

    /// <summary>
    /// After being disabled, it is ready again only when an answer to SetUp arrives.
    /// </summary>
    protected override void OnDisabled() => IsReady = false;

    protected override void OnDestroyed() => questInfo.Dispose();
}
