/*
 * Puts one of five screen effects on a camera for the length of a clip. Play works out the centre
 * in screen coordinates and hands it, with the clip's settings, to a ScreenEffect method. That
 * method adds its component to the camera's object, sets it up and returns it. Play then starts
 * the fade and passes the component on to its caller, which has to destroy it, since nothing here
 * keeps a reference.
 */
using System.Numerics;
using Orvane.Effect.ImageEffect.Component;

namespace Orvane.Effect.Skill;

/// <summary>Where the centre of a screen effect is measured from.</summary>
public enum ImageEffectPositionType
{
    Character = 0,
    Enemy = 1,
    /// <summary>
    /// EffectCast.Of gives no actor for this value and logs nothing, so Center alone decides the
    /// position.
    /// </summary>
    Custom = 2,
}

/// <summary>The settings of a screen effect's clip, in both forms. Each kind reads those that it needs.</summary>
public sealed class ImageEffectBaseBehaviour
{
    /// <summary>
    /// Among the five kinds, only Fade reads the colour.
    /// </summary>
    public Color Color = Color.Black;
    /// <summary>
    /// Swirl ignores these two and FactorCurve; it has ranges and curves of its own for angle,
    /// offset and radius.
    /// </summary>
    public float FromFactor,
        ToFactor;
    public Curve FactorCurve = Curve.Linear;
    public ImageEffectPositionType PositionType = ImageEffectPositionType.Enemy;

    /// <summary>In pixels of the screen.</summary>
    public Vector3 Center;

    /// <summary>In degrees.</summary>
    public float FromAngle,
        ToAngle;
    public Curve AngleCurve = Curve.Linear;
    public Vector2 FromOffset,
        ToOffset;
    public Curve OffsetCurve = Curve.Linear;
    public float FromRadius,
        ToRadius;
    public Curve RadiusCurve = Curve.Linear;
}

/// <summary>Adds one kind of screen effect to a camera's object and sets it up.</summary>
public delegate ImageEffectAbstractComponent ScreenEffect(GameObject camera, ImageEffectBaseBehaviour info, Vector2 center);

/// <summary>The five screen effects that clips put on a camera.</summary>
static class ScreenEffects
{
    public static ImageEffectAbstractComponent Play(
        ScreenEffect kind,
        Camera camera,
        ImageEffectBaseBehaviour info,
        ActorAbstract? centredOn,
        float seconds
    )
    {
        // Without an actor the offset counts from the screen's origin. With an actor seen at (400,
        // 300), a Center of (10, -20, 0) gives (410, 280). This is worked out once, so the centre
        // does not follow an actor that moves later.
        var center = info.Center + (centredOn == null ? default : camera.WorldToScreen(centredOn.Transform.Position));
        var component = kind(camera.GameObject, info, new Vector2(center.X, center.Y));
        component.Fade(seconds);
        return component;
    }

    public static ImageEffectAbstractComponent Fade(GameObject camera, ImageEffectBaseBehaviour info, Vector2 center)
    {
        var fade = camera.Add<FadeEffectComponent>();
        (fade.ToFactor, fade.Color, fade.FunctionCurve) = (info.ToFactor, info.Color, info.FactorCurve);
        // The flag is true only for a rising factor: 0 to 1 passes true, while 1 to 0 and equal
        // factors pass false.
        fade.Setup(info.FromFactor, info.FromFactor < info.ToFactor);
        return fade;
    }

    public static ImageEffectAbstractComponent Mosaic(GameObject camera, ImageEffectBaseBehaviour info, Vector2 center)
    {
        var mosaic = camera.Add<MosaicEffectComponent>();
        // The comparison runs the other way from Fade's: 1 to 0.2 passes true, 0.2 to 1 false.
        // Equal factors pass false here too.
        mosaic.Setup(info.FromFactor, info.FromFactor > info.ToFactor);
        (mosaic.ToFactor, mosaic.FunctionCurve) = (info.ToFactor, info.FactorCurve);
        return mosaic;
    }

    public static ImageEffectAbstractComponent Pinhole(GameObject camera, ImageEffectBaseBehaviour info, Vector2 center)
    {
        var hole = camera.Add<PinholeEffectComponent>();
        // Setup takes only the direction here, so FromFactor is assigned separately.
        hole.Setup(info.FromFactor < info.ToFactor);
        (hole.FromFactor, hole.ToFactor, hole.FunctionCurve) = (info.FromFactor, info.ToFactor, info.FactorCurve);
        hole.SetCenter(center.X, center.Y);
        return hole;
    }

    public static ImageEffectAbstractComponent RadialBlur(GameObject camera, ImageEffectBaseBehaviour info, Vector2 center)
    {
        var blur = camera.Add<RadialBlurEffectComponent>();
        // The direction flag is that of Mosaic, true for a falling factor.
        blur.Setup(info.FromFactor, info.FromFactor > info.ToFactor);
        (blur.ToFactor, blur.FunctionCurve) = (info.ToFactor, info.FactorCurve);
        blur.SetCenter(center.X, center.Y, 0);
        return blur;
    }

    public static ImageEffectAbstractComponent Swirl(GameObject camera, ImageEffectBaseBehaviour info, Vector2 center)
    {
        var swirl = camera.Add<SwirlEffectComponent>();
        (swirl.FromAngle, swirl.ToAngle, swirl.AngleCurve) = (info.FromAngle, info.ToAngle, info.AngleCurve);
        (swirl.FromOffset, swirl.ToOffset, swirl.OffsetCurve) = (info.FromOffset, info.ToOffset, info.OffsetCurve);
        (swirl.FromRadius, swirl.ToRadius, swirl.RadiusCurve) = (info.FromRadius, info.ToRadius, info.RadiusCurve);
        swirl.Center = new Vector3(center, 0);
        // Called after every range, curve and the centre have been assigned; it takes no direction
        // flag.
        swirl.Setup();
        return swirl;
    }
}
