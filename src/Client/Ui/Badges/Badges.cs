/*
 * Builds the badge objects hidden and hands them to the components that show them later, when
 * counts or states in the stores change. The tab methods return the tab itself, so they can wrap
 * it in the expression that builds it. Mark makes the common text badge, while the shop uses two
 * pictures instead.
 */
using Orvane.UI;

namespace Orvane.Home;

/// <summary>Marks at the upper right corner of tabs and buttons.</summary>
static class Badges
{
    public static FooterButton Dojo(FooterButton tab)
    {
        var badge = tab.GameObject.Add<FooterDojoBadge>();
        (badge.badgeObject, badge.levelBadgeObject) = (Mark(tab, "!"), Mark(tab, "強化", 54));
        return tab;
    }

    public static FooterButton Gacha(FooterButton tab)
    {
        var badge = tab.GameObject.Add<FooterGachaBadge>();
        (badge.dailyBadgeObject, badge.newBadgeObject) = (Mark(tab, "無料", 54), Mark(tab, ""));
        // The mark is already inactive here, so the search has to include inactive objects.
        badge.newBadgeText = badge.newBadgeObject.GetInChildren<Text>(true)!;
        return tab;
    }

    public static FooterButton Shop(FooterButton tab)
    {
        var badge = tab.GameObject.Add<FooterShopBadge>();
        badge.badgeLightImage = Picture(92);
        badge.badgeImage = Picture(62);
        // The light goes in first and so stands behind the badge picture.
        return tab.With(badge.badgeLightImage, badge.badgeImage);

        static Image Picture(float size)
        {
            var picture = GameObject.Ui("Sale").Add<Image>().Sized(size, size).At(0.5f, 1, 28, 14);
            picture.IsTarget = false;
            picture.GameObject.SetActive(false);
            return picture;
        }
    }

    public static BatchIcon Count(Component button)
    {
        // The text stays empty until BatchIcon.Setup fills it, which also widens the mark from 34
        // to 46 above 99 and hides it at 0.
        var mark = Mark(button, "", BatchIcon.WIDTH);
        var icon = mark.Add<BatchIcon>();
        icon.text = mark.GetInChildren<Text>(true)!;
        return icon;
    }

    /// <summary>Hidden at first.</summary>
    public static GameObject Mark(Component on, string text, float width = 32)
    {
        var mark = Skin
            .Badge.Make(Label.Of(Theme.Small with { Size = TextSize.Tiny }, text, TextAlignment.MiddleCenter).Filling(2, 0, 2))
            .Sized(width, 32)
            .At(1, 1, 8, 10);
        mark.IsTarget = false;
        on.With(mark);
        mark.GameObject.SetActive(false);
        return mark.GameObject;
    }
}
