namespace Orvane.UI;

/// <summary>
/// Copies a template and initializes the copy before it is parented: below an inactive parent OnCreated would not run, and there would be
/// no button to bind. One factory serves all screens of a context, so each caller sets the template before it creates anything.
/// </summary>
public abstract class TemplateFactory<T>(Context container)
    where T : Component
{
    T? template;

    public void Initialize(T template) => this.template = template;

    /// <returns>Null while no template is set.</returns>
    protected T? Make(Action<T> initialize, UiPart parent = default)
    {
        if (template == null)
            return null;
        var made = container.Instantiate(template.GameObject).Need<T>();
        initialize(made);
        if (parent.Object != null)
            made.GameObject.SetParent(parent.Object, keepWorld: false);
        return made;
    }
}

/// <summary>Logs a missing master row. The caller then leaves out what would show it.</summary>
static class MasterRows
{
    public static T? OrWarn<T>(this T? row, int id)
        where T : class
    {
        if (row == null)
            Log.Warning($"There is no {typeof(T).Name} {id} in the master data; what shows it is left out.");
        return row;
    }
}

/// <summary>Makes thumbnails of master rows and of what the player owns.</summary>
public abstract class ThumbnailFactoryBase<TThumbnail, TMasterData, TPlayerData>(Context container) : TemplateFactory<TThumbnail>(container)
    where TThumbnail : ThumbnailBase<TMasterData, TPlayerData>
    where TMasterData : class
    where TPlayerData : class
{
    protected abstract TMasterData? GetMasterData(TPlayerData playerData);

    public TThumbnail? Create(TMasterData? masterData, TPlayerData? playerData, UiPart parent = default) =>
        masterData == null ? null : Make(made => made.Initialize(masterData, playerData), parent);

    public TThumbnail? CreateWithMasterData(TMasterData? masterData, UiPart parent) => Create(masterData, null, parent);

    public TThumbnail? CreateWithPlayerData(TPlayerData playerData, UiPart parent = default) =>
        Create(GetMasterData(playerData), playerData, parent);
}

/// <summary>Makes cells that only wrap a thumbnail.</summary>
public abstract class ListItemFactoryBase<TListItem>(Context container) : TemplateFactory<TListItem>(container)
    where TListItem : ListItemBase
{
    public TListItem? Create(Func<RectTransform, ThumbnailBase?> create, UiPart parent = default) =>
        Make(made => made.Initialize(create), parent);
}

/// <summary>Makes rows that show master and player data beside their thumbnail.</summary>
public abstract class ListItemFactoryBase<TListItem, TMasterData, TPlayerData>(Context container) : TemplateFactory<TListItem>(container)
    where TListItem : ListItemBase<TMasterData, TPlayerData>
    where TMasterData : class
    where TPlayerData : class
{
    protected abstract TMasterData? GetMasterData(TPlayerData playerData);

    public TListItem? Create(Func<RectTransform, ThumbnailBase?> create, TMasterData? masterData, TPlayerData? playerData, UiPart parent) =>
        masterData == null ? null : Make(made => made.Initialize(create, masterData, playerData), parent);

    public TListItem? Create(Func<RectTransform, ThumbnailBase?> create, TMasterData? masterData, UiPart parent) =>
        Create(create, masterData, null, parent);

    public TListItem? Create(Func<RectTransform, ThumbnailBase?> create, TPlayerData playerData, UiPart parent) =>
        Create(create, GetMasterData(playerData), playerData, parent);
}
