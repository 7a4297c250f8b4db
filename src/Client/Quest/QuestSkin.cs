using Orvane.UI;

namespace Orvane.Quest;

/// <summary>The built-in pictures of the quest screens.</summary>
public static class QuestSkin
{
    public const string FOLDER = "Quest";
    public const int ROW_WIDTH = 600,
        ROW_HEIGHT = 140;

    /// <summary>An area's banner stands this far within its row, and reaches above it.</summary>
    public const int BANNER_EDGE = 6,
        BANNER_HEIGHT = 152;

    public static readonly SkinPiece Apron = Piece("Apron", 720, 600, 14, "plum board with a gold upper edge, behind both lists"),
        AreaFrame = Piece("AreaFrame", ROW_WIDTH, ROW_HEIGHT, 8, "gold frame around an area's banner"),
        AreaGround = Piece("AreaGround", ROW_WIDTH, ROW_HEIGHT, 0, "teal card for areas without a banner"),
        RowShade = Piece("RowShade", ROW_WIDTH, ROW_HEIGHT, 0, "translucent plum over a row that can't be entered"),
        BattleBanner = Piece("BattleBanner", ROW_WIDTH, ROW_HEIGHT, 8, "ticket with a crimson stub and crossed swords"),
        StoryBanner = Piece("StoryBanner", ROW_WIDTH, ROW_HEIGHT, 8, "ticket with a teal stub and an open book"),
        TrialBanner = Piece("TrialBanner", ROW_WIDTH, ROW_HEIGHT, 8, "ticket with a violet stub and a stool in a spotlight"),
        FestivalBanner = Piece("FestivalBanner", ROW_WIDTH, ROW_HEIGHT, 8, "ticket with an amber stub and a drum"),
        ClearSeal = Piece("ClearSeal", 84, 60, 6, "gold seal with the word CLEAR"),
        CampaignFlag = Piece("CampaignFlag", 186, 32, 4, "white flag with a swallow's tail, tinted by the kind of campaign"),
        BonusStar = Piece("BonusStar", 44, 44, 4, "scarlet star behind a bonus factor"),
        Pointer = Piece("Pointer", 30, 44, 5, "gold arrow head to the right, beside the chosen row"),
        Enlarge = Piece("Enlarge", 48, 48, 2, "magnifying glass with a plus"),
        Shrink = Piece("Shrink", 48, 48, 2, "magnifying glass with a minus"),
        Key = Piece("Key", 48, 48, 3, "gold key"),
        Curtain = Piece("Curtain", 520, 640, 10, "crimson curtain with gold hems at both sides; shown at twice its size");

    static SkinPiece Piece(string name, int width, int height, int bleed, string shows) =>
        new($"{FOLDER}/{name}", width, height, default, bleed, shows);
}
