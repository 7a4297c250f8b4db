using Orvane.Model;

namespace Orvane.Dojo;

/// <summary>The dojo's limits and messages. What the server checks too comes from the shared formulas.</summary>
public static class DojoConstant
{
    public const int EXPEDITION_CHARACTER_COUNT = ExpeditionFormula.PARTY;
    public const int EXPEDITION_JEWEL_RETURN_LIMIT = ExpeditionFormula.JEWEL_RETURNS_A_DAY;
    public const int INITIAL_MAX_LEVEL = DojoFormula.INITIAL_MAX_LEVEL;
    public const int FINAL_MAX_LEVEL = DojoFormula.FINAL_MAX_LEVEL;
    public const int BRONZE_GENERAL_PIECE_ID = DojoFormula.BRONZE_GENERAL_PIECE_ID;
    public const int SILVER_GENERAL_PIECE_ID = DojoFormula.SILVER_GENERAL_PIECE_ID;
    public const int GOLD_GENERAL_PIECE_ID = DojoFormula.GOLD_GENERAL_PIECE_ID;
    public const float RESULT_GAUGE_TIME = 0.5f;
    public const string ENHANCE_ERROR_MESSAGE_EXP = "スタイル強化EXPが不足しています";
    public const string ENHANCE_ERROR_MESSAGE_MAX = "これ以上強化できません";
    public const string LIMIT_BREAK_ERROR_MESSAGE_PIECE = "限界突破に必要なアイテムが不足しています";
    public const string LIMIT_BREAK_ERROR_MESSAGE_AURUM = "オーラムが不足しています";

    /// <summary>For what the player picks a style in the dojo.</summary>
    public enum SelectType
    {
        Enhance = 0,
        LimitBreak = 1,
        SkillAwakening = 2,
    }
}
