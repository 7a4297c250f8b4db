namespace Orvane.UI;

/// <summary>The UI's colours, text styles and spacings. No screen names a raw colour.</summary>
public static class Theme
{
    public static readonly Color Ink = Color.Hex(0x5B2E33), // text on cream
        InkFaded = Color.Hex(0x94604F), // its captions and remarks
        Cream = Color.Hex(0xFFF3DA), // text on crimson, plum and teal
        CreamFaded = Color.Hex(0xE9CFAE),
        Crimson = Color.Hex(0xC93A42),
        CrimsonDark = Color.Hex(0x6E1830),
        Plum = Color.Hex(0x5A2438),
        PlumDark = Color.Hex(0x3B1630),
        Night = Color.Hex(0x3A2250),
        Teal = Color.Hex(0x17707A),
        Gold = Color.Hex(0xE9B44C),
        GoldLight = Color.Hex(0xFFE680), // words on any picture, with a dark outline
        Apricot = Color.Hex(0xF7DDB2),
        Gain = Color.Hex(0x2C8A57),
        Loss = Color.Hex(0xC0392B),
        LossOnDark = Color.Hex(0xFF6B5E),
        Life = Color.Hex(0x58C46A),
        Chosen = Color.Hex(0x00B8FF), // tints the gold selection frame to jade
        Dimmed = Color.Hex(0x7F7F7F), // tints a picture that is out of use
        Shade = Color.Hex(0x1E0F30, 0.6f); // what lies behind dialogs

    /// <summary>Spacing within a group and between groups, and the padding of a frame.</summary>
    public const float NarrowGap = 6,
        Gap = 12,
        WideGap = 24,
        Inside = 36;

    public static readonly TextStyle Title = new(Serif: true, TextSize.Title, Cream, CrimsonDark, 3),
        Heading = new(Serif: false, TextSize.Body, Ink),
        Name = new(Serif: true, TextSize.Title, Ink),
        Body = new(Serif: false, TextSize.Body, Ink),
        Remark = new(Serif: false, TextSize.Small, InkFaded),
        Number = new(Serif: false, TextSize.Large, Ink),
        Raised = new(Serif: false, TextSize.Large, Gain),
        Proud = new(Serif: true, TextSize.Title, Crimson),
        OnDark = new(Serif: false, TextSize.Small, Cream),
        OnPicture = new(Serif: false, TextSize.Small, Cream, PlumDark, 3),
        MainButton = new(Serif: false, TextSize.Heading, Color.White, CrimsonDark, 3),
        PlainButton = new(Serif: false, TextSize.Large, Ink),
        DangerButton = new(Serif: false, TextSize.Large, Cream, PlumDark, 2),
        Small = new(Serif: false, TextSize.Tiny, Cream);
}

/// <summary>
/// The sizes of text. A style in another size is written `Theme.Number with { Size = TextSize.Small }`. Below the smallest, words can't
/// be read in a laptop's window.
/// </summary>
public static class TextSize
{
    public const float Tiny = 20,
        Small = 21,
        Body = 24,
        Large = 28,
        Heading = 33,
        Title = 40,
        Huge = 48,
        Giant = 64,
        Announcement = 104;
}

/// <summary>A text style: the bold serif for titles and names, the bold sans for the rest.</summary>
public sealed record TextStyle(bool Serif, float Size, Color Color, Color Outline = default, float OutlineWidth = 0)
{
    public void Apply(Text text)
    {
        text.Font = Serif ? Font.Serif : Font.Sans;
        text.Size = Size;
        text.Color = Color;
        text.OutlineColor = Outline;
        text.OutlineWidth = OutlineWidth;
    }
}
