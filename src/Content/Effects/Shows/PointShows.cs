/*
 * Scripts the player techniques of four battle types: Juu and Yumi, which send a missile, and
 * Shouken and Yari, which mostly close in and thrust. Each entry ties a type and number to titles
 * and a function that chains steps on a Show. Shoot takes the missile, its flight time and the
 * impact in one call, whereas Shot only sends the missile and is followed by a separate Hit, which
 * leaves room for other steps. Yumi 6 is left to TrackSamples.Cloudburst. The functions keep no
 * state, so an entry can be changed without touching its neighbours.
 */
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;
using static Orvane.Model.Master.BattleType;

namespace Orvane.Content.Effects;

/// <summary>Daggers and spears draw lines; guns and bows send something from the shooter to the target.</summary>
static class PointShows
{
    /// <summary>
    /// Each flight time appears in both the Missile and its Shoot or Shot, and the two must stay
    /// equal for the impact to meet the missile. Entries opening with Dim or Overture also call
    /// Climax and end in Hold. In Juu 4, i / 2 is a whole-number division: the four bursts sit at x
    /// -0.5, 0.5, -0.5, 0.5 and y -0.4, -0.4, 0.6, 0.6, a square lit 0.09 apart. In Yumi 7 the
    /// returning arrow waits 0.34 and flies 0.16, which makes the 0.5 that Hold waits before Hit.
    /// </summary>
    public static readonly ShowEntry[] All =
    [
        new(Juu, 1, "ばん", s => s.Shoot(Missile(Bullet, Gold, 0.9f, 0.14f), 0.14f, Pierce(Gold))),
        new(Juu, 2, "切符切り 逃げ撃ち 吹き消し", s =>
            s.OnTargets(One(Sight, Crimson, 1.8f, 0.7f).Growing(1.8f).Spinning(120))
                .Pose(0.2f, Show.READY)
                .Shoot(Missile(Bullet, Steel, 0.9f, 0.12f), 0.12f, Pierce(Steel))
                .Shoot(Missile(Bullet, Gold, 1.1f, 0.12f), 0.12f, Pierce(Gold, 2) + Confetti(6, 8, Cream, Water))
        ),
        new(Juu, 3, "合図のひと声 灯台の目 指さし確認", s =>
            s.Charge(Gold).Shoot(Missile(Streak, Gold, 3, 0.16f, Ring), 0.16f, Radiance(Gold) + Pierce(Cream, 2)).Flash(Gold)
        ),
        new(Juu, 4, "かんしゃく玉", s =>
            s.Shoot(
                    Missile(Bullet, Fire, 0.9f, 0.4f),
                    0.4f,
                    Many(4, i =>
                        (Pierce(Fire, 1.3f) + Wreath(Drop, i % 2 == 0 ? Rose : Gold, 9, 0.3f, 0.2f, 3, 0.35f))
                            .At(i % 2 - 0.5f, i / 2 - 0.4f)
                            .After(i * 0.09f)
                    ),
                    lob: 1.4f
                )
                .Shake()
        ),
        new(Juu, 5, "星くず散弾", s =>
            s.Charge(Thunder)
                .OnSelf(Scatter(Starlet, Thunder, 26, 0.45f).Moving(180, 20, 70).At(-0.8f, 0).After(0.2f))
                .Shoot(Missile(Starlet, Thunder, 0.7f, 0.2f), 0.2f, Pierce(Thunder) + Scatter(Starlet, Thunder, 8, 0.4f))
                .Shake()
        ),
        new(Juu, 6, "定刻どおり", s =>
            s.Dim(Steel)
                .OnTargets(One(Clock, Crimson, 3.2f, 1.3f).Growing(1.2f))
                .Charge(Steel, 0.65f)
                .Shoot(
                    Missile(Bullet, Gold, 1.8f, 0.12f, Cog),
                    0.12f,
                    Pierce(Gold, 3.4f) + Thrust(Gold, 6) + Scatter(Cog, Gold, 12, 0.7f, 10, 0.8f)
                )
                .Climax(Steel)
                .Hold(0.3f)
        ),
        new(Juu, 7, "終点まで直通", s =>
            s.Dim(Thunder)
                .OnTargets(One(Sight, Thunder, 2.2f, 1.2f).Growing(1.8f).Spinning(140))
                .Charge(Thunder, 0.65f)
                .Shoot(
                    Missile(Bullet, Thunder, 2.2f, 0.22f, Dust),
                    0.22f,
                    Thrust(Thunder, 7) + One(Bolt, Thunder, 1.3f).Flickering(3).Turned(90)
                )
                .AtFeet(Stream(Dust, Cream, 9, 1, 0.4f, 2.4f, 0.4f).After(0.15f))
                .Climax(Thunder)
                .Hold(0.3f)
        ),
        new(Juu, 8, "夜明けの号砲", s =>
            s.Overture(Night)
                .Brandish()
                .OnSelf(One(Bang, Fire, 2.4f, 0.25f).At(-1.3f, 0.2f))
                .Hold(0.3f)
                .Shot(Missile(Bullet, Fire, 1.6f, 0.3f, Starlet), 0.3f, 1)
                .Hit(Pierce(Fire, 2.6f) + Radiance(Gold))
                .Climax(Gold)
                .OnStage(
                    One(Sun, Fire, 5.4f, 1.2f).Moving(90, 1).At(-0.6f, 2.2f).Behind(2)
                        + Stream(Crane, Cream, 18, 0.8f, 0.4f, 5, 3, 0.9f).Moving(55, 6, 40).At(-1.6f, 0)
                )
                .Hold(0.5f)
        ),
        new(Shouken, 1, "ちくり", s => s.Approach().Strike(Thrust(Steel, 2.6f, 10))),
        new(Shouken, 2, "封切り 糸くず払い 二枚刃の影絵", s =>
            s.Approach().Flurry(2, i => Thrust(Night, 3, 35 - i * 70)).Strike(Thrust(Steel, 3.8f) + Confetti(8, 7, Cream))
        ),
        new(Shouken, 3, "苦い処方 染め糸通し", s =>
            s.Charge(Poison)
                .Approach()
                .Strike(Thrust(Poison, 4.2f) + Splash(Poison, 2.8f) + Stream(Bubble, Leaf, 10, 0.7f, 0.4f, 2.2f, 1).After(0.1f))
                .AtFeet(One(Blot, Poison, 3.6f, 0.9f).Flat().Behind())
        ),
        new(Shouken, 4, "目くばせ 行間読み", s => s.Stance(One(Eye, Water, 1.6f, 0.8f).Blinking().At(0, 1.1f) + Sparks(Water))),
        new(Shouken, 5, "赤糸の五月雨", s =>
            s.Approach()
                .OnTargets(Hail(Needle, Crimson, 16, 1.5f, 0.5f))
                .Flurry(4, i => Sparks(Crimson, 0.6f))
                .Strike(Thrust(Crimson) + One(Stitches, Crimson, 0.8f, 0.5f).Blinking().Turned(70))
        ),
        new(Shouken, 6, "ばらの棘", s =>
            s.Approach()
                .AtFeet(Spikes(Thorns, Leaf))
                .Flurry(3, i => Thrust(Rose, 2.8f, i * 25 - 25))
                .Strike(One(Blossom, Crimson, 2.2f, 0.7f).Spinning(60) + Scatter(Heart, Rose, 9, 0.4f, 8, 0.7f))
        ),
        new(Shouken, 7, "裁ち切り", s =>
            s.Dim(Steel)
                .Charge(Steel, 0.45f)
                .OnTargets(One(Stitches, Cream, 1.2f, 0.9f).Blinking().Turned(90) + One(Shears, Crimson, 5, 0.8f).At(1, 0).After(0.3f))
                .Approach()
                .Hold(0.2f)
                .GreatStrike(Thrust(Steel, 6.5f) + Confetti(10, 10, Crimson, Cream, Water))
                .Climax(Steel)
                .Hold(0.3f)
        ),
        new(Shouken, 8, "千針", s =>
            s.Overture(Crimson)
                .OnTargets(Many(3, i => Wreath(Needle, i == 1 ? Gold : Crimson, 12, 1.3f, 3, -7, 0.36f).After(i * 0.2f)))
                .Pose(0.24f, Show.RAISED)
                .Flurry(4, i => Thrust(Gold, 2.6f, i * 47))
                .GreatStrike(Radiance(Gold) + Wreath(Streak, Crimson, 8, 2, 0.4f, 4, 0.4f))
                .Climax(Gold)
                .Hold(0.4f)
        ),
        new(Yari, 1, "ひと突き", s => s.Approach().Strike(Thrust(Steel, 4))),
        new(Yari, 2, "しつけ縫い 縦縞", s =>
            s.Approach()
                .Strike(Thrust(Water, 4).At(0, 0.3f))
                .Strike(Thrust(Water, 4).At(0, -0.3f) + One(Stitches, Water, 0.8f, 0.55f).Blinking())
        ),
        new(Yari, 3, "浮き見 波がえし", s =>
            s.AtFeet(Ripple(Water) + Ripple(Water).After(0.2f))
                .Charge(Water)
                .Approach()
                .Strike(Thrust(Water, 4.4f, -20) + Splash(Water) + One(Fish, Crimson, 1.5f, 0.65f).Moving(105, 7).Falling(16).Pointing())
                .AtFeet(One(Wave, Water, 2.4f, 0.55f).Rooted().Behind())
        ),
        new(Yari, 4, "風穴 返し縫い", s =>
            s.Approach()
                .GreatStrike(
                    Thrust(Wind, 5)
                        + Many(3, i => One(Ring, Wind, 1.6f + i * 0.6f, 0.4f).Stretched(0.35f, 1).At(-0.6f * i, 0).After(i * 0.06f))
                        + One(Gust, Wind, 1.8f).Spinning(700)
                )
                .Shake()
        ),
        new(Yari, 5, "三日月すくい", s =>
            s.Charge(Night)
                .Approach()
                .GreatStrike(
                    Thrust(Night, 4.4f, -35)
                        + One(Moon, Gold, 2.6f, 0.7f).Moving(90, 1.6f).Spinning(-70)
                        + Scatter(Starlet, Night, 8, 0.36f)
                )
        ),
        new(Yari, 6, "ほころび止め 暁の一本道", s =>
            s.Dim(Night)
                .Charge(Gold, 0.45f)
                .Dash()
                .OnTargets(One(Streak, Gold, 8, 0.6f).Blinking().Turned(180), 0.1f)
                .Hold(0.35f)
                .Hit(Radiance(Fire, 4.4f) + Thrust(Gold, 5) + One(Stitches, Gold, 1, 0.7f).Blinking().Turned(90))
                .Climax(Gold)
                .Hold(0.3f)
        ),
        new(Yari, 7, "天地縫合", s =>
            s.Overture(Thunder)
                .Leap(120)
                .OnTargets(
                    Many(5, i => One(Needle, Crimson, 3.4f, 0.14f).Pointing().From(i % 2 - 0.5f, i % 2 == 0 ? 5 : -4).After(i * 0.12f))
                )
                .Flurry(5, i => Thrust(Thunder, 5, i % 2 == 0 ? 80 : -80))
                .GreatStrike(One(Stitches, Crimson, 2.6f, 1).Blinking().At(0, 1) + Thrust(Thunder, 7))
                .AtFeet(Lightning(Thunder, 2.2f) + Quake(Night, 4.4f))
                .Climax(Thunder)
                .Hold(0.4f)
        ),
        new(Yumi, 1, "ひゅん", s => s.Shoot(Missile(Arrow, Crimson, 1.4f, 0.2f), 0.2f, Pierce(Crimson), lob: 0.25f)),
        new(Yumi, 2, "かぶら矢 凧糸引き", s =>
            s.Charge(Wind)
                .Shoot(
                    Missile(Arrow, Wind, 1.9f, 0.3f, Ring),
                    0.3f,
                    Thrust(Wind, 4)
                        + Many(2, i => One(Ring, Cream, 3.4f, 0.5f).Growing(0.3f).After(i * 0.14f))
                        + Wreath(Note, Gold, 6, 0.75f, 0.6f, 2, 0.7f).Upright()
                )
        ),
        new(Yumi, 3, "つむじの的", s =>
            s.OnTargets(One(Sight, Crimson, 2, 0.8f).Spinning(400))
                .Pose(0.2f, Show.READY)
                .Shoot(Missile(Arrow, Wind, 1.5f, 0.24f, Foliage), 0.24f, Pierce(Wind))
                .AtFeet(Whirlwind(Wind))
        ),
        new(Yumi, 4, "やまなり 机上の一本", s =>
            s.Shoot(Missile(Arrow, Gold, 1.8f, 0.7f), 0.7f, Thrust(Gold, 3.6f, 70), lob: 4).AtFeet(Quake(Earth, 2.4f)).Shake()
        ),
        new(Yumi, 5, "眠り草の羽", s =>
            s.Charge(Rose)
                .Shoot(
                    Missile(Arrow, Rose, 1.7f, 0.35f, Blossom),
                    0.35f,
                    Pierce(Rose) + One(Blossom, Rose, 3, 0.9f).Spinning(40).Behind() + Wreath(Feather, Cream, 9, 1, 0.6f, 1.8f, 0.9f),
                    lob: 0.6f
                )
        ),
        new(Yumi, 6, "夕立三十本", TrackSamples.Cloudburst),
        new(Yumi, 7, "帰り風", s =>
            s.Dim(Wind)
                .Charge(Wind, 0.45f)
                .Shoot(Missile(Arrow, Wind, 2, 0.3f, Foliage), 0.3f, Sparks(Wind), lob: 0.8f)
                .OnTargets(
                    One(Gust, Wind, 3, 0.6f).Spinning(600).At(-1, 1.6f)
                        + One(Arrow, Wind, 2.6f, 0.16f).Pointing().From(-2.4f, 2).After(0.34f)
                )
                .Hold(0.5f)
                .Hit(Thrust(Wind, 5.5f, 140))
                .AtFeet(Whirlwind(Wind, 3))
                .Climax(Wind)
                .Hold(0.3f)
        ),
        new(Yumi, 8, "鯨の骨", s =>
            s.Dim(Water)
                .Charge(Water, 0.65f)
                .Shoot(Missile(Fish, Night, 3.6f, 0.45f, Bubble), 0.45f, Thrust(Water, 6) + Splash(Water, 3), lob: 0.8f)
                .AtFeet(One(Wave, Water, 3, 0.7f).Rooted().Behind())
                .Climax(Water)
                .Hold(0.3f)
        ),
        new(Yumi, 9, "風の約束", s =>
            s.Overture(Wind)
                .OnStage(
                    Stream(Pinwheel, Crimson, 16, 1, 0.9f, 2, 8, 0.9f).Spinning(600).Moving(180, 9, 10).At(3.6f, 0)
                        + Stream(Pinwheel, Gold, 16, 0.8f, 0.9f, 2, 8, 0.9f).Spinning(600).Moving(180, 11, 10).At(3.6f, 0)
                )
                .Brandish()
                .Hold(0.3f)
                .Shot(Missile(Arrow, Gold, 2.4f, 0.3f, Pinwheel), 0.3f)
                .Hit(Radiance(Gold) + One(Pinwheel, Wind, 2.4f, 0.7f).Spinning(700))
                .AtFeet(Whirlwind(Wind, 2.4f))
                .Climax(Wind)
                .Hold(0.4f)
        ),
    ];
}
