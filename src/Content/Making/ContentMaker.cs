using System.Text.Json;
using Orvane.Content.Effects;
using Orvane.Content.Pictures;
using Orvane.Content.Rows;
using Orvane.Content.Sounds;
using Orvane.Content.Stories;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Vorn.Utility;

namespace Orvane.Content.Making;

/// <summary>
/// Makes everything that the servers deliver and the application carries, below one folder. What it finds there and
/// would make alike again stays untouched; what was damaged or lost there is made anew.
/// </summary>
public sealed class ContentMaker(string folder, DateOnly day, Progress progress)
{
    const string Platform = "Android";

    /// <summary>The order is free: stages don't see each other's work.</summary>
    static readonly Stage[] stages =
    [
        new("stories", StoryStage.Pack, _ => Code(typeof(ContentMaker), typeof(Model.Master.Tables))),
        new("tables", BuiltInTables.Pack, BuiltInTables.KeyOf),
        new("sounds", SoundStage.Pack, _ => SoundStage.Key),
        new("pictures", PictureStage.Pack, PictureStage.KeyOf),
        new("effects", EffectStage.Pack, _ => EffectStage.Key),
        // Actions are written with the client's own classes.
        new("shows", SkillStage.Pack, _ => Code(typeof(ContentMaker), typeof(ActionScore), typeof(FxProject))),
    ];

    /// <summary>Where costly things are remembered.</summary>
    public Workshop Workshop { get; init; } = new();

    public IReadOnlyList<Stage> Stages { get; init; } = stages;

    /// <summary>The bundles of which the application carries copies. Each must be made by a stage.</summary>
    public Func<Model.Master.Tables, ServerTables, IEnumerable<string>> TutorialBundles { get; init; } = TutorialList.Of;

    readonly Publication publication = new(folder);
    readonly Inventory inventory = new(folder, Path.Combine(folder, "work", "files"));

    string Work => Path.Combine(folder, "work");
    string Stamp => Path.Combine(Work, "stamp");

    string AssetFolder(string version) => Path.Combine(folder, "AssetBundles", Platform, version);

    string MasterFolder(string version) => Path.Combine(AssetFolder("masterdata"), version);

    string ServerFolder(string version) => Path.Combine(folder, "server", version);

    string ResourceFolder => Path.Combine(folder, "resources");

    /// <summary>
    /// Changes with the rows of this day, with the time zone in whose mornings events open, with everything that makes them, and with the
    /// fonts of the pictures' letters.
    /// </summary>
    string StampOfDay =>
        $"{Season.EditionOf(day):yyyy-MM-dd} {TimeZoneInfo.Local.Id} {Code(typeof(ContentMaker), typeof(Model.Master.Tables), typeof(MasterTableAsset), typeof(Vorn.AssetBundleDef), typeof(BundleWriter))} {Typefaces.Identity}";

    /// <summary>Answers whether anything was written.</summary>
    public bool Make()
    {
        string stamp = StampOfDay;
        using var gate = Enter();
        if (IsDone(stamp))
            return false;

        progress.Begin("rows");
        var (master, server) = WorldRows.Make(new Calendar(day));
        var old = publication.Status;
        string oldAssets = old.AssetsVersion != "" ? old.AssetsVersion : LatestAssets();
        var records = Stages.Select(stage => (stage, Run: Do(stage, master, server, oldAssets))).ToList();

        string assets = PublishAssets(records.ConvertAll(record => record.Run), oldAssets);
        CopyForTutorial(assets, TutorialBundles(master, server));
        string tables = PublishMaster(master, server);
        var status = new StatusResult { AssetsVersion = assets, MasterVersion = tables };
        bool isNew = assets != old.AssetsVersion || tables != old.MasterVersion;
        if (isNew)
            publication.Publish(status);
        foreach (var (stage, run) in records)
            if (run.IsNew)
                Publication.WriteWhole(RecordPath(stage), JsonSerializer.SerializeToUtf8Bytes(run.Record));
        RemoveOld(AssetFolder(""), [oldAssets, assets, "masterdata"]);
        RemoveOld(MasterFolder(""), [old.MasterVersion, tables]);
        RemoveOld(ServerFolder(""), [old.MasterVersion, tables]);
        Finish(stamp, [AssetFolder(assets), ResourceFolder, .. Stages.Select(RecordPath)], tables);
        Workshop.ThrowAwayOld();
        return isNew || records.Exists(record => record.Run.IsNew);
    }

    /// <summary>Makes only the tables. The assets stay in another folder, since they are the same on all days.</summary>
    public void MakeTables(string shared)
    {
        using var gate = Enter();
        string assets = new Publication(shared).Status.AssetsVersion,
            stamp = $"{StampOfDay} {assets}";
        if (IsDone(stamp))
            return;
        progress.Begin("rows");
        var (master, server) = WorldRows.Make(new Calendar(day));
        string tables = PublishMaster(master, server);
        RemoveOld(AssetFolder(""), ["masterdata"]);
        publication.Publish(new StatusResult { AssetsVersion = assets, MasterVersion = tables });
        RemoveOld(MasterFolder(""), [tables]);
        RemoveOld(ServerFolder(""), [tables]);
        Finish(stamp, [], tables);
    }

