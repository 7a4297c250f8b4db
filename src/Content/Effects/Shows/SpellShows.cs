/*
 * Lists the spells of the six kinds as data: each entry gives a type, a number, the skill names
 * split by spaces, and a function that writes the show. Repertoire spreads the list into its own
 * and maps each name to the entry's Id, so a name used twice fails when that map is built, and a
 * skill named nowhere fails in EffectOf. The functions run only when ShowEntry.Compose hands them
 * a new Show, and their calls apply to it in the order written. Three entries pass the Show to a
 * method of TrackSamples instead of a lambda.
 */
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;
using static Orvane.Model.Master.BattleType;

namespace Orvane.Content.Effects;

/// <summary>The spells of the six kinds.</summary>
static class SpellShows
{
    /// <summary>
    /// Numbers must differ within a type, since Id is built from type and number, and stay below
    /// 51, from which the enemies' dot size applies. Names sharing an entry share its effect: the
    /// first entry serves two skills. Offsets in Many are worked out from i, counted from 0. The
    /// five drums stand at x -1.7, -0.85, 0, 0.85 and 1.7, with heights 2.4, 2.8, 3.2, 2.8 and 2.4.
    /// Each drum's time shrinks by the 0.1 that its delay grows, so time and delay add up to 1.4
    /// for all five; change both together.
    /// </summary>
    public static readonly ShowEntry[] All =
    [
        new(KaJutsu, 1, "ろうそく談義 焼き栗", s =>
            s.Cast(Fire, 0.3f).Shot(Missile(Bullet, Fire, 1.1f, 0.35f, Flame), 0.35f, 0.7f).Hit(Pierce(Fire)).AtFeet(Blaze(Fire, 1.8f))
        ),
        new(KaJutsu, 2, "夕焼け小焼け", s =>
            s.Dim(Fire)
                .Cast(Fire, 0.5f)
                .OnStage(One(Sun, Crimson, 4, 1.3f).Softly().Moving(-90, 0.8f).At(-1.2f, 3.8f).Behind(2), 0.7f)
                .Hit()
                .AtFeet(Blaze(Fire))
        ),
        new(KaJutsu, 3, "かまどの女神", s =>
            s.Cast(Fire).AtFeet(One(Seal, Fire, 3.2f, 1).Flat().Behind(), 0.4f).Hit(sound: "burst").AtFeet(Blaze(Fire, 2.6f)).Shake()
        ),
        new(KaJutsu, 4, "恋文焼き", s =>
            s.Cast(Rose)
                .OnTargets(Wreath(Page, Rose, 7, 0.7f, 2, -3.6f, 0.5f), 0.5f)
                .Hit(Scatter(Heart, Crimson, 10, 0.55f, 6, 0.8f).Upright().Charring())
                .AtFeet(Blaze(Rose, 1.8f))
        ),
        new(KaJutsu, 5, "火の鳥の衣がえ", s =>
            s.Dim(Fire)
                .Cast(Fire, 1)
                .OnStage(One(Bird, Fire, 6.4f, 1.3f).Moving(160, 2.2f).At(1, 2.2f), 1)
                .Sound("swing", 0.9f)
                .OnTargets(Stream(Feather, Fire, 9, 0.7f, 0.4f, 2, 1, 0.6f).Tumbling().Moving(-90, 4).At(0, 2.4f), 0.7f)
                .Hit()
                .AtFeet(Blaze(Fire, 2))
                .Climax(Fire)
                .Hold(0.4f)
        ),
        new(KaJutsu, 6, "太陽の楽屋", TrackSamples.SunsDressingRoom),
        new(SuiJutsu, 1, "雨だれ", s =>
            s.Cast(Water, 0.3f)
                .OnTargets(One(Drop, Water, 1.4f, 0.35f).Pointing().From(0, 4), 0.35f)
                .Hit(Splash(Water))
                .AtFeet(Ripple(Water))
        ),
        new(SuiJutsu, 2, "金魚すくい", s =>
            s.Cast(Water)
                .Shot(Missile(Fish, Crimson, 1.5f, 0.5f, Bubble), 0.5f, 1.6f)
                .Hit(Splash(Water, 2.4f) + One(Ring, Rose, 2.2f, 0.5f).Moving(90, 2))
        ),
        new(SuiJutsu, 3, "湯治", TrackSamples.HotSpring),
        new(SuiJutsu, 4, "逆さ海のしずく", TrackSamples.HangingSea),
        new(SuiJutsu, 5, "打ち水 千波の産湯", s =>
            s.Cast(Water)
                .OnTargets(Hail(Drop, Water, 7, 0.4f, 0.3f), 0.4f)
                .Help(Blessing(Bubble, Water) + One(Wave, Water, 1.3f, 0.7f).Rooted().Behind())
        ),
        new(SuiJutsu, 6, "氷の文", s =>
            s.Dim(Ice)
                .Cast(Ice, 0.8f)
                .Shot(Missile(Page, Ice, 0.9f, 0.5f, Flake), 0.5f, 0.8f)
                .OnTargets(Wreath(Flake, Ice, 8, 0.6f, 2.4f, -4.4f), 0.5f)
                .Hit(One(Flake, Ice, 4, 0.8f).Spinning(30).Behind() + Scatter(Crystal, Ice, 14, 0.24f, 10).After(0.45f))
                .AtFeet(Spikes(Crystal, Ice, 1.5f))
                .Climax(Ice)
                .Hold(0.4f)
        ),
        new(DoJutsu, 1, "泥だんご 石けり", s =>
            s.Cast(Earth, 0.3f).Shot(Missile(Rock, Earth, 0.9f, 0.4f, Dust), 0.4f, 1.5f).Hit(Smash(Earth) + Scatter(Rock, Earth, 9, 0.55f))
        ),
        new(DoJutsu, 2, "築山 埴輪の留守番", s =>
            s.Cast(Earth, 0.2f)
                .Help(
                    One(Mountain, Leaf, 2.4f, 0.9f).Rooted().Behind()
                        + One(Shield, Earth, 0.9f, 0.7f).At(0.6f, 0.5f).After(0.1f)
                        + Stream(Chevron, Gold, 4, 0.45f, 0.4f, 1.2f, 0.6f).At(0, 0.8f)
                )
        ),
        new(DoJutsu, 3, "蟻の大行列", s =>
            s.Cast(Earth)
                .AtFeet(Stream(Rock, Night, 26, 0.24f, 0.5f, 0.6f, 0.5f, 0.45f).From(3, -0.2f), 0.7f)
                .Hit()
                .AtFeet(Quake(Earth, 3.4f) + Spikes(Crystal, Earth))
                .Shake()
        ),
        new(DoJutsu, 4, "地層めくり", s =>
            s.Dim(Earth)
                .Cast(Earth, 0.5f)
                .AtFeet(One(Crack, Earth, 4.4f, 1).Flat().Behind(), 0.5f)
                .Hit()
                .AtFeet(Spikes(Crystal, Earth, 1.1f))
                .Shake()
                .Hold(0.3f)
                .Hit()
                .AtFeet(Spikes(Crystal, Ice, 1.3f))
                .Hold(0.4f)
                .OnTargets(Bite(Leaf, 4), 0.1f)
                .Hit(Scatter(Rock, Earth, 14, 0.6f, 10))
                .Climax(Earth)
                .Hold(0.3f)
        ),
        new(DoJutsu, 5, "山の引っ越し", s =>
            s.GreatCast(Earth, 1.3f)
                .OnStage(Stream(Rock, Earth, 26, 0.6f, 0.6f, 5, 2, 0.7f).Spinning(200).Moving(-90, 11).At(-1.2f, 5.5f), 1)
                .AtFeet(
                    One(Blot, Night, 5, 0.7f).Growing(0.2f).Flat().Behind()
                        + One(Mountain, Earth, 6.4f, 0.45f).At(0, 2).From(1.5f, 9).After(0.25f),
                    0.7f
                )
                .Hit()
                .AtFeet(One(Mountain, Earth, 6.4f, 0.8f).Growing(1).At(0, 2) + Quake(Earth, 6) + Blaze(Fire, 1.6f).At(0, 4).After(0.1f))
                .Climax(Earth)
                .Hold(0.6f)
        ),
        new(FuuJutsu, 1, "すきま風", s =>
            s.Cast(Wind, 0.3f)
                .Shot(Missile(Gust, Wind, 1.2f, 0.35f, Foliage), 0.35f)
                .Hit(One(Gust, Wind, 3.2f, 0.5f).Spinning(700) + Scatter(Foliage, Leaf, 8, 0.36f))
        ),
        new(FuuJutsu, 2, "静電気", s =>
            s.Cast(Thunder, 0.3f)
                .OnTargets(Wreath(Spark, Thunder, 8, 0.4f, 1.6f, -4.4f, 0.3f), 0.3f)
                .Hit(Many(3, i => One(Bolt, Thunder, 1.1f).Flickering(3).Turned(i * 60 + 20)) + Sparks(Thunder))
        ),
        new(FuuJutsu, 3, "追い風 凪の口笛", s =>
            s.Cast(Wind, 0.2f).Help(Whirlwind(Wind, 1.5f) + Stream(Chevron, Wind, 4, 0.5f, 0.4f, 1, 0.6f).At(0, 0.9f))
        ),
        new(FuuJutsu, 4, "風鈴裁き", s =>
            s.Cast(Wind)
                .OnTargets(
                    One(Bell, Ice, 1.3f, 0.9f).At(0, 1.8f) + Many(2, i => One(Ring, Ice, 2.6f).Growing(0.3f).At(0, 1.8f).After(i * 0.18f)),
                    0.5f
                )
                .Hit(Slash(Wind, 3, -50))
                .Hold(0.14f)
                .Hit(Slash(Wind, 3, -130))
                .AtFeet(Lightning(Thunder, 0.8f))
        ),
        new(FuuJutsu, 5, "かみなり太鼓", s =>
            s.Dim(Night)
                .Cast(Thunder, 0.7f)
                .OnTargets(
                    Many(5, i =>
                        One(Drum, Crimson, 1.1f, 1.4f - i * 0.1f).At((i - 2) * 0.85f, 3.2f - Math.Abs(i - 2) * 0.4f).After(i * 0.1f)
                    ),
                    0.7f
                )
                .Hit()
                .AtFeet(Lightning(Thunder, 1).At(-0.7f, 0))
                .Hold(0.2f)
                .Hit()
                .AtFeet(Lightning(Thunder, 1).At(0.7f, 0))
                .Hold(0.3f)
                .Hit()
                .AtFeet(Lightning(Thunder, 2.2f))
                .Climax(Thunder)
                .Hold(0.3f)
        ),
        new(FuuJutsu, 6, "台風の目薬", s =>
            s.GreatCast(Wind, 1.6f)
                .AtFeet(Whirlwind(Wind, 4.4f, 1.3f), 1.1f)
                .Sound("swing", 1.1f)
                .OnTargets(
                    One(Gust, Water, 6, 1.4f).Spinning(500).Behind()
                        + One(Eye, Wind, 2.8f, 1).Blinking().At(0, 3)
                        + One(Drop, Water, 1.3f, 0.3f).Pointing().From(0, 3).After(0.7f),
                    1
                )
                .Hit(Splash(Water, 3.6f))
                .AtFeet(Lightning(Thunder, 1.8f))
                .Climax(Water)
                .Hold(0.4f)
        ),
        new(HikariJutsu, 1, "手かげ絵", s =>
            s.Cast(Gold, 0.3f).OnTargets(One(Mask, Gold, 1.5f, 0.35f).From(2.6f, 1), 0.35f).Hit(Radiance(Gold, 4))
        ),
        new(HikariJutsu, 2, "灯りのおすそわけ", s =>
            s.Cast(Gold, 0.3f).OnTargets(One(Lantern, Gold, 0.7f, 0.9f).Moving(-90, 1).At(0, 1.9f), 0.4f).Help(Blessing(Spark, Gold))
        ),
        new(HikariJutsu, 3, "蛍の千秋", s =>
            s.Dim(Night)
                .Cast(Leaf, 0.5f)
                .OnTargets(Many(3, i => Wreath(Spark, i == 1 ? Gold : Leaf, 12, 0.7f, 2.8f, -4.6f).After(i * 0.1f)), 0.65f)
                .Hit(Radiance(Leaf, 4.6f) + Wreath(Lantern, Gold, 7, 0.6f, 0.8f, 1.8f, 0.8f).Upright())
        ),
        new(HikariJutsu, 4, "朝の回覧板 拍手喝采", s =>
            s.Cast(Gold, 0.3f)
                .OnStage(One(Rays, Gold, 7, 1.1f).Spinning(30).At(-2, 3).Behind(2), 0.4f)
                .Help(Blessing(Starlet, Gold) + Confetti(4, 5, Rose, Gold).At(0, 1.2f))
        ),
        new(HikariJutsu, 5, "万灯会", s =>
            s.Dim(Night)
                .Cast(Gold, 1)
                .OnStage(Stream(Lantern, Fire, 40, 0.65f, 0.7f, 7, 8, 1).Moving(90, 0.7f), 1.2f)
                .OnTargets(Wreath(Lantern, Gold, 12, 0.6f, 3, -5.4f).Upright(), 0.5f)
                .Hit(Radiance(Gold, 5))
                .AtFeet(One(Beam, Gold, 2.2f, 0.7f).Rooted())
                .Climax(Gold)
                .Hold(0.4f)
        ),
        new(HikariJutsu, 6, "初日の出待ち", s =>
            s.GreatCast(Gold, 1.5f)
                .OnStage(
                    One(Rays, Gold, 11, 1.7f).Growing(0.2f).Spinning(20).At(-1, 3).Behind(4)
                        + One(Sun, Crimson, 4.4f, 1.7f).Softly().Moving(90, 1.6f).At(-1, 2.4f).Behind(3)
                        + One(Mountain, Water, 7.4f, 1.8f).Rooted().At(-1, -2.6f).Behind(2),
                    1
                )
                .Hit(Radiance(Gold, 4.4f) + Scatter(Crane, Cream, 7, 0.8f, 9, 0.8f).Upright())
                .AtFeet(One(Beam, Gold, 2.4f, 0.7f).Rooted() + Blaze(Gold))
                .Climax(Gold)
                .Hold(0.5f)
        ),
        new(YamiJutsu, 1, "戸のすきま", s =>
            s.Cast(Night, 0.35f).OnTargets(One(Eye, Night, 3.2f, 0.75f).Blinking().Turned(90).At(0, 0.8f), 0.5f).Hit(Gloom(Night, 2.4f))
        ),
        new(YamiJutsu, 2, "墨ながし", s =>
            s.Cast(Night, 0.3f)
                .OnTargets(One(Drop, Night, 1.1f, 0.35f).Pointing().From(0, 3.6f), 0.35f)
                .Hit(One(Gust, Poison, 3, 0.7f).Spinning(-160).Behind() + Gloom(Night))
                .AtFeet(Ripple(Poison))
        ),
        new(YamiJutsu, 3, "まっくら森", s =>
            s.Dim(Night)
                .Cast(Night)
                .Hit(One(Eye, Night, 1.2f, 0.6f).Blinking().At(0, 0.6f).After(0.1f))
                .AtFeet(Spikes(Thorns, Night, 1.2f), 0.1f)
        ),
        new(YamiJutsu, 4, "子取りの笛", s =>
            s.Cast(Poison, 0.5f)
                .Shot(Missile(Gust, Poison, 0.8f, 0.6f, Note), 0.6f, 1)
                .Hit(One(Gust, Poison, 2.6f, 0.6f).Spinning(-400) + Wreath(Note, Night, 7, 0.6f, 0.5f, 2, 0.6f).Upright())
        ),
        new(YamiJutsu, 5, "影の縫い目", s =>
            s.Dim(Steel)
                .Cast(Night)
                .AtFeet(One(Blot, Night, 4.2f, 1.2f).Flat().Behind(), 0.4f)
                .OnTargets(Hail(Needle, Gold, 8, 2.2f, 0.25f), 0.35f)
                .Hit(
                    Gloom(Night, 2.8f)
                        + Many(2, i => One(Stitches, Rose, 1.1f, 0.7f).Blinking().Turned(50 - i * 100).After(0.1f + i * 0.1f))
                )
                .Shake()
        ),
        new(YamiJutsu, 6, "月のいない夜会", s =>
            s.Dim(Night)
                .Cast(Night, 1)
                .OnStage(
                    One(Moon, Night, 4, 1.6f).Softly().At(-0.6f, 3.4f).Behind(2)
                        + Stream(Mask, Night, 12, 1, 0.7f, 6, 6, 0.9f).Moving(90, 0.5f).At(-0.6f, 0),
                    1.1f
                )
                .Shot(Missile(Page, Night, 0.8f, 0.45f, Starlet), 0.45f, 1)
                .Hit(Gloom(Night, 3) + One(Eye, Poison, 1.8f, 0.7f).Blinking())
                .Climax(Night)
                .Hold(0.4f)
        ),
        new(YamiJutsu, 7, "終幕の緞帳", s =>
            s.GreatCast(Night, 1.5f)
                .AtFeet(Spikes(Crystal, Night), 0.9f)
                .OnStage(Stream(Page, Cream, 30, 0.6f, 0.5f, 7, 6, 0.7f).Tumbling().Moving(-90, 3).At(0, 2), 1.1f)
                .OnStage(
                    One(Curtain, Night, 9, 0.5f).At(0, 1.2f).From(0, 12) + One(Curtain, Night, 9, 0.6f).Growing(1).At(0, 1.2f).After(0.48f),
                    0.5f
                )
                .Sound("swing", 0.5f)
                .Shake(0.2f)
                .Hold(0.5f)
                .Hit(Gloom(Night, 3.2f) + Scatter(Flake, Ice, 9, 0.55f, 9))
                .AtFeet(Spikes(Crystal, Ice))
                .Climax(Night)
                .Hold(0.4f)
        ),
    ];
}
