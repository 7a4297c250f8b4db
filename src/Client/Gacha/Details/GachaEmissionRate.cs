/*
 * Shows the rates of a gacha in the layout that fits its decks. GachaEmissionRate looks at which
 * decks are present, activates one of its three layouts and passes the decks on to it.
 * GachaConfirmContents, a pair of rate lists in tabs, serves both the guaranteed form and the step
 * form. GachaStepContents keeps the steps and the current position, and refills its single pair of
 * lists when an arrow is pressed.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>A gacha's rates in one of three forms: one list, two with a guaranteed draw, or two for each step.</summary>
public sealed class GachaEmissionRate : Component
{
    /// <summary>
    /// Read for the buttons of the gacha in view, so its index must point at the gacha whose decks
    /// are passed to Initialize.
    /// </summary>
    [Inject]
    GachaStore store = null!;

    public GachaListCreate gachaDefaultContents = null!;
    public GachaConfirmContents gachaConfirmContents = null!;
    public GachaStepContents gachaStepContents = null!;

    /// <summary>Names the draws that have a guaranteed place: the others have none.</summary>
    public RichTextFormat guaranteedPlaces = null!;

    internal static GachaEmissionRate Build()
    {
        var rates = Stack.Free("Rates").GameObject.Add<GachaEmissionRate>();
        // Made before the layouts, because its text is handed to the guaranteed layout as a
        // caption while this class keeps the format to fill.
        rates.guaranteedPlaces = Label.Remark().Formatted("{0}は、S以上確定です。");
        return rates.With(
            rates.gachaDefaultContents = GachaListCreate.Build().Filling(),
            rates.gachaConfirmContents = GachaConfirmContents.Build(
                Label.Remark("通常の抽選の割合です。"),
                rates.guaranteedPlaces.Need<Text>()
            ),
            rates.gachaStepContents = GachaStepContents.Build()
        );
    }

    public void Initialize(GachaDeckList decks)
    {
        // The two flags cannot both be true: steps require NotStepUp to be null, and a guarantee
        // requires it to be there. If a gacha has both kinds of deck, NotStepUp wins. If it has
        // neither, the plain list is shown with a null deck.
        bool hasSteps = decks is { StepUp: not null, NotStepUp: null },
            hasGuarantee = decks.NotStepUp?.Kakutei != null;
        // The three conditions exclude each other, so exactly one layout is active afterwards,
        // whatever an earlier gacha left visible.
        gachaStepContents.GameObject.SetActive(hasSteps);
        gachaConfirmContents.GameObject.SetActive(hasGuarantee);
        gachaDefaultContents.GameObject.SetActive(!hasSteps && !hasGuarantee);
        if (hasSteps)
            gachaStepContents.Initialize(decks.StepUp!);
        else if (hasGuarantee)
        {
            // The guaranteed places are worked out from the draw buttons, not from the decks.
            var buttons = store.GachaList!.Gachas[store.GachaIndex].GachaButtons;
            guaranteedPlaces.SetStrings(GachaGuarantee.PlacesOf(buttons.Select(entry => entry.GachaButton)));
            gachaConfirmContents.Initialize(decks.NotStepUp, null);
        }
        else
            gachaDefaultContents.Initialize(decks.NotStepUp?.NotKakutei);
    }
}

/// <summary>The lists of the ordinary and of the guaranteed draw, as two tabs.</summary>
public sealed class GachaConfirmContents : Component
{
    public GachaListCreate normalContents = null!,
        confirmContents = null!;

    /// <summary>Each list has a caption above it.</summary>
    internal static GachaConfirmContents Build(Text normalCaption, Text confirmCaption)
    {
        var (normal, confirm) = (GachaListCreate.Build(), GachaListCreate.Build());
        var book = Tabs.Book(Tabs.Tab("通常枠", Captioned(normal, normalCaption)), Tabs.Tab("確定枠", Captioned(confirm, confirmCaption)));
        // The fitter would size the book by its content, but the book has to fill its parent.
        book.Need<SizeFitter>().Enabled = false;
        var contents = book.Filling().GameObject.Add<GachaConfirmContents>();
        (contents.normalContents, contents.confirmContents) = (normal, confirm);
        return contents;

        static Image Captioned(GachaListCreate list, Text caption) =>
            Skin.Inset.Make(caption.Centered().Wide(600).At(Pin.Top, 0, Theme.Gap), list.Filling(12, 12, 8, 48)).Growing();
    }

    /// <summary>
    /// Callers pass either a deck or a step and null for the other. A step takes precedence, and a
    /// part that it lacks is not replaced by the deck's. A missing part reaches its list as null,
    /// which empties that list.
    /// </summary>
    public void Initialize(GachaDeck? deck, GachaDeckStep? step)
    {
        normalContents.Initialize(step != null ? step.NotKakutei : deck?.NotKakutei);
        confirmContents.Initialize(step != null ? step.Kakutei : deck?.Kakutei);
    }
}

/// <summary>The rates of a step-up gacha, one step at a time.</summary>
public sealed class GachaStepContents : Component
{
    public GachaConfirmContents gachaList = null!;
    public StandardButton leftButton = null!,
        rightButton = null!;
    public RichTextFormat stepIndex = null!,
        stepNumberOfTimesNotConfirm = null!,
        stepNumberOfTimesConfirm = null!;

    List<GachaDeckStep> steps = [];
    /// <summary>
    /// Position in the list of steps, from 0. Show changes it after it has found a step there.
    /// </summary>
    int index;

    internal static GachaStepContents Build()
    {
        var contents = Stack.Free("Steps").Filling().GameObject.Add<GachaStepContents>();
        var turner = Stack.Row(
            Theme.WideGap,
            contents.leftButton = Buttons.Small(Skin.ArrowLeft).Named("PreviousStep"),
            contents.stepIndex = Label.Of(Theme.Name with { Size = TextSize.Heading }).Centered().Wide(280).Formatted("ステップ {0} / {1}"),
            contents.rightButton = Buttons.Small(Skin.ArrowRight).Named("NextStep")
        );
        contents.stepNumberOfTimesNotConfirm = Label.Remark().Formatted("このステップの通常枠は {0} 人です。");
        contents.stepNumberOfTimesConfirm = Label.Remark().Formatted("このステップの {0} 人目はS以上確定です。");
        contents.gachaList = GachaConfirmContents.Build(
            contents.stepNumberOfTimesNotConfirm.Need<Text>(),
            contents.stepNumberOfTimesConfirm.Need<Text>()
        );
        return contents.With(turner.Wide(600).At(Pin.Top), contents.gachaList.Filling(top: 68));
    }

    /// <summary>
    /// The arrows read the index field at the moment of the press, so they move on from the step
    /// then in view. Beginning with Show(0) drops the position of an earlier gacha.
    /// </summary>
    public void Initialize(List<GachaDeckStep> steps)
    {
        this.steps = steps;
        leftButton.OnClick(() => Show(index - 1));
        rightButton.OnClick(() => Show(index + 1));
        Show(0);
    }

    /// <summary>
    /// The parameter hides the field of the same name, hence the assignment through this.
    /// </summary>
    void Show(int index)
    {
        // An index of -1, one past the end, or an empty list finds no step, and the view stays as
        // it was.
        if (steps.ElementAtOrDefault(index) is not { } step)
            return;
        this.index = index;
        // Of five steps, index 0 turns off the left arrow and index 4 the right one; a single step
        // turns off both.
        leftButton.Interactable = index > 0;
        rightButton.Interactable = index < steps.Count - 1;
        // The number comes from the step's data and the total from the length of the list.
        stepIndex.SetStrings($"{step.StepNumber}", $"{steps.Count}");
        // A step's number is taken as its number of draws, the last of which is guaranteed. Step 3
        // thus has 2 ordinary places and its third is guaranteed; step 1 has 0 ordinary places.
        stepNumberOfTimesNotConfirm.SetStrings($"{step.StepNumber - 1}");
        stepNumberOfTimesConfirm.SetStrings($"{step.StepNumber}");
        gachaList.Initialize(null, step);
    }
}
