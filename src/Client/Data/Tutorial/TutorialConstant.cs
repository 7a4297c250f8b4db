using Orvane.Model;

namespace Orvane.Title;

public static class TutorialConstant
{
    /// <summary>The style that the tutorial's draw yields.</summary>
    public const int TUTORIAL_STYLE_ID = TutorialRows.STYLE_ID;

    /// <summary>The story that follows the name entry, and the battle that ends the tutorial.</summary>
    public const int STORY_QUEST_ID = TutorialRows.STORY_QUEST_ID,
        BATTLE_QUEST_ID = TutorialRows.BATTLE_QUEST_ID;

    /// <summary>The steps through which a new player is led.</summary>
    public enum Sequence
    {
        CREATE = 0,
        SENARIO_1 = 1,
        BATTLE_INTRO_TURN_1 = 2,
        BATTLE_INTRO_TURN_2 = 3,
        SENARIO_2 = 4,
        TITLE_LOGO = 5,
        SENARIO_3 = 6,
        HOME_1 = 7,
        GACHA_1 = 8,
        GACHA_2 = 9,
        HOME_2 = 10,
        PARTY_1 = 11,
        PARTY_2 = 12,
        HOME_3 = 13,
        QUEST_1 = 14,
        QUEST_2 = 15,
        BATTLE_WIN = 16,
        HOME_4 = 17,
        END_BEFORE = 18,
        END = 100,
    }
}
