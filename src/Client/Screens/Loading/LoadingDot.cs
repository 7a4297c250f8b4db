using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>The animation of a dot figure that is shown while a story loads.</summary>
public sealed class StoryloomLoadDot
{
    /// <summary>The id of the character's dot sheet.</summary>
    public int dotId;

    /// <summary>Seconds per frame.</summary>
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

/// <summary>The loading indicator of stories.</summary>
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
