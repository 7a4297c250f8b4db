using Orvane.UI;

namespace Orvane.Quest;

/// <summary>The map of quests.</summary>
[StandIn, ViewManifest(nameof(OutGameScene), nameof(QuestView), "Quest")]
public sealed class QuestView : ViewBase<QuestView, QuestView.Argument>
{
    public new sealed class Argument
    {
        /// <summary>The quest that was just played; 0 for none.</summary>
        public int SelectQuestId;
        public bool IsClear;
    }

    [Template]
    static GameObject Build() => Screens.View<QuestView>(_ => [Label.Body("クエスト")]);
}
