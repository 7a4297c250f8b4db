/*
 * Carries a master table through an asset bundle and back. Add writes the table's bytes under its
 * RowName; the reader that Register installs finds the type by that same name, fills a new
 * instance and wraps it. Register has to run before such a bundle is read.
 */
using Orvane.Model.Master;

namespace Orvane.Manager;

/// <summary>A table of master data as it comes out of a bundle.</summary>
public sealed class MasterTableAsset(ArrayContainer table) : Asset
{
    const string Kind = "table";

    /// <summary>
    /// Row names must be unique, since ToDictionary throws on a duplicate key.
    /// </summary>
    static readonly Dictionary<string, Type> types = new Tables().All.ToDictionary(table => table.RowName, table => table.GetType());

    public ArrayContainer Table => table;

    /// <summary>The bundle that delivers a table.</summary>
    public static byte[] ToBundle(ArrayContainer table)
    {
        var writer = new BundleWriter();
        Add(writer, table);
        return writer.ToFile();
    }

    public static void Add(BundleWriter writer, ArrayContainer table, string? path = null) =>
        writer.Add(Kind, table.RowName, table.ToBytes(), path);

    /// <summary>Lets bundles deliver tables.</summary>
    internal static void Register() => AssetKind.Register(Kind, (name, data) =>
        {
            // An unknown name throws before any bytes are parsed.
            var table = (ArrayContainer)
                Activator.CreateInstance(
                    types.GetValueOrDefault(name) ?? throw new InvalidDataException($"There is no table \"{name}\".")
                )!;
            table.FromBytes(data.ToArray());
            return new MasterTableAsset(table) { Name = name };
        });
}
