/*
 * Ties the tracks of the director's present timeline to this actor's objects. AnimatorPlay and
 * KeepWalkingActions set director.Timeline and then call TrackBindComponent, which asks TargetOf
 * about each track that is not a group. TargetOf goes by the names of the parent group and of the
 * track, and TweenOf turns a tween track's name into a component. HasWeaponTrack tells
 * AnimatorPlay whether to show the weapon.
 */
using Orvane.Animation;

namespace Orvane;

/// <summary>Which track of a timeline works on what.</summary>
partial class ActorAbstract
{
    public const string LOOP_ANIMATION_CONTAINS_NAME_WALK = "Walk",
        LOOP_ANIMATION_CONTAINS_NAME_DASH = "Dash",
        LOOP_ANIMATION_CONTAINS_NAME_PLAYING = "Playing",
        CHARACTER_TRACK_GROUP_NAME = "Character",
        WEAPON_TRACK_GROUP_NAME = "Weapon",
        TRACK_NAME_TWEEN_HEAD = "Tween",
        TRACK_NAME_WEAPON_HEAD = "W_",
        POS_X_TRACK_NAME = "Tween Axis Pos X Track",
        POS_Y_TRACK_NAME = "Tween Axis Pos Y Track",
        POS_Z_TRACK_NAME = "Tween Axis Pos Z Track",
        POS_XY_TRACK_NAME = "Tween Axis Pos XY Track",
        SCALE_X_TRACK_NAME = "Tween Axis Scale X Track",
        SCALE_Y_TRACK_NAME = "Tween Axis Scale Y Track",
        SCALE_XY_TRACK_NAME = "Tween Axis Scale XY Track",
        ROTATE_TRACK_NAME = "Tween Rotate Track",
        EMISSIVE_COLOR_TRACK_NAME = "Tween Emissive Color Track",
        SPELL_HIT_TRACK = "Spell Hit Track",
        DAMAGE_TRACK = "Damage Track",
        DAMAGE_POP_UP_TRACK = "Damage Pop Up Track";

    /// <summary>
    /// Holds functions, not components, because the table is shared: the same entry serves an
    /// actor's animator and its weapon's.
    /// </summary>
    static readonly Dictionary<string, Func<AnimatorAbstract, TweenComponent?>> tweensOfTracks = new()
    {
        [POS_X_TRACK_NAME] = static animator => animator.TweenAxisPosX,
        [POS_Y_TRACK_NAME] = static animator => animator.TweenAxisPosY,
        [POS_Z_TRACK_NAME] = static animator => animator.TweenAxisPosZ,
        [POS_XY_TRACK_NAME] = static animator => animator.TweenAxisPosXY,
        [SCALE_X_TRACK_NAME] = static animator => animator.TweenAxisScaleX,
        [SCALE_Y_TRACK_NAME] = static animator => animator.TweenAxisScaleY,
        [SCALE_XY_TRACK_NAME] = static animator => animator.TweenAxisScaleXY,
        [ROTATE_TRACK_NAME] = static animator => animator.TweenRotate,
        [EMISSIVE_COLOR_TRACK_NAME] = static animator => animator.TweenEmissiveColor,
    };

    public void TrackBindComponent()
    {
        director.ClearBindings();
        // Without a timeline the old bindings are cleared and nothing takes their place.
        var tracks = director.Timeline?.Tracks ?? [];
        for (int i = 0; i < tracks.Count; i++)
            if (tracks[i] is not TrackGroup)
                director.SetBinding(tracks[i], TargetOf(tracks[i]));
    }

    static bool HasWeaponTrack(Timeline? timeline)
    {
        // For a null timeline the comparison is false, so the loop does not run. Only direct
        // children of the weapon group count.
        for (int i = 0; i < timeline?.Tracks.Count; i++)
            if (timeline.Tracks[i] is { Parent.Name: WEAPON_TRACK_GROUP_NAME } and not TrackGroup)
                return true;
        return false;
    }

    /// <summary>
    /// Cases are tried from the top, so tween tracks come before the general case of their group.
    /// "Tween Rotate Track" under "Character" gives the actor's TweenRotate; "W_Tween Rotate Track"
    /// under "Weapon" loses its "W_" and gives the weapon's.
    /// </summary>
    EngineObject? TargetOf(TimelineTrack track)
    {
        string name = track.Name;
        switch (track.Parent?.Name)
        {
            case CHARACTER_TRACK_GROUP_NAME when name.StartsWith(TRACK_NAME_TWEEN_HEAD, StringComparison.Ordinal):
                return TweenOf(name, actorAnimator);
            case CHARACTER_TRACK_GROUP_NAME
                when name.Contains(SPELL_HIT_TRACK) || name.Contains(DAMAGE_TRACK) || name.Contains(DAMAGE_POP_UP_TRACK):
                // In a story only the one that is hurt reacts.
                return IsStoryloomAction && !isStoryloomDamageAction ? null : this;
            case CHARACTER_TRACK_GROUP_NAME:
                return actorAnimator;
            case WEAPON_TRACK_GROUP_NAME when WeaponAnimator != null:
                return name.StartsWith(TRACK_NAME_WEAPON_HEAD + TRACK_NAME_TWEEN_HEAD, StringComparison.Ordinal)
                    ? TweenOf(name[TRACK_NAME_WEAPON_HEAD.Length..], WeaponAnimator)
                    : WeaponAnimator;
            // Tracks of other groups or without a parent, and weapon tracks of an actor without a
            // WeaponAnimator, stay unbound.
            default:
                return null;
        }
    }

    /// <summary>
    /// The whole name must match; an unlisted one gives null, not the animator.
    /// </summary>
    static TweenComponent? TweenOf(string trackName, AnimatorAbstract animator) =>
        tweensOfTracks.GetValueOrDefault(trackName)?.Invoke(animator);
}
