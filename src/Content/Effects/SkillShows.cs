using Orvane.Animation;
using Orvane.Content.Making;
using Orvane.Model.Master;

namespace Orvane.Content.Effects;

/// <summary>How figures move when they use a skill: each weapon in its own way, each show of it a little differently.</summary>
static class SkillShows
{
    const float DOT = 0.01f;

    /// <summary>Frames of a figure's sheet.</summary>
    const int STANDING = 4,
        READY = 9,
        DRAWN = 10,
        RAISED = 11,
        STRUCK = 12,
        AFTER = 13,
        JUMPING = 14,
        LANDING = 15,
        CALLING = 16,
        CASTING = 17;

    /// <summary>Has no show of its own: it looks like any other of its kind.</summary>
    const int PLAIN = 149900001;

    static readonly Color light = new(0.5f, 0.42f, 0.2f);

    public static void Pack(Production production)
    {
        foreach (var skill in production.Master.Array<Skill>().DistinctBy(row => row.skill_effect).Where(row => row.skill_effect != PLAIN))
        {
            string name = "skill" + skill.skill_effect;
            var show = new ActionScore(name, DOT);
            bool isGrand = skill.skill_effect % 2 == 0;
            var timeline = (
                skill.skill_motion != SkillMotion.Attack ? Help(show)
                : skill.skill_type == SkillType.Jutsu ? Spell(show, isGrand)
                : skill.battle_type is BattleType.Yumi or BattleType.Juu ? Shot(show, isGrand)
                : isGrand ? Leap(show)
                : Rush(show)
            ).Finish();
            production.Bundles["animation/" + name].Add(writer => writer.AddData(name, timeline));
        }
    }

    /// <summary>Runs up, strikes, and jumps back.</summary>
    static ActionScore Rush(ActionScore act) =>
        act.Frames(0.07f, 3, 5, 3)
            .Frames(0.07f, DRAWN, RAISED)
            .Frames(0.16f, STRUCK, AFTER)
            .Frames(0.26f, LANDING)
            .Frames(0.1f, STANDING)
            .GoToTarget(0, 0.24f, Anchor.Type.BottomRight, x: 8, y: 22)
            .Strike(0.38f)
            .Call(0.56f, nameof(ActorAnimator.Chain))
            .Go(0.67f, 0.26f, jump: 8);

    /// <summary>Comes down on the target from high above, with a trail.</summary>
    static ActionScore Leap(ActionScore act) =>
        act.Frames(0.14f, READY)
            .Frames(0.36f, JUMPING)
            .Frames(0.08f, RAISED)
            .Frames(0.22f, STRUCK)
            .Frames(0.12f, AFTER)
            .Frames(0.28f, LANDING)
            .Frames(0.1f, STANDING)
            .GoToTarget(0.14f, 0.4f, Anchor.Type.BottomRight, x: 8, y: 22, jump: 46)
            .Trail(0.14f, 0.5f)
            .Glow(0, 0.3f, light)
            .Strike(0.6f)
            .Call(0.78f, nameof(ActorAnimator.Chain))
            .Go(0.92f, 0.28f, jump: 10);

    /// <summary>Shoots from where one stands; the greater show jumps for it.</summary>
    static ActionScore Shot(ActionScore act, bool isGrand)
    {
        act.Frames(0.16f, READY, DRAWN)
            .Frames(0.24f, RAISED)
            .Frames(0.18f, STRUCK, AFTER)
            .Frames(0.1f, STANDING)
            .Strike(0.6f)
            .Call(0.76f, nameof(ActorAnimator.Chain));
        return isGrand ? act.Hop(0.1f, 0.7f, 22).Glow(0.3f, 0.3f, light) : act.Lean(0.56f, 0.2f, -6);
    }

    /// <summary>Calls the spell, waits while it shows, and lets it strike.</summary>
    static ActionScore Spell(ActionScore act, bool isGrand) =>
        act.Frames(isGrand ? 0.4f : 0.24f, CALLING)
            .Frames(0.76f, CASTING)
            .Frames(0.1f, STANDING)
            .Glow(0, 0.5f, light)
            .Call(0.3f, nameof(ActorAnimator.SpellWait))
            .Add<SpellHitTrack>(ActorAbstract.SPELL_HIT_TRACK, 0.46f, 0.3f, new SpellHitClip())
            .Strike(0.52f)
            .Call(0.74f, nameof(ActorAnimator.Chain));

    /// <summary>Heals, strengthens or takes a stance.</summary>
    static ActionScore Help(ActionScore act) =>
        act.Frames(0.26f, CALLING)
            .Frames(0.5f, CASTING)
            .Frames(0.1f, STANDING)
            .Hop(0, 0.26f, 5)
            .Glow(0.1f, 0.5f, light)
            .Call(0.28f, nameof(ActorAnimator.SpellWait))
            .Strike(0.46f)
            .Call(0.62f, nameof(ActorAnimator.Chain));
}
