using System.Numerics;
using System.Reflection;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>
/// Marks a static method of the gallery project that builds something to look at and returns a <see cref="UiPart"/> or a
/// <see cref="GameObject"/>. The step "open NAME" shows it; the name defaults to the method's.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;
}

/// <summary>Shows one sample in front of everything else. The gallery is loaded on first use; the client does not reference it.</summary>
public static class SampleOpener
{
    const BindingFlags STATIC = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Lazy<Dictionary<string, MethodInfo>> samples = new(() =>
        Assembly
            .Load("Gallery")
            .GetTypes()
            .SelectMany(type => type.GetMethods(STATIC))
            .Where(method => method.IsDefined(typeof(SampleAttribute)))
            .ToDictionary(method => method.GetCustomAttribute<SampleAttribute>()!.Name ?? method.Name)
    );

    static GameObject? shown;

    /// <summary>Null for a sample that only changes the current screen.</summary>
    public static GameObject? Build(string name)
    {
        if (!samples.Value.TryGetValue(name, out var method))
            throw new InvalidOperationException(
                $"There is no sample \"{name}\". Samples: {string.Join(", ", samples.Value.Keys.Order())}."
            );
        object? made = method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null);
        return made is UiPart part ? part.Object : (GameObject?)made;
    }

    public static void Open(string name)
    {
        shown?.DestroyNow();
        if (Build(name) is not { } thing)
            return;
        shown = new GameObject("Sample");
        var camera = new GameObject("Camera").Add<Camera>();
        (camera.Depth, camera.Background) = (1000, Theme.Plum);
        camera.GameObject.SetParent(shown);
        if (thing.Transform is RectTransform)
        {
            var canvas = thing.Get<Canvas>() ?? GameObject.Ui("Canvas", thing).Add<Canvas>();
            (canvas.Camera, canvas.SortingLayer) = (camera, SortingLayer.Dialog);
            thing = canvas.GameObject;
        }
        thing.SetParent(shown);
        // Away from the scene's own objects, which this camera would draw too.
        shown.Transform.LocalPosition = new Vector3(1000, 0, 0);
        Scenes.KeepAlive(shown);
    }
}
