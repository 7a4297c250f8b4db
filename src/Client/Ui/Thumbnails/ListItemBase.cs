namespace Orvane.UI;

/// <summary>A row or cell that holds a thumbnail and more beside it. The caller supplies the thumbnail.</summary>
public abstract class ListItemBase : Component
{
    public RectTransform thumbnailRect = null!;

    StandardButton? button;

    public ThumbnailBase? Thumbnail { get; private set; }

    protected override void OnCreated() => button = Get<StandardButton>();

    /// <param name="create">Makes the thumbnail in the given place.</param>
    public virtual void Initialize(Func<RectTransform, ThumbnailBase?> create) => Thumbnail = create(thumbnailRect);

    public void OnClick(Action callback) => button?.OnClick(callback);

    public void OnLongPress(Action callback, string? changeSeName = null, float time = SystemDefine.LONG_PRESS_DEFAULT_INTERVAL) =>
        button?.OnLongPress(callback, changeSeName, time);
}

/// <summary>A row that also shows a master row and the player's record.</summary>
public abstract class ListItemBase<TMasterData, TPlayerData> : ListItemBase
    where TMasterData : class
    where TPlayerData : class
{
    protected TMasterData? masterData;
    protected TPlayerData? playerData;

    public virtual void Initialize(Func<RectTransform, ThumbnailBase?> create, TMasterData masterData, TPlayerData? playerData)
    {
        (this.masterData, this.playerData) = (masterData, playerData);
        Initialize(create);
    }
}
