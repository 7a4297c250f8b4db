using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Dojo.ExpeditionTop;

/// <summary>The time until a card's party is back. Shown only while it is away.</summary>
public sealed class DuringExpeditionLabel : Component
{
    public Timer timer = null!;

    public static DuringExpeditionLabel On(Image tag)
    {
        var label = tag.GameObject.Add<DuringExpeditionLabel>();
        label.timer = Timer.On(tag.GetInChildren<Text>(true)!, "残り {0}:{1}:{2}");
        return label;
    }

    public void Initialize(Expedition expedition)
    {
        GameObject.SetActive(expedition.IsDuringExpedition);
        timer.Initialize(expedition.IsDuringExpedition ? expedition : null);
    }
}

/// <summary>The frame of a card whose party is away or back, with what its leader says.</summary>
public sealed class StageActiveFrame : Component
{
    public GameObject duringExpeditionBalloon = null!,
        completedBalloon = null!,
        completedEffect = null!;

    public static StageActiveFrame Build()
    {
        static GameObject Balloon(string word) =>
            Skin.Bubble.Make(Label.Heading(word).Centered().Filling(10, 0, 10)).Sized(130, 52).At(Pin.TopRight, 140, 20).GameObject;

        var frame = Stack.Free(nameof(StageActiveFrame)).Filling().GameObject.Add<StageActiveFrame>();
        return frame.With(
            frame.completedEffect = Stagecraft.Rays(Theme.Cream, 190).Moved(232, 0).Spinning(10).GameObject,
            Skin.Cursor.Make().Filling(-3, 0, -3, -5),
            frame.duringExpeditionBalloon = Balloon("遠征中…"),
            frame.completedBalloon = Balloon("ただいま！")
        );
    }

    public void Initialize(Expedition expedition)
    {
        GameObject.SetActive(expedition.IsDuringExpedition || expedition.IsCompleted);
        duringExpeditionBalloon.SetActive(expedition.IsDuringExpedition);
        completedBalloon.SetActive(expedition.IsCompleted);
        completedEffect.SetActive(expedition.IsCompleted);
    }
}
