namespace Orvane.UI;

/// <summary>A place that holds one copy of a template, made when it is first needed and replaceable at run time.</summary>
public sealed class NestedPrefab : Component
{
    public GameObject? prefab;

    /// <summary>The copy fills this place.</summary>
    public bool inheritSize;

    GameObject? instancedObject;

    protected override void OnCreated() => EnsureInstance();

    public T? GetComponentFromChild<T>()
        where T : class => EnsureInstance()?.Get<T>();

    public void InstantiateGameObject(GameObject prefab)
    {
        Destroy();
        instancedObject = GameObject.Instantiate(prefab, GameObject);
        if (inheritSize && instancedObject.Transform is RectTransform rect)
            rect.Stretch();
    }

    /// <summary>Removes all children, also those that the template put here.</summary>
    public void Destroy()
    {
        Transform.DestroyChildren();
        instancedObject = null;
    }

    GameObject? EnsureInstance()
    {
        if (instancedObject == null && prefab != null)
            InstantiateGameObject(prefab);
        return instancedObject;
    }
}
