namespace Orvane.Model.Master;

/// <summary>A table of master data, whatever its rows are.</summary>
public abstract class ArrayContainer
{
    /// <summary>
    /// Client only: where <see cref="ArrayContainer{T}.I"/> looks for a table that no load has installed. The client sets it.
    /// </summary>
    public static Func<IEnumerable<ArrayContainer>> BuiltIn { get; set; } = () => [];

    public abstract Type RowType { get; }

    /// <summary>The row class's name, under which the table is delivered.</summary>
    public string RowName => RowType.Name;

    /// <summary>The name of the bundle that carries this table.</summary>
    public string BundleName => "master/" + RowName.ToLowerInvariant();

    public abstract IReadOnlyList<MasterModel> Rows { get; }

    /// <summary>Client only: makes this the table of its row class, which the static members answer from.</summary>
    public abstract void Install();

    /// <summary>Client only: no load has installed a table of this row class, as at the start.</summary>
    public abstract void Uninstall();

    /// <summary>The table as it is delivered.</summary>
    public abstract byte[] ToBytes();

    /// <summary>Takes the rows of a delivered table. Refuses anything else with an <see cref="InvalidDataException"/> and stays as it was.</summary>
    public abstract void FromBytes(byte[] data);
}

/// <summary>What readers see of a table.</summary>
public interface IArrayContainer<T>
{
    T[] ObjectArray { get; }

    T? GetById(int id);
}

/// <summary>The rows of one kind in their delivered order, found by id.</summary>
public abstract class ArrayContainer<T> : ArrayContainer, IArrayContainer<T>
    where T : MasterModel, new()
{
    const string FORMAT = "orvane table 1";

    static IArrayContainer<T>? instance;

    T[] objectArray = [];
    Dictionary<int, T>? primaryIndex;

    /// <summary>The installed table, or none.</summary>
    public static IArrayContainer<T>? I => instance ??= InstantLoad();

    /// <summary>The installed table's rows; not to be changed.</summary>
    public static T[] Array => I?.ObjectArray ?? [];

    public override Type RowType => typeof(T);

    public override IReadOnlyList<MasterModel> Rows => objectArray;

    public virtual T[] ObjectArray => objectArray;

    public static T? Get(int id) => I?.GetById(id);

    public virtual T? GetById(int id)
    {
        if (primaryIndex is null)
            UpdateIndex();
        return primaryIndex!.GetValueOrDefault(id);
    }

    public void SetObjectArray(T[] list)
    {
        objectArray = list;
        OnBeforeSerialize();
    }

    public void UpdateIndex()
    {
        // The server's threads share its tables: none of them may see an index that is half filled.
        var index = new Dictionary<int, T>(objectArray.Length);
        foreach (var row in objectArray)
            index[row.id] = row;
        primaryIndex = index;
    }

    public virtual void OnBeforeSerialize() => primaryIndex = null;

    public virtual void OnAfterDeserialize() => UpdateIndex();

    public override void Install() => instance = this;

    public override void Uninstall() => instance = null;

    public override byte[] ToBytes()
    {
        OnBeforeSerialize();
        var stream = new RowStream();
        Head(stream);
        stream.Records([.. objectArray]);
        return stream.ToArray();
    }

    public override void FromBytes(byte[] data)
    {
        var stream = new RowStream(data, 0, data.Length);
        Head(stream);
        var rows = new List<T>();
        stream.Records(rows);
        if (!stream.IsAtEnd)
            throw new InvalidDataException($"There is something behind the last row of {RowName}.");
        objectArray = [.. rows];
        OnAfterDeserialize();
    }

    void Head(RowStream stream)
    {
        string format = FORMAT,
            name = RowName;
        stream.Field(ref format).Field(ref name);
        if (format != FORMAT || name != RowName)
            throw new InvalidDataException($"This is not the table {RowName}.");
    }

    static IArrayContainer<T>? InstantLoad() => BuiltIn().OfType<ArrayContainer<T>>().FirstOrDefault();
}
