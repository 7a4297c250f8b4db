using System.Collections;
using Orvane.Manager;
using Orvane.Model.Master;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane.Storyloom.Command;

/// <summary>What commands share: finding objects, rows and assets, and work that takes time.</summary>
public static class CommandUtil
{
    static readonly Dictionary<string, Type> commandTypes = TypeExtensions
        .TypesWith<CommandManifest>()
        .ToDictionary(CommandManifest.GetCommandName);

    /// <summary>Every command class by its name in scripts.</summary>
    public static IReadOnlyDictionary<string, Type> GetAllCommandTypes() => commandTypes;

    /// <summary>The first object of this name, inactive ones too: on the stage, else below the caller's TargetTransforms.</summary>
    public static GameObject Find(string name)
    {
        var story = StoryloomEngine.Running;
        foreach (var root in (story.Argument?.TargetTransforms ?? []).Prepend(story.GraphicManager.Transform))
            if (root.IsAlive() && FindRecursive(name, root.GameObject) is { } found)
                return found;
        throw new StoryloomException($"{name} is not found");
    }

    /// <summary>The component on the named object or below it.</summary>
    public static T Find<T>(string name)
        where T : class => Find(name).GetInChildren<T>(true) ?? throw new StoryloomException($"{typeof(T).Name} of {name} is not found");

    static GameObject? FindRecursive(string name, GameObject root)
    {
        if (root.Name == name)
            return root;
        foreach (var child in root.Transform.Children)
            if (FindRecursive(name, child.GameObject) is { } found)
                return found;
        return null;
    }

    /// <param name="asset">A bundle that the script has loaded; empty for the built-in resources.</param>
    public static T Load<T>(string asset, string file)
        where T : class =>
        asset == ""
            ? ResourceManager.I.LoadAsset<T>(file) ?? throw new StoryloomException($"[AssetManager] file: \"{file}\" not found")
            : Loaded(asset).Get<T>(file) ?? throw new StoryloomException($"[AssetManager] file: \"{file}\" not found in asset \"{asset}\"");

    public static AssetHandle Loaded(string asset) =>
        StoryloomEngine.Running.AssetManager.handles.GetValueOrDefault(asset) is { IsCompleted: true } handle
            ? handle
            : throw new StoryloomException($"[AssetManager] asset: \"{asset}\" not loaded");

    /// <summary>A copy of a template, with the name that the script gives it.</summary>
    public static GameObject Create(string asset, string file, string name)
    {
        var made = GameObject.Instantiate(Load<GameObject>(asset, file));
        made.Name = name;
        return made;
    }

    /// <summary>Keeps the depth.</summary>
    public static void Place(Transform transform, float x, float y) =>
        transform.LocalPosition = transform.LocalPosition with { X = x, Y = y };

    public static DramaCharacter Character(int masterId) =>
        DramaCharacterContainer.Get(masterId) ?? throw new StoryloomException($"[Master] DramaCharacter {masterId} is not found");

    public static BaseEnemy Enemy(int id) =>
        BaseEnemyContainer.Get(id) ?? throw new StoryloomException($"[Master] BaseEnemy {id} is not found");

    /// <summary>The face that stands beside a character's words.</summary>
    public static Sprite LoadThumbnail(DramaCharacter row) =>
        Load<Sprite>(GetThumbnailAssetName(row.thumbnail_id), GetThumbnailFileName(row.thumbnail_id));

    /// <summary>"RRGGBBAA", with or without "#".</summary>
    public static Color CreateColor(string? color) =>
        color is { Length: > 7 } && Color.TryParse(color, out var parsed) ? parsed : throw new ArgumentOutOfRangeException(nameof(color));

    /// <summary>Tells the elapsed scaled time every frame, until the duration is over or the script is skipping.</summary>
    public static IDisposable CreateDurationObservable(float duration, bool enableLock, Action onCompleted, Action<float> onSubscribe)
    {
        var state = StoryloomEngine.Running.State;
        var task = Tasks.Run(Steps());
        state.LockWhile(() => enableLock && task.IsRunning);
        return task;

        IEnumerator Steps()
        {
            yield return null;
            for (float elapsed = Time.Delta; elapsed < duration && !state.Skipping; elapsed += Time.Delta)
            {
                onSubscribe(elapsed);
                yield return null;
            }
            onCompleted();
        }
    }

    public static string GetDotAssetName(DramaCharacter row) =>
        GetDotAssetName(row.dot_id, row.drama_character_type == DramaCharacterType.Npc);

    public static string GetDotAssetName(int id, bool isNPC) =>
        string.Format(isNPC ? AssetConstant.NPC_ASSET_BUNDLE : AssetConstant.CHARACTER_ASSET_BUNDLE, id);

    public static string GetStyleAssetName(int id) => string.Format(AssetConstant.STYLE_ASSET_BUNDLE, id);

    public static string GetStyleFileName(int id) => string.Format(AssetConstant.STYLE_ASSET_FILE, id);

    public static string GetThumbnailAssetName(int id) => GetStyleAssetName(id);

    public static string GetThumbnailFileName(int id) => string.Format(AssetConstant.STYLE_BALLOON_ASSET_FILE, id);
}
