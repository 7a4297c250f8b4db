using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Energy and time of training: every ten seconds the pool pays for all who train.</summary>
public static class TrainingFormula
{
    public const int MAX_ENERGY = 45000,
        STEP_SECONDS = 10;

    /// <summary>The energy that so many trainings take in ten seconds.</summary>
    public static int Drain(int trainings) => (int)Rate(trainings);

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

/// <summary>What raising a style's highest level and awakening its skills cost.</summary>
public static class DojoFormula
{
    public const int INITIAL_MAX_LEVEL = 30,
        FINAL_MAX_LEVEL = 50;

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
            Rarity.A => 103001,
            Rarity.S => 104001,
            Rarity.Ss => 105001,
            _ => 0,
        };

    /// <summary>The row of <see cref="KakuseiCost"/> for the next awakening.</summary>
    public static int KakuseiCostId(int kakusei, int maxKakusei) => kakusei + 10 * maxKakusei + 3001;
}
