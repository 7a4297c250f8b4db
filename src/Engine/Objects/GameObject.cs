namespace Engine;

/// <summary>
/// A thing in the object tree. A new one sleeps, with all that is put into it, until it stands in a scene:
/// by Place(), by SetParent to an object that stands there, or as a copy made with Instantiate.
/// </summary>
public sealed class GameObject : EngineObject
{
    readonly List<Component> components = [];
    bool activeSelf = true;

    public GameObject(string name = "", bool isUi = false)
        : this(name, isUi ? new RectTransform() : new Transform()) { }

    internal GameObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        Adopt(transform);
    }

    /// <summary>A UI object: its place is a rectangle.</summary>
    public static GameObject Ui(string name, params ReadOnlySpan<UiPart> children)
    {
        var made = new GameObject(name, isUi: true);
        foreach (var child in children)
            child.Object?.SetParent(made, false);
        return made;
    }

    public Transform Transform { get; }
    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The scene whose root it stands below; none for sleeping objects.</summary>
    public Scene? Scene { get; internal set; }

    public string Tag { get; set; } = "";
    public Layer Layer { get; set; } = Layer.Default;

    /// <summary>Active in the hierarchy, and standing in a scene.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => activeSelf;

    internal bool IsGone;

    public ListView<Component> Components => new(components);
    public GameObject? Parent => Transform.Parent?.GameObject;

    public void SetActive(bool active)
    {
        if (activeSelf == active)
            return;
        activeSelf = active;
        Lifecycle.Refresh(this);
    }

    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Join(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = FieldTable.Of(type).Make();
        Join(component);
        return component;
    }

    /// <summary>A component that joins an object in a scene is injected before it is activated; a tree outside the scenes is injected as a whole.</summary>
    void Join(Component component)
    {
        Adopt(component);
        if (Scene == null)
            return;
        Context.For(this).Inject(component);
        Lifecycle.ComponentAdded(component);
    }

    internal void Adopt(Component component)
    {
        component.GameObject = this;
        components.Add(component);
    }

    internal void Drop(Component component) => components.Remove(component);

    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDoomed)
                return found;
        return null;
    }

    /// <summary>The component, made when it is missing.</summary>
    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    public T Need<T>()
        where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"\"{Path}\" has no {typeof(T).Name}. Add one where the object is built.");

    /// <summary>The first match, an object before its children.</summary>
    public T? GetInChildren<T>(bool inactiveToo = false)
        where T : class
    {
        if (!inactiveToo && !IsActive)
            return null;
        if (Get<T>() is { } found)
            return found;
        foreach (var child in Transform.Children)
            if (child.GameObject.GetInChildren<T>(inactiveToo) is { } below)
                return below;
        return null;
    }

    /// <summary>Depth first, an object before its children, components in order.</summary>
    public List<T> AllInChildren<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, inactiveToo);
        return found;
    }

    public void CollectInChildren<T>(List<T> found, bool inactiveToo = false)
        where T : class
    {
        if (!inactiveToo && !IsActive)
            return;
        foreach (var component in components)
            if (component is T match && !component.IsDoomed)
                found.Add(match);
        foreach (var child in Transform.Children)
            child.GameObject.CollectInChildren(found, inactiveToo);
    }

    public T? GetInParents<T>()
        where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The object at a path below this one ("Body/Icon"); a single name is looked for at any depth.</summary>
    public GameObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        if (slash >= 0)
        {
            var first = Find(path[..slash]);
            return first?.FindChild(path[(slash + 1)..]);
        }
        foreach (var child in Transform.Children)
        {
            if (child.GameObject.Name == path)
                return child.GameObject;
            if (child.GameObject.Find(path) is { } below)
                return below;
        }
        return null;
    }

    /// <summary>Like Find, but each name of the path must be a direct child.</summary>
    public GameObject? FindChild(string path)
    {
        var at = this;
        foreach (var part in path.Split('/'))
        {
            GameObject? next = null;
            foreach (var child in at.Transform.Children)
                if (child.GameObject.Name == part)
                {
                    next = child.GameObject;
                    break;
                }
            if (next == null)
                return null;
            at = next;
        }
        return at;
    }

    /// <summary>Moves the object. With keepWorld it stays where it is seen, else it keeps its local place.</summary>
    public GameObject SetParent(GameObject? parent, bool keepWorld = true)
    {
        Transform.SetParent(parent?.Transform, keepWorld);
        return this;
    }

    /// <summary>Adds an object that is in no scene to the roots of one (the active one unless named), which activates it.</summary>
    public GameObject Place(Scene? scene = null)
    {
        (scene ?? Scenes.Active).Add(this);
        return this;
    }

    /// <summary>Destroyed at the end of the frame; from now on it tests as gone and does nothing more.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    public void DestroyNow() => Lifecycle.DestroyNow(this);

    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    /// <summary>Copies a template or a live object, injects it, and activates it below the parent (or at the root of the active scene).</summary>
    public static GameObject Instantiate(GameObject original, GameObject? parent = null) =>
        Context.For(parent).Instantiate(original, parent);

    public static T Instantiate<T>(T original, GameObject? parent = null)
        where T : Component => Instantiate(original.GameObject, parent).Need<T>();
}
