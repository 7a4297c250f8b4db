/*
 * Builds and drives a layered illustration with two poses, at rest and at full size. Build stacks
 * the layers and gives the root an Animator whose clips find them by name, so the names in Build
 * and Moves must agree. Initialize loads the pictures of a style and can be called again for
 * another; StartAnimation and StopAnimation set the triggers that switch between the poses. A
 * caller that waits for a tap subscribes to OnClickAsObservable, which arms the touch area for one
 * press.
 */
using Orvane.Model.Master;
using R3;

namespace Orvane.UI;

using Style = Model.Master.Style;

/// <summary>
/// A style's illustration in layers: the figure, sparkle before it from rarity S on, and a scene of its own behind it for SS.
/// At rest it leaves room for what is told below; the animation brings it to full size and lets the layers drift.
/// </summary>
public sealed class StyleImage : Component
{
    /// <summary>
    /// The rest clip and both zooms share REST_SCALE and REST_Y, so that the figure does not jump
    /// where one follows the other. ZOOM, BREATH and DRIFT are the lengths of the clips.
    /// </summary>
    const float REST_SCALE = 0.84f,
        REST_Y = 96,
        ZOOM = 0.45f,
        BREATH = 4,
        DRIFT = 9;

    public StylePicture styleImage = null!,
        styleBgImage = null!,
        styleFrontEffect = null!;
    public StandardButton touchArea = null!;
    public Animator animator = null!;
    public GameObject effectObject = null!;

    readonly OrderedSubject<Unit> clicks = new();

    /// <summary>
    /// The area goes off before the click is passed on; in the other order, a subscriber that asks
    /// for the next tap at once would have it switched off again.
    /// </summary>
    protected override void OnCreated() =>
        touchArea.OnClick(() =>
        {
            touchArea.GameObject.SetActive(false);
            clicks.OnNext(Unit.Default);
        });

    public void Initialize(Style style)
    {
        touchArea.GameObject.SetActive(false);
        Show(styleImage, true);
        Show(styleBgImage, style.rarity == Rarity.Ss);
        Show(styleFrontEffect, style.rarity >= Rarity.S);

        // A layer that the rarity lacks is cleared as well as hidden, which releases its picture
        // of an earlier style. An S style has figure and sparkle, an Ss style all three.
        void Show(StylePicture layer, bool isThere)
        {
            layer.GameObject.SetActive(isThere);
            if (isThere)
                layer.Show(style.id);
            else
                layer.Clear();
        }
    }

    /// <summary>Gives the pictures back. Being destroyed does the same.</summary>
    public void Clear()
    {
        styleImage.Clear();
        styleBgImage.Clear();
        styleFrontEffect.Clear();
    }

    /// <summary>
    /// The trigger bears the name of its state in Moves; nameof on both sides keeps them equal when
    /// the method is renamed.
    /// </summary>
    public void StartAnimation() => animator.SetTrigger(nameof(StartAnimation));

    public void StopAnimation() => animator.SetTrigger(nameof(StopAnimation));

    public void ToggleEffect(bool isOn) => effectObject.SetActive(isOn);

    /// <summary>Takes one tap, anywhere on the illustration.</summary>
    public Observable<Unit> OnClickAsObservable()
    {
        touchArea.GameObject.SetActive(true);
        return clicks;
    }

    public static StyleImage Build()
    {
        var image = Stack.Free(nameof(StyleImage)).Sized(Canvas.Width, Canvas.Height).GameObject.Add<StyleImage>();
        image.animator = image.GameObject.Add<Animator>();
        image.animator.Model = Moves();
        image.effectObject = Twinkles();
        image.touchArea = GameObject.Ui("IllustrationTouch").Add<TouchArea>().Filling().GameObject.Add<StandardButton>();
        // Later parts lie over earlier ones: the scene is at the back, and the touch area comes
        // last so that it gets the tap.
        return image.With(
            image.styleBgImage = CoveringLayer("Scene", AssetConstant.STYLE_BG_ASSET_FILE),
            image.styleImage = Layer("Figure", AssetConstant.STYLE_ASSET_FILE),
            image.styleFrontEffect = CoveringLayer("Front", AssetConstant.STYLE_FX_FRONT_ASSET_FILE),
            image.effectObject,
            image.touchArea
        );
    }

    /// <summary>The button that enlarges an illustration: four arrows that point outwards.</summary>
    public static StandardButton ZoomButton()
    {
        var arrows = Stack.Free("Arrows").Sized(58, 58);
        // Turned by 45 degrees, the arrows at the middles of the four edges point to the corners.
        arrows.LocalAngles = new(0, 0, 45);
        foreach (
            var (arrow, x, y) in new[]
            {
                (Skin.ArrowLeft, 0f, 0.5f),
                (Skin.ArrowRight, 1, 0.5f),
                (Skin.ArrowUp, 0.5f, 1),
                (Skin.ArrowDown, 0.5f, 0),
            }
        )
        {
            var head = arrow.Make().Sized(26, 26).At(x, y);
            head.Color = Theme.Crimson;
            arrows.With(head);
        }
        return Buttons.Make(Skin.RoundButton, Skin.RoundButtonPressed, null, 2, arrows).Sized(78, 78);
    }

