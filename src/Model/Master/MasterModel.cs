namespace Orvane.Model.Master;

/// <summary>A row of a table. Each kind of row has a class with the delivered fields and, above it, one with what they imply.</summary>
public abstract class MasterModel : IRecord
{
    /// <summary>Names the row within its table; 0 names none.</summary>
    public int id;

    /// <summary>The delivered fields but the id, in their order.</summary>
    internal abstract RowStream Fields(RowStream s);

    RowStream IRecord.Fields(RowStream s) => Fields(s.Field(ref id));
}
