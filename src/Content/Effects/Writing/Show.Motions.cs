using System.Numerics;
using Orvane.Animation;
using Orvane.Model.Master;
using static Orvane.Content.Effects.EffectScore;
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Pieces;
using static Orvane.Model.Master.BattleType;

namespace Orvane.Content.Effects;

/// <summary>How figures move: each weapon comes and strikes in its own way.</summary>
partial class Show
{
    /// <summary>Frames of a figure's sheet.</summary>
    public const int RUNNING = 3,
        STANDING = 4,
        STRIDING = 5,
        READY = 9,
        DRAWN = 10,
        RAISED = 11,
        STRUCK = 12,
        AFTER = 13,
        JUMPING = 14,
        LANDING = 15,
        CALLING = 16,
        CASTING = 17;

    /// <summary>From a person's feet to its place, in dots.</summary>
    const float WAIST = 22;

    (int Frame, bool IsMirrored) lastPose = (STANDING, false);
    bool isAway;
    int strikes;

    /// <summary>Swords run, great swords trudge, axes somersault, clubs leap, fists and daggers dash, spears keep their distance, staffs skip.</summary>
    public Show Approach()
    {
        float at = ActNow;
        switch (type)
        {
            case Taiken:
                Act.Lean(at, 0.25f, -14);
                return GoToTarget(0.26f, gap: 16).Pose(0.13f, RUNNING).Pose(0.13f, DRAWN);
            case Ono:
                Act.Spin(at, 0.26f, 360);
                return GoToTarget(0.26f, gap: 10, jump: 24).Pose(0.26f, JUMPING);
            case Konbou:
                return GoToTarget(0.26f, gap: 10, jump: 38).Pose(0.26f, JUMPING);
            case Taijutsu:
                Act.Lean(at, 0.15f, 20);
                return GoToTarget(0.16f, gap: 3).Pose(0.16f, RUNNING);
            case Shouken:
                Act.Trail(at, 0.2f, 4);
                return GoToTarget(0.12f, gap: 6).Pose(0.12f, READY);
            case Yari:
                return GoToTarget(0.2f, gap: 30).Pose(0.1f, RUNNING).Pose(0.1f, DRAWN);
            case Tue:
                return GoToTarget(0.24f, gap: 14, jump: 9).Pose(0.12f, RUNNING).Pose(0.12f, STRIDING);
            default:
                return GoToTarget(0.2f, gap: 12).Pose(0.1f, RUNNING).Pose(0.1f, STRIDING);
        }
    }

    /// <summary>Comes down on the target from high above, with a trail.</summary>
    public Show Leap(float height = 60)
    {
        Act.Trail(ActNow, 0.45f);
        return OnSelf(Impacts.Ripple(Ink.Cream, 2), anchor: Anchor.Type.Bottom)
            .Sound("swing")
            .GoToTarget(0.42f, gap: 14, jump: height)
            .Pose(0.42f, JUMPING);
    }

    /// <summary>Races through the first target and stops behind it.</summary>
    public Show Dash()
    {
        Act.Trail(ActNow, 0.3f, 6).GoToTarget(ActNow, 0.16f, Anchor.Type.BottomLeft, x: -4, y: WAIST, staysOnScreen: true);
        isAway = true;
        return Sound("swing").Pose(0.16f, STRUCK);
    }

    Show GoToTarget(float seconds, float gap, float jump = 0)
    {
        Act.GoToTarget(ActNow, seconds, Anchor.Type.BottomRight, gap, WAIST, jump);
        isAway = true;
        return this;
    }

    /// <summary>Winds up and hits; one strike after another goes to and fro.</summary>
    public Show Strike(Fx fx)
    {
        bool isBackhand = strikes++ % 2 == 1;
        if (lastPose.Frame is STRUCK or AFTER)
            Hold(MOMENT);
        Swing(MOMENT).Pose(MOMENT, isBackhand ? DRAWN : RAISED);
        if (type is Yari or Shouken or Taijutsu)
            Act.Nudge(ActNow - 0.05f, 0.16f, type == Yari ? -20 : -8);
        else
            Act.Lean(ActNow, 0.16f, type is Ken or Tue ? 10 : 22);
        return Hit(fx).Following(isBackhand ? AFTER : STRUCK);
    }

