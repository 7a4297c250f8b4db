/*
 * Adds an animator, a flash and a holder for a second thumbnail to the labelled thumbnail. Build
 * makes the parts, and the Play methods set triggers that start the clips. For a change, the
 * caller hands over the second thumbnail with SetChangedThumbnail, plays an animation and calls
 * ChangeLabel, since neither of the other two steps touches the name.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>A labelled thumbnail that drops into its place and can turn into another one.</summary>
public sealed class LabeledThumbnailWithAnimation : LabeledThumbnail
{
    /// <summary>
    /// Each serves as trigger, state and clip name at once, so the Play methods and Animations must
    /// share them.
    /// </summary>
    const string normalDropAnimation = "normal",
        rareDropAnimation = "rare",
        styleGetAnimation = "style",
        changePieceAnimation = "piece";

    public RectTransform changedThumbnailRect = null!;
    public Animator animator = null!;

    /// <summary>The thumbnail that replaces the first one.</summary>
    public ThumbnailBase? ChangedThumbnail { get; private set; }

    public void PlayNormalDropAnimation() => animator.SetTrigger(normalDropAnimation);

    public void PlayRareDropAnimation() => animator.SetTrigger(rareDropAnimation);

    public void PlayStyleGetAnimation() => animator.SetTrigger(styleGetAnimation);

    public void PlayChangePieceAnimation() => animator.SetTrigger(changePieceAnimation);

    /// <summary>
    /// Moves the thumbnail into the holder but doesn't activate the holder; the piece clip does
    /// that.
    /// </summary>
    public void SetChangedThumbnail(ThumbnailBase thumbnail)
    {
        ChangedThumbnail = thumbnail;
        thumbnail.GameObject.SetParent(changedThumbnailRect.GameObject, keepWorld: false);
        // Position and scale from its former parent would otherwise carry over and misplace it in
        // the holder.
        thumbnail.Rect.AnchoredPosition = Vector2.Zero;
        thumbnail.Transform.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Writes an empty name if no second thumbnail has been set. Setup writes the first one's name,
    /// so it would overwrite a call made before it.
    /// </summary>
    public void ChangeLabel() => Write(ChangedThumbnail);

    /// <summary>
    /// Hides the label's holder, which takes the text with it.
    /// </summary>
    public void InActivateLabel() => label.GameObject.Parent!.SetActive(false);

    /// <summary>
    /// Runs from the base's coroutine once the first thumbnail is initialized. Style and piece
    /// triggers still pending by then are dropped, while the two drop triggers are left as they
    /// are.
    /// </summary>
    protected override void Setup()
    {
        base.Setup();
        animator.ResetTrigger(styleGetAnimation);
        animator.ResetTrigger(changePieceAnimation);
    }

    public static new LabeledThumbnailWithAnimation Build()
    {
        var item = Build<LabeledThumbnailWithAnimation>();
        item.changedThumbnailRect = Stack.Free("Changed").Sized(128, 128).At(0.5f, 1);
        // Hidden at first, so that the empty holder and later the second thumbnail don't cover the
        // first one.
        item.changedThumbnailRect.GameObject.SetActive(false);
        // At 142 it stands out 7 on each side of the 128 picture; the offset of 7 upwards centres
        // it.
        var flash = Skin.Cursor.Make().Untouchable().Sized(142, 142).At(0.5f, 1, 0, 7).Named("Flash");
        flash.Color = flash.Color.WithAlpha(0);
        item.With(item.changedThumbnailRect, flash);
        item.animator = item.GameObject.Add<Animator>();
        item.animator.Model = Animations();
        return item;
    }

    /// <summary>One state may interrupt another, so each sets scale and flash to their final values.</summary>
    static AnimatorModel Animations()
    {
        const float SWAP = 0.22f,
            OPEN = 0.4f;
        // Clips find their targets by the names "Thumbnail", "Changed" and "Flash", so renaming a
        // part breaks them. In the piece clip the first picture narrows to nothing by 0.22 s,
        // where the two are exchanged under the full flash; the second is at full width, and the
        // flash gone, at 0.4 s.
        return new AnimatorModel()
            .State("Rest")
            .State(
                normalDropAnimation,
                new Clip(normalDropAnimation, 0.35f)
                    .Scale("Thumbnail", (0, 1.5f), (0.2f, 0.94f, Ease.OutQuad), (0.35f, 1))
                    .Alpha("Flash", (0, 0))
            )
            .State(
                rareDropAnimation,
                new Clip(rareDropAnimation, 0.6f)
                    .Scale("Thumbnail", (0, 1.9f), (0.25f, 0.9f, Ease.OutQuad), (0.4f, 1.05f), (0.6f, 1))
                    .Alpha("Flash", (0, 0), (0.2f, 0), (0.28f, 1), (0.6f, 0))
            )
            .State(
                styleGetAnimation,
                new Clip(styleGetAnimation, 0.6f)
                    .Scale("Thumbnail", (0, 1), (0.2f, 1.12f, Ease.OutQuad), (0.6f, 1))
                    .Scale("Changed", (0, 1), (0.2f, 1.12f, Ease.OutQuad), (0.6f, 1))
                    .Alpha("Flash", (0, 0), (0.15f, 1), (0.6f, 0))
            )
            .State(
                changePieceAnimation,
                new Clip(changePieceAnimation, 1)
                    .Stretch("Thumbnail", (0, 1, 1), (SWAP, 0, 1))
                    .Show("Thumbnail", (0, true), (SWAP, false))
                    .Stretch("Changed", (0, 0, 1), (SWAP, 0, 1), (OPEN, 1, 1))
                    .Show("Changed", (0, false), (SWAP, true))
                    .Alpha("Flash", (0, 0), (SWAP, 1), (OPEN, 0))
            );
    }
}

public sealed class LabeledThumbnailWithAnimationFactory(Context container) : ListItemFactoryBase<LabeledThumbnailWithAnimation>(container);
