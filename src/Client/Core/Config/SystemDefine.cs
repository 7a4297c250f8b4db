/*
 * Fixes the numbers and resource paths that input and dialog code share. Sizes build on a portrait
 * canvas of 720 by 1280. Several constants depend on one another without being computed from each
 * other, so a change to one must be carried to the rest by hand.
 */
using System.Numerics;

namespace Orvane;

/// <summary>Global sizes, durations and resource paths.</summary>
public static class SystemDefine
{
    public const float CANVAS_WIDTH = 720;
    public const float CANVAS_HEIGHT = 1280;
    public const float PIXEL_PER_UNIT = 100;
    /// <summary>
    /// Half the canvas height in world units: 1280 / 100 / 2 = 6.4.
    /// </summary>
    public const float STANDARD_ORTHO_SIZE = 6.4f;
    public const float ORTHO_SIZE_MAX = 12;
    /// <summary>
    /// DialogManager counts up from here, so the first dialog gets 101.
    /// </summary>
    public const int CANVAS_SORTING_LAYER = 100;
    public const int CANVAS_PLANE_DISTANCE = 2;
    /// <summary>
    /// Repeats the canvas size above, since a Vector2 cannot be const.
    /// </summary>
    public static readonly Vector2 STANDARD_RESOLUTIONS = new(720, 1280);
    public const float FADE_TIME = 0.1f;
    public const float PINHOLE_TIME = 0.3f;
    public const float FPS = 60;
    public const int MOSAIC_RESOLUTION = 32;
    public const string VIEW_PREFAB_DIR = "Prefab/Views/";
    public const string PANE_PREFAB_DIR = "Prefab/Panes/";
    /// <summary>
    /// Ends in a slash because the bare prefab name is appended to it.
    /// </summary>
    public const string DIALOG_PREFAB_DIR = "Prefab/Dialog/";
    public const float DIALOG_DURATION = 0.25f;
    public const string WHITE_TEX = "Texture/White";
    public const string NETWORK_LOADING_VIEW = "Prefab/Loading/NetworkLoadingView";
    public const string BATTLE_LOADING_VIEW = "Prefab/Loading/BattleLoadingView";
    public const string BATTLE_START_LOADING_VIEW = "Prefab/Loading/BattleStartLoadingView";
    public const string PINHOLE_LOADING_VIEW = "Prefab/Loading/PinholeLoadingView";
    public const string WIPE_LOADING_VIEW = "Prefab/Loading/WipeLoadingView";
    public const string FREEZE_LOADING_VIEW = "Prefab/Loading/FreezeLoadingView";
    public const string ICON_ANIMATION_LOADING_VIEW = "Prefab/Loading/IconAnimationLoadingView";
    public const string RHOMBUS_LOADING_VIEW = "Prefab/Loading/RhombusLoadingView";
    public const string DIAMOND_LOADING_VIEW = "Prefab/Loading/DiamondLoadingView";
    public const string DOT_ANIMATION_LOADING_VIEW = "Prefab/Loading/DotAnimationLoadingView";
    public const string SIMPLE_LOADING_VIEW = "Prefab/Loading/SimpleLoadingView";
    public const string GAME_START_LOADING_VIEW = "Prefab/Loading/GameStartLoadingView";
    public const string INPUT_AXIS_VERTICAL = "Vertical";
    public const string INPUT_AXIS_HORIZONTAL = "Horizontal";
    /// <summary>
    /// In seconds. InputManager fires only above this, and starts counting again when nothing lay
    /// under the press.
    /// </summary>
    public const float LONG_PRESS_DEFAULT_INTERVAL = 0.5f;
    public const int HTTP_CONNECT_TIMEOUT = 15;
    public const int HTTP_REQUEST_TIMEOUT = 15;
    public const int THUMBNAIL_LABEL_STRING_WIDTH = 6;
    /// <summary>
    /// Taken from the shop's constant so that both change together.
    /// </summary>
    public const int CHANGE_IN_THE_DATA_HOUR = ShopConstant.REFRESH_TIME;
}
