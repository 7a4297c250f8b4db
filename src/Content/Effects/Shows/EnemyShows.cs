/*
 * Scripts the attacks and supporting moves of enemies, one function per battle type and number.
 * Numbers start at 51, which keeps them apart from the low numbers that the player tables use for
 * the same types. A typical chain begins with a body movement such as Pounce, Lunge, Stomp or
 * Cast, then sends or drops something, and ends with the impact and its aftermath at the feet.
 * Three entries call Help in place of an impact: SuiJutsu 52, YamiJutsu 53 and Taijutsu 60. Each
 * function works only on the Show it is given and shares no state with the others.
 */
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;
using static Orvane.Model.Master.BattleType;

namespace Orvane.Content.Effects;

/// <summary>What enemies do. They have one picture, so they crouch, spring, stamp and swell.</summary>
static class EnemyShows
{
    /// <summary>
    /// The list is not sorted: FuuJutsu 53, Taijutsu 60 and YamiJutsu 53 stand at the end, so
    /// search for the type and number before adding one. A flight time is written twice, once in
    /// the Missile and once in the Spit or Shot that carries it; change both together, or the
    /// impact no longer meets the missile. Falling things follow the same rule: the rock of Konbou
    /// 51 lasts 0.35 and its OnTargets also takes 0.35 before Hit. In Taijutsu 55 the index stacks
    /// three rings at heights -0.4, -0.05 and 0.3, each 0.07 after the last.
    /// </summary>
    public static readonly ShowEntry[] All =
    [
        new(Taijutsu, 51, "かじる", s => s.Pounce(16).OnTargets(Bite(Crimson), 0.1f).Hit(Confetti(8, 6, Cream))),
        new(Taijutsu, 52, "ひっかく", s =>
            s.Pounce(40).Rake(paw => One(Claws, Crimson, 2.2f, 0.35f).Blinking().Turned(paw * -70) + Sparks(Cream))
        ),
        new(Taijutsu, 53, "体あたり", s => s.Pounce(0).Hit(Smash(Fire)).Shake()),
        new(Taijutsu, 54, "しっぽ払い", s => s.Lunge().Hit(Slash(Earth, 2.8f, 90)).AtFeet(Quake(Cream, 2))),
        new(Taijutsu, 55, "巻きつき", s =>
            s.Lunge()
                .Hit(
                    Many(3, i => One(Ring, Leaf, 1.7f, 0.6f).Growing(1.6f, 0.8f).Flat().Turned(10).At(0, i * 0.35f - 0.4f).After(i * 0.07f))
                )
        ),
        new(Taijutsu, 56, "大暴れ", s =>
            s.Stomp().Hit(Smash(Earth, 1.3f)).Shake().Hold(0.12f).Stomp().Hit(Smash(Fire)).AtFeet(Quake(Earth, 2.4f)).Shake(0.22f)
        ),
        new(Taijutsu, 57, "毒のくちづけ", s =>
            s.Pounce(24).Hit(One(Heart, Poison, 1.5f, 0.5f) + Stream(Bubble, Poison, 9, 0.4f, 0.3f, 1.2f, 1))
        ),
        new(Konbou, 51, "石ころ落とし", s =>
            s.Stomp()
                .Hold(0.2f)
                .OnTargets(One(Rock, Earth, 1.2f, 0.35f).Spinning(200).From(0, 5), 0.35f)
                .Hit(Smash(Earth, 1.5f) + Scatter(Rock, Earth, 6, 0.4f))
        ),
        new(Konbou, 52, "鬼の金棒 がたがた踏み", s => s.Stomp().Hit(Smash(Crimson)).AtFeet(Quake(Earth, 2.6f)).Shake(0.18f)),
        new(Ken, 51, "さび刀 首なし剣舞", s => s.Lunge().Hit(Slash(Earth, 2.6f)).Hold(0.14f).Hit(Slash(Steel, 2.6f, 60))),
        new(Ken, 52, "王の見せしめ", s =>
            s.Dim(Crimson).Charge(Crimson).Lunge().Hit(Slash(Night, 3, -45) + Slash(Crimson, 3, -135).After(0.08f)).Blur().Shake(0.2f)
        ),
        new(Taiken, 51, "巨人のはさみ", s =>
            s.Lunge().OnTargets(One(Shears, Night, 3.8f, 0.55f).At(0.8f, 0), 0.3f).Hit(Confetti(8, 8, Cream, Steel)).Shake()
        ),
        new(Taiken, 52, "夜を裂く爪", s =>
            s.Dim(Night)
                .Charge(Night, 0.45f)
                .Lunge(20)
                .Hit(One(Claws, Night, 3.6f, 0.6f).Blinking() + Scatter(Starlet, Night, 9, 0.4f))
                .Climax(Night)
        ),
        new(Taiken, 53, "千秋楽の怪物", s =>
            s.Dim(Night)
                .OnStage(Stream(Page, Cream, 34, 0.7f, 1.1f, 7, 7, 0.8f).Tumbling().Moving(90, 2.5f))
                .Charge(Crimson, 0.65f)
                .OnStage(
                    One(Mask, Crimson, 5.4f, 1.7f).Softly().At(0, 3).Behind(2)
                        + One(Rays, Night, 10, 1.7f).Softly().Spinning(-25).At(0, 3).Behind(3),
                    0.5f
                )
                .Lunge(20)
                .Hit(Slash(Night, 2.6f, -45))
                .Shake()
                .Hold(0.6f)
                .OnStage(One(Shears, Night, 7, 0.7f).At(-0.6f, 0), 0.4f)
                .Hit(Slash(Crimson, 2.8f, -135) + Scatter(Page, Cream, 8, 0.5f, 9, 0.9f).Tumbling())
                .Climax(Crimson)
                .Hold(0.4f)
        ),
        new(Ono, 51, "きこりの逆恨み 断頭台ごっこ", s => s.Lunge(24).Hit(Slash(Crimson, 3.4f, 0)).AtFeet(Quake(Earth, 2.2f)).Shake()),
        new(Juu, 51, "豆でっぽう", s => s.Spit(Missile(Bullet, Leaf, 0.7f, 0.2f), 0.2f, Pierce(Leaf))),
        new(Juu, 52, "蒸気ふかし", s => s.Spit(Missile(Dust, Cream, 1.2f, 0.35f, Dust), 0.35f, Scatter(Dust, Cream, 8, 1, 4).Upright())),
        new(Juu, 53, "歯車ばらまき", s =>
            s.Spit(Missile(Cog, Gold, 0.8f, 0.4f), 0.4f, Pierce(Gold) + Scatter(Cog, Gold, 5, 0.45f), lob: 1.4f)
        ),
        new(Shouken, 51, "針の雨", s => s.Stomp().OnTargets(Hail(Needle, Steel, 9, 1.2f, 0.3f)).Hold(0.35f).Hit(Pierce(Steel))),
        new(Shouken, 52, "吸い取り管", s =>
            s.Lunge().Hit(Thrust(Rose, 3) + Stream(Heart, Rose, 6, 0.36f, 0.3f, 0.5f, 0.5f).Moving(0, 5, 14))
        ),
        new(Yari, 51, "とげ鉄砲", s => s.Spit(Missile(Streak, Leaf, 1.4f, 0.2f, Foliage), 0.2f, Thrust(Leaf, 2.4f))),
        new(Yari, 52, "つらら落とし", s =>
            s.Stomp()
                .Hold(0.15f)
                .OnTargets(One(Crystal, Ice, 0.8f, 0.3f).Turned(180).From(0, 5), 0.3f)
                .Hit(Pierce(Ice) + Scatter(Flake, Ice, 7, 0.4f))
        ),
        new(Yari, 53, "茨の行進", s => s.Stomp().Hit(Sparks(Poison)).AtFeet(Spikes(Thorns, Leaf, 0.9f)).Shake()),
        new(Yumi, 51, "羽根とばし", s =>
            s.Spit(Missile(Feather, Night, 1.1f, 0.25f), 0.25f, Pierce(Night) + Scatter(Feather, Night, 5, 0.5f).Tumbling())
        ),
        new(Tue, 51, "いたずら書き", s => s.Lunge(14).Hit(One(Gust, Night, 1.7f, 0.5f).Spinning(200) + Scatter(Blot, Night, 6, 0.45f))),
        new(KaJutsu, 51, "火の粉ためいき", s =>
            s.Cast(Fire, 0.3f).Breathe(0.35f).Shot(Missile(Dust, Fire, 0.9f, 0.35f, Flame), 0.35f).Hit().AtFeet(Blaze(Fire, 1.3f))
        ),
        new(KaJutsu, 52, "竜のくしゃみ", s =>
            s.Cast(Fire, 0.5f)
                .Breathe(0.45f)
                .OnSelf(
                    Stream(Flame, Fire, 46, 1.3f, 0.5f, 0.3f, 0.3f, 0.5f).Pointing().Turned(90).Charring().Moving(185, 11, 60).At(-0.8f, 0),
                    0.45f
                )
                .Hit(sound: "burst")
                .AtFeet(Blaze(Fire, 1.3f))
                .Shake(0.2f)
        ),
        new(SuiJutsu, 51, "泥水ごくごく 池ゆらし", s =>
            s.Cast(Earth, 0.3f)
                .Breathe(0.4f)
                .Shot(Missile(Drop, Water, 1.1f, 0.4f, Bubble), 0.4f, 1.2f)
                .Hit(Splash(Water) + One(Blot, Earth, 1.8f, 0.5f))
        ),
        new(SuiJutsu, 52, "ぬるま湯", s => s.Cast(Water, 0.2f).Help(Blessing(Dust, Ice, 0.7f))),
        new(SuiJutsu, 53, "雪おろし", s =>
            s.Stomp().OnTargets(Hail(Flake, Ice, 9, 1.1f, 0.3f)).Hold(0.35f).Hit(Scatter(Dust, Ice, 8, 0.9f, 4)).Shake()
        ),
        new(DoJutsu, 51, "落とし穴", s =>
            s.Cast(Earth, 0.3f).AtFeet(One(Blot, Night, 3, 0.9f).Flat().Behind(), 0.3f).Hit().AtFeet(Quake(Earth, 2.4f)).Shake()
        ),
        new(DoJutsu, 52, "石のにらみ", s =>
            s.Cast(Earth)
                .OnSelf(One(Eye, Earth, 2.2f, 0.8f).Blinking(), 0.6f)
                .Hit(Wreath(Rock, Earth, 8, 0.6f, 1.5f, -3, 0.4f))
                .AtFeet(Spikes(Crystal, Steel, 0.6f))
        ),
        new(FuuJutsu, 51, "びりびり羽音", s =>
            s.Cast(Thunder, 0.3f)
                .Shot(Missile(Ring, Thunder, 0.9f, 0.35f, Ring), 0.35f)
                .Hit(One(Bolt, Thunder, 0.9f).Flickering(3).Turned(60) + Sparks(Thunder))
        ),
        new(FuuJutsu, 52, "雷さまの寝言", s =>
            s.Cast(Thunder)
                .OnTargets(One(Dust, Night, 2.6f, 1).At(0, 3.4f), 0.5f)
                .Hit(sound: "burst")
                .AtFeet(Lightning(Thunder))
                .Flash(Thunder)
                .Shake()
        ),
        new(YamiJutsu, 51, "化かし", s =>
            s.Cast(Night, 0.3f)
                .Shot(Missile(Foliage, Leaf, 0.7f, 0.4f), 0.4f, 1)
                .Hit(Scatter(Dust, Poison, 7, 0.9f, 4).Upright() + One(Mask, Crimson, 1.4f, 0.6f))
        ),
        new(YamiJutsu, 52, "子守りの悪夢", s =>
            s.Dim(Night)
                .Cast(Night)
                .OnTargets(Wreath(Note, Poison, 6, 0.5f, 1.5f, -2.6f).Upright(), 0.5f)
                .Hit(Gloom(Night, 1.7f) + One(Eye, Poison, 1.2f, 0.6f).Blinking())
        ),
        new(FuuJutsu, 53, "木枯らし", s =>
            s.Cast(Thunder, 0.4f)
                .Breathe(0.4f)
                .Shot(Missile(Gust, Leaf, 1.6f, 0.4f, Foliage), 0.4f, 0.6f)
                .Hit(Scatter(Foliage, Leaf, 7, 0.6f, 8).Tumbling())
                .Shake()
        ),
        new(Taijutsu, 60, "大技のかまえ 名乗り", s => s.Cast(Crimson, 0.6f).Help(Impacts.Ripple(Crimson, 3))),
        new(YamiJutsu, 53, "夜つぎ", s => s.Cast(Night, 0.2f).Help(Blessing(Needle, Gold, 0.7f))),
    ];
}
