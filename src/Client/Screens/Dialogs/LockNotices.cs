using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.Manager;

/// <summary>What a padlock answers to a tap.</summary>
public static class LockNotices
{
    /// <summary>Tells what has to be cleared before something opens.</summary>
    /// <param name="use">What it will be good for.</param>
    public static void TellOpeners(this DialogManager dialogs, List<IQuest> openers, string use = "")
    {
        var names = openers.ConvertAll(quest =>
            $"{AreaContainer.Get(quest.AreaId)?.name}「{quest.Title()}」({quest.Difficulty.ToDisplayName()})"
        );
        string condition =
            names.Count == 0 ? QuestContent.DIALOG_MESSAGE_CONTENTS_LOCK : $"{string.Join('\n', names)}\nをクリアすると解放されます。";
        dialogs.OpenMessage(QuestContent.DIALOG_TITLE_CONTENTS_LOCK, condition + use, QuestContent.DIALOG_OK_LABEL);
    }

    /// <summary>Materials for the smithy come long before it opens.</summary>
    public static void TellSmithyOpener(this DialogManager dialogs) =>
        dialogs.TellOpeners(
            UnlockHelper.GetTriggerQuest(UnlockHelper.BLACKSMITH_FEATURE_NAME) is { } quest ? [quest] : [],
            "\n\n磨き砂や裏地の布は、鍛冶屋で\n武器と防具を強化するのに使います。"
        );
}
