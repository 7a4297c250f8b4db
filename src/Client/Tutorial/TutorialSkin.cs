using Orvane.UI;

namespace Orvane.Tutorial;

/// <summary>The built-in pictures of the tutorial's overlay.</summary>
public static class TutorialSkin
{
    public const string FOLDER = "Tutorial";

    public static readonly SkinPiece Hand = new($"{FOLDER}/Hand", 96, 150, default, 12, "the usher's white glove, pointing down");
}
