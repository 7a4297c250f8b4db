using System.Numerics;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Home;

/// <summary>Today's stamp: it comes down on its cell, with a flash as it lands.</summary>
public sealed class LoginBonusStamp : Component
{
    public const string PICTURE = "Texture/Stamp/Paw";

    /// <summary>Of the cell's size. It sits in the upper left corner: how many there are is written in the lower right one.</summary>
    public const float SHARE = 0.76f;

    const string TEMPLATE = "Prefab/Home/LoginBonusStamp";
    const float GET_ANIMATION_WAIT = 0.3f,
        stampSePlayNormalizeTime = 0.8f,
        SECONDS = 0.75f,
        LANDING = SECONDS * stampSePlayNormalizeTime;

    public Animator animator = null!;

    /// <summary>A stamp that has been struck.</summary>
    public static Image Picture() => Hall.Picture(PICTURE);

    [Template(TEMPLATE)]
    static GameObject Build()
    {
        var flash = Skin.Rays.Make().Filling().Named("Flash");
        (flash.Color, flash.IsTarget) = (Theme.Gold, false);
        var stamp = Stack.Free(nameof(LoginBonusStamp), flash, Picture().Filling().Named("Seal")).GameObject.Add<LoginBonusStamp>();
        stamp.animator = stamp.GameObject.Add<Animator>();
        stamp.animator.Model = new AnimatorModel().State(
            "Strike",
            new Clip("Strike", SECONDS)
                .Alpha("Seal", (0, 0), (0.15f, 1))
                .Scale("Seal", (0, 2.4f), (0.42f, 3.2f, Ease.OutCubic), (LANDING, 0.88f, Ease.InCubic), (SECONDS, 1, Ease.OutBack))
                .Turn("Seal", (0, 10), (0.42f, 26, Ease.OutCubic), (LANDING, 0, Ease.InCubic))
                .Alpha("Flash", (0, 0), (LANDING - 0.02f, 0), (LANDING, 1), (SECONDS, 0, Ease.InCubic))
                .Scale("Flash", (LANDING, 1.6f), (SECONDS, 3.4f, Ease.OutCubic))
        );
        return stamp.GameObject;
    }

    /// <summary>Hidden until it is struck. The layer moves with the cells, and has the same center as their parent.</summary>
    public static LoginBonusStamp Create(RectTransform layer, Component over)
    {
        var template = Templates.Get(TEMPLATE)!;
        var stamp = Context.For(layer.GameObject).Instantiate(template, layer.GameObject, isActive: false).Need<LoginBonusStamp>();
        var aside = over.Rect.SizeDelta * over.Rect.LocalScale.X * (1 - SHARE) / 2;
        stamp.Rect.SizeDelta = over.Rect.SizeDelta * SHARE;
        stamp.Rect.AnchoredPosition = over.Rect.AnchoredPosition + new Vector2(-aside.X, aside.Y);
        stamp.Rect.LocalScale = over.Rect.LocalScale;
        return stamp;
    }

    public IEnumerator Strike()
    {
        yield return Wait.Seconds(GET_ANIMATION_WAIT);
        GameObject.SetActive(true);
        yield return null;
        yield return Wait.Until(() => animator.GetCurrentState().NormalizedTime >= stampSePlayNormalizeTime);
        MediaManager.I.PlaySE("se_loginbonus_stamp");
        yield return animator.Ended();
    }
}
