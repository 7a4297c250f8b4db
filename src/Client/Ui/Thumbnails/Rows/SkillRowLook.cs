/*
 * Assembles the object trees for skill rows and hands their parts to the row component, which is
 * added last. Row makes the compact button for lists and Detail the larger block for dialogs; both
 * take picture holder, attribute icons, cost and rank from the same helpers. The helpers return a
 * layout and pass the labels or icons inside it through out parameters, so that the component can
 * fill them later. ShowAttributes is the step that fills the icons, for a given skill.
 */
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>Builds the templates of skill rows.</summary>
static class SkillRowLook
{
    const float HEIGHT = 70,
        INFO = 44,
        TWO_DIGITS = 30;

    /// <summary>Picture, name and attributes at the left; cost, rank and the button for more at the right.</summary>
    public static T Row<T>(float width, bool hasCost = false, bool hasRank = false)
        where T : SkillThumbnailWithDescription, new()
    {
        var (place, name) = (Place(HEIGHT).At(0, 0.5f), Label.Heading());
        var attributes = Attributes(out var icons);
        // Left is 80 and right 58: picture and information button, each with a margin.
        float right = INFO + 14,
            left = HEIGHT + 10;
        var content = new List<UiPart> { name.Filling(left, 32, right, 4), attributes.At(0, 0, left, 5) };
        var info = Buttons.Round(Skin.Information).At(Pin.Right, 6, 2).Named("InfoButton");
        // Scales the whole button, so that its width comes out at 44 whatever the skin's own width
        // is.
        info.Transform.LocalScale = new(INFO / Skin.RoundButton.Width);
        content.Add(info);

        // Both stay null unless asked for, and the row component receives them that way.
        SkillCost? cost = null;
        Text? rank = null;
        // The 66 leaves room for the attributes, which are 60 wide: a row of 568 has 568 - 80 - 58
        // - 66 = 364 for its values.
        var values = Stack.Row(10).Sized(width - left - right - 66, 28).At(1, 0, -right, 5);
        values.Alignment = TextAlignment.MiddleRight;
        // Rank is added before cost, so cost stands at the right when a row has both.
        if (hasRank)
            values.With(Value("ランク", Theme.Teal, out rank, TWO_DIGITS));
        if (hasCost)
            values.With(Cost(out cost, TWO_DIGITS));
        content.Add(values);

        var button = Buttons.Make(Skin.Row, Skin.RowPressed, null, 4, [.. content]).Sized(width, HEIGHT).Named(typeof(T).Name);
        var row = button.With(place).GameObject.Add<T>();
        (row.thumbnailRect, row.skillName, row.attributes, row.infoButton, row.cost, row.rank) = (place, name, icons, info, cost, rank);
        (row.masteredNameColor, row.notMasteredNameColor) = (Theme.Ink, hasCost ? Theme.InkFaded : Theme.Ink);
        return row;
    }

