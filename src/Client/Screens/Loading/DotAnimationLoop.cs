using System.Collections;
using Orvane.Manager;
using Orvane.Storyloom;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane.UI;

/// <summary>A dot figure that walks back and forth as a loading indicator.</summary>
public sealed class DotAnimationLoop : Component
{
    const float WAY_TIME = 2;

    Image image = null!;
    Sprite?[] spriteArray = [];
    StoryloomLoadDot? loadDotData;

    public void PlayAnim(StoryloomLoadDot? data)
    {
        if (data == null)
            return;
        loadDotData = data;
        AssetBundleManager.I.Take(this, string.Format(AssetConstant.CHARACTER_ASSET_BUNDLE, data.dotId), handle =>
        {
            // A newer request may have replaced this one.
            if (loadDotData == data && handle.IsCompleted)
                Begin(handle, data);
        });
    }

    void Begin(AssetHandle handle, StoryloomLoadDot data)
    {
        spriteArray = [.. Enumerable.Range(0, ActorConstant.CHARACTER_SPRITE_LENGTH).Select(i => handle.Get<Sprite>(i.ToString()))];
        image.Material = new Material(image.Material!);
        image.Material.Set(ActorConstant.CLUT_MATERIAL_PATH, handle.Get<Sprite>(AssetConstant.CLUT_ASSET_FILE)?.Texture);
        image.Color = image.Color.WithAlpha(1);
        StopTasks();
        StartTask(Loop(data));
        image.KillTweens();
        image.Rect.MoveXTo(data.moveX, WAY_TIME).Eased(Ease.Linear).Looped(-1, LoopType.Yoyo).OwnedBy(image);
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

    protected override void OnCreated()
    {
        image = Need<Image>();
        image.Color = image.Color.WithAlpha(0);
    }
}
