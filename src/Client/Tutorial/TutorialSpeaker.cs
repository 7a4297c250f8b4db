namespace Orvane.Tutorial;

/// <summary>Someone who speaks in the tutorial, and the style whose pictures show them.</summary>
public sealed record TutorialSpeaker(int StyleId, string Name)
{
    public static readonly TutorialSpeaker Guide = new(230702, "案内役マタザ"),
        Examiner = new(710401, "試験官クロコ"),
        Inventor = new(999996, "カラクリ博士ネジコ");
}
