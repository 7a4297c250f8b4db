using Orvane.Manager;

namespace Orvane.UI;

/// <summary>A row of dots, one a page; the toggles' group keeps only one lit.</summary>
public sealed class Pager : Component
{
    readonly List<Toggle> pageList = [];

    public Toggle toggle = null!;

    public void Create(int max)
    {
        foreach (var dot in pageList)
            if (dot != toggle && dot.IsAlive())
                dot.GameObject.Destroy();
        pageList.Clear();
        toggle.IsOn = false;
        pageList.Add(toggle);
        for (int i = 1; i < max; i++)
            if (GameObjectManager.I.InstantiateWithParent(toggle.GameObject, GameObject)?.Get<Toggle>() is { } dot)
            {
                dot.IsOn = false;
                pageList.Add(dot);
            }
    }

    public void SetPage(int index)
    {
        if (index >= 0 && index < pageList.Count)
            pageList[index].IsOn = true;
    }
}
