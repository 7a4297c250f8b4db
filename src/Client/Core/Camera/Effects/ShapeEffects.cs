/*
 * Effects that distort or cut out the picture through shader properties. Init creates the material
 * and writes a start state, and UpdateMaterial rewrites the changing properties from the public
 * fields and GetRatio. The mosaic and pinhole Inits reset their fields, so callers change those
 * after Init, whereas the swirl keeps values assigned before it.
 */
using System.Numerics;

namespace Orvane.Effect.ImageEffect;

/// <summary>Shows the picture in coarse squares.</summary>
public class MosaicEffect() : ImageEffectAbstract("Orvane/Mosaic")
{
    public static float MAX_MOSAIC_VAL = SystemDefine.MOSAIC_RESOLUTION;

    static readonly ShaderProperty mosaicDivId = "_MosaicDiv",
        mosaicRandId = "_MosaicRand";

    public float MosaicDiv;

    public override void Init()
    {
        base.Init();
        SetMosaicDiv(1);
        MosaicDiv = MAX_MOSAIC_VAL;
    }

    public override void UpdateMaterial(float ratio)
    {
        // Purely visual: it must not advance the game's seeded generator.
        SetMosaicRand(Random.Shared.NextSingle() - 0.5f);
        // An effective ratio of 1 gives 1, the value Init sets; 0.5 gives MosaicDiv / 2 + 1 and 0
        // gives MosaicDiv + 1, so the value does not fall to 0.
        SetMosaicDiv(MosaicDiv * (1 - GetRatio(ratio)) + 1);
    }

    public void SetMosaicDiv(float value) => Material?.Set(mosaicDivId, value);

    public void SetMosaicRand(float value) => Material?.Set(mosaicRandId, value);
}

/// <summary>Shows the picture inside a circle only.</summary>
public class PinHoleEffect() : ImageEffectAbstract("Orvane/Pinhole")
{
    static readonly ShaderProperty centerId = "_PinHoleCenter",
        resolutionId = "_PinHoleResolution",
        radiusId = "_PinHoleRadius";

    public float Radius;
    public Vector3 Center;

    public override void Init()
    {
        base.Init();
        // The longer side exceeds half the diagonal, so a centred circle reaches past the corners:
        // on 1080 x 1920 the radius is 1920 and a corner is about 1101 away.
        Radius = Math.Max(Screen.Width, Screen.Height);
        Center = new Vector3(Screen.Width * 0.5f, Screen.Height * 0.5f, 0);
        Material?.Set(resolutionId, ScreenSize);
        SetCenter(Center);
        SetRadius(isReverse ? 0 : Radius);
    }

    public override void UpdateMaterial(float ratio)
    {
        // Written again on each update so that a Center moved after Init takes effect.
        SetCenter(Center);
        SetRadius(Radius * GetRatio(ratio));
    }

    public void SetRadius(float radius) => Material?.Set(radiusId, radius);

    public void SetCenter(Vector3 center) => Material?.Set(centerId, new Vector4(center, 0));
}

/// <summary>Twirls the picture around a centre.</summary>
public class SwirlEffect() : ImageEffectAbstract("Orvane/EllipseSwirl")
{
    static readonly ShaderProperty angleId = "_SwirlAngle",
        sizeId = "_SwirlSize",
        centerId = "_SwirlCenter",
        radiusId = "_SwirlRadius",
        offsetXId = "_SwirlOffsetX",
        offsetYId = "_SwirlOffsetY";

    public float Angle,
        Radius;
    public Vector3 Center;
    public Vector2 Offset;

    public override void Init()
    {
        base.Init();
        SetSize(new Vector3(Screen.Width, Screen.Height, 0));
        Put(isReverse ? 0 : 1);
    }

    public override void UpdateMaterial(float ratio) => Put(GetRatio(ratio));

    /// <summary>
    /// Angle and radius shrink together with the ratio, while centre and offset are passed
    /// unscaled. At 0.5 an Angle of 90 becomes 45.
    /// </summary>
    void Put(float ratio)
    {
        SetAngle(Angle * ratio);
        SetCenter(Center);
        SetRadius(Radius * ratio);
        SetOffset(Offset.X, Offset.Y);
    }

    public void SetAngle(float angle) => Material?.Set(angleId, angle);

    public void SetRadius(float radius) => Material?.Set(radiusId, radius);

    public void SetCenter(Vector3 center) => Material?.Set(centerId, new Vector4(center, 0));

    public void SetSize(Vector3 size) => Material?.Set(sizeId, new Vector4(size, 0));

    public void SetOffset(float x, float y)
    {
        Material?.Set(offsetXId, x);
        Material?.Set(offsetYId, y);
    }
}
