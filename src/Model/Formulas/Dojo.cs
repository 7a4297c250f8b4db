using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Energy and time of training: every ten seconds the pool pays for all who train.</summary>
public static class TrainingFormula
{
    public const int MAX_ENERGY = 45000,
        STEP_SECONDS = 10,
        PLACES = 5,
        PLACE_JEWELS = 500;

    /// <summary>The energy that so many trainings take in ten seconds.</summary>
    public static int Drain(int trainings) => (int)Rate(trainings);

    /// <summary>Whether the pool can't pay one more step; a rest may stay in it.</summary>
    public static bool IsEmpty(int energy, int trainings) => energy < (trainings == 0 ? 1 : Drain(trainings));

    /// <summary>How long the energy lasts.</summary>
    public static int RemainSeconds(int energy, int trainings) => (int)(energy / Rate(trainings) * 10.0);

    /// <summary>How long a style trains for one of its pieces.</summary>
    public static int PieceSeconds(Rarity rarity) =>
        rarity switch
        {
            Rarity.S => 7200,
            Rarity.Ss => 18000,
            _ => 3600,
        };

    static double Rate(int trainings) => trainings * 5.0 * ((trainings - 1) * -0.1 + 1.0);
}

/// <summary>Who goes on an expedition, and how one is called back early.</summary>
public static class ExpeditionFormula
{
    public const int PARTY = 5,
        JEWEL_RETURNS_A_DAY = 10,
        RETURN_TICKET_ID = 830001;

    public static int Seconds(Master.Expedition row) => row.required_hours * 3600;
}

/// <summary>The price of one or more limit breaks. General pieces only make up for own pieces that are missing.</summary>
public readonly record struct LimitBreakPrice(int OwnPieces, int GeneralPieces, int Aurum)
{
    public int Pieces => OwnPieces + GeneralPieces;
}

/// <summary>What raising a style's level and highest level and awakening its skills cost.</summary>
public static class DojoFormula
{
    public const int INITIAL_MAX_LEVEL = 30,
        FINAL_MAX_LEVEL = 50;

    public const int BRONZE_GENERAL_PIECE_ID = 103001,
        SILVER_GENERAL_PIECE_ID = 104001,
        GOLD_GENERAL_PIECE_ID = 105001;

    /// <summary>Whether the experience that the style's character has left pays its next levels.</summary>
    /// <param name="rowOf">Looks a level's row up.</param>
    public static bool CanEnhance(StyleDetail style, Rarity rarity, int exp, Func<int, StyleExpTable> rowOf, int levels = 1) =>
        style.Level + levels <= style.MaxLevel
        && exp >= Levels.Exp(rowOf(style.Level + levels), rarity) - Levels.Exp(rowOf(style.Level), rarity);

    /// <param name="count">How many levels the highest level rises; it must not pass the final one.</param>
    /// <param name="rowOf">Looks a row up by its id.</param>
    public static LimitBreakPrice LimitBreak(int maxLevel, int count, Rarity rarity, int ownPiecesHeld, Func<int, LimitBreakCost> rowOf)
    {
        var rows = Enumerable.Range(maxLevel - INITIAL_MAX_LEVEL + 1, count).Select(rowOf).ToList();
        int pieces = rows.Sum(row => row.style_piece);
        int own = Math.Min(pieces, ownPiecesHeld);
        return new(own, pieces - own, rows.Sum(row => LimitBreakAurum(row, rarity)));
    }

    /// <summary>The aurum of one limit break; only styles from rarity A on cost some.</summary>
    public static int LimitBreakAurum(LimitBreakCost row, Rarity rarity) =>
        rarity switch
        {
            Rarity.A => row.a_aurum,
            Rarity.S => row.s_aurum,
            Rarity.Ss => row.ss_aurum,
            _ => 0,
        };

    /// <summary>The piece that can stand in for those of any style of a rarity; 0 for none.</summary>
    public static int GeneralPiece(Rarity rarity) =>
        rarity switch
        {
            Rarity.A => BRONZE_GENERAL_PIECE_ID,
            Rarity.S => SILVER_GENERAL_PIECE_ID,
            Rarity.Ss => GOLD_GENERAL_PIECE_ID,
            _ => 0,
        };

    /// <summary>The row of <see cref="KakuseiCost"/> for the next awakening.</summary>
    public static int KakuseiCostId(int kakusei, int maxKakusei) => kakusei + 10 * maxKakusei + 3001;
}
