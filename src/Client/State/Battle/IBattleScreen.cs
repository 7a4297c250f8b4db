namespace Orvane.Flux;

/// <summary>What the battle's action needs of the screen. The battle provides it.</summary>
public interface IBattleScreen
{
    /// <summary>Covers the screen while a turn is sent, until the result is disposed.</summary>
    IDisposable CoverTurn();

    /// <summary>Shows a message of the master data. Once it has closed, calls back and returns to the title.</summary>
    void EndAtTitle(string messageName, Action onClosed);
}