    /// <summary>Whether all is there already. What was damaged is missing from here on, so that only that is made again.</summary>
    bool IsDone(string stamp)
    {
        var lost = inventory.RemoveDamaged();
        if (lost.Count == 0 && File.Exists(Stamp) && File.ReadAllText(Stamp) == stamp)
            return true;
        inventory.Forget();
        // Tables are made in a second, and published only together.
        if (lost.Exists(file => file.StartsWith("server") || file.Contains("masterdata")))
        {
            RemoveOld(MasterFolder(""), []);
            RemoveOld(ServerFolder(""), []);
        }
        return false;
    }

    void Finish(string stamp, IEnumerable<string> made, string tables)
    {
        Publication.WriteWhole(Stamp, System.Text.Encoding.UTF8.GetBytes(stamp));
        inventory.Write([.. made, MasterFolder(tables), ServerFolder(tables), publication.StatusPath]);
    }

    /// <summary>The status may be lost, and the assets still there.</summary>
    string LatestAssets() =>
        Directory.Exists(AssetFolder(""))
            ? new DirectoryInfo(AssetFolder(""))
                .GetDirectories()
                .Where(version => version.Name != "masterdata" && !version.Name.EndsWith(".new"))
                .MaxBy(version => version.LastWriteTimeUtc)
                ?.Name
                ?? ""
            : "";

    /// <summary>One at a time: a build and a test may want the same folder.</summary>
    FileStream Enter()
    {
        string path = Path.Combine(Directory.CreateDirectory(Work).FullName, "lock");
        while (true)
            try
            {
                // Only to read: a finished folder may lie where nobody can write.
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(200);
            }
    }

    /// <summary>The application carries copies of what the tutorial shows. Each copy is named by its bundle's hash, so that only new ones are written.</summary>
    void CopyForTutorial(string version, IEnumerable<string> names)
    {
        if (names.Where(name => !File.Exists(Path.Combine(AssetFolder(version), name))).ToList() is [_, ..] missing)
            throw new InvalidOperationException($"The tutorial's list names bundles that no stage makes: {string.Join(", ", missing)}.");
        string target = Path.Combine(ResourceFolder, "tutorial");
        Directory.CreateDirectory(target);
        var kept = new HashSet<string>();
        foreach (string name in names)
        {
            var bundle = new Bundle(name, File.ReadAllBytes(Path.Combine(AssetFolder(version), name)));
            string file = Path.Combine(target, $"{Hash128.Of(System.Text.Encoding.UTF8.GetBytes(name + bundle.Hash))}.bundle");
            kept.Add(file);
            if (File.Exists(file))
                continue;
            var writer = new BundleWriter();
            bundle.CopyTo(writer, TutorialAssetReferences.PathOf(name));
            Publication.WriteWhole(file, writer.ToFile());
        }
        foreach (string old in Directory.GetFiles(target).Where(file => !kept.Contains(file)))
            File.Delete(old);
    }

    /// <summary>What a stage has made; the files of an old run lie where that run put them.</summary>
    sealed record StageRun(StageRecord Record, bool IsNew, Dictionary<string, byte[]> Files);

    StageRun Do(Stage stage, Model.Master.Tables master, ServerTables server, string oldAssets)
    {
        string key = stage.Key(master) + Hash128.Of(FormatSample());
        var known = Known(stage) is { } last && last.Key == key ? last : null;
        var bundles = StillThere(known?.Bundles, name => Path.Combine(AssetFolder(oldAssets), name));
        var resources = StillThere(known?.Resources, name => ResourcePath(stage, name));
        if (known != null && bundles.Count == known.Bundles.Count && resources.Count == known.Resources.Count)
            return new(known, false, []);
        progress.Begin(stage.Title);
        var production = new Production(master, server, Workshop, progress) { IsRepair = known != null };
        stage.Run(production);
        var record = new StageRecord { Key = key };
        var files = new Dictionary<string, byte[]>();
        record.Bundles = PackAll(production, production.Bundles, bundles, files);
        var resourceFiles = new Dictionary<string, byte[]>();
        record.Resources = PackAll(production, production.Resources, resources, resourceFiles);
        foreach (var (name, file) in resourceFiles)
            Publication.WriteWhole(ResourcePath(stage, name), file);
        return new(record, true, files);
    }

    static Dictionary<string, Packed> StillThere(List<Packed>? bundles, Func<string, string> pathOf) =>
        (bundles ?? []).Where(bundle => File.Exists(pathOf(bundle.Name))).ToDictionary(bundle => bundle.Name);

