namespace Orvane.Model;

/// <summary>The master rows that the tutorial is played with.</summary>
public static class TutorialRows
{
    /// <summary>The style that its draw yields.</summary>
    public const int STYLE_ID = 221711;

    /// <summary>The story that follows the name entry, the one after it, and the battle that ends the tutorial.</summary>
    public const int STORY_QUEST_ID = 100101011,
        SECOND_STORY_QUEST_ID = 100101021,
        BATTLE_QUEST_ID = 100101031;
}
