using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Orvane.Server.Switches;

namespace Orvane.Server.Hosting;

/// <summary>Delivers the published files, their names without regard to case. What one folder lacks comes from the next.</summary>
sealed class AssetFiles(params string[] publications)
{
    /// <summary>Under this name all files together can be switched to fail.</summary>
    public const string Faulty = "assets";

    readonly string[] roots = [.. publications.Select(Path.GetFullPath)];
    readonly ConcurrentDictionary<string, Dictionary<string, string>> folders = new(StringComparer.OrdinalIgnoreCase);

    public async Task Answer(HttpContext http)
    {
        string wanted = ServerSwitches.FolderOf(http.Request.Path.Value!);
        if (roots.Select(root => Find(root, wanted)).FirstOrDefault(file => file != null) is not { } path)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        http.Response.ContentType = "application/octet-stream";
        http.Response.ContentLength = new FileInfo(path).Length;
        await http.Response.SendFileAsync(path, http.RequestAborted);
    }

    // Walks down name by name, so that nothing outside of the folder can be named.
    string? Find(string root, string path)
    {
        string found = root;
        foreach (string name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!Names(found).TryGetValue(name, out string? next))
                return null;
            found = next;
        }
        return File.Exists(found) ? found : null;
    }

    Dictionary<string, string> Names(string directory)
    {
        if (folders.TryGetValue(directory, out var known))
            return known;
        var names = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (Directory.Exists(directory))
        {
            foreach (string entry in Directory.EnumerateFileSystemEntries(directory))
                names.TryAdd(Path.GetFileName(entry), entry);
        }
        return folders[directory] = names;
    }

    /// <summary>Looks at the folders anew, after something was published.</summary>
    public void Refresh() => folders.Clear();
}
