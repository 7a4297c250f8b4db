namespace Orvane.Battle;

/// <summary>The fixed values of the battle.</summary>
public static class BattleConstant
{
    /// <summary>Where the battle stands.</summary>
    public enum Sequence
    {
        NONE = 0, LOADED = 1, READY = 2, TURN_UPDATE = 3, WARNING = 4, DISPLAY_PARAM = 5, COMMAND = 6, READY_RUN = 7, RUN = 8, TURN_END = 9,
        NEXT_ROUND = 10, RETIRE = 11, LOSE = 12, WIN = 13, RESULT = 14, READY_RESTART = 15, RESTART = 16, WIN_END = 17, LOSE_END = 18,
        END_DRAMA = 19, GO_GACHA = 20, GO_DOJO = 21, GO_SMITH = 22,
    }

    /// <summary>Who chooses the commands: the player, or the battle with normal attacks or with everything.</summary>
    public enum AutoType { None = 0, Attack = 1, FullAttack = 2 }
}