    /// <summary>
    /// How many seconds into a sound that leads up to a blow it is loudest. Heavy and long weapons cut the air for longest; spells gather
    /// for as long as they are called.
    /// </summary>
    internal float Swell(string kind) =>
        (kind, type) switch
        {
            ("swing", Taiken) => 0.23f,
            ("swing", Yari) => 0.15f,
            ("swing", Ono) => 0.13f,
            ("swing", Ken or Konbou or Juu or Tue) => 0.1f,
            ("swing", Taijutsu or Shouken) => 0.05f,
            ("cast", FuuJutsu or YamiJutsu) => 0.69f,
            ("cast", KaJutsu or DoJutsu) => 0.61f,
            ("cast", SuiJutsu or Taiken) => 0.54f,
            ("cast", HikariJutsu) => 0.48f,
            _ => 0,
        };

    /// <summary>A swing that lands after so many seconds. One that swells for longer than that is heard earlier.</summary>
    Show Swing(float seconds) => Sound("swing", early: Math.Max(0, Swell("swing") - seconds));

    /// <summary>So many strikes, each with an impact made by its number.</summary>
    public Show Flurry(int count, Func<int, Fx> impact)
    {
        for (int i = 0; i < count; i++)
            Swing(0.12f).Pose(0.12f, i % 2 == 0 ? STRUCK : DRAWN).Hit(impact(i));
        return Following(AFTER);
    }

    /// <summary>Turns once around itself, and hits.</summary>
    public Show Twirl(Fx fx) => Swing(2 * MOMENT).Pose(MOMENT, STRUCK, isMirrored: true).Pose(MOMENT, 1).Hit(fx).Following(STRUCK);

    /// <summary>The pose that the figure takes from now on.</summary>
    Show Following(int frame)
    {
        lastPose = (frame, false);
        return this;
    }

    public Show GreatStrike(Fx fx) => Brandish().Hit(fx);

    /// <summary>A paper weapon larger than the figure unfolds in its hand and is swung, thrust or aimed.</summary>
    public Show Brandish()
    {
        const float WIND_UP = 0.36f;
        bool isSwung = type is Ken or Taiken or Ono or Konbou or Tue;
        var (drawn, struck) =
            isSwung ? (-45, 100)
            : type is Yari or Shouken ? (90, 90)
            : (0, 0);
        var (from, to) = isSwung
            ? (new Vector2(0, 2), new Vector2(-4, -2))
            : (new Vector2(type is Yari or Shouken ? 30 : 2, 0), new Vector2(-14, 0));
        Act.Wield(ActNow, WIND_UP + 0.3f, (int)type - 1)
            .MoveWeapon(ActNow, WIND_UP - MOMENT, (from, 0.2f, drawn * 0.8f), (from, 1, drawn), Curves.Slowing)
            .MoveWeapon(ActNow + WIND_UP - MOMENT, MOMENT, (from, 1, drawn), (to, 1, struck), Curves.Hastening);
        return Pose(WIND_UP, RAISED).Swing(0).Following(STRUCK);
    }

    /// <summary>Guns kick back, bows are drawn long; the projectile flies to every target.</summary>
    public Show Shoot(Fx missile, float flight, Fx impact, float lob = 0)
    {
        Sound("swing", early: type == Juu ? 0 : -0.2f).Pose(MOMENT, DRAWN).Pose(type == Yumi ? 0.14f : MOMENT, RAISED);
        if (type == Juu)
        {
            Act.Nudge(ActNow, 0.2f, 7).Lean(ActNow, 0.2f, -14);
            OnSelf(
                One(Bang, Ink.Fire, 0.9f, 0.12f).At(-0.85f, 0.05f)
                    + Stream(Dust, Ink.Cream, 3, 0.45f, 0.1f, 0.2f, 0.1f, 0.4f).At(-0.8f, 0.1f)
            );
        }
        else
            Act.Lean(ActNow - 0.14f, 0.2f, lob > 0 ? -28 : -8);
        return Pose(flight, STRUCK).Shot(missile, flight, lob).Hit(impact).Following(AFTER);
    }

    /// <summary>Gathers strength before a technique; a long charge stands in a column of light.</summary>
    public Show Charge(Ink ink, float seconds = 0.3f)
    {
        Act.Glow(ActNow, seconds, ink.Glow);
        var ground = One(Ring, ink, 1.6f, seconds).Growing(2.2f).Flat().Behind();
        if (seconds > 0.4f)
            ground +=
                One(Beam, ink, 1.7f, seconds + 0.2f).Rooted().Behind(0.4f)
                + Stream(Snippet, ink, 14, 0.28f, seconds, 2, 0.6f).Tumbling().Moving(90, 4);
        return Sound("cast")
            .OnSelf(ground, anchor: Anchor.Type.Bottom)
            .OnSelf(Many((int)(seconds / 0.2f), i => Wreath(Spark, ink, 7, 0.55f, 1.4f, -4, 0.28f).After(i * 0.16f)))
            .Pose(seconds, READY);
    }

