using Orvane.Model.ServerData;

namespace Orvane.Content.Making;

/// <summary>What the finished files of a folder hold, so that one that was damaged or lost since then is noticed.</summary>
sealed class Inventory(string folder, string listPath)
{
    /// <summary>Deletes the files that are no longer as they were made. Returns their paths, with those that are missing.</summary>
    public List<string> RemoveDamaged()
    {
        if (!File.Exists(listPath))
            return [listPath];
        var lost = new List<string>();
        Parallel.ForEach(File.ReadAllLines(listPath), line =>
        {
            string path = line[(line.IndexOf(' ') + 1)..],
                file = Path.Combine(folder, path);
            if (File.Exists(file) && line == Line(path))
                return;
            File.Delete(file);
            lock (lost)
                lost.Add(path);
        });
        return lost;
    }

    /// <summary>For as long as files are being changed.</summary>
    public void Forget() => File.Delete(listPath);

    /// <param name="places">Files and folders.</param>
    public void Write(params IEnumerable<string> places)
    {
        string[] paths =
        [
            .. places
                .SelectMany(place => File.Exists(place) ? [place] : Directory.GetFiles(place, "*", SearchOption.AllDirectories))
                .Select(file => Path.GetRelativePath(folder, file)),
        ];
        Publication.WriteWhole(listPath, System.Text.Encoding.UTF8.GetBytes(string.Join('\n', paths.AsParallel().Select(Line))));
    }

    string Line(string path)
    {
        using var file = File.OpenRead(Path.Combine(folder, path));
        return $"{Hash128.Of(file)} {path}";
    }
}
