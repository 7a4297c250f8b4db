/*
 * Sets up the places where a story's pictures live: the background, the base object, SAPJRootView
 * and the UI canvas, with a fade sheet above the world. Build creates them once and hangs them
 * below this object; the SetParentTo methods then put new objects into them. Background blur works
 * by swapping the material on the background's renderers. Clear empties the background, the base
 * object and the canvas but keeps those objects themselves, so the fields stay valid for the next
 * scene.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>The layers into which commands put what they create. Scripts find by name whatever stands below this object.</summary>
public sealed class GraphicManager : Component
{
    public const string GAUSS_MATERIAL = "matGaussBlur";

    /// <summary>Behind every figure; a scenery's layers count on from here.</summary>
    const float BACKGROUND_DEPTH = 45;

    public SpriteRenderer background = null!;
    public GameObject baseObject = null!;
    public GameObject SAPJRootView = null!;
    public GameObject uiContents = null!;
    public Material spriteMaterial = null!;
    public Material gaussianMaterial = null!;
    public SpriteRenderer fadeLayer = null!;

    public SpriteRenderer BackGround => background;

    /// <summary>A sheet of colour over the world and below the UI.</summary>
    public SpriteRenderer FadeLayer => fadeLayer;

    internal static GraphicManager Build(Canvas canvas)
    {
        var graphics = new GameObject(nameof(GraphicManager)).Add<GraphicManager>();
        graphics.background = new GameObject("BackGround").Add<SpriteRenderer>();
        graphics.background.Transform.LocalPosition = new Vector3(0, 0, BACKGROUND_DEPTH);
        graphics.baseObject = new GameObject("BaseObject");
        graphics.SAPJRootView = new GameObject("SAPJRootView");
        graphics.uiContents = canvas.GameObject.Add<IgnoreRaycaster>().GameObject;
        graphics.spriteMaterial = Material.Default;
        // The name matters: SetGaussToBackground recognises a blurred renderer by it.
        graphics.gaussianMaterial = new Material("Orvane/GaussBlur") { Name = GAUSS_MATERIAL };
        // The greatest sorting order, 32767, keeps the sheet over sprites with a lower one. It
        // starts inactive, and OnLateUpdate leaves it alone until it is switched on.
        var fade = graphics.fadeLayer = new GameObject("FadeLayer").Add<SpriteRenderer>();
        (fade.Sprite, fade.Size, fade.SortingOrder) = (Sprite.White, new Vector2(4 * SystemDefine.ORTHO_SIZE_MAX), short.MaxValue);
        fade.GameObject.SetActive(false);
        return graphics.With(graphics.background, graphics.baseObject, graphics.SAPJRootView, fade, canvas);
    }

    /// <summary>
    /// Follows the camera late in the frame, after ordinary updates have moved it; otherwise the
    /// sheet could trail behind and bare an edge.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (fadeLayer.GameObject.IsActive && Camera.Main is { } camera)
            fadeLayer.Transform.Position = camera.Transform.Position;
    }

    /// <summary>
    /// False keeps the object's local placement, which then counts from the new parent.
    /// </summary>
    public void SetParentToBaseObject(GameObject go) => go.SetParent(baseObject, false).SetActive(true);

    /// <summary>
    /// Does not activate the object, unlike the other two; the caller decides when it shows.
    /// </summary>
    public void SetParentToSAPJRootView(GameObject go) => go.SetParent(SAPJRootView, false);

    public void SetParentToCanvas(GameObject go, bool worldPositionStays)
    {
        // Parent and layer are set before activation, so an inactive object first appears in its
        // final place.
        go.SetParent(uiContents, worldPositionStays).Layer = StoryloomConstant.UI_LAYER;
        go.SetActive(true);
    }

    /// <summary>
    /// The list holds the background's own renderer as well as those of the layers below it.
    /// </summary>
    public List<SpriteRenderer> BackgroundRenderers() => background.AllInChildren<SpriteRenderer>(true);

    public void ResetBackgroundMaterial()
    {
        foreach (var renderer in BackgroundRenderers())
            renderer.SharedMaterial = spriteMaterial;
    }

    /// <summary>Readies the background for a blur; what is blurred already stays as it is.</summary>
    public void SetGaussToBackground()
    {
        // Compared by name, not by reference, so a separate material of that name also counts as
        // blurred and keeps its values.
        foreach (var renderer in BackgroundRenderers())
            if (renderer.SharedMaterial?.Name != GAUSS_MATERIAL)
                renderer.SharedMaterial = gaussianMaterial;
    }

    public void ClearBackground()
    {
        background.Sprite = null;
        background.Transform.DestroyChildren();
    }

    public void Clear()
    {
        ClearBackground();
        // The background's own renderer outlives the clearing and would carry a blur into the next
        // scenery.
        ResetBackgroundMaterial();
        baseObject.Transform.DestroyChildren();
        uiContents.Transform.DestroyChildren();
    }
}
