/*
 * Compares a published folder with the tables published beside it and returns the differences as
 * sentences. Faults first opens the bundles of the current version and remembers the name and type
 * of each asset, then adds the paths of the built-in bundles, and only then walks through the rows
 * and asks Must for each asset they name. The steps share the fault list and the two lookups, so
 * the walk is worthless before both are filled. An unreadable bundle is noted and skipped, so that
 * one run shows as much as possible. Awaited stands apart: it only tests whether certain files
 * exist.
 */
using Orvane.Content.Effects;
using Orvane.Content.Pictures;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Checks;

/// <summary>Opens every published bundle as the game does, and looks in them for what the rows name.</summary>
sealed class BundleCheck
{
    /// <summary>
    /// Limit in bytes for the sum of all readable bundles in the manifest, not for one bundle or
    /// for the base download.
    /// </summary>
    const long MostBytes = 150_000_000;

    /// <summary>
    /// May hold the same sentence twice, for instance when two rows of one name miss the same
    /// asset; ContentCheck.PublishedFaults removes the repeats.
    /// </summary>
    readonly List<string> faults = [];
    /// <summary>
    /// Only the bundle name ignores case; asset names within must match exactly. A bundle that
    /// couldn't be read has no entry, so Must reports it again for each row that needs it.
    /// </summary>
    readonly Dictionary<string, HashSet<(string Name, Type Type)>> assets = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Asset paths of all built-in bundles in one pool: which bundle holds a path doesn't matter to
    /// the check.
    /// </summary>
    readonly HashSet<string> builtIn = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Faults(string folder)
    {
        var publication = new Publication(folder);
        var status = publication.Status;
        // Without a version there is no folder to compare with, so this one hint replaces a long
        // list of missing bundles.
        if (status.AssetsVersion == "")
            return
            [
                $"Nothing is published in {folder}. Make the content first: dotnet run --project src/Content -- make --out \"{folder}\"",
            ];
        // Look only consults what the two opening steps have gathered; called earlier, it would
        // report every asset as missing.
        var check = new BundleCheck();
        check.Open(Path.Combine(folder, "AssetBundles", "Android", status.AssetsVersion));
        check.OpenBuiltIn(Path.Combine(folder, "resources"));
        check.Look(publication.LoadTables(status.MasterVersion).Master);
        return check.faults;
    }

    void Open(string folder)
    {
        // The manifest is itself an asset in a bundle named like the platform folder. An
        // unreadable bundle and one without a manifest both end as null here.
        var manifest = Read(folder, "Android")?.Load().OfType<BundleManifest>().SingleOrDefault();
        if (manifest is null)
        {
            faults.Add("The manifest can't be read.");
            return;
        }
        long all = 0,
            basic = 0;
        foreach (string name in manifest.Names)
        {
            // Read has already noted the fault. The bundle then counts in neither sum of sizes.
            if (Read(folder, name) is not { } bundle)
                continue;
            if (bundle.Hash != manifest.HashOf(name))
                faults.Add($"Bundle {name} differs from its manifest.");
            // A zero hash is taken to mean that the manifest doesn't know the bundle.
            foreach (string need in manifest.DependenciesOf(name).Where(need => manifest.HashOf(need).IsZero))
                faults.Add($"Bundle {name} needs {need}, which is missing.");
            var objects = bundle.Load();
            // The set merges equal pairs of name and type, which the next line relies on: two
            // sprites "a" and a text "a" are three objects but two pairs, so a fault is written. A
            // sprite and a text of one name alone are fine.
            assets[name] = [.. objects.Select(asset => (NameOf(asset), asset.GetType()))];
            if (assets[name].Count < objects.Length)
                faults.Add($"Bundle {name} holds two assets of one name.");
            long size = new FileInfo(Path.Combine(folder, name)).Length;
            all += size;
            // The base download is whatever no on-demand pattern matches, plus the names that are
            // forced to come early although a pattern matches them.
            if (
                !AssetBundleManager.AdditionalAssetBundleNamePatterns.Any(pattern => pattern.IsMatch(name))
                || AssetBundleManager.ForcePreDownloadAssetBundleNames.Contains(name)
            )
                basic += size;
        }
        // Some bundles must come at once and some later, so the base has to be above zero and
        // strictly below the whole. A whole of exactly 150,000,000 bytes still passes.
        if (basic == 0 || basic >= all || all > MostBytes)
            faults.Add($"The base download has {basic:#,0} bytes, the whole {all:#,0}.");
        // The opposite direction: a pattern that matches no name in the manifest points to bundles
        // that were not made or are named differently.
        foreach (var pattern in AssetBundleManager.AdditionalAssetBundleNamePatterns)
            if (!manifest.Names.Any(name => pattern.IsMatch(name)))
                faults.Add($"No bundle is fetched on demand as \"{pattern}\".");
    }

    void OpenBuiltIn(string folder)
    {
        // Read joins folder and name again, hence the relative path, which also serves as the name
        // in a fault.
        foreach (string file in Directory.EnumerateFiles(folder, "*.bundle", SearchOption.AllDirectories))
            if (Read(folder, Path.GetRelativePath(folder, file)) is { } bundle)
                builtIn.UnionWith(bundle.AssetPaths);
    }

