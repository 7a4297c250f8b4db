/*
 * Builds the overlays as children of the persistent manager and puts their canvases on one camera
 * made at first use. Create takes a view from Make, for a template, or from MakeFade, for the
 * cover built in code. Both finish in Staged, which Adopt and KeepTip also use for their canvases.
 */
using Orvane.UI;

namespace Orvane.Manager;

/// <summary>Overlays and error dialogs are drawn by a camera of their own, which survives scene changes.</summary>
public sealed partial class LoadingViewManager
{
    const int CAMERA_DEPTH = 1000;

    Camera? stage;

    /// <summary>
    /// A destroyed camera counts as missing, so the next canvas staged gets a new one.
    /// </summary>
    Camera Stage => stage.Alive() ?? (stage = MakeStage());

    Camera MakeStage()
    {
        var home = new GameObject("OverlayCamera");
        home.SetParent(GameObject, false);
        var camera = home.Add<Camera>();
        // Clearing nothing keeps the picture drawn so far visible wherever an overlay leaves the
        // screen open.
        camera.Clear = ClearMode.Nothing;
        camera.Depth = CAMERA_DEPTH;
        camera.Layers = Layer.Overlay;
        return camera;
    }

    LoadingViewAbstract Make(string path)
    {
        var template = ResourceManager.I.LoadAsset<GameObject>(path)
            ?? throw new InvalidOperationException($"There is no loading overlay at \"{path}\". Register its template beside its class.");
        var view = GameObjectManager.I.InstantiateInternal(template, GameObject, false, GameObjectDisposeType.Manual)!;
        return Staged(view).Need<LoadingViewAbstract>();
    }

    LoadingViewAbstract MakeFade()
    {
        var view = GameObject.Ui("FadeLoadingView");
        view.Add<Canvas>();
        view.Add<ScreenTouch>();
        var cover = GameObject.Ui("Cover").Add<Image>().Filling();
        var fade = view.Add<FadeLoadingView>();
        (fade.cover, cover.Color) = (cover, Color.Black);
        // The view's OnCreated switches its object off, so it is switched on again here.
        view.SetActive(true);
        return Staged(fade.With(cover, LoadingTemplates.Sign()).GameObject.SetParent(GameObject, false)).Need<LoadingViewAbstract>();
    }

    GameObject Staged(GameObject view)
    {
        view.Layer = Layer.Overlay;
        view.Need<Canvas>().Camera = Stage;
        return view;
    }

    /// <summary>Moves a canvas to the overlay camera, where a dialog's sorting order puts it above all overlays.</summary>
    public void Adopt(GameObject canvas) => Staged(canvas).SetParent(GameObject, false);
}
