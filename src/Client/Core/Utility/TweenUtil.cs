using System.Numerics;

namespace Orvane;

/// <summary>The easing equations by the numbers that stored data uses.</summary>
public enum EaseType
{
    Linear,
    QuadraticIn,
    QuadraticOut,
    QuadraticInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuarticIn,
    QuarticOut,
    QuarticInOut,
    QuinticIn,
    QuinticOut,
    QuinticInOut,
    SinusoidalIn,
    SinusoidalOut,
    SinusoidalInOut,
    ExponentialIn,
    ExponentialOut,
    ExponentialInOut,
    CircularIn,
    CircularOut,
    CircularInOut,
    ElasticIn,
    ElasticOut,
    ElasticInOut,
    BackIn,
    BackOut,
    BackInOut,
    BounceIn,
    BounceOut,
    BounceInOut,
}

public static class TweenUtil
{
    /// <summary>The first of each family of three, in the order of EaseType.</summary>
    static readonly Ease[] families =
    [
        Ease.InQuad,
        Ease.InCubic,
        Ease.InQuart,
        Ease.InQuint,
        Ease.InSine,
        Ease.InExpo,
        Ease.InCirc,
        Ease.InElastic,
        Ease.InBack,
        Ease.InBounce,
    ];

    public static float CalcRatio(EaseType type, float ratio)
    {
        int place = (int)type - 1;
        return place < 0 || place >= families.Length * 3 ? ratio : (families[place / 3] + place % 3).At(ratio);
    }

    /// <summary>Sets a tween's start and end to two actors' positions, both relative to their grandparents.</summary>
    public static void CalcActorDistance(Transform src, Transform dst, TweenAxisPos tweenComponent)
    {
        tweenComponent.__from = Place(src);
        tweenComponent.__to = Place(dst);

        static Vector3 Place(Transform actor) =>
            actor.Parent is { } parent ? actor.LocalPosition * parent.LocalScale + parent.LocalPosition : actor.LocalPosition;
    }
}
