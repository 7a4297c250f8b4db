using Orvane.Model.Master;

namespace Orvane.Model;

// What status texts, comparisons and sort keys read, whoever has the values. Each value also has a name of its own,
// which StatNames adds.

public interface IStatus
{
    int Hp { get; }
    int Lp { get; }
    int InitialBp { get; }
    int MaxBp { get; }
    int RecoveryBp { get; }
    int GetStatus(Status status);
}

/// <summary>How well each stat grows.</summary>
public interface IStatusPromotion
{
    int GetPromotion(Status status);
}

public interface IAttributeResistance
{
    int GetResist(ResistAttribute attribute);
}

public interface IStateResistance
{
    int GetResist(State state);
}

/// <summary>What a piece of equipment adds to the stats.</summary>
public interface IStatusEffect
{
    int GetAdd(Status status);
}

public interface IPower
{
    int WeaponPower { get; }
    int JutsuPower { get; }
}

public interface IInheritable
{
    bool IsInherited { get; }
}
