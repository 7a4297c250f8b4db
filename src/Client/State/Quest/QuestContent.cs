namespace Orvane;

/// <summary>The tabs of the quest map, and the texts of the quest and battle dialogs.</summary>
public static class QuestContent
{
    public const string DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW = "クリア回数上限";
    public const string DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW_COMPLETE = "クリア回数 上限増加";
    public const string DIALOG_TITLE_CONFIRM = "確認";
    public const string DIALOG_MESSAGE_CLEAR_LIMIT_OVER = "クリア回数の増加回数が\n上限に達しました。\nまた明日お越しください。";
    public const string DIALOG_MESSAGE_CLEAR_LIMIT_OVERFLOW_COMPLETE = "クリア回数の上限が１回増加しました。";
    public const string DIALOG_MESSAGE_QUEST_TICKET_SHOTAGE = "が不足しているため、\nクエストに出撃できません。";
    public const string DIALOG_OK_LABEL = "O K";

    public enum QuestCategoryButtons
    {
        MAIN = 0,
        EVENT = 1,
        DAILY = 2,
        CHALLENGE = 3,
        MAX = 4,
    }
}
