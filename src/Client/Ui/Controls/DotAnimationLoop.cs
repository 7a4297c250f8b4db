using System.Collections;
using Orvane.Manager;

namespace Orvane.UI;

/// <summary>A dot figure for waiting: which one, its frames with their seconds, and how far it walks.</summary>
public sealed record StoryloomLoadDot(int dotId, float interval, int[] spriteIndexArray, float moveX);

/// <summary>Lets a dot figure walk to and fro on its image.</summary>
public sealed class DotAnimationLoop : Component
{
    const float WAY_SECONDS = 2;

    Image image = null!;
    Sprite?[] spriteArray = [];
    StoryloomLoadDot? loadDotData;
    TaskHandle? frames;
    Tween? walk;

    /// <summary>Nothing is seen before the figure has come.</summary>
    protected override void OnCreated()
    {
        image = Need<Image>();
        image.Color = image.Color.WithAlpha(0);
    }

    public void PlayAnim(StoryloomLoadDot? data)
    {
        if (data == null)
            return;
        loadDotData = data;
        AssetBundleManager.I.LoadAsync(string.Format(AssetConstant.CHARACTER_ASSET_BUNDLE, data.dotId)).OnCompleted(handle =>
        {
            if (this.IsAlive() && loadDotData == data)
                Show(data, [.. Enumerable.Range(0, ActorConstant.CHARACTER_SPRITE_LENGTH).Select(i => handle.Get<Sprite>(i.ToString()))],
                    handle.Get<Sprite>(AssetConstant.CLUT_ASSET_FILE)?.Texture);
            handle.Release();
        });
    }

    internal void Show(StoryloomLoadDot data, Sprite?[] sprites, Texture? palette)
    {
        spriteArray = sprites;
        var material = new Material("Orvane/IndexColorSprite");
        material.Set(ActorConstant.CLUT_MATERIAL_PATH, palette);
        image.Material = material;
        image.Color = image.Color.WithAlpha(1);
        frames?.Dispose();
        frames = RunTied(Loop(data));
        walk?.Kill();
        walk = Transform.MoveXTo(data.moveX, WAY_SECONDS).Eased(Ease.Linear).Looped(type: LoopType.Yoyo);
    }

    IEnumerator Loop(StoryloomLoadDot data)
    {
        for (int i = 0; data.spriteIndexArray.Length > 0; i = (i + 1) % data.spriteIndexArray.Length)
        {
            SetSprite(data.spriteIndexArray[i]);
            yield return Wait.Seconds(data.interval);
        }
    }

    public void SetSprite(int index) => image.Sprite = spriteArray[index];
}
