using Orvane.Model.Master;

namespace Orvane.Model;

// Two holders of values seen as one: their difference or their sum, read anew each time.

public sealed class DiffStatus(IStatus changed, IStatus org) : IStatus
{
    public int Hp => changed.Hp - org.Hp;
    public int Lp => changed.Lp - org.Lp;
    public int InitialBp => changed.InitialBp - org.InitialBp;
    public int MaxBp => changed.MaxBp - org.MaxBp;
    public int RecoveryBp => changed.RecoveryBp - org.RecoveryBp;

    public int GetStatus(Status status) => changed.GetStatus(status) - org.GetStatus(status);
}

public sealed class SumStatus(IStatus a, IStatus b) : IStatus
{
    public int Hp => a.Hp + b.Hp;
    public int Lp => a.Lp + b.Lp;
    public int InitialBp => a.InitialBp + b.InitialBp;
    public int MaxBp => a.MaxBp + b.MaxBp;
    public int RecoveryBp => a.RecoveryBp + b.RecoveryBp;

    public int GetStatus(Status status) => a.GetStatus(status) + b.GetStatus(status);
}

public sealed class DiffPower(IPower changed, IPower org) : IPower
{
    public int WeaponPower => changed.WeaponPower - org.WeaponPower;
    public int JutsuPower => changed.JutsuPower - org.JutsuPower;
}

public sealed class DiffAttributeResistance(IAttributeResistance changed, IAttributeResistance org) : IAttributeResistance
{
    public int GetResist(ResistAttribute attribute) => changed.GetResist(attribute) - org.GetResist(attribute);
}

public sealed class DiffStateResistance(IStateResistance changed, IStateResistance org) : IStateResistance
{
    public int GetResist(State state) => changed.GetResist(state) - org.GetResist(state);
}
