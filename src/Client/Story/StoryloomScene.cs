using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>The scene of stories.</summary>
[SceneManifest("Storyloom")]
public sealed class StoryloomScene : SceneBase
{
    protected override void Furnish(GameObject mainCamera) => GameObject.Add<ThumbnailInstaller>();
}

/// <summary>A story.</summary>
[ViewManifest(nameof(StoryloomScene), nameof(StoryloomView), "Storyloom")]
public sealed class StoryloomView : ViewBase<StoryloomView>
{
    [Template]
    static GameObject Build() => Screens.View<StoryloomView>(_ => [Label.Body("物語")]);
}
