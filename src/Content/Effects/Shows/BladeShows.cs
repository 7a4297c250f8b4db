/*
 * Lists the shows for skills fought with the three blade types, each entry joining a type, a
 * number, a title and a way to build the show. Most builders are lambdas that chain steps on s,
 * usually from gathering and approaching to the blow and what follows it; a few entries point to
 * methods in TrackSamples and PlayableSample. The looks are put together from the drawings in
 * Pieces and the colours in Ink, and + lays several effects into one step. Nothing is built until
 * a builder is called.
 */
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;
using static Orvane.Model.Master.BattleType;

namespace Orvane.Content.Effects;

/// <summary>Swords, great swords and axes: they cut arcs.</summary>
static class BladeShows
{
    /// <summary>
    /// The numbers start at 1 for each type and run without a gap. Repeats count from 0, and sums
    /// on the counter spread them out: i * 1.7f - 0.85f sets two pillars at -0.85 and 0.85, and i *
    /// 70 - 60 turns three slashes to -60, 10 and 80. In the curtain show, side * 1.9f - 2.75f
    /// gives -2.75 and -0.85; after the blow the same places are used again with directions 180 and
    /// 0, so the halves part from where they hung. Change both pairs together.
    /// </summary>
    public static readonly ShowEntry[] All =
    [
        new(Ken, 1, "ひと太刀", s => s.Approach().Strike(Slash(Steel))),
        new(Ken, 2, "はらり斬り 燕の折り返し", TrackSamples.SwallowCut),
        new(Ken, 3, "月見の下段", s =>
            s.Charge(Gold)
                .OnStage(One(Moon, Gold, 3, 1.1f).Softly().At(-1.6f, 3).Behind(2), 0.3f)
                .Approach()
                .Twirl(Slash(Gold, 3.6f, 80))
                .AtFeet(Ripple(Water) + Ripple(Water, 2).After(0.12f))
        ),
        new(Ken, 4, "灯心切り", s =>
            s.OnTargets(One(Flame, Fire, 0.7f, 0.7f).Flickering(3).At(0, 1))
                .Charge(Fire)
                .Approach()
                .Strike(Slash(Fire, 3.4f, -80) + Scatter(Flame, Fire, 7, 0.5f).Upright().Charring())
        ),
        new(Ken, 5, "柳に雪", s =>
            s.Stance(
                One(Flake, Ice, 2.6f, 0.9f).Spinning(40).Behind()
                    + Stream(Flake, Ice, 8, 0.45f, 0.4f, 2.6f, 0.6f, 0.8f).Moving(-90, 1.8f).At(0, 1.6f)
                    + Wreath(Foliage, Leaf, 10, 0.7f, 1, 0.8f, 0.8f)
            )
        ),
        new(Ken, 6, "千代紙吹雪", PlayableSample.PaperStorm),
        new(Ken, 7, "花道一閃 玉座素通り", s =>
            s.Dim(Rose)
                .Charge(Rose, 0.45f)
                .Dash()
                .OnTargets(One(Streak, Rose, 7, 0.4f).Blinking().Turned(180), 0.1f)
                .Hold(0.4f)
                .Hit(
                    Slash(Rose, 4, 60)
                        + One(Blossom, Rose, 2.4f, 0.7f).Spinning(60).Behind()
                        + Scatter(Blossom, Rose, 16, 0.45f, 9, 0.9f).Tumbling(),
                    "burst"
                )
                .Blur()
                .Shake()
                .Hold(0.3f)
        ),
        new(Ken, 8, "奈落おとし 王冠ころがし", s =>
            s.Dim(Night)
                .Charge(Night, 0.45f)
                .AtFeet(One(Blot, Night, 4.4f, 1.4f).Flat().Behind())
                .Leap()
                .GreatStrike(Slash(Night, 5, 0))
                .AtFeet(Spikes(Crystal, Night, 1) + Stream(Page, Cream, 10, 0.5f, 0.3f, 2.4f, 1).Tumbling().Moving(-90, 4).At(0, 2.4f))
                .Climax(Night)
                .Hold(0.3f)
        ),
        new(Ken, 9, "千秋楽", s =>
            s.Overture(Gold)
                .OnStage(One(Fan, Crimson, 7.4f, 2).Unfolding().At(0, 2.4f).Behind(2))
                .Approach()
                .Flurry(3, i => Slash(i == 1 ? Crimson : Gold, 3.4f, i * 70 - 60))
                .GreatStrike(Slash(Gold, 5) + Confetti(7, 10, Gold, Crimson, Cream))
                .Climax(Gold)
                .OnStage(Stream(Snippet, Gold, 70, 0.3f, 0.5f, 8, 7, 0.8f).Tumbling().Moving(-90, 2.5f).At(0, 2.5f))
                .Hold(0.4f)
        ),
        new(Taiken, 1, "大ぶり", s => s.Approach().Strike(Slash(Steel, 4, 0)).AtFeet(Ripple(Cream))),
        new(Taiken, 2, "書割くずし 地鳴り三段 どんでん返し", s =>
            s.Approach()
                .Strike(Slash(Earth, 3.2f, -40))
                .Strike(Slash(Earth, 3.6f, 130))
                .GreatStrike(Slash(Steel, 4.4f, 0))
                .AtFeet(Quake(Earth))
                .Shake(0.18f)
        ),
        new(Taiken, 3, "緞帳割り", s =>
            s.OnStage(
                    Many(2, side =>
                        One(Curtain, Crimson, 2.2f, 0.9f).Growing(1).Stretched(1, 2.2f).At(side * 1.9f - 2.75f, 0).From(0, 1).Behind(2)
                    )
                )
                .Pose(0.12f, Show.READY)
                .Leap(44)
                .GreatStrike(Slash(Crimson, 4.6f, 0))
                .Shake()
                .OnStage(
                    Many(2, side =>
                        One(Curtain, Crimson, 2.2f, 0.6f)
                            .Growing(1)
                            .Stretched(1, 2.2f)
                            .At(side * 1.9f - 2.75f, 0)
                            .Moving(180 - side * 180, 3)
                            .Spinning(30 - side * 60)
                            .Behind(2)
                    )
                )
        ),
        new(Taiken, 4, "満潮の胴", s =>
            s.Charge(Water)
                .Approach()
                .Twirl(Slash(Water, 4, 90) + Splash(Water))
                .AtFeet(One(Wave, Water, 2.8f, 0.6f).Rooted().Moving(180, 2.4f).At(0.8f, -0.2f), 0.1f)
                .Shake()
        ),
        new(Taiken, 5, "鉄の子守唄 日なたの敷布", s =>
            s.OnTargets(One(Moon, Gold, 2.2f, 1.5f).Softly().At(0, 2))
                .Approach()
                .GreatStrike(
                    Slash(Steel, 4.4f, 100)
                        + One(Ring, Night, 4.4f, 0.7f).Growing(0.3f).Behind()
                        + Wreath(Note, Gold, 7, 1, 0.7f, 1.8f, 0.9f).Upright()
                )
                .Shake()
        ),
        new(Taiken, 6, "立ち往生 知らぬ顔", s => s.Stance(One(Shield, Steel, 1.7f, 0.8f).Unfolding().At(-0.9f, 0) + Sparks(Steel))),
        new(Taiken, 7, "大黒柱返し", TrackSamples.FallingPillar),
        new(Taiken, 8, "千両の見得", s =>
            s.Dim(Crimson)
                .CloseUp(1.1f)
                .OnSelf(One(Fan, Gold, 3.8f, 1).Unfolding().At(0, 0.7f).Behind())
                .Charge(Gold, 0.65f)
                .GreatStrike(Slash(Gold, 4, -45) + Slash(Crimson, 4, -135).After(0.08f))
                .Climax(Gold)
                .Hold(0.3f)
        ),
        new(Taiken, 9, "天井桟敷の雷", s =>
            s.Overture(Thunder)
                .OnStage(Stream(Dust, Night, 16, 3, 0.5f, 8, 1, 1.6f).Moving(180, 0.3f).At(0, 4.4f), 0.3f)
                .OnSelf(Lightning(Thunder, 1.4f), anchor: Anchor.Type.Bottom)
                .Sound("hit")
                .Hold(0.3f)
                .Leap(110)
                .GreatStrike(Slash(Thunder, 5.4f, 0))
                .Climax(Thunder)
                .AtFeet(
                    Lightning(Thunder, 2.6f)
                        + Quake(Night, 5)
                        + Many(4, i => Lightning(Thunder).At(i % 2 * 2.6f - 1.3f, i * 0.3f - 0.5f).After(0.12f + i * 0.09f))
                )
                .Hold(0.5f)
        ),
        new(Ono, 1, "たたき割り", s => s.Approach().Strike(Slash(Earth, 3, 5) + Scatter(Snippet, Earth, 8, 0.28f))),
        new(Ono, 2, "木霊おろし 根こそぎ", s =>
            s.Approach()
                .Strike(Slash(Leaf, 3.4f, 0) + Many(2, i => One(Ring, Leaf, 3, 0.4f).Growing(0.2f).After(i * 0.14f)))
                .Strike(Slash(Leaf, 3.4f, 170) + Scatter(Foliage, Leaf, 16, 0.42f, 8, 0.8f).Tumbling())
        ),
        new(Ono, 3, "丸太まわし", s =>
            s.Approach()
                .Twirl(Slash(Earth, 3.6f, 90))
                .Twirl(Slash(Earth, 3.6f, -90))
                .Twirl(One(Gust, Earth, 3, 0.45f).Spinning(700) + Scatter(Foliage, Leaf, 10, 0.4f))
                .Shake()
        ),
        new(Ono, 4, "火の用心 焼き錨", s => s.Charge(Fire).Approach().GreatStrike(Slash(Fire, 4, 0)).AtFeet(Blaze(Fire, 1.7f)).Shake()),
        new(Ono, 5, "門番の仁王 満員御礼", s =>
            s.Stance(
                Many(2, i => One(Pillar, Crimson, 0.7f, 0.8f).Rooted().At(i * 1.7f - 0.85f, -0.7f))
                    + One(Shield, Crimson, 1.1f, 0.7f).At(0, 1.3f).After(0.1f)
            )
        ),
        new(Ono, 6, "山くずし", s =>
            s.AtFeet(One(Mountain, Earth, 3.4f, 0.85f).Rooted().Behind())
                .Leap()
                .GreatStrike(Slash(Steel, 4, 0) + Scatter(Rock, Earth, 10, 0.7f, 8))
                .AtFeet(Quake(Earth))
                .Shake(0.2f)
        ),
        new(Ono, 7, "荒縄渡り 朽木の判決", s =>
            s.Dim(Poison)
                .Charge(Poison, 0.45f)
                .AtFeet(Many(4, i => One(Ring, Earth, 1.2f + i, 1.1f - i * 0.1f).Flat().Behind().After(i * 0.1f)))
                .Leap(80)
                .GreatStrike(Slash(Poison, 5, 0) + Scatter(Foliage, Earth, 18, 0.45f, 9, 0.9f).Tumbling())
                .AtFeet(Spikes(Thorns, Poison, 1.1f))
                .Climax(Poison)
                .Hold(0.3f)
        ),
        new(Ono, 8, "開山", s =>
            s.Overture(Earth)
                .OnStage(One(Mountain, Earth, 8, 1).Rooted().At(-1.2f, -0.6f).Behind(2))
                .Leap(100)
                .GreatStrike(Slash(Gold, 4.6f, 0))
                .Climax(Gold)
                .AtFeet(Quake(Earth))
                .OnStage(
                    One(Rays, Gold, 9, 1).Spinning(25).At(-1.2f, 2.4f).Behind(3)
                        + One(Beam, Gold, 2.6f, 0.9f).Rooted().At(-1.2f, -1).Behind(1)
                        + Many(2, side =>
                            One(Mountain, Earth, 5, 0.9f)
                                .Growing(1)
                                .Stretched(0.8f, 1.5f)
                                .At(side * 2.4f - 2.4f, 1.8f)
                                .Moving(180 - side * 180, 2.2f)
                                .Behind(2)
                        )
                )
                .Hold(0.5f)
        ),
    ];
}
