/*
 * Shows the world map with its area symbols and steers the main camera over it. LoadMapPrefabs
 * must have called back before SetMapPrefab can place a map, and CreateAreaSymbols builds the
 * symbols from the store's rows. IsOperateMapMode decides whether the camera centres on a target
 * or looks beside it, and what a tap on a symbol does. Symbols of new areas can be withheld by
 * DisappearNewAreaSymbols until NewSymbolAppear plays them one at a time. Camera moves share two
 * tweens, and a new move cancels both.
 */
using System.Collections;
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>The world map: its picture, the symbols of the areas, their balloon, and the camera's moves.</summary>
public sealed class QuestMapManager : Component
{
    /// <summary>While the lists are shown the camera looks beside a symbol, so that it stands above them.</summary>
    public const float ADD_CAMERA_OFFSET_X = 1.7f,
        ADD_CAMERA_OFFSET_Y = -2.45f;

    const float MAP_DEPTH = 1,
        TAP_MOVE_SECONDS = 0.5f;

    [Inject]
    QuestStore store = null!;

    [Inject]
    AreaSymbol.Factory symbolFactory = null!;

    public Transform symbolTransform = null!;
    public QuestAreaDetail areaDetail = null!;
    public OperateCamera operateCamera = null!;

    /// <summary>
    /// Keyed by map id and filled by LoadMapPrefabs.
    /// </summary>
    readonly Dictionary<int, GameObject> mapPrefabs = [];

    /// <summary>Symbols that stay hidden until their own appearance is played.</summary>
    readonly HashSet<int> withheld = [];
    GameObject? mapObject;
    Tween? cameraMoveTweener,
        cameraZoomTweener;

    /// <summary>The player may drag and zoom the map.</summary>
    public ReactiveProperty<bool> IsOperateMapMode { get; } = new(false);
    /// <summary>
    /// Keyed by symbol id, not by area id.
    /// </summary>
    public Dictionary<int, AreaSymbol> AreaSymbolDictionary { get; } = [];
    /// <summary>
    /// The symbol of an area that is going away. It is kept out of the dictionary, so the
    /// appearance loops and the lookups by id don't reach it.
    /// </summary>
    public AreaSymbol? VanishSymbol { get; private set; }
    /// <summary>
    /// With no map placed, or a map without a QuestMapPicture, this is true, so whoever waits for
    /// it isn't held up by a picture that won't come.
    /// </summary>
    public bool IsMapShown => mapObject?.Get<QuestMapPicture>()?.IsLoaded ?? true;

    internal static QuestMapManager Build()
    {
        var map = new GameObject("Map").Add<QuestMapManager>();
        map.operateCamera = map.GameObject.Add<OperateCamera>();
        return map.With(map.symbolTransform = new GameObject("Symbols").Transform);
    }

    static string[] MapBundles(List<int> ids) => [.. ids.Select(id => QuestContent.ASSET_BUNDLE_QUEST_MAP_PATH + id)];

    public IEnumerator PreLoadMapPrefabs(List<int> ids) => AssetBundleManager.I.DownloadPreloadAssetBundles(MapBundles(ids));

    public void LoadMapPrefabs(List<int> ids, Action action)
    {
        mapPrefabs.Clear();
        AssetBundleManager
            .I.MultiLoadAsync(MapBundles(ids))
            .OnCompleted(handles =>
            {
                // Ids and handles are paired by position, so this relies on the handles coming in
                // the order of the ids.
                foreach (var (id, handle) in ids.Zip(handles))
                {
                    mapPrefabs[id] = handle.Get<GameObject>(id.ToString())!;
                    handle.Release();
                }
                action();
            });
    }

    /// <summary>
    /// The id must be among those last given to LoadMapPrefabs; the dictionary throws for any
    /// other.
    /// </summary>
    public void SetMapPrefab(int id)
    {
        mapObject.Alive()?.Destroy();
        mapObject = GameObject.Instantiate(mapPrefabs[id], GameObject);
        mapObject.Transform.SetAsFirstSibling();
        // The party's parent lies at depth 0.4 and the symbols are placed at 0, so at 1 the map is
        // behind both.
        mapObject.Transform.LocalPosition = new Vector3(0, 0, MAP_DEPTH);
        operateCamera.SetupBackGroundSize(mapObject.Rect.Width, mapObject.Rect.Height);
    }

    /// <summary>
    /// The assignments run from right to left: the camera's zoom and drag are switched first, and
    /// subscribers of IsOperateMapMode hear of it when both are already set.
    /// </summary>
    public void ChangeMapMode(bool mapMode) => IsOperateMapMode.Value = operateCamera.IsMove = operateCamera.IsZoom = mapMode;

    public IEnumerator PreloadAreaSymbols() =>
        AssetBundleManager.I.DownloadPreloadAssetBundles([
            .. store.GetAllSymbols().Append(VanishRow).OfType<Symbol>().Select(AreaSymbol.BundleOf),
        ]);

    /// <summary>
    /// Null when no area is vanishing; OfType in PreloadAreaSymbols then drops the entry.
    /// </summary>
    Symbol? VanishRow => store.VanishArea == null ? null : SymbolContainer.Get(store.VanishArea.SymbolId);

    public void CreateAreaSymbols()
    {
        DeleteAreaSymbols();
        foreach (var row in store.GetAllSymbols())
        {
            var symbol = AreaSymbolDictionary[row.id] = Create(row);
            // The position is read at the moment of the tap, not when the symbol is created.
            symbol.TapAction = () =>
            {
                MediaManager.I.PlaySE("se_select");
                SymbolTapAction(row.id, symbol.Transform.Position);
            };
        }
        // Gets no TapAction here, unlike the symbols in the dictionary.
        if (VanishRow is { } vanishing)
            VanishSymbol = Create(vanishing);

        AreaSymbol Create(Symbol row) => symbolFactory.Create(symbolTransform, new Vector3(QuestUtil.GetSymbolPosition(row.id), 0), row);
    }

