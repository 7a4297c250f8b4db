using System.Text.Json;
using System.Text.Json.Serialization;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model.ServerData;

/// <summary>
/// A folder that the generator publishes into and the servers deliver from. A new version is written beside the old ones
/// and counts once <see cref="Publish"/> names it.
/// <code>
/// status.json                                    the versions that clients are to load
/// AssetBundles/Android/ASSETS/...                what the asset server delivers
/// AssetBundles/Android/masterdata/MASTER/...
/// server/MASTER/NAME.table, server.json          the same master tables for the game server, and its own
/// </code>
/// </summary>
public sealed class Publication(string folder)
{
    public string Folder => folder;

    public string StatusPath => Path.Combine(folder, "status.json");

    /// <summary>The published versions; empty texts when nothing was published yet, or the file is damaged.</summary>
    public StatusResult Status
    {
        get
        {
            try
            {
                if (
                    File.Exists(StatusPath)
                    && ApiJson.Read<StatusResult>(File.ReadAllBytes(StatusPath))
                        is { AssetsVersion: not null, MasterVersion: not null } status
                )
                    return status;
            }
            catch (JsonException)
            {
                // The generator publishes anew.
            }
            return new StatusResult { AssetsVersion = "", MasterVersion = "" };
        }
    }

    public void Publish(StatusResult status) => WriteWhole(StatusPath, ApiJson.Write(status));

    public void SaveTables(string masterVersion, Tables master, ServerTables server)
    {
        string tables = Directory.CreateDirectory(TableFolder(masterVersion)).FullName;
        foreach (var table in master.All)
            WriteWhole(TablePath(tables, table), table.ToBytes());
        WriteWhole(
            Path.Combine(tables, "server.json"),
            JsonSerializer.SerializeToUtf8Bytes(server, ServerTablesContext.Default.ServerTables)
        );
    }

    public (Tables Master, ServerTables Server) LoadTables(string masterVersion)
    {
        string tables = TableFolder(masterVersion);
        var master = new Tables();
        foreach (var table in master.All)
            table.FromBytes(File.ReadAllBytes(TablePath(tables, table)));
        return (
            master,
            JsonSerializer.Deserialize(File.ReadAllBytes(Path.Combine(tables, "server.json")), ServerTablesContext.Default.ServerTables)!
        );
    }

    string TableFolder(string masterVersion) => Path.Combine(folder, "server", masterVersion);

    static string TablePath(string tables, ArrayContainer table) => Path.Combine(tables, table.RowName + ".table");

    /// <summary>Replaces a file or leaves it as it was, also when the power fails meanwhile.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = File.Create(path + ".new"))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        Engine.FileRename.Replace(path + ".new", path);
    }
}

[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    IgnoreReadOnlyProperties = true,
    PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower
)]
[JsonSerializable(typeof(ServerTables))]
sealed partial class ServerTablesContext : JsonSerializerContext;
