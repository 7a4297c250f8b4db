using System.Numerics;

namespace Orvane;

/// <summary>What actors can do. Each value has a timeline; the Stop poses have the numbers of StopDirection.</summary>
public enum ActorAction
{
    WalkDown = 0,
    WalkRight = 1,
    WalkUp = 2,
    WalkLeft = 3,
    DashDown = 4,
    DashRight = 5,
    DashUp = 6,
    DashLeft = 7,
    StopDown = 8,
    StopRight = 9,
    StopUp = 10,
    StopLeft = 11,
    JumpLeft = 12,
    JumpRight = 13,
    Idle = 14,
    Ready = 15,
    ReadyFinish = 16,
    SpellReady = 17,
    SpellReadyFinish = 18,
    SpellCast = 19,
    StatusUp = 20,
    Win = 21,
    Damage = 22,
    Dying = 23,
    Dead = 24,
    JumpIn = 25,
    FormationJump = 26,
    Run = 27,
    Attack = 28,
    Skill = 29,
    None = 30,
    StepIn = 31,
    StepOut = 32,
    Training = 33,
    Playing = 34,
    Max = 35,
}

/// <summary>Where an actor stands in the present action: LEFT is to the left of its target.</summary>
public enum PatternType
{
    RIGHT = 0,
    LEFT = 1,
}

/// <summary>The side of the battle that an actor belongs to.</summary>
public enum Group
{
    RIGHT = 0,
    LEFT = 1,
    NONE = 2,
}

public enum StopDirection
{
    Down = 8,
    Right = 9,
    Up = 10,
    Left = 11,
}

/// <summary>The fixed values of actors.</summary>
public static class ActorConstant
{
    public static readonly Vector3 DEFAULT_SCALE = new(3, 3, 1);
    public const int CHARACTER_SPRITE_LENGTH = AssetConstant.CHARACTER_SPRITE_LENGTH;

    /// <summary>The frames from here on are a bundle of their own, which only stories load: people who sit, and faces in all moods.</summary>
    public const int FIRST_MOOD_SPRITE = CHARACTER_SPRITE_LENGTH + 1,
        STORY_SPRITE_LENGTH = 38;

    public const float SPRITE_ANIM_SCALE = 0.033f,
        ENEMY_COLLIDER_SCALE = 0.9f,
        ENEMY_DEAD_WAIT = 0.3f,
        ENEMY_DEAD_PLAY_TIME = 1;
    public const string CHARACTER_ROOT_PREFAB_PATH = "Prefab/Actor/CharacterRootPrefab",
        ENEMY_ROOT_PREFAB_PATH = "Prefab/Actor/EnemyRootPrefab",
        PC_ENEMY_ROOT_PREFAB_PATH = "Prefab/Actor/PcEnemyRootPrefab",
        ENEMY_SAPJ_EXTERNAL_DIR = "prefab/spriteanim/enemy/",
        CLUT_MATERIAL_PATH = "_LUTTex";
}