    public void DeleteAreaSymbols()
    {
        symbolTransform.DestroyChildren();
        AreaSymbolDictionary.Clear();
        // Because withheld ids are forgotten here and CreateAreaSymbols begins with this method,
        // DisappearNewAreaSymbols has to come after the creation.
        withheld.Clear();
        VanishSymbol = null;
    }

    public void AppearAreaSymbol(bool appear)
    {
        // Only the current area's symbol plays the sound; otherwise it would sound once for every
        // symbol on the map.
        foreach (var (id, symbol) in AreaSymbolDictionary)
            if (!withheld.Contains(id))
                symbol.SetAppear(appear, null, playSoundEffect: id == store.CurrentArea?.SymbolId);
    }

    public void DisappearNewAreaSymbols()
    {
        // Add returns false for an id already withheld, so two new areas that share a symbol hide
        // it once.
        foreach (var area in store.NewDisplayAreas.Concat(store.NewAreas))
            if (AreaSymbolDictionary.TryGetValue(area.SymbolId, out var symbol) && withheld.Add(symbol.Id))
                symbol.SetAppear(false, null, playSoundEffect: true);
    }

    public void VanishAreaSymbol(Action callback)
    {
        // With nothing to vanish the callback runs at once, so a waiting coroutine goes on.
        if (VanishSymbol is not { } symbol)
        {
            callback();
            return;
        }
        symbol.Vanish(() =>
        {
            callback();
            symbol.GameObject.Destroy();
            VanishSymbol = null;
        });
    }

    public void NewSymbolAppear(int symbolId, Action callback)
    {
        // Released even if the symbol doesn't exist, and before its effect plays, so later calls
        // of AppearAreaSymbol include it again.
        withheld.Remove(symbolId);
        if (AreaSymbolDictionary.TryGetValue(symbolId, out var symbol))
            symbol.NewAppear(callback);
        else
            callback();
    }

    public void SymbolTapAction(int symbolId, Vector3 symbolPosition)
    {
        // In map mode a first tap brings the camera to the symbol and then opens the balloon; a
        // tap on the symbol already in the centre toggles it. While the lists are shown a tap only
        // toggles, and the camera stays.
        if (!IsOperateMapMode.Value || CompareCameraPositionAndSymbolPosition(symbolPosition))
            SetActiveAreaDetail(!areaDetail.GameObject.ActiveSelf);
        else
            CameraMoveToSelectPosition(symbolPosition, TAP_MOVE_SECONDS, () => DisplayAreaDetail(symbolId));
    }

    /// <summary>
    /// An exact comparison: a camera slightly off the symbol counts as elsewhere, and so does a
    /// missing main camera.
    /// </summary>
    public static bool CompareCameraPositionAndSymbolPosition(Vector3 symbolPosition) =>
        Camera.Main?.Transform.Position is { } camera && camera.X == symbolPosition.X && camera.Y == symbolPosition.Y;

    /// <summary>The camera's move to an area during a presentation.</summary>
    public IEnumerator Visit(Area area) =>
        Wait.ForCallback(done => CameraMoveToSelectPosition(area.MapPosition(), QuestContent.NEW_AREA_MOVE_DURATION, done));

    /// <summary>Also undoes the zoom. A later move cancels this one and its callback.</summary>
    public void CameraMoveToSelectPosition(Vector3 target, float time, Action? callback = null)
    {
        StopCamera();
        var camera = Camera.Main!;
        float size = CameraUtil.GetDefaultOrthographicSize();
        if (time == 0)
        {
            SetCameraPosition(target);
            camera.OrthographicSize = size;
            callback?.Invoke();
            return;
        }
        // Zoom and move take the same time, but the callback hangs on the move alone.
        cameraZoomTweener = camera.SizeTo(size, time);
        cameraMoveTweener = camera.Transform.MoveTo(CameraPlace(target), time).OnCompleted(() => callback?.Invoke());
    }

    public void SetCameraPosition(Vector3 target) => Camera.Main!.Transform.LocalPosition = CameraPlace(target);

    /// <summary>
    /// With the lists shown, a target of (2, 3) puts the camera at (3.7, 0.55); in map mode it goes
    /// to (2, 3) itself. The mode is read when the move begins, so it has to be switched before.
    /// </summary>
    Vector3 CameraPlace(Vector3 target) =>
        IsOperateMapMode.Value ? target with { Z = 0 } : new Vector3(target.X + ADD_CAMERA_OFFSET_X, target.Y + ADD_CAMERA_OFFSET_Y, 0);

    void StopCamera()
    {
        cameraMoveTweener?.Kill();
        cameraZoomTweener?.Kill();
    }

    /// <summary>
    /// Showing needs a living symbol to point at. Before the first DisplayAreaDetail, or after the
    /// symbols are destroyed, a request to show hides the balloon instead.
    /// </summary>
    public void SetActiveAreaDetail(bool isAppear) => areaDetail.GameObject.SetActive(isAppear && areaDetail.TargetTransform.IsAlive());

    public void DisplayAreaDetail(int id)
    {
        // An id without a symbol or a master row leaves the balloon as it is.
        if (!AreaSymbolDictionary.TryGetValue(id, out var symbol) || SymbolContainer.Get(id) is not { } row)
            return;
        areaDetail.GameObject.SetActive(true);
        areaDetail.SetDetail(row.name, row.flavor_text, symbol.Transform);
    }

    /// <summary>
    /// A move cut off here doesn't run its callback.
    /// </summary>
    protected override void OnDisabled() => StopCamera();
}
