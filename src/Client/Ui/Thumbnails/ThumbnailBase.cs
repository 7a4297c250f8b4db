namespace Orvane.UI;

/// <summary>Has a short text that lists write below its picture.</summary>
public interface ILabelable
{
    string GetLabel();
}

/// <summary>A small picture of a style, item or skill. It takes touches only once a handler is bound.</summary>
public abstract class ThumbnailBase : Component, ILabelable
{
    const float PRESSED_SCALE = 0.94f;

    StandardButton? button;
    bool isSunken;

    /// <summary>Whether it has been given its data.</summary>
    public bool IsInitialized { get; private set; }

    protected override void OnCreated()
    {
        button = Get<StandardButton>();
        EnableButton(false);
        button?.OnDuringPress(() => Sink(true), () => Sink(false));
    }

    protected override void OnDisabled() => Sink(false);

    public virtual void Initialize() => IsInitialized = true;

    public virtual string FullName => "";

    public string GetLabel() => FullName.Trim(SystemDefine.THUMBNAIL_LABEL_STRING_WIDTH);

    /// <summary>What it shows, on a ground and behind a frame and marks.</summary>
    protected virtual Image? Picture => null;

    /// <summary>Hides all but the picture.</summary>
    public void Bare()
    {
        foreach (var part in Picture?.Transform.Parent!.Children ?? [])
            part.GameObject.SetActive(part == Picture!.Transform);
    }

    public void OnClick(Action callback, string? changeSeName = null)
    {
        EnableButton(true);
        button?.OnClick(callback, changeSeName);
    }

    public void OnLongPress(Action callback, string? changeSeName = null, float time = SystemDefine.LONG_PRESS_DEFAULT_INTERVAL)
    {
        EnableButton(true);
        button?.OnLongPress(callback, changeSeName, time);
    }

    public void EnableButton(bool enable)
    {
        if (button == null)
            return;
        button.Enabled = enable;
        if (button.Get<Graphic>() is { } target)
            target.IsTarget = enable;
    }

    /// <summary>Relative to the current scale, which screens may have set.</summary>
    void Sink(bool isPressed)
    {
        if (isSunken == isPressed)
            return;
        isSunken = isPressed;
        Transform.LocalScale *= isPressed ? PRESSED_SCALE : 1 / PRESSED_SCALE;
        Get<TouchArea>()?.PressedScale = isPressed ? PRESSED_SCALE : 1;
    }
}

/// <summary>A thumbnail of a master row and, where the player owns the thing, of the player's record.</summary>
public abstract class ThumbnailBase<TMasterData, TPlayerData> : ThumbnailBase
    where TMasterData : class
    where TPlayerData : class
{
    /// <summary>Optional in templates.</summary>
    public Image? background,
        frame;
    public Image icon = null!;

    protected TMasterData? masterData;
    protected TPlayerData? playerData;

    public TMasterData? MasterData => masterData;
    public TPlayerData? PlayerData => playerData;

    public virtual void Initialize(TMasterData masterData, TPlayerData? playerData)
    {
        (this.masterData, this.playerData) = (masterData, playerData);
        Initialize();
    }

    protected override Image? Picture => icon;

    protected void SetGround(Sprite? ground, Sprite? edge)
    {
        background?.Sprite = ground;
        frame?.Sprite = edge;
    }
}
