/*
 * Items are held twice, as children of the content and as entries of objectList, and adding,
 * removing and sorting change both. SetObject only parents and prepares an object; AddObject and
 * InsertObject call it first and then record the object. The index that a click reports is the
 * item's place in objectList.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>A short list without virtualization: all items are children of its content.</summary>
public class BattleScrollView : Component
{
    public GameObject content = null!;

    [RuntimeOnly]
    public List<GameObject> objectList = [];

    public GameObject Content => content;

    /// <summary>Children that the template added count as items.</summary>
    protected override void OnStarted()
    {
        // Objects may have been added before the start, so those already listed are skipped.
        foreach (var child in content.Transform.Children)
            if (!objectList.Contains(child.GameObject))
                objectList.Add(child.GameObject);
    }

    /// <summary>
    /// The index is looked up at the click, so an item added at 3 reports 2 once item 0 is removed.
    /// </summary>
    public virtual void SetObject(GameObject go, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        go.SetParent(content, false);
        go.Transform.LocalScale = Vector3.One;
        onInit?.Invoke(go);
        if (onClick != null)
            go.GetOrAdd<StandardButton>().OnClick(() => onClick(objectList.IndexOf(go)));
    }

    public virtual void AddObject(GameObject go, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        SetObject(go, onInit, onClick);
        objectList.Add(go);
    }

    public virtual void InsertObject(int index, GameObject go, Action<GameObject>? onInit = null, Action<int>? onClick = null)
    {
        SetObject(go, onInit, onClick);
        go.Transform.SiblingIndex = index;
        objectList.Insert(index, go);
    }

    public void RemoveObject(Predicate<GameObject> judge) =>
        objectList.RemoveAll(go =>
        {
            bool goes = judge(go);
            if (goes)
                go.Destroy();
            return goes;
        });

    public virtual void RemoveAll()
    {
        RemoveObject(static _ => true);
        content.Rect.AnchoredPosition = Vector2.Zero;
    }

    public virtual void Sort(IComparer<GameObject> comparer)
    {
        objectList.Sort(comparer);
        // Goes upwards so that each placed item keeps its index while later ones are moved in
        // behind it.
        for (int i = 0; i < objectList.Count; i++)
            objectList[i].Transform.SiblingIndex = i;
    }

    /// <summary>Shows exactly the items for which the function holds.</summary>
    public virtual void Filter(Func<GameObject, bool> filterFunction)
    {
        // Hidden items stay in objectList, so filtering does not shift indices.
        foreach (var go in objectList)
            go.SetActive(filterFunction(go));
    }
}
