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
        maskObject.SetParent(dialog.GameObject, false);
        maskObject.Transform.SetAsFirstSibling();
        maskObject.SetActive(true);
        var image = maskObject.Need<RawImage>();
        image.Texture = picture;
        image.Color = picture == null ? Theme.Shade : Theme.CreamFaded.WithAlpha(1);
        maskObject.Need<DialogBackground>().Touchable = dialog.ClosableOnBackgroundTouch;
    }
}
