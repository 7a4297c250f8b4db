/*
 * Pairs each player technique of three battle types, Konbou, Taijutsu and Tue, with a function
 * that scripts its animation. An entry holds the type, a number, one or more titles separated by
 * spaces, and a function that receives a Show. The function chains calls on that Show, so the
 * order of the chain is the order of the performance, while After shifts a single piece within its
 * step. Pieces are joined with + to play as one effect. Nothing is kept between runs, because the
 * lambdas use only their own arguments, and Taijutsu 8 hands its work to
 * TrackSamples.ThousandHands.
 */
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;
using static Orvane.Model.Master.BattleType;

namespace Orvane.Content.Effects;

/// <summary>Clubs, fists and staffs: their blows leave rings and debris.</summary>
static class BluntShows
{
    /// <summary>
    /// Type and number together are unique here, so a new entry needs a free pair. Entries that
    /// open with Dim or Overture also call Climax and finish with Hold, which gives the last blow
    /// time to play out. Delays and lifetimes must add up to the next beat: in Tue 6 the three
    /// stars appear at 0, 0.1 and 0.2 and last 0.5, 0.4 and 0.3, so all end at 0.5, and the falling
    /// ones run from 0.45 to 0.65, just when Pose(0.65) gives way to Hit. In Taijutsu 3 the index
    /// mirrors the palms, entering from 1.8 and -1.8.
    /// </summary>
    public static readonly ShowEntry[] All =
    [
        new(Konbou, 1, "こつん", s => s.Approach().Strike(Smash(Gold, 1.7f) + Scatter(Starlet, Gold, 4, 0.4f))),
        new(Konbou, 2, "もちつき 団子つぶし 静粛の槌", s =>
            s.Approach().Strike(Smash(Rose, 1.5f)).Strike(Smash(Cream, 1.7f)).Strike(Smash(Leaf, 2.2f)).AtFeet(Quake(Cream, 2.4f)).Shake()
        ),
        new(Konbou, 3, "鐘ひとつ 除夜の百八 長い判決文", s =>
            s.OnTargets(One(Bell, Earth, 2.4f, 0.3f).At(0, 0.4f).From(0, 5) + One(Bell, Earth, 2.4f, 1).Growing(1).At(0, 0.4f).After(0.3f))
                .Approach()
                .GreatStrike(Many(4, i => One(Ring, Gold, 4.6f, 0.5f).Growing(0.3f).After(i * 0.12f)))
                .Sound("burst")
                .Shake(0.1f, 0.6f)
        ),
        new(Konbou, 4, "石臼まわし", s =>
            s.Approach()
                .AtFeet(One(Cog, Earth, 2.8f, 0.8f).Flat().Behind())
                .Twirl(Smash(Earth, 1.5f))
                .Twirl(Smash(Earth) + Scatter(Dust, Cream, 7, 0.8f).Upright())
                .Shake()
        ),
        new(Konbou, 5, "どっしり", s =>
            s.Stance(One(Cushion, Crimson, 2, 0.8f).Flat().At(0, -0.65f).Behind() + One(Shield, Gold, 1.6f, 0.7f).Unfolding().At(-0.8f, 0))
        ),
        new(Konbou, 6, "太鼓判", s =>
            s.Dim(Crimson)
                .Charge(Crimson, 0.45f)
                .OnTargets(One(Drum, Crimson, 3.2f, 1.3f).Behind())
                .Approach()
                .Strike(Smash(Gold))
                .Strike(Smash(Gold))
                .GreatStrike(Smash(Crimson, 3) + One(Seal, Crimson, 3.6f, 0.8f).Turned(12))
                .Climax(Crimson)
                .Hold(0.3f)
        ),
        new(Konbou, 7, "雪崩の座布団", s =>
            s.Dim(Ice)
                .Charge(Ice, 0.45f)
                .Brandish()
                .Shake(0.1f, 0.6f)
                .OnStage(
                    Stream(Dust, Ice, 26, 2.2f, 0.6f, 3, 3, 0.8f).Moving(235, 10, 14).At(1, 4.5f)
                        + Stream(Cushion, Night, 22, 1, 0.6f, 4, 3, 0.8f).Tumbling().Moving(238, 11, 20).At(1, 4.5f)
                )
                .Hold(0.5f)
                .Hit(Smash(Ice) + Scatter(Flake, Ice, 8, 0.5f))
                .AtFeet(Spikes(Crystal, Ice, 0.6f))
                .Climax(Ice)
                .Hold(0.4f)
        ),
        new(Konbou, 8, "天地の鈴緒", s =>
            s.Overture(Gold)
                .OnTargets(One(Bell, Gold, 4, 1.4f).Softly().At(0, 3) + One(Beam, Crimson, 0.9f, 1.3f).Unfolding().At(0, 0.4f).Behind())
                .Leap(100)
                .GreatStrike(
                    Smash(Gold, 3.4f)
                        + Radiance(Gold, 6)
                        + Many(4, i => One(Ring, i % 2 == 0 ? Crimson : Cream, 8, 0.6f).Growing(0.2f).At(0, 2).After(i * 0.12f))
                )
                .Climax(Gold)
                .AtFeet(Quake(Gold, 4))
                .Hold(0.5f)
        ),
        new(Taijutsu, 1, "突っぱり", s => s.Approach().Strike(Smash(Fire, 1.5f) + One(Palm, Cream, 1.2f, 0.3f))),
        new(Taijutsu, 2, "かかと鳴らし とんぼ返し", s =>
            s.Approach()
                .Flurry(2, i => Smash(Gold, 1.3f).At(0, i * 0.4f - 0.3f))
                .Then(kick => kick.Act.Spin(kick.ActNow, 0.3f, -360))
                .Pose(0.24f, Show.JUMPING)
                .Hit(Slash(Wind, 3.2f, 160) + Smash(Gold))
                .Shake()
        ),
        new(Taijutsu, 3, "猫だまし", s =>
            s.Approach()
                .OnTargets(Many(2, i => One(Palm, Cream, 1.6f, 0.22f).Stretched(1 - i * 2, 1).From(1.8f - i * 3.6f, 0)))
                .Hold(0.12f)
                .Strike(Smash(Thunder, 2.6f) + Scatter(Starlet, Thunder, 7, 0.45f))
                .Flash(Cream)
        ),
        new(Taijutsu, 4, "影ふみ", s =>
            s.AtFeet(One(Blot, Night, 3, 1).Flat().Behind()).Leap(40).Hit(Smash(Night)).AtFeet(Spikes(Crystal, Night, 0.55f)).Shake()
        ),
        new(Taijutsu, 5, "風車蹴り 異議申し立て", s =>
            s.Approach()
                .OnTargets(One(Pinwheel, Wind, 2.4f, 0.75f).Spinning(800))
                .Twirl(Sparks(Wind))
                .Twirl(Sparks(Wind))
                .Twirl(Smash(Wind))
                .Shake()
        ),
        new(Taijutsu, 6, "紙一重 もぬけの袖", s =>
            s.Stance(One(Gust, Water, 2.6f, 0.8f).Spinning(400).Behind() + Wreath(Page, Cream, 7, 0.8f, 0.9f, 0.9f, 0.8f).Tumbling())
        ),
        new(Taijutsu, 7, "百面相", s =>
            s.Approach()
                .Flurry(5, i =>
                    Smash(Gold, 1.1f) + One(Mask, i % 2 == 0 ? Crimson : Water, 1.1f).Turned(i * 14 - 28).At(i % 3 - 1, 0.9f - i % 2 * 1.5f)
                )
                .Strike(Smash(Crimson, 2.6f) + One(Mask, Crimson, 2.4f, 0.6f))
                .Shake(0.18f)
        ),
        new(Taijutsu, 8, "千手の拍子", TrackSamples.ThousandHands),
        new(Taijutsu, 9, "宙乗り", s =>
            s.Overture(Gold)
                .OnSelf(Trail(Starlet, Gold, 50, 0.6f, 0.8f), follows: true)
                .OnStage(Stream(Crane, Rose, 12, 0.9f, 0.6f, 3, 3, 1).Stretched(-1, 1).Moving(165, 6, 20).At(3, 2))
                .Leap(130)
                .Flurry(3, i => Smash(Gold, 1.6f).At(0, 0.5f - i * 0.4f))
                .GreatStrike(Radiance(Gold, 6) + Smash(Crimson, 3) + One(Palm, Gold, 3, 0.5f))
                .AtFeet(Quake(Gold, 4))
                .Climax(Gold)
                .Hold(0.4f)
        ),
        new(Tue, 1, "ぽかり", s => s.Approach().Strike(Smash(Night, 1.4f) + Wreath(Starlet, Gold, 5, 0.36f, 0.3f, 2, 0.45f))),
        new(Tue, 2, "しおり挟み 折り目 綴じ紐", s =>
            s.OnTargets(Wreath(Page, Cream, 8, 0.9f, 2.2f, -3.4f, 0.6f))
                .Approach()
                .GreatStrike(Smash(Water) + One(Stitches, Crimson, 0.8f, 0.6f).Blinking() + Scatter(Crane, Cream, 5, 0.7f).Upright())
        ),
        new(Tue, 3, "行灯まわし", s =>
            s.Charge(Fire)
                .OnTargets(Wreath(Lantern, Fire, 6, 0.55f, 1.6f, -2.4f, 0.5f).Upright())
                .Twirl(Sparks(Fire))
                .Twirl(Smash(Fire))
                .AtFeet(Blaze(Fire, 1))
        ),
        new(Tue, 4, "居眠り指南", s =>
            s.AtFeet(One(Cushion, Crimson, 3, 1.4f).Flat().Behind())
                .Approach()
                .GreatStrike(Smash(Night, 1.8f) + One(Moon, Gold, 2.6f, 0.9f).At(0, 1.6f) + Wreath(Bubble, Ice, 8, 0.7f, 0.8f, 1.4f, 0.9f))
        ),
        new(Tue, 5, "墨いっぱい", s =>
            s.Charge(Night)
                .Sound("swing")
                .Pose(0.35f, Show.STRUCK)
                .Shot(Missile(Drop, Night, 1, 0.35f, Blot), 0.35f, 1.2f)
                .Hit(Gloom(Night, 2.8f) + Splash(Night))
        ),
        new(Tue, 6, "星ならべ", s =>
            s.Charge(Gold)
                .OnTargets(
                    Many(3, i =>
                        One(Starlet, Gold, 0.7f, 0.5f - i * 0.1f).At(i * 0.7f - 0.7f, 2.2f).After(i * 0.1f)
                        + One(Starlet, Gold, 0.7f, 0.2f).From(i * 0.7f - 0.7f, 2.2f).After(0.45f)
                    )
                )
                .Pose(0.65f, Show.CASTING)
                .Hit(Smash(Gold) + Scatter(Starlet, Gold, 6, 0.4f))
                .Shake()
        ),
        new(Tue, 7, "書き損じ", s =>
            s.Dim(Night)
                .Charge(Night, 0.45f)
                .OnTargets(
                    One(Page, Cream, 3.4f, 0.9f).Unfolding().Behind() + Many(3, i => Slash(Night, 2.6f, i * 60).After(0.2f + i * 0.14f))
                )
                .Approach()
                .Hold(0.2f)
                .GreatStrike(Gloom(Night, 3.6f) + Smash(Cream, 2.4f) + Scatter(Page, Cream, 14, 0.6f, 10, 0.9f).Tumbling())
                .Climax(Night)
                .Hold(0.3f)
        ),
        new(Tue, 8, "天の川ほどき", s =>
            s.Overture(Night)
                .OnStage(
                    One(Fan, Night, 8, 1.8f).Unfolding().At(0, 3).Behind(2)
                        + Stream(Starlet, Gold, 70, 0.4f, 0.9f, 8, 2.4f, 0.8f).Moving(200, 2, 30).At(0.5f, 3)
                )
                .Pose(0.3f, Show.CASTING)
                .OnTargets(Hail(Starlet, Gold, 14, 0.6f, 0.6f))
                .Flurry(3, _ => Sparks(Ice))
                .GreatStrike(Smash(Night, 2.4f) + Radiance(Gold))
                .Climax(Gold)
                .Hold(0.4f)
        ),
    ];
}
