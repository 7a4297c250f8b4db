using System.Numerics;
using Orvane.Model;

namespace Orvane.Battle;

/// <summary>The fixed values of the battle. Times are in seconds, intervals in milliseconds, places in units of the field.</summary>
public static class BattleConstant
{
    public const float DISPLAY_NAME_WAIT = 0.75f,
        HIRAMEKI_WAIT = 0.5f,
        POPUP_WAIT = 0.2f,
        SPEED_2X = 2,
        END_DELAY_SEC = 0.3f,
        TURN_END_WAIT = 1,
        PLAY_WIN_WAIT = 1,
        COMMAND_END_SEC = 0.5f,
        LEVELUP_DELAY_SEC = 1,
        RANKUP_DELAY_SEC = 1.2f,
        CAMERA_ZOOM_TIME_INSPIRATION = 0.3f,
        CAMERA_MOVE_TIME = 1,
        RESULT_GAUGE_TIME = 0.5f,
        RETIRE_FADE = 2,
        BEFORE_TURN_ABILITY_EFFECT_INTERVAL = 0.3f;

    public const float WEAK_POINT = ResistLimit.WEAK,
        RESIST_POINT = ResistLimit.RESIST,
        DYING_BORDER = 0.3f,
        CAMERA_ZOOM_SIZE_INSPIRATION = 4.4f;
    public const int FIRST_ROUND = 1;

    public const string BATTLE_SKILL_HEAD = "skill",
        BATTLE_SKILL_CLONE_IDENTIFIER = "Clone",
        BATTLE_ACTOR_ANIMATION_ASSET_BUNDLE_PATH = "animation/",
        BATTLE_UIS_DIR = "Texture/Battle/UI/",
        BATTLE_CHARA_ICON_SPRITE_DIR = BATTLE_UIS_DIR + "CharaIcon/",
        BATTLE_CHARA_DAMAGE_POSE_INDEX = "18",
        SKILL_EFFECT_PREFAB_EXTERNAL_PATH = "prefab/effect/skill/",
        STATUS_EFFECT_EXTERNAL_PATH = "prefab/effect/statuseffect/",
        SPRITE_EMISSIVE = "_EmissiveColor",
        SPRITE_DEAD = "_Dead",
        DUMMY_SKILL = "149999999",
        STATUS_UP_FORMAT = "{0}がアップ！",
        STUDY_FORMAT = "{0}を習得！",
        RANKUP_FORMAT = "{0}の\nランクアップ！",
        JUTSU_RANKUP_FORMAT = "{0}の\n術ランクアップ！";

    /// <summary>The letters of the enemies in a round.</summary>
    public static readonly string[] TIME_LINE_SUFFIX = ["A", "B", "C", "D", "E"];

    public static readonly Vector3 CHARA_JUMP_IN_START_POSITION = new(1.5f, 0.8f, 0);
    public const float ROUND_START_CHARA_POSITION_X = 1,
        ROUND_END_CHARA_POSITION_X = -3;
    public const int CHARA_JUMP_IN_INTERVAL = 100,
        COMMANDS_DISPLAY_INTERVAL = 1000,
        CHARA_ROUND_RUN_INTERVAL = 50;

    public const float DEFAULT_CAMERA_Y = 0,
        COMMAND_CAMERA_Y = -3,
        ADD_IN_ORTHO_SIZE = 0.3f;

    public static readonly Color DEAD_EMISSIVE_COLOR = new(0.5f, 0, 0, 0.5f),
        HEAL_COLOR = new(0.35f, 1, 0.14f),
        DYING_COLOR = new(1, 0.23f, 0.33f);

    /// <summary>Where the battle stands.</summary>
    public enum Sequence
    {
        NONE = 0,
        LOADED = 1,
        READY = 2,
        TURN_UPDATE = 3,
        WARNING = 4,
        DISPLAY_PARAM = 5,
        COMMAND = 6,
        READY_RUN = 7,
        RUN = 8,
        TURN_END = 9,
        NEXT_ROUND = 10,
        RETIRE = 11,
        LOSE = 12,
        WIN = 13,
        RESULT = 14,
        READY_RESTART = 15,
        RESTART = 16,
        WIN_END = 17,
        LOSE_END = 18,
        END_DRAMA = 19,
        GO_GACHA = 20,
        GO_DOJO = 21,
        GO_SMITH = 22,
    }

    /// <summary>Who chooses the commands: the player, or the battle with normal attacks or with everything.</summary>
    public enum AutoType
    {
        None = 0,
        Attack = 1,
        FullAttack = 2,
    }

    /// <summary>How an action has reached its target.</summary>
    [Flags]
    public enum HitType
    {
        HIT = 1,
        MISS = 2,
        HEAL = 4,
    }

    /// <summary>Whose sprites an effect changes.</summary>
    public enum EffectMastTarget
    {
        Self = 0,
        Enemy = 1,
    }

    public enum SpriteEffectType
    {
        None = 0,
        Emissive = 1,
        Color = 2,
        Mask = 3,
        Plasma = 4,
    }

    /// <summary>Help pages that are shown once, when their subject first occurs.</summary>
    public enum Tips
    {
        HEAD = 29,
        ATTACK = 29,
        INSPIRATION = 30,
        HEAL_BP = 31,
        TUTORIAL = 31,
        OVERDRIVE = 32,
        RANK_UP = 33,
        ENHANCE_EXP = 34,
        CRITICAL = 35,
        STUDY = 36,
        GROWTH = 37,
        AUTO = 38,
        REPEAT = 39,
    }
}