    /// <summary>All about one skill, for dialogs.</summary>
    public static SkillThumbnailWithDetail Detail()
    {
        const float WIDTH = 568,
            PICTURE = 128;
        var place = Place(PICTURE).At(0, 1);
        var info = Buttons.Round(Skin.Information).At(1, 1);
        // The component still gets the button as its infoButton, but it starts out hidden.
        info.GameObject.SetActive(false);
        Text name = Label.Of(Theme.Name with { Size = TextSize.Heading }),
            power = Label.Number(),
            category = Label.Number(),
            description = Label.Body();
        description.Alignment = TextAlignment.UpperLeft;
        var learning = Label.Of(Theme.Remark);
        var values = Stack.Row(14, Value("ランク", Theme.Teal, out var rank), Cost(out var cost)).Sized(400, 30);
        values.Alignment = TextAlignment.MiddleLeft;
        var facts = Stack
            .Row(14, Attributes(out var icons), Value("威力", Theme.Plum, out power), Value("種類", Theme.Plum, out category))
            .Sized(400, 30);
        facts.Alignment = TextAlignment.MiddleLeft;
        // Beside the picture, name, facts and values begin 0, 50 and 92 below the top. With
        // heights of 44, 30 and 30 they end at 122, within the 128 of the picture.
        var head = Stack
            .Free(
                "Head",
                place,
                name.Sized(WIDTH - PICTURE - 18, 44).At(0, 1, PICTURE + 18, 0),
                facts.At(0, 1, PICTURE + 18, -50),
                values.At(0, 1, PICTURE + 18, -92)
            )
            .Sized(WIDTH, PICTURE);
        var row = Stack
            .Column(Theme.Gap, head, description, learning)
            .Sized(WIDTH, PICTURE + 60)
            .Named(nameof(SkillThumbnailWithDetail))
            .With(info.Loose())
            .GameObject.Add<SkillThumbnailWithDetail>();
        (row.thumbnailRect, row.skillName, row.attributes, row.infoButton, row.cost, row.rank) = (place, name, icons, info, cost, rank);
        (row.power, row.category, row.description, row.learning) = (power, category, description, learning);
        return row;
    }

    static RectTransform Place(float size) => Stack.Free("Thumbnail").Sized(size, size);

    public static RowLayout Attributes(out List<Image> icons)
    {
        // Two icons of 28 and the gap of 2 make 58, just inside the width of 60.
        icons = [ThumbnailLook.Mark("Attribute", 28), ThumbnailLook.Mark("Attribute", 28)];
        var row = Stack.Row(2, icons[0], icons[1]).Sized(60, 28);
        row.Alignment = TextAlignment.MiddleLeft;
        return row;
    }

    public static void ShowAttributes(this List<Image> icons, Skill skill)
    {
        // Runs over the icons, not the attributes: a third attribute is not shown, and a slot past
        // the end of the list looks up the attribute with the default value.
        for (int i = 0; i < icons.Count; i++)
            icons[i].Show(true, AttackAttributeIcon.I.Get((AttackAttribute)skill.attack_attributes.ElementAtOrDefault(i)));
    }

    static RectTransform Cost(out SkillCost cost, float width = 0)
    {
        Text bp,
            lp,
            bpToo,
            lpToo;
        // Three groups are built side by side: BP alone, LP alone, and both. A label can stand in
        // only one place, so each number exists twice, and bpCosts and lpCosts list both copies; a
        // change of cost has to reach both.
        cost = new SkillCost
        {
            bp = Value("BP", Theme.Crimson, out bp, width).GameObject,
            lp = Value("LP", Theme.Night, out lp, width).GameObject,
            bplp = Stack.Row(8, Value("BP", Theme.Crimson, out bpToo, width), Value("LP", Theme.Night, out lpToo, width)).GameObject,
            bpCosts = [bp, bpToo],
            lpCosts = [lp, lpToo],
        };
        cost.bplp.Need<SizeFitter>().Width = true;
        // No spacing here, so the groups add no gaps of their own; the gap of 8 lies inside the
        // double one.
        var line = Stack.Row(0, cost.bplp, cost.bp, cost.lp);
        line.Need<SizeFitter>().Width = true;
        return line.Rect;
    }

    /// <summary>A coloured tag and its value.</summary>
    /// <param name="width">Room for the value, so that the tags of rows below each other stand in a column. 0 is as much as it takes.</param>
    public static RowLayout Value(string caption, Color color, out Text value, float width = 0)
    {
        value = Label.Of(Theme.Body);
        // The tag grows with its caption: 16 + 2 * 18 = 52 for "BP", 70 for three characters. A
        // fixed width aligns the value to the right, which keeps the digits of stacked rows in
        // line.
        var pair = Stack.Row(
            6,
            Tags.Make(caption, color, 16 + caption.Length * 18, 28),
            width > 0 ? value.Aligned(TextAlignment.MiddleRight).Wide(width) : value.Fitted()
        );
        pair.Need<SizeFitter>().Width = true;
        return pair;
    }
}
