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

    /// <summary>A turn's first skill may begin while the camera is still leaving the commands, and the two moves would fight.</summary>
    public static void TakeOverCamera()
    {
        if (BattleCameraController.Exists)
            BattleCameraController.I.FinishMove();
    }

    /// <summary>Switches a camera of an effect. It was placed at an actor, who may stand at the stage's edge.</summary>
    public static void SetActive(Camera camera, bool isOn)
    {
        camera.GameObject.SetActive(isOn);
        if (isOn)
            camera.Transform.Position = CameraUtil.OnStage(camera.Transform.Position, camera.OrthographicSize);
    }

    /// <summary>Dead enemies are left as they are.</summary>
    public static void SetDisplay(SkillPlayableDirector director, DisplayType type)
    {
        if (!BattleCharaManager.Exists)
            return;
        bool showsAll = type is < DisplayType.OnlyActionCharacter or >= DisplayType.AllAppear;
        bool keepsActor = type is DisplayType.OnlyActionCharacter or DisplayType.ActionCharaAndTargetEnemy;
        bool keepsTargets = type is DisplayType.OnlyTargetEnemy or DisplayType.ActionCharaAndTargetEnemy;
        foreach (var character in BattleCharaManager.I.Characters)
            if (character.IsAlive() && !(keepsActor && character.actor == director.TargetCharacter))
                character.SetActiveWithShadow(showsAll);
        foreach (var enemy in BattleCharaManager.I.Enemies)
            if (enemy.IsAlive() && !enemy.IsDead && !(keepsTargets && director.TargetEnemy.Contains(enemy.actor)))
                enemy.SetActiveWithShadow(showsAll);
    }
}