    /// <summary>
    /// Returns null after noting the fault, so callers just skip the bundle. Only these two kinds
    /// of exception are turned into a fault; others end the check. A missing file is an IOException
    /// and so is covered.
    /// </summary>
    Bundle? Read(string folder, string name)
    {
        try
        {
            return new Bundle(name, File.ReadAllBytes(Path.Combine(folder, name)));
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            faults.Add($"Bundle {name} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// The three types are tried in turn. An object that is none of them gets an empty name and is
    /// told apart by its type alone.
    /// </summary>
    static string NameOf(object asset) => (asset as Asset)?.Name ?? (asset as EngineObject)?.Name ?? (asset as Sprite)?.Name ?? "";

    void Look(Tables tables)
    {
        // A prefix on the bundle name decides where a picture is sought: with it, the rest of the
        // name and the picture's name form a path in the built-in pool; without it, a published
        // bundle must hold the sprite.
        foreach (var need in PictureNeeds.Of(tables))
            if (!need.Bundle.StartsWith(PictureStage.BuiltIn))
                Must<Sprite>(need.Bundle, need.Name, need.For);
            else if (!builtIn.Contains($"{need.Bundle[PictureStage.BuiltIn.Length..]}/{need.Name}"))
                faults.Add($"{need.For}: {need.Name} is not built in.");
        // Each background is checked once, so a fault names only the first round that uses it.
        foreach (var round in tables.Array<Round>().DistinctBy(round => round.bg))
            Must<GameObject>($"prefab/background/battle/{round.bg}", round.bg.ToString(), "round " + round.id);
        foreach (var expedition in tables.Array<Expedition>())
            Must<GameObject>(
                $"prefab/background/battle/{expedition.background_id}",
                expedition.background_id.ToString(),
                "expedition " + expedition.id
            );
        foreach (var kind in tables.Array<BaseEnemy>().Where(kind => kind.sprite_anim))
            Must<GameObject>($"prefab/spriteanim/enemy/{kind.illust}", kind.illust.ToString(), kind.name);
        // Two special values of the same column each waive one half: a skill without effect still
        // needs its timeline, and one without timeline still needs its effect. An effect 12 needs
        // the asset "12" in one bundle and "skill12" in the other.
        foreach (var skill in tables.Array<Skill>())
        {
            if (skill.skill_effect != Repertoire.WITHOUT_EFFECT)
                Must<GameObject>($"prefab/effect/skill/{skill.skill_effect}", skill.skill_effect.ToString(), skill.name);
            if (skill.skill_effect != Repertoire.WITHOUT_TIMELINE)
                Must<Timeline>($"animation/skill{skill.skill_effect}", $"skill{skill.skill_effect}", skill.name);
        }
        Must<GameObject>(EffectStage.COMMON, Battle.BattleConstant.DUMMY_SKILL, "skills without an effect");
        // Hyphens become folders in the bundle name but stay in the asset name: "a-b" is sought as
        // "a-b" in episodescript/a/b.
        foreach (var scenario in tables.Array<Scenario>())
            Must<TextAsset>(
                "episodescript/" + scenario.scenario_script_name.Replace('-', '/'),
                scenario.scenario_script_name,
                scenario.name
            );
        // Underscores vanish from the bundle name only: sheet "x_y" is sought as "x_y.acb" in
        // sound/xy. Sheets ending in "internal" are not expected among the bundles.
        foreach (
            string sheet in tables.Array<Sound>().Select(row => row.cueSheetName).Distinct().Where(sheet => !sheet.EndsWith("internal"))
        )
            Must<TextAsset>("sound/" + sheet.Replace("_", ""), sheet + ".acb", "its cues");
    }

    /// <summary>Bundles whose makers come with the parts of the game that play them.</summary>
    public static IEnumerable<string> Awaited(string folder)
    {
        var publication = new Publication(folder);
        var status = publication.Status;
        if (status.AssetsVersion == "")
            return [];
        var tables = publication.LoadTables(status.MasterVersion).Master;
        // Each row can name two effects; blanks and repeats are dropped so that a missing bundle
        // is counted once.
        var states = tables
            .Array<SpecialEffect>()
            .SelectMany(row => new[] { row.enchantment_effect_id, row.ignition_effect_id })
            .Where(name => name != "")
            .Distinct();
        IEnumerable<string> names =
        [
            .. states.Select(name => $"prefab/effect/statuseffect/{name}"),
            .. tables
                .Array<LoginBonus>()
                .Where(row => row.login_bonus_type != LoginBonusType.Total)
                .Select(row => $"prefab/background/loginbonus/{row.id}"),
            AssetConstant.HOME_BG_ASSET_BUNDLE,
            "prefab/background/quest/10000",
            "episodescript/loadingdot",
        ];
        string published = Path.Combine(folder, "AssetBundles", "Android", status.AssetsVersion);
        // File names are compared in lower case, as some file systems tell case apart. The query
        // is lazy: the disk is asked only when the caller enumerates, and a file's content is not
        // looked at.
        return names.Select(name => name.ToLowerInvariant()).Where(name => !File.Exists(Path.Combine(published, name)));
    }

    /// <summary>
    /// The type must be exactly T, since the lookup stores each object's runtime type; an asset of
    /// a derived type would not be found. The text in who opens the sentence and should lead the
    /// reader to the row.
    /// </summary>
    void Must<T>(string bundle, string name, string who)
    {
        if (!assets.TryGetValue(bundle, out var known))
            faults.Add($"{who}: there is no bundle {bundle.ToLowerInvariant()}.");
        else if (!known.Contains((name, typeof(T))))
            faults.Add($"{who}: the bundle {bundle} has no {typeof(T).Name} \"{name}\".");
    }
}
