using System.Numerics;
using Morrowen;

namespace Orvane.UI;

/// <summary>Corrects single screens on listed device models.</summary>
public sealed class PhoneViewScaleSet : Component
{
    static readonly string[] cellPhoneName = ["iPhone10,3"];

    /// <summary>Which object is changed, in what, and by how much.</summary>
    static readonly (string Name, string Kind, float Value)[] objectInfo =
    [
        ("QuestView(Clone)", "ScaleX", -0.1f),
        ("QuestView(Clone)", "ScaleY", -0.1f),
        ("TitleTopView", "Vertical", -100),
        ("CharaList", "ScaleX", -0.2f),
        ("CharaList", "ScaleY", -0.2f),
        ("BattleTopView", "Vertical", 0.6f),
    ];

    public RectTransform objectRect = null!;

    protected override void OnCreated() => Correct(DeviceInfo.GetDeviceModel());

    internal void Correct(string model)
    {
        if (!cellPhoneName.Contains(model))
            return;
        foreach (var (name, kind, value) in objectInfo)
            if (name == Name)
                Change(kind, value);
    }

    void Change(string kind, float value)
    {
        switch (kind)
        {
            case "Side":
                objectRect.Position += new Vector3(value, 0, 0);
                break;
            case "Vertical":
                objectRect.Position += new Vector3(0, value, 0);
                break;
            case "Width":
                objectRect.SizeDelta += new Vector2(value, 0);
                break;
            case "Bottom":
                objectRect.SizeDelta += new Vector2(0, value);
                break;
            case "ScaleX":
                objectRect.LocalScale += new Vector3(value, 0, 0);
                break;
            case "ScaleY":
                objectRect.LocalScale += new Vector3(0, value, 0);
                break;
        }
    }
}
