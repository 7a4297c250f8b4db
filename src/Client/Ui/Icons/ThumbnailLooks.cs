/*
 * Supplies the grounds and frames of thumbnails and the stands of dot figures, chosen by rarity.
 * The sprites are taken from Skin when a holder is constructed. Backgrounds and frames take the
 * Rarity enum, the stands a plain number, and an unknown rarity gives null in each case.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane;

/// <summary>The backgrounds of thumbnails.</summary>
public sealed class ThumbnailBackground : SOSingletonBase<ThumbnailBackground>
{
    /// <summary>
    /// Two separate sets that start with the same pictures, so items can be given their own look
    /// without changing the rest.
    /// </summary>
    public BackgroundSprites basic = new(),
        item = new();
    public Sprite? equipmentDefault = Skin.ThumbnailEmpty.Sprite;

    public sealed class BackgroundSprites
    {
        public Sprite? RareSS = Skin.GroundSS.Sprite,
            RareS = Skin.GroundS.Sprite,
            RareA = Skin.GroundA.Sprite,
            RareB = Skin.GroundB.Sprite,
            RareC = Skin.GroundC.Sprite;

        public Sprite? Get(Rarity rare) =>
            rare switch
            {
                Rarity.C => RareC,
                Rarity.B => RareB,
                Rarity.A => RareA,
                Rarity.S => RareS,
                Rarity.Ss => RareSS,
                _ => null,
            };
    }
}

/// <summary>The frames of thumbnails.</summary>
public sealed class ThumbnailFrame : SOSingletonBase<ThumbnailFrame>
{
    public FrameSprites basic = new(),
        item = new();
    /// <summary>
    /// The same piece as RareC, whereas the default background has a picture of its own.
    /// </summary>
    public Sprite? equipmentDefault = Skin.ThumbnailC.Sprite;

    public sealed class FrameSprites
    {
        public Sprite? RareSS = Skin.ThumbnailSS.Sprite,
            RareS = Skin.ThumbnailS.Sprite,
            RareA = Skin.ThumbnailA.Sprite,
            RareB = Skin.ThumbnailB.Sprite,
            RareC = Skin.ThumbnailC.Sprite;

        public Sprite? Get(Rarity rare) =>
            rare switch
            {
                Rarity.C => RareC,
                Rarity.B => RareB,
                Rarity.A => RareA,
                Rarity.S => RareS,
                Rarity.Ss => RareSS,
                _ => null,
            };
    }
}

/// <summary>What dot figures stand on.</summary>
public sealed class DotCharacterStand : SOSingletonBase<DotCharacterStand>
{
    public Sprite? SS = Skin.StandSS.Sprite,
        S = Skin.StandS.Sprite,
        A = Skin.StandA.Sprite,
        B = Skin.StandB.Sprite,
        C = Skin.StandC.Sprite,
        Default = Skin.StandPlain.Sprite;

    /// <summary>
    /// The plain stand, for a figure shown without a rarity.
    /// </summary>
    public Sprite? Get() => Default;

    /// <summary>
    /// Numbers run from 1 for C up to 5 for SS. Others give null and not Default, so a caller that
    /// wants the plain stand must call the overload without a number.
    /// </summary>
    public Sprite? Get(int rarity) =>
        rarity switch
        {
            1 => C,
            2 => B,
            3 => A,
            4 => S,
            5 => SS,
            _ => null,
        };
}
