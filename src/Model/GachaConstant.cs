namespace Orvane.Model;

/// <summary>What all draws share, and how they are paid.</summary>
public static class GachaConstant
{
    public const int TUTORIAL_GACHA_ID = 990001;

    /// <summary>The battle background behind the preview of a skill.</summary>
    public const int GACHA_SKILL_VIEW_BACKGROUND_ID = 700000010;

    // The cast of that preview, and whom its skills aim at.
    public const int GACHA_SKILL_VIEW_ALLY_FORMATION_ID = 1001,
        GACHA_SKILL_VIEW_TARGET_ALLY_INDEX = 2,
        GACHA_SKILL_VIEW_ENEMY_FORMATION_ID = 109060001,
        GACHA_SKILL_VIEW_BASE_ENEMY_ID = 102002,
        GACHA_SKILL_VIEW_TARGET_ENEMY_INDEX = 1;
    public static readonly IReadOnlyList<int> GACHA_SKILL_VIEW_ALLY_DOT_IDS = [310600, 210500, 210100, 220300];

    public const string GACHA_OVER_VALID_PERIOD_TITLE = "確認",
        GACHA_OVER_VALID_PERIOD_MESSAGE = "ガチャの期限が過ぎています。\nホームへ戻ります。",
        GACHA_OVER_VALID_PERIOD_BUTTON_LABEL = "OK",
        GACHA_BUTTON_NORMAL_TEXT = "回ガチャ",
        GACHA_BUTTON_DAILY_TEXT = "１日１回限定",
        GACHA_STEP_UP_TEXT = "ステップアップ";

    public enum RequiredCurrency
    {
        NONE = 0,
        TICKET = 1,
        FREE = 2,
        PAID = 3,
    }

    /// <summary>The means of payment that a draw button names; a currency counts before a ticket.</summary>
    public static RequiredCurrency ParseRequiredCurrency(int? currency, int? ticketId) =>
        currency switch
        {
            (int)Master.Currency.Jewel => RequiredCurrency.FREE,
            (int)Master.Currency.PaidJewel => RequiredCurrency.PAID,
            not null => RequiredCurrency.NONE,
            null when ticketId != null => RequiredCurrency.TICKET,
            null => throw new InvalidOperationException("Unknown currency type."),
        };
}
