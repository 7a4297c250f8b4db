using Orvane.Model.Master;

namespace Orvane.Model;

// What a list cell or thumbnail reads from the record behind it to draw its overlays.

public interface IMarkable
{
    bool IsMarked { get; set; }
}

public interface INumberMarkable
{
    int NumberMarked { get; }
}

public interface ISelectable
{
    bool IsSelected { get; }
}

public interface IOrganizable
{
    bool IsOrganized { get; }
}

public interface ITrainable
{
    bool IsTraining { get; }
}

public interface IDisable
{
    bool IsDisabled { get; }
}

public interface IWarnable
{
    string? WarningMessage { get; }
}

public interface IPossible
{
    bool IsPossible { get; }
}

public interface IAvailable
{
    bool IsAvailable { get; }
}

public interface IFavoritable
{
    bool IsFavorite { get; }
}

/// <summary>Whether an item is the same as the one it is compared with.</summary>
public interface IComparable
{
    bool IsSame { get; }
}

public interface IEquippable
{
    bool IsEquippedByOwn { get; set; }
    bool IsEquippedByOther { get; set; }
}

/// <summary>One reward: its kind, its master id within that kind, and the amount.</summary>
public interface IReward
{
    RewardType GetType();
    int GetId();
    int GetQuantity();
}

/// <summary>The player's progress in one quest.</summary>
public interface IQuestInfo
{
    int GetQuestId();
    int GetClearCount();
}

/// <summary>Counts down to a moment; it is ticked once a second.</summary>
public interface ITimer
{
    /// <summary>Whole seconds, never below 0.</summary>
    int LeftTime { get; }

    /// <summary>The seconds left after each tick.</summary>
    event Action<int> Ticked;

    event Action Finished;

    void Tick();
}
