namespace Orvane;

/// <summary>The scene of all menus.</summary>
[SceneManifest("OutGame")]
public sealed class OutGameScene : SceneBase;
