/*
 * Lets the player change the main story's chapter by dragging a snapping list or by pressing an
 * arrow at either end. Both ways end in Select, which sends the new index through QuestAction,
 * refreshes the arrows from QuestStore and then runs ScrollAction. The store holds the current
 * chapter, and the strip keeps no index of its own. CreateList must run before the strip can
 * react, since it fills the list and connects the handlers.
 */
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>The strip of chapters above the main story's areas.</summary>
public sealed class QuestChapterSelect : Component
{
    const string LABEL = "Prefab/Quest/Chapter";

    [Inject]
    QuestStore store = null!;

    [Inject]
    QuestAction action = null!;

    public Image backImage = null!;
    public FitScrollView scroll = null!;
    public GameObject chpterText = null!;
    public StandardButton prevButton = null!,
        nextButton = null!;
    public GameObject prevNewIcon = null!,
        nextNewIcon = null!;

    /// <summary>Runs after the chapter has changed.</summary>
    public Action? ScrollAction { get; set; }

    internal static QuestChapterSelect Build()
    {
        var strip = Stack.Free("Chapters").Sized(500, 76).GameObject.Add<QuestChapterSelect>();
        // Holds the label template rather than a visible label; CreateList clones it once per
        // chapter.
        strip.chpterText = Templates.Get(LABEL)!;
        strip.With(
            strip.backImage = Skin.TitleRibbon.Make().Filling(),
            strip.scroll = QuestParts.SnappingList(GameObject.Ui("Content").Add<RowLayout>(), isVertical: false).Filling(100, 12, 100),
            strip.prevButton = Buttons.Small(Skin.ArrowLeft).At(Pin.Left, 40, 6).Named("PrevChapter"),
            strip.nextButton = Buttons.Small(Skin.ArrowRight).At(Pin.Right, 40, 6).Named("NextChapter")
        );
        (strip.prevNewIcon, strip.nextNewIcon) = (NewMark(strip.prevButton), NewMark(strip.nextButton));
        return strip;

        // The arrow stays in sight below it.
        static GameObject NewMark(StandardButton button)
        {
            var mark = Home.Badges.Mark(button, "NEW", 58);
            mark.Rect.AnchoredPosition = new Vector2(30, 22);
            return mark;
        }
    }

    [Template(LABEL)]
    static GameObject BuildLabel()
    {
        var label = Label.Title().Sized(104, 64);
        label.MinSize = 0;
        // With distance 1, nearness falls from 1 at the target to 0 one position unit away. A
        // label 0.25 units off has nearness 0.75, so its size and colour are three quarters of the
        // way to the selected ones.
        var item = label.GameObject.Add<SelectChapterFitScrollItem>();
        (item.text, item.distance) = (label, 1);
        (item.selectFontSize, item.nonSelectFontSize) = ((int)TextSize.Title, (int)TextSize.Small);
        (item.selectFontColor, item.nonSelectFontColor) = (Theme.Cream, Theme.CreamFaded);
        return label.GameObject;
    }

    public void CreateList()
    {
        // Labels from an earlier call go first, so that list positions keep matching the indices
        // of store.Chapters.
        scroll.RemoveAll();
        foreach (var chapter in store.Chapters)
        {
            var label = GameObject.Instantiate(chpterText);
            label.Need<SelectChapterFitScrollItem>().Text.Value = $"{chapter.id}章";
            scroll.AddObject(label);
        }
        scroll.OnSelect(Select);
        ResetScrollPosition();
        prevButton.OnClick(() => ButtonSelect(-1));
        nextButton.OnClick(() => ButtonSelect(+1));
        prevButton.buttonSEName = nextButton.buttonSEName = "";
    }

    public void ResetScrollPosition() => scroll.SetSelectIndexPosition(store.CurrentChapterIndex);

    /// <summary>
    /// The enabled state of backImage serves as the strip's active flag. It has to be set before
    /// SetActiveScrollButtons, which reads it, as Select does later.
    /// </summary>
    public void SetActive(bool active)
    {
        backImage.Enabled = active;
        scroll.GameObject.SetActive(active);
        SetActiveScrollButtons();
        if (active)
            ResetScrollPosition();
    }

    void SetActiveScrollButtons()
    {
        // An arrow shows only if a chapter lies on its side. With three chapters, index 0 shows
        // just the next arrow, index 1 both, index 2 just the previous one; an empty list shows
        // neither.
        prevButton.GameObject.SetActive(backImage.Enabled && store.CurrentChapterIndex > 0);
        nextButton.GameObject.SetActive(backImage.Enabled && store.CurrentChapterIndex < store.Chapters.Count - 1);
        // The marks look at the chapters before and after the current one, leaving it out. At
        // index 2 of five, the left mark covers indices 0 and 1, the right one 3 and 4.
        prevNewIcon.SetActive(store.Chapters.Take(store.CurrentChapterIndex).Any(store.IsUntried));
        nextNewIcon.SetActive(store.Chapters.Skip(store.CurrentChapterIndex + 1).Any(store.IsUntried));
    }

    void Select(int index)
    {
        // A strip that was released and then hidden still comes to rest.
        if (index == store.CurrentChapterIndex || !backImage.Enabled)
            return;
        MediaManager.I.PlaySE("se_select");
        // The store has to hold the new index before the next two calls: the arrows are worked out
        // from it, and ScrollAction expects the change to be done.
        action.SetCurrentChapter(index);
        SetActiveScrollButtons();
        ScrollAction?.Invoke();
    }

    /// <summary>
    /// Moves the list and selects directly. If the list then reports the same index, Select returns
    /// early, so sound and ScrollAction don't run twice. The index is not clamped here; it stays in
    /// range because SetActiveScrollButtons hides the arrow at each end.
    /// </summary>
    void ButtonSelect(int add)
    {
        int index = store.CurrentChapterIndex + add;
        scroll.SetScrollIndex(index);
        Select(index);
    }

    protected override void OnDestroyed() => ScrollAction = null;
}
