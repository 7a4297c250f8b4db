using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.UI;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>The scenery of an expedition's place: the layers of its battle background, as images behind a pane.</summary>
public sealed class ExpeditionBackground : Component
{
    const float SWAY = 100,
        SWAY_SECONDS = 50;

    int asked;
    float marched;

    /// <summary>Whether the load has ended, with or without a scenery.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Scrolls the layers with parallax: the nearer, the faster. The wings in front stand still and hide their edges.</summary>
    public bool IsDrifting { get; set; }

    public static ExpeditionBackground Build() => Stack.Free("Background").Loose().Filling().GameObject.Add<ExpeditionBackground>();

    public void Show(int backgroundId)
    {
        Clear();
        asked = backgroundId;
        StartTask(LoadProcess(backgroundId));
    }

    public void Clear()
    {
        StopTasks();
        Transform.DestroyChildren();
        asked = 0;
        marched = 0;
        IsLoaded = IsDrifting = false;
    }

    IEnumerator LoadProcess(int id)
    {
        string bundle = string.Format(AssetConstant.BATTLE_BG_ASSET_BUNDLE, id);
        yield return AssetBundleManager.I.DownloadPreloadAssetBundles([bundle]);
        AssetBundleManager.I.Take<GameObject>(this, bundle, string.Format(AssetConstant.BATTLE_BG_ASSET_FILE, id), scenery =>
        {
            if (id == asked && !IsLoaded)
                AddLayers(scenery);
        });
    }

    void AddLayers(GameObject? scenery)
    {
        foreach (var sprite in scenery?.AllInChildren<SpriteRenderer>(true).Select(layer => layer.Sprite).OfType<Sprite>() ?? [])
        {
            var image = GameObject.Ui("Layer").Add<Image>().Sized(sprite.Rect.Width, sprite.Rect.Height);
            image.Sprite = sprite;
            image.IsTarget = false;
            image.Rect.Pivot = sprite.Pivot;
            this.With(image);
        }
        IsLoaded = true;
    }

    protected override void OnUpdate()
    {
        if (!IsDrifting)
            return;
        marched += Time.Delta;
        float nearest = SWAY * MathF.Sin(marched / SWAY_SECONDS * MathF.Tau);
        int moving = Transform.ChildCount - 1;
        for (int i = 0; i < moving; i++)
            Transform.Child(i).Rect.AnchoredPosition = new Vector2(nearest * (i + 1) / moving, 0);
    }
}
