using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>A dot figure that one can watch while a story loads.</summary>
public sealed class StoryloomLoadDot
{
    /// <summary>Of the character's dot sheet.</summary>
    public int dotId;

    /// <summary>Seconds that each frame stands.</summary>
    public float interval;
    public int[] spriteIndexArray = [];

    /// <summary>How far the figure walks.</summary>
    public float moveX;
}

/// <summary>The figures to choose from.</summary>
public sealed class StoryloomLoadDotList : Asset
{
    public List<StoryloomLoadDot> storyloomLoadDotList = [];
}

/// <summary>The sign that a story is being loaded.</summary>
public sealed class LoadingDot : Component
{
    public GameObject loadImage = null!;
    public DotAnimationLoop dot = null!;
    bool isOn;

    public void On(StoryloomLoadDot? loadDotData)
    {
        isOn = true;
        dot.PlayAnim(loadDotData);
        loadImage.SetActive(true);
    }

    public void Off()
    {
        if (!isOn)
            return;
        isOn = false;
        GameObject.SetActive(false);
        loadImage.SetActive(false);
    }
}