    /// <summary>Opens a finisher: the scenery dims, and the camera closes in on the actor, who stands before rays.</summary>
    public Show Overture(Ink ink) => Dim(ink).CloseUp(0.8f).OnSelf(One(Rays, ink, 3.6f, 0.65f).Spinning(70).Behind()).Charge(ink, 0.65f);

    /// <summary>Calls a spell over a seal and holds the pose while it is on its way. It strikes 0.3 seconds later than it is held.</summary>
    public Show Cast(Ink ink, float hold = 0.4f)
    {
        Act.Glow(ActNow, 0.4f, ink.Glow).Call(ActNow + 0.21f, nameof(ActorAnimator.SpellWait));
        Sound("cast")
            .OnSelf(
                One(Seal, ink, 2.2f, 0.4f + hold).Flat().Behind() + Stream(Spark, ink, 9, 0.3f, 0.4f, 1.4f, 0.3f, 0.5f),
                anchor: Anchor.Type.Bottom
            )
            .Pose(0.2f, CALLING)
            .Pose(MOMENT, CASTING);
        (Effect.Skill.SpellWaitTime, waited, Now) = (hold, hold, Now + hold);
        return this;
    }

    /// <summary>Opens a great spell as Overture opens a finisher.</summary>
    public Show GreatCast(Ink ink, float hold) =>
        Dim(ink).CloseUp(0.95f).OnSelf(One(Seal, ink, 3.2f, 0.85f).Spinning(90).Behind()).Cast(ink, hold);

    /// <summary>Takes a guard. Who aims a weapon at the own side is turned round, so these frames are mirrored back.</summary>
    public Show Stance(Fx fx)
    {
        Act.Hop(0, 0.2f, 5).Glow(0.2f, 0.5f, Ink.Gold.Glow);
        return Sound("cast")
            .Pose(0.2f, DRAWN, isMirrored: true)
            .Pose(MOMENT, READY, isMirrored: true)
            .OnSelf(Impact(fx))
            .Help(Impacts.Ripple(Ink.Gold, 2.4f));
    }

    /// <summary>An enemy draws back and throws itself forward.</summary>
    public Show Lunge(float jump = 0)
    {
        Act.Go(ActNow, 0.18f, x: 12).Squash(ActNow, 0.2f, 1.1f, 0.88f).Go(ActNow + 0.2f, 0.12f, x: -42, jump: jump);
        isAway = true;
        return Pose(0.2f, RAISED).Swing(0.12f).Pose(0.12f, STRUCK);
    }

    /// <summary>A beast crouches and springs at its target.</summary>
    public Show Pounce(float jump)
    {
        Act.Squash(ActNow, 0.2f, 1.15f, 0.8f).GoToTarget(ActNow + 0.2f, 0.22f, Anchor.Type.BottomRight, x: 45, jump: jump);
        isAway = true;
        return Pose(0.2f, READY).Sound("swing").Pose(0.22f, JUMPING).Following(STRUCK);
    }

    /// <summary>A beast swipes at its target with one paw, then with the other.</summary>
    public Show Rake(Func<int, Fx> impact)
    {
        Act.Lean(ActNow - 0.1f, 0.2f, 28).Lean(ActNow + 0.12f, 0.2f, -22);
        return Hit(impact(0)).Hold(0.2f).Hit(impact(1));
    }

    /// <summary>An enemy jumps and lands with all its weight.</summary>
    public Show Stomp()
    {
        Act.Hop(ActNow, 0.36f, 36).Squash(ActNow + 0.36f, 0.18f, 1.2f, 0.78f);
        return Sound("swing").Pose(0.36f, JUMPING).Following(LANDING);
    }

    /// <summary>An enemy swells with breath, and lets it go so many seconds before now.</summary>
    public Show Breathe(float early)
    {
        Act.Squash(0, 0.4f, 1.14f, 1.14f).Lean(0, 0.4f, -12);
        return Sound("swing", early);
    }

    /// <summary>An enemy throws or spits something at every target.</summary>
    public Show Spit(Fx missile, float flight, Fx impact, float lob = 0) =>
        Pose(0.3f, RAISED).Breathe(0).Pose(flight, STRUCK).Shot(missile, flight, lob).Hit(impact);

    void Leave()
    {
        Hold(0.14f);
        if (isAway)
        {
            Act.Go(ActNow, 0.16f, jump: 8);
            Pose(0.16f, LANDING);
        }
        else
            Pose(MOMENT, STANDING, lastPose.IsMirrored);
    }
}
