/*
 * Builds and fills one scrolling rate list: the rate of each rarity, then the styles grouped by
 * rarity, then the notes. GachaListCreate sorts a deck's cards, finds their styles and gives each
 * group its share. GachaContents keeps a growing pool of rows, so that one list can be filled
 * again for another deck. Rates are texts from the deck and are shown without calculation.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>One rate list: the rates of the rarities, the styles of each rarity by priority, and the notes.</summary>
public sealed class GachaListCreate : Component
{
    /// <summary>
    /// The order counts: the groups are built from this array and later paired with it by position.
    /// GachaListRate has its own three fixed boxes and does not follow this array.
    /// </summary>
    static readonly Rarity[] rarities = [Rarity.Ss, Rarity.S, Rarity.A];

    [Inject]
    GachaStore store = null!;

    public ScrollRect scrollRect = null!;
    public GachaListRate listRate = null!;
    public GachaNotesText notes = null!;

    /// <summary>One group for each rarity, the best first.</summary>
    public List<GachaContents> gachaContents = [];

    internal static GachaListCreate Build()
    {
        var (rate, notes) = (GachaListRate.Build(), GachaNotesText.Build());
        List<GachaContents> groups = [.. rarities.Select(GachaContents.Build)];
        // The order of this array is the order on the page.
        var scroll = Scroll.Down(0, [rate, .. groups, notes]);
        var list = scroll.GameObject.Add<GachaListCreate>();
        list.scrollRect = scroll;
        list.listRate = rate;
        list.notes = notes;
        list.gachaContents = groups;
        return list;
    }

    /// <param name="deck">Null for a part that the deck lacks.</param>
    public void Initialize(GachaDeckInfo? deck)
    {
        // Sorting upwards and then reversing puts the highest priority first and also turns round
        // cards of equal priority. Cards A, B and C with priorities 1, 2 and 2 come out as C, B,
        // A, where a descending sort would give B, C, A. Cards whose style is not in the master
        // data are dropped, and the lookup keeps the order within a rarity.
        var cards = (deck?.Cards ?? [])
            .OrderBy(card => card.DisplayPriority)
            .Reverse()
            .Select(card => (Card: card, Style: StyleContainer.Get(card.StyleId).OrWarn(card.StyleId)!))
            .Where(entry => entry.Style != null)
            .ToLookup(entry => entry.Style.rarity);
        // Such styles have no group to go to, so the warning is the one trace they leave.
        foreach (var unlisted in cards.Where(group => !rarities.Contains(group.Key)))
            Log.Warning($"[GachaListCreate]style.rarity {unlisted.Key} has no place in a rate list; its styles are left out.");
        // A lookup returns an empty sequence for a rarity without cards, so that group is still
        // initialized and hides itself. A null deck empties all groups in this way.
        foreach (var (group, rarity) in gachaContents.Zip(rarities))
            group.Initialize([.. cards[rarity]]);
        listRate.Initialize(deck);
        // The name belongs to the gacha selected in the store, not to the deck, so the store must
        // be loaded and point at the same gacha.
        notes.SetGachaName(store.GachaList!.Gachas[store.GachaIndex].Gacha.Name);
        // Stopped before the jump to the top, so that a swipe on the previous list does not carry
        // the new one away.
        scrollRect.StopMovement();
        scrollRect.Content!.AnchoredPosition = Vector2.Zero;
    }
}

/// <summary>The styles of one rarity below their title. Rows are kept for the next list.</summary>
public sealed class GachaContents : Component
{
    /// <summary>
    /// Grows to the longest list shown so far and does not shrink.
    /// </summary>
    readonly List<GachaStyleNameAndRate> rows = [];

    /// <summary>
    /// The title is the first child of the column, so rows added later come below it.
    /// </summary>
    internal static GachaContents Build(Rarity rarity) => Stack.Column(0, RarityTitle.Build(rarity)).GameObject.Add<GachaContents>();

    /// <summary>
    /// After a list of 8 styles, one of 3 makes no new rows: rows 0 to 2 are shown and refilled,
    /// and rows 3 to 7 are hidden.
    /// </summary>
    public void Initialize(List<(GachaDeckCard Card, Model.Master.Style Style)> entries)
    {
        // Without entries the title goes too, as it lies inside this object.
        GameObject.SetActive(entries.Count > 0);
        while (rows.Count < entries.Count)
            rows.Add(GameObject.Instantiate(Templates.Get(GachaStyleNameAndRate.PATH)!, GameObject).Need<GachaStyleNameAndRate>());
        // Runs over the whole pool, so that rows hidden for a short list come back for a longer
        // one.
        foreach (var (i, row) in rows.Index())
            row.GameObject.SetActive(i < entries.Count);
        // Zip ends with the shorter side, so surplus rows keep their old text while hidden.
        foreach (var (row, (card, style)) in rows.Zip(entries))
            row.Initialize(style, card.Rate, card.IsPickup);
    }
}

/// <summary>The band above the styles of one rarity.</summary>
static class RarityTitle
{
    public static Image Build(Rarity rarity) =>
        Skin.DarkPanel.Make(Icon(rarity).At(Pin.Left, 20), Label.OnDark("スタイル").At(Pin.Left, 84)).High(56);

    public static Image Icon(Rarity rarity)
    {
        var icon = Images.EmptyIcon(52);
        icon.Sprite = RarityIcon.I.Small.Get(rarity);
        return icon;
    }
}

/// <summary>One style and its rate, as the server wrote it.</summary>
public sealed class GachaStyleNameAndRate : Component
{
    /// <summary>
    /// Shared by the template below and by the lookup in GachaContents, which must agree on it.
    /// </summary>
    internal const string PATH = "Prefab/Gacha/GachaStyleNameAndRate";

    public Text styleName = null!,
        anotherName = null!,
        probabilityText = null!;
    public GameObject pickUpObject = null!;

    [Template(PATH)]
    static GameObject Build()
    {
        var row = Stack.Free("Rate").High(48).GameObject.Add<GachaStyleNameAndRate>();
        return row.With(
            row.styleName = Label.Heading().Wide(150).At(Pin.Left, 12),
            row.anotherName = Label.Remark().Wide(230).At(Pin.Left, 168),
            row.pickUpObject = Tags.Make("PICK UP", Theme.Crimson, 88, 28).At(Pin.Right, 122).GameObject,
            row.probabilityText = Label.Of(Theme.Body, "", TextAlignment.MiddleRight).Wide(110).At(Pin.Right, 8),
            Frame.Divider().Wide(600).At(Pin.Bottom)
        ).GameObject;
    }

    /// <summary>
    /// Sets every changing part, the pickup tag included, because a reused row still carries the
    /// values of another style.
    /// </summary>
    public void Initialize(Model.Master.Style style, string rate, bool isPickUp)
    {
        styleName.Value = style.name;
        anotherName.Value = style.another_name;
        probabilityText.Value = rate;
        pickUpObject.SetActive(isPickUp);
    }
}

/// <summary>The rates of the three rarities.</summary>
public sealed class GachaListRate : Component
{
    public Text probabilityTextSS = null!,
        probabilityTextS = null!,
        probabilityTextA = null!;

    internal static GachaListRate Build()
    {
        // The texts go through locals, because the component that will hold them is added to this
        // block afterwards.
        var block = Stack.Shared(Theme.NarrowGap, Rate(Rarity.Ss, out var ss), Rate(Rarity.S, out var s), Rate(Rarity.A, out var a));
        var rates = block.Padded(4, 4).GameObject.Add<GachaListRate>();
        (rates.probabilityTextSS, rates.probabilityTextS, rates.probabilityTextA) = (ss, s, a);
        return rates;

        static Image Rate(Rarity rarity, out Text text) =>
            Skin
                .GoldPanel.Make(
                    RarityTitle.Icon(rarity).At(Pin.Top, 0, 6),
                    text = Label.Number().Centered().Wide(170).At(Pin.Bottom, 0, 10)
                )
                .High(104);
    }

    /// <summary>
    /// A dash stands for a missing deck and equally for a rate that is null.
    /// </summary>
    public void Initialize(GachaDeckInfo? deck)
    {
        probabilityTextSS.Value = deck?.RarityRates.SS ?? "-";
        probabilityTextS.Value = deck?.RarityRates.S ?? "-";
        probabilityTextA.Value = deck?.RarityRates.A ?? "-";
    }
}

/// <summary>The remarks at the end of a list.</summary>
public sealed class GachaNotesText : Component
{
    public RichTextFormat gachaNameTexts = null!;

    /// <summary>
    /// The component sits on the text's own object, and its format is filled with the gacha's name
    /// on each Initialize of the list.
    /// </summary>
    internal static GachaNotesText Build()
    {
        var text = Label.Body().Aligned(TextAlignment.UpperLeft);
        Theme.Remark.Apply(text);
        var notes = text.GameObject.Add<GachaNotesText>();
        notes.gachaNameTexts = text.Formatted(
            "※「{0}」の提供割合です。\n※抽選は1回ごとに行われるため、同じスタイルが重なることがあります。"
        );
        return notes;
    }

    public void SetGachaName(string name) => gachaNameTexts.SetStrings(name);
}
