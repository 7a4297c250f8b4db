using Orvane.UI;

namespace Orvane.Manager;

/// <summary>The full-screen object behind a dialog that blocks touches on everything below. It moves from dialog to dialog.</summary>
sealed class DialogMask
{
    GameObject? maskObject;

    /// <summary>Without a picture the mask dims the screen; without a dialog it is removed.</summary>
    public void Place(DialogBase? dialog, Texture? picture)
    {
        if (dialog == null)
        {
            maskObject.Alive()?.Destroy();
            maskObject = null;
            return;
        }
        if (!maskObject.IsAlive())
        {
            var template = Templates.Get(SystemDefine.DIALOG_PREFAB_DIR + "DialogBG")!;
            maskObject = GameObjectManager.I.InstantiateInternal(template, dialog.GameObject, false, GameObjectDisposeType.Manual)!;
        }
        MoveTo(dialog.GameObject, () => dialog is { ClosableOnBackgroundTouch: true, IsNew: false });
        var image = maskObject.Need<RawImage>();
        image.Texture = picture;
        image.Color = picture == null ? Theme.Shade : Theme.CreamFaded.WithAlpha(1);
    }

    /// <summary>Leaves it on the screen, as it looks, while there is no dialog.</summary>
    public void Keep(GameObject place) => MoveTo(place, static () => false);

    void MoveTo(GameObject place, Func<bool> isTouchable)
    {
        if (!maskObject.IsAlive())
            return;
        maskObject.SetParent(place, false);
        maskObject.Transform.SetAsFirstSibling();
        maskObject.SetActive(true);
        maskObject.Need<DialogBackground>().IsTouchable = isTouchable;
    }
}
