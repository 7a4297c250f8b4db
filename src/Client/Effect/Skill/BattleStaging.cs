using Orvane.Battle;

namespace Orvane.Effect.Skill;

/// <summary>Who stays visible during a clip.</summary>
public enum DisplayType
{
    OnlyActionCharacter = 0,
    OnlyTargetEnemy = 1,
    ActionCharaAndTargetEnemy = 2,
    AllHide = 3,
    AllAppear = 4,
}

/// <summary>What effects ask of a battle. Stories and previews have none, and none is made for them.</summary>
static class BattleStaging
{
    public static Camera? Camera => BattleCameraController.Exists ? BattleCameraController.I.MainCamera.Alive() : null;

    /// <summary>Outside a battle nobody is hidden.</summary>
    public static void SetDisplay(SkillPlayableDirector director, DisplayType type) { }
}