    /// <param name="kept">Those that need not be packed again.</param>
    static List<Packed> PackAll(Production production, ParcelShelf shelf, Dictionary<string, Packed> kept, Dictionary<string, byte[]> files)
    {
        var parcels = shelf.All.ToArray();
        var packed = new Packed[parcels.Length];
        production.ForEach(parcels.Length, i =>
        {
            if (kept.TryGetValue(parcels[i].Name, out var known))
            {
                packed[i] = known;
                return;
            }
            byte[] file = parcels[i].ToFile();
            packed[i] = new(parcels[i].Name, Bundle.HashOf(file).ToString(), file.Length, [.. parcels[i].Needs]);
            lock (files)
                files[parcels[i].Name] = file;
        });
        return [.. packed];
    }

    StageRecord? Known(Stage stage)
    {
        string path = RecordPath(stage);
        return File.Exists(path) ? JsonSerializer.Deserialize<StageRecord>(File.ReadAllBytes(path)) : null;
    }

    string ResourcePath(Stage stage, string bundle) => Path.Combine(ResourceFolder, stage.Title, bundle + ".bundle");

    string RecordPath(Stage stage) => Path.Combine(Work, stage.Title + ".json");

    string PublishAssets(List<StageRun> runs, string old)
    {
        var manifest = new ManifestWriter();
        var bundles = runs.SelectMany(run => run.Record.Bundles.Select(bundle => (bundle, run)))
            .OrderBy(pair => pair.bundle.Name, StringComparer.Ordinal)
            .ToList();
        foreach (var (bundle, _) in bundles)
            manifest.Add(bundle.Name, Hash128.TryParse(bundle.Hash, out var hash) ? hash : default, bundle.Size, bundle.Needs);
        byte[] manifestFile = manifest.ToManifestFile();
        string version = Bundle.HashOf(manifestFile).ToString()[..12];
        // A new version is finished beside the old one. Where none is new, only lost files are added.
        bool isNew = version != old;
        string target = AssetFolder(version),
            work = isNew ? target + ".new" : target;
        if (isNew && Directory.Exists(work))
            Directory.Delete(work, recursive: true);
        Parallel.ForEach(bundles, pair =>
        {
            string file = Path.Combine(work, pair.bundle.Name);
            if (isNew || !File.Exists(file))
                Publication.WriteWhole(
                    file,
                    pair.run.Files.TryGetValue(pair.bundle.Name, out byte[]? bytes)
                        ? bytes
                        : File.ReadAllBytes(Path.Combine(AssetFolder(old), pair.bundle.Name))
                );
        });
        WriteLists(work, Platform, manifestFile, manifest.ToSizeList());
        if (isNew)
            MoveInto(work, target);
        return version;
    }

    /// <summary>Writes the tables for client and server, and returns their version. It counts once the status names it.</summary>
    public string PublishMaster(Model.Master.Tables master, ServerTables server)
    {
        var manifest = new ManifestWriter();
        var files = master.All.ToDictionary(table => table.BundleName, MasterTableAsset.ToBundle);
        foreach (var (name, file) in files)
            manifest.Add(name, Bundle.HashOf(file), file.Length);
        byte[] manifestFile = manifest.ToManifestFile();
        byte[] forServer = JsonSerializer.SerializeToUtf8Bytes(server, new JsonSerializerOptions { IncludeFields = true });
        string version = Hash128.Of([.. manifestFile, .. forServer]).ToString()[..12];
        string target = MasterFolder(version),
            work = target + ".new";
        if (Directory.Exists(target))
            return version;

        publication.SaveTables(version, master, server);
        if (Directory.Exists(work))
            Directory.Delete(work, recursive: true);
        foreach (var (name, file) in files)
            Publication.WriteWhole(Path.Combine(work, name), file);
        WriteLists(work, "masterdata", manifestFile, manifest.ToSizeList());
        MoveInto(work, target);
        return version;
    }

    static void WriteLists(string version, string manifestName, byte[] manifest, byte[] sizes)
    {
        Publication.WriteWhole(Path.Combine(version, manifestName), manifest);
        Publication.WriteWhole(Path.Combine(version, Vorn.AssetBundleDef.ASSETBUNDLE_SIZE_LIST), sizes);
    }

    static void MoveInto(string work, string target)
    {
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        Directory.Move(work, target);
    }

    /// <summary>The version before stays for players who are still inside.</summary>
    static void RemoveOld(string folder, string[] kept)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (string version in Directory.GetDirectories(folder))
            if (!kept.Contains(Path.GetFileName(version)))
                Directory.Delete(version, recursive: true);
    }

    /// <summary>Changes whenever the code of one of these types' assemblies does.</summary>
    static string Code(params Type[] types) => string.Join(' ', types.Select(type => type.Module.ModuleVersionId));

    /// <summary>A tiny bundle: when it looks different, all are written in another way.</summary>
    static byte[] FormatSample()
    {
        var writer = new BundleWriter();
        writer.AddSprite("sample", writer.AddTexture("sample", [1, 2, 3], isShared: true), new Rect(1, 2, 3, 4));
        return writer.ToFile();
    }
}
