namespace Orvane.UI;

/// <summary>Marks a part of a screen whose feature is not available yet: greyed, not touchable, and with a badge.</summary>
public sealed class InDevelopment : Component
{
    const string BADGE = "Texture/tex_ui_common_icon_indevelopment";

    protected override void OnCreated()
    {
        foreach (var part in AllInChildren<Component>(true))
            GrayOut(part);
        var badge = GameObject.Ui("indev").Add<Image>().At(0.5f, 0.5f);
        (badge.Sprite, badge.IsTarget) = (Resources.Load<Sprite>(BADGE), false);
        badge.SetNativeSize();
        badge.GameObject.SetParent(GameObject, false);
    }

    static void GrayOut(Component part)
    {
        if (part is StandardButton or Toggle)
            part.Enabled = false;
        if (part is Image or Text && part is Graphic { Color: var color } graphic)
            graphic.Color = new Color(color.R / 3, color.G / 3, color.B / 3, color.A);
    }
}
