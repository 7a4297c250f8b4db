/*
 * Draws one weapon or armour as a panel with a head of three lines and tables of values beneath.
 * Build makes the figures first, because their height decides that of the card, and BuildLines
 * fills the fields of the head. Show puts a piece on the card at its present level; ShowLevel and
 * ShowGauge may then preview a higher level or a growing experience, as SmithCompleteGauge does on
 * each frame of its run. Show hides the level change again, so a preview has to come after it.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>A weapon or armour at a glance: picture, name, stars, type, level and gauge above, its values below.</summary>
public abstract class SmithCard : Component
{
    /// <summary>
    /// Height of the head, and the margin between the panel's edge and its content.
    /// </summary>
    const float HEAD = 128,
        INSIDE = 22;

    [Inject]
    SmithThumbnails thumbnails = null!;

    public RectTransform thumbnailRect = null!;
    public Text equipmentName = null!,
        typeName = null!;
    public Image typeIcon = null!;
    public SmithEvolveStage smithEvolveStage = null!;
    public RichTextFormat level = null!,
        remaining = null!;
    public RichTextColoredNumber afterLevelText = null!;
    public Gauge gauge = null!;
    public SmithFigures figures = null!;

    /// <summary>The arrow and the level that it leads to.</summary>
    public GameObject levelChange = null!;

    /// <summary>The words beside and on the gauge: below the last level, and at it.</summary>
    public GameObject lvUp = null!,
        lvMaxMsg = null!,
        lvLimit = null!;

    /// <summary>
    /// Subclasses choose the kind of values through TFigures.
    /// </summary>
    protected static T Build<T, TFigures>(float width)
        where T : SmithCard, new()
        where TFigures : SmithFigures, new()
    {
        var card = Skin.Panel.Make().Named(typeof(T).Name).GameObject.Add<T>();
        card.figures = Stack.Column(Theme.NarrowGap).Wide(width - 2 * INSIDE).At(Pin.Top, 0, INSIDE + HEAD + 2).GameObject.Add<TFigures>();
        card.figures.Fill(width - 2 * INSIDE);
        // The tables must already be filled here, or the sum would be 0 and the panel too short.
        float tables = card.figures.Transform.Children.Sum(table => table.GameObject.Rect.SizeDelta.Y + Theme.NarrowGap);
        var head = Stack.Across(Theme.Gap, card.thumbnailRect = SmithThumbnails.Place(), Stack.Column(2, card.BuildLines()).Growing());
        // The head reaches from 16 to 144 and the figures start at 152, so the height is 164 plus
        // the tables, each counted with its gap.
        return card.Sized(width, HEAD + tables + 2 * INSIDE - 8)
            .With(head.Sized(width - 2 * INSIDE, HEAD).At(Pin.Top, 0, INSIDE - 6), card.figures);
    }

    UiPart[] BuildLines()
    {
        // The doubled braces leave {0} open for the level, while the maximum is written into the
        // format at once.
        var after = Label.Of(Theme.Number, "", TextAlignment.MiddleRight).Wide(104).Signed($"Lv.{{0}}/{EquipmentConstant.MAX_LEVEL}");
        after.showSign = false;
        afterLevelText = after;
        levelChange = Stack.Across(0, Skin.ChangeArrow.Make().Sized(32, 32), after).Sized(136, 40).GameObject;
        var note = Theme.Remark with { Size = TextSize.Tiny };
        lvMaxMsg = Label.Of(note with { Color = Theme.Crimson }, "これ以上強化できません", TextAlignment.MiddleRight).Wide(222).GameObject;
        lvUp = OnGauge("EXP");
        lvLimit = OnGauge("MAX");
        // The fields are assigned as the lines are evaluated. On the last line, remaining and
        // lvMaxMsg share the right end; ShowGauge keeps just one of them active.
        return
        [
            Stack
                .Across(
                    0,
                    equipmentName = Label.Of(Theme.Name with { Size = TextSize.Large }).Growing(),
                    smithEvolveStage = SmithEvolveStage.Build(26, TextAlignment.MiddleRight)
                )
                .High(44),
            Stack
                .Across(
                    Theme.NarrowGap,
                    typeIcon = ThumbnailLook.Mark("Type", 30),
                    typeName = Label.Remark().Wide(80).Growing(),
                    level = Label.Number().Wide(104).Formatted("Lv.{0}/{1}"),
                    levelChange
                )
                .High(42),
            Stack
                .Across(
                    Theme.NarrowGap,
                    gauge = Gauge.Make(Theme.Gold, 100, 26).Growing().With(lvUp, lvLimit),
                    remaining = Label.Of(note, "", TextAlignment.MiddleRight).Wide(176).Formatted("次のLvまで {0}"),
                    lvMaxMsg
                )
                .High(34),
        ];
    }

    static GameObject OnGauge(string word) =>
        Label.Of(Theme.Small with { Outline = Theme.PlumDark, OutlineWidth = 2 }, word, TextAlignment.MiddleCenter).Filling().GameObject;

    /// <summary>Shows the piece as it is.</summary>
    /// <param name="owned">Whose padlock and "worn" tag the thumbnail has.</param>
    protected void Show(IGrowingEquipment piece, IEquipment? owned)
    {
        var thumbnail = thumbnails.Show(piece, thumbnailRect);
        if (owned != null)
        {
            // Comes before the overlays, since it copies the server's locks into the flags of the
            // padlock and the "worn" tag. With a null owner, as on the completion cards, the
            // thumbnail gets neither.
            owned.ShowLocks();
            Helper.AddAvailableEquipment(thumbnail, owned, isArmor: false);
            Helper.AddFavoriteIcon(thumbnail, owned);
        }
        equipmentName.Value = piece.Row.name;
        typeName.Value = piece.TypeName;
        // Armour has no type icon here: it is hidden, and the weapon icons are not searched with
        // an armour's type.
        typeIcon.Show(piece is WeaponDetail, piece is WeaponDetail ? WeaponTypeIcon.I.Small.Get(piece.Type) : null);
        smithEvolveStage.SetEvolveStage(piece.Row, piece.Stage);
        level.SetStrings($"{piece.Level}", $"{EquipmentConstant.MAX_LEVEL}");
        levelChange.SetActive(false);
        ShowGauge(piece, piece.Level, piece.LevelExp);
        // Comparing the piece with itself shows its values without a change.
        figures.Show(piece, piece);
    }

    /// <summary>Shows the level that the piece comes to, and its values there against the present ones.</summary>
    public void ShowLevel(IGrowingEquipment piece, int afterLevel)
    {
        levelChange.SetActive(true);
        // The present level is the border that the new number is measured against, so it is set
        // first.
        afterLevelText.SetBorder(piece.Level);
        afterLevelText.SetNumber(afterLevel);
        figures.Show(piece, piece.RaisedTo(afterLevel));
    }

    /// <summary>Shows how far a total experience reaches into a level.</summary>
    public void ShowGauge(IGrowingEquipment piece, int atLevel, float exp)
    {
        // The last level has no next one: ExpOf is not asked beyond it, and the gauge is set to 1,
        // which also avoids dividing by next - from, then 0.
        bool isMax = atLevel == EquipmentConstant.MAX_LEVEL;
        int from = piece.ExpOf(atLevel),
            next = isMax ? from : piece.ExpOf(atLevel + 1);
        // If a level starts at 100 and the next at 300, an experience of 150 fills 50 / 200 = 0.25
        // and leaves 150.
        gauge.Value = isMax ? 1 : (exp - from) / (next - from);
        // The cast drops the fraction of a running gauge, so 150.7 still leaves 150. Math.Max
        // holds the figure at 0 when the experience is already past the next level, which can
        // happen in a run that raises one level per frame.
        remaining.SetStrings(Math.Max(0, next - (int)exp).Grouped());
        remaining.GameObject.SetActive(!isMax);
        lvUp.SetActive(!isMax);
        lvMaxMsg.SetActive(isMax);
        lvLimit.SetActive(isMax);
    }
}
