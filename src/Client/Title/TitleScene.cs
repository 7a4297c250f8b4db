namespace Orvane;

/// <summary>Where the program starts and where a fatal error leads.</summary>
[SceneManifest("Title")]
public sealed class TitleScene : SceneBase;
