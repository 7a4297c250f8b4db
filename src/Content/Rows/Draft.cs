using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>Master data in the making: rows of each kind, in the order in which readers will meet them.</summary>
public sealed class Draft(Calendar calendar)
{
    readonly Tables tables = new();
    readonly Dictionary<Type, System.Collections.IList> lists = [];
    readonly List<Action> endings = [];

    /// <summary>Rows that were asked for: placing the enemies of all battles asks a million times for a few hundred of them.</summary>
    readonly Dictionary<(Type, int), MasterModel> found = [];

    public Calendar Calendar => calendar;

    /// <summary>What only the game server gets.</summary>
    public ServerTables Server { get; } = new();

    public T Add<T>(T row)
        where T : MasterModel, new()
    {
        All<T>().Add(row);
        return row;
    }

    /// <summary>Adds rows whose ids follow on each other.</summary>
    public void AddFrom<T>(int firstId, IEnumerable<T> rows)
        where T : MasterModel, new()
    {
        foreach (var row in rows)
        {
            row.id = firstId++;
            Add(row);
        }
    }

    public List<T> All<T>()
        where T : MasterModel, new()
    {
        if (lists.TryGetValue(typeof(T), out var known))
            return (List<T>)known;
        var list = new List<T>();
        lists[typeof(T)] = list;
        endings.Add(() => tables.Of<T>().SetObjectArray([.. list]));
        return list;
    }

    public T Get<T>(int id)
        where T : MasterModel, new()
    {
        if (!found.TryGetValue((typeof(T), id), out var row))
            found[(typeof(T), id)] = row = All<T>().Find(row => row.id == id)
                ?? throw new InvalidOperationException($"There is no {typeof(T).Name} {id} yet.");
        return (T)row;
    }

    public Tables Finish()
    {
        foreach (var end in endings)
            end();
        return tables;
    }
}
