namespace Orvane.Manager;

/// <summary>What stands behind dialogs: a blurred picture of the screen, taken once per opening into one of four textures.</summary>
sealed class DialogBackdrop
{
    const float NON_CAPTURED_BG_ALPHA = 0.8235294f;

    readonly RenderTarget[] dialogBGStack =
    [
        .. Enumerable.Range(0, 4).Select(_ => new RenderTarget((int)SystemDefine.CANVAS_WIDTH / 4, (int)SystemDefine.CANVAS_HEIGHT / 4)),
    ];

    GameObject? maskObject;
    List<Canvas>? paneCanvases;
    int currentDialogBGIndex;

    /// <summary>Over a pane, the next drawn picture is copied and blurred; without one the backdrop is plainly dark.</summary>
    public void Capture(PaneBase? pane)
    {
        if (CameraUtil.UICamera?.GameObject.Get<ScreenShot>() is { } shot)
        {
            shot.CapturedImage = dialogBGStack[currentDialogBGIndex];
            if (pane != null)
                shot.Capture(ScreenShot.Type.FreezeWithBlur);
            else
                shot.ClearScreenShot(Color.Black.WithAlpha(NON_CAPTURED_BG_ALPHA));
        }
        paneCanvases = pane?.AllInChildren<Canvas>();
        currentDialogBGIndex = Math.Clamp(currentDialogBGIndex + 1, 0, dialogBGStack.Length - 1);
    }

    public void StepBack() => currentDialogBGIndex = Math.Clamp(currentDialogBGIndex - 1, 0, dialogBGStack.Length - 1);

    public void ForgetPane() => paneCanvases = null;

    /// <summary>Puts the one mask under the dialog that is in front, or takes it away with the last one.</summary>
    public void PlaceMask(DialogBase? dialog)
    {
        if (dialog == null)
        {
            maskObject.Alive()?.Destroy();
            maskObject = null;
            return;
        }
        if (!maskObject.IsAlive())
        {
            var template = ResourceManager.I.LoadAsset<GameObject>(SystemDefine.DIALOG_PREFAB_DIR + "DialogBG")!;
            maskObject = GameObjectManager.I.InstantiateInternal(template, dialog.GameObject, false, GameObjectDisposeType.Manual)!;
        }
        maskObject.SetParent(dialog.GameObject, false);
        maskObject.Transform.SetAsFirstSibling();
        maskObject.SetActive(true);
        var image = maskObject.Need<RawImage>();
        if (currentDialogBGIndex > 0)
        {
            image.Texture = dialogBGStack[currentDialogBGIndex - 1];
            image.Color = image.Color.WithAlpha(1);
        }
        maskObject.Need<DialogBackground>().Touchable = dialog.ClosableOnBackgroundTouch;
    }

    /// <summary>Under a picture of the pane only the top dialog is drawn.</summary>
    public void CheckCanvas(IEnumerable<DialogBase> dialogs, DialogBase? current)
    {
        if (paneCanvases == null)
            return;
        if (current != null)
            foreach (var dialog in dialogs)
                if (dialog.IsAlive() && dialog.GameObject.ActiveSelf && dialog.Canvas is { } canvas)
                    canvas.Enabled = dialog == current;
        foreach (var canvas in paneCanvases)
            if (canvas.IsAlive())
                canvas.Enabled = current == null;
    }
}
