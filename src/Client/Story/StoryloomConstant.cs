/*
 * Holds the paths, bundle and file names, layer and speed value that the story's classes share, so
 * that they agree on one spelling.
 */
namespace Orvane.Storyloom;

/// <summary>The fixed values of stories.</summary>
public static class StoryloomConstant
{
    public const float SPEED_UP = 2;
    public const Layer UI_LAYER = Layer.StoryloomUI;

    /// <summary>
    /// StoryloomRoot registers its template under this path and Create fetches it by the same one,
    /// so both follow a change here.
    /// </summary>
    public const string ROOT_PATH = "Prefab/Storyloom/StoryloomRoot";
    public const string BASE_PATH = "Prefab/Storyloom/Command/";
    public const string SELECTOR_PATH = BASE_PATH + "StoryloomSelector";
    public const string MASK_PATH = BASE_PATH + "StoryloomMask";
    public const string SPRITE_PATH = BASE_PATH + "StoryloomSprite";
    public const string TEXT_PATH = BASE_PATH + "StoryloomText";
    public const string SCREEN_ICON_PATH = BASE_PATH + "ScreenIcon";

    public const string SUBROUTINE_BUNDLE = "episodescript/subroutine";

    /// <summary>Compiled behind every script, in this order.</summary>
    public static readonly string[] SubroutineFiles = ["SubroutineCommon", "SubroutineBustUp", "SubroutineDot"];
}
