using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>The place of a thumbnail: a picture in the frame of its rarity with a strip below, or an empty hollow.</summary>
public sealed class ThumbnailSlot : Component
{
    const float SIZE = 128;

    public Image back = null!, picture = null!, frame = null!, letter = null!;
    public Text caption = null!;
    public GameObject content = null!, foot = null!, empty = null!, cursor = null!;

    /// <summary>Whether it stands out as chosen.</summary>
    public bool IsChosen { get => cursor.ActiveSelf; set => cursor.SetActive(value); }

    public void Show(Sprite? sprite, Rarity rarity, string text = "")
    {
        content.SetActive(true);
        empty.SetActive(false);
        picture.Sprite = sprite;
        frame.Sprite = ThumbnailFrame.I.basic.Get(rarity) ?? Skin.ThumbnailC.Sprite;
        back.Sprite = ThumbnailBackground.I.basic.Get(rarity) ?? Skin.GroundC.Sprite;
        letter.GameObject.SetActive(rarity >= Rarity.A);
        letter.Sprite = (rarity switch { Rarity.Ss => Skin.RaritySS, Rarity.S => Skin.RarityS, _ => Skin.RarityA }).Sprite;
        letter.SetNativeSize();
        foot.SetActive(text.Length > 0);
        caption.Value = text;
    }

    public void Clear()
    {
        content.SetActive(false);
        empty.SetActive(true);
    }

    /// <summary>An empty slot. Its parts are drawn at 128 pixels and scaled together.</summary>
    public static ThumbnailSlot Make(float size = 106)
    {
        var area = GameObject.Ui("Thumbnail").Add<TouchArea>();
        var slot = area.GameObject.Add<ThumbnailSlot>();
        slot.Rect.SizeDelta = new(size);

        slot.picture = GameObject.Ui("Picture").Add<Image>().Filling();
        slot.frame = Skin.ThumbnailA.Make().Filling();
        slot.letter = Skin.RarityA.Make().At(0, 1, 4, -2);
        slot.caption = Label.Of(Theme.Small with { Size = 20 }, "", TextAlignment.MiddleCenter).Filling(4, 0, 4);
        slot.foot = Skin.ThumbnailFoot.Make(slot.caption).Sized(114, 28).At(0.5f, 0, 0, 7).GameObject;
        // The frame is wide enough to hide the picture's square corners: a mask for each thumbnail would cost far more.
        slot.back = Skin.GroundC.Make(slot.picture).Filling(5, 5, 5, 5);
        slot.content = Face("Content", size, slot.back, slot.foot, slot.frame, slot.letter);
        var plus = Skin.Plus.Make().Sized(48, 48).At(0.5f, 0.5f);
        plus.Color = Theme.InkFaded;
        slot.empty = Face("Empty", size, Skin.ThumbnailEmpty.Make(plus).Filling());
        slot.cursor = Face("Cursor", size, Skin.Cursor.Make().Filling(-6, -6, -6, -6));
        slot.With(slot.empty, slot.content, slot.cursor);
        slot.content.SetActive(false);
        slot.cursor.SetActive(false);
        return slot;
    }

    static GameObject Face(string name, float size, params ReadOnlySpan<UiPart> parts)
    {
        var face = Stack.Free(name, parts).Sized(SIZE, SIZE).GameObject;
        face.Transform.LocalScale = new(size / SIZE);
        foreach (var graphic in face.AllInChildren<Graphic>(true))
            graphic.IsTarget = false;
        return face;
    }
}
