namespace Orvane;

/// <summary>The tabs of the quest map, and the texts of the quest and battle dialogs.</summary>
public static class QuestContent
{
    public const float NEW_AREA_MOVE_DURATION = 1;
    public const string ASSET_BUNDLE_QUEST_MAP_PATH = "prefab/background/quest/";

    public const string DIALOG_TITLE_OVER_PERIOD = "期限切れ";
    public const string DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW = "クリア回数上限";
    public const string DIALOG_TITLE_CLEAR_LIMIT_OVERFLOW_COMPLETE = "クリア回数 上限増加";
    public const string DIALOG_TITLE_JEWEL_SHOTAGE = "ジュエル不足";
    public const string DIALOG_TITLE_STAMINA_SHOTAGE = "スタミナ不足";
    public const string DIALOG_TITLE_CONFIRM = "確認";
    public const string DIALOG_TITLE_AREA_CLEAR = "エリアクリア";
    public const string NEW_AREAS = "次のエリアに行けるようになりました！";
    public const string DIALOG_TITLE_CONTENTS_LOCK = "コンテンツ未解放";

    public const string DIALOG_MESSAGE_OVER_PERIOD = "クエスト期限を超えています。\nホームへ戻ります。";
    public const string DIALOG_MESSAGE_CLEAR_LIMIT_OVER = "クリア回数の増加回数が\n上限に達しました。\nまた明日お越しください。";
    public const string DIALOG_MESSAGE_CLEAR_LIMIT_OVERFLOW_COMPLETE = "クリア回数の上限が1回増加しました。";
    public const string DIALOG_MESSAGE_JEWEL_SHOTAGE = "必要なジュエルがありません。\n購入しますか？";
    public const string DIALOG_MESSAGE_STAMINA_SHOTAGE = "必要なスタミナが不足しています。\n回復しますか？";
    public const string DIALOG_MESSAGE_QUEST_TICKET_SHOTAGE = "が不足しているため、\nクエストに出撃できません。";
    public const string DIALOG_MESSAGE_BOSS_AREA_CLEAR = "ボス討伐を完了しました！";
    public const string DIALOG_MESSAGE_CONTENTS_LOCK = "該当のコンテンツはまだ解放されていません。";

    public const string DIALOG_OK_LABEL = "OK";
    public const string DIALOG_YES_LABEL = "はい";
    public const string DIALOG_NO_LABEL = "いいえ";

    public enum QuestCategoryButtons
    {
        MAIN = 0,
        EVENT = 1,
        DAILY = 2,
        CHALLENGE = 3,
        MAX = 4,
    }

    public static string NameOf(QuestCategoryButtons tab) =>
        tab switch
        {
            QuestCategoryButtons.MAIN => "メイン",
            QuestCategoryButtons.EVENT => "イベント",
            QuestCategoryButtons.DAILY => "デイリー",
            _ => "チャレンジ",
        };
}