    static StylePicture Layer(string name, string file) => StylePicture.Build(file, Canvas.Width, Canvas.Height).Named(name);

    static StylePicture CoveringLayer(string name, string file)
    {
        var layer = Layer(name, file);
        layer.image.Covering();
        return layer;
    }

    /// <summary>The farther a layer, the less it moves. Scene and sparkle are enlarged so that their edges stay outside.</summary>
    static AnimatorModel Moves()
    {
        // Zooming in takes the figure from scale 0.84 at height 96 to scale 1 at 0, and zooming
        // out runs the same way back. The outer ends, 1 for the scene and 1.02 for the front, are
        // the scales that the rest clip holds.
        static Clip Zoom(string name, bool isIn) =>
            new Clip(name, ZOOM)
                .Scale("Figure", (0, isIn ? REST_SCALE : 1), (ZOOM, isIn ? 1 : REST_SCALE, Ease.OutCubic))
                .Move("Figure", (0, 0, isIn ? REST_Y : 0), (ZOOM, 0, isIn ? 0 : REST_Y, Ease.OutCubic))
                .Scale("Scene", (0, isIn ? 1 : 1.04f), (ZOOM, isIn ? 1.04f : 1, Ease.OutCubic))
                .Scale("Front", (0, isIn ? 1.02f : 1.1f), (ZOOM, isIn ? 1.1f : 1.02f, Ease.OutCubic))
                .Move("Scene", (0, 0, 0))
                .Move("Front", (0, 0, 0));

        // With a reach of 9 a layer is at (9, 3) at time 2.25, at (-9, -3) at 6.75 and back at (0,
        // 0) at 9, so the loop closes without a jump. A negative reach sends the scene against the
        // other layers.
        static ClipPoint[] Sway(float reach) =>
            [
                (0, 0, 0),
                (DRIFT / 4, reach, reach / 3, Ease.OutSine),
                (DRIFT * 3 / 4, -reach, -reach / 3, Ease.InOutSine),
                (DRIFT, 0, 0, Ease.InSine),
            ];

        var rest = new Clip("rest", BREATH)
            .Scale("Figure", (0, REST_SCALE))
            .Scale("Scene", (0, 1))
            .Move("Scene", (0, 0, 0))
            .Scale("Front", (0, 1.02f))
            .Move("Figure", (0, 0, REST_Y), (BREATH / 2, 0, REST_Y + 7, Ease.InOutSine), (BREATH, 0, REST_Y, Ease.InOutSine))
            .Move("Front", (0, 0, 0), (BREATH / 2, 0, -9, Ease.InOutSine), (BREATH, 0, 0, Ease.InOutSine));
        var drift = new Clip("drift", DRIFT).Move("Scene", Sway(-8)).Move("Figure", Sway(9)).Move("Front", Sway(26));
        return new AnimatorModel()
            .State("Rest", rest, isLoop: true)
            .State(nameof(StartAnimation), Zoom("in", true), next: "Drift")
            .State("Drift", drift, isLoop: true)
            .State(nameof(StopAnimation), Zoom("out", false), next: "Rest");
    }

    /// <summary>Stars that light up in turn around the figure, clear of its face.</summary>
    static GameObject Twinkles()
    {
        const float ROUND = 4.2f,
            SHINE = 1.2f;
        (float X, float Y)[] places = [(-270, 380), (250, -40), (-220, -120), (280, 300), (-300, 120), (170, -210), (210, 470)];
        var effect = Stack.Free("Effect").Filling();
        var clip = new Clip("twinkle", ROUND);
        foreach (var (i, place) in places.Index())
        {
            var star = Skin.Twinkle.Make().Sized(64, 64).At(0.5f, 0.5f, place.X, place.Y).Named($"Star{i}");
            (star.Color, star.IsTarget) = (Theme.Cream, false);
            effect.With(star);
            // The starts are spread evenly: seven stars begin 2.98 / 6, about 0.497, apart, and
            // the last shines from 2.99 to 4.19, just inside ROUND. The 0.01 keeps the first
            // star's start apart from its key at 0.
            float start = 0.01f + i * (ROUND - SHINE - 0.02f) / (places.Length - 1);
            clip.Scale(star.Name, (0, 0), (start, 0), (start + SHINE / 2, 1, Ease.OutQuad), (start + SHINE, 0, Ease.InQuad));
        }
        effect.GameObject.Add<Animator>().Model = new AnimatorModel().State("Twinkle", clip, isLoop: true);
        return effect.GameObject;
    }
}
