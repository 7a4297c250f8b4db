/*
 * Lets the player page through skills, prices the one in view and closes with the choice. The
 * scroll rect's CurrentIndex ties the parts together: DialogPrepare subscribes to it, refills the
 * material box on each change and enables the awaken button by the box's answer. The pages fill
 * themselves from a raised copy of each skill. Nothing is awakened here; the pane that opened the
 * dialog acts on the answer.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Previews each skill one stage higher, above what that costs. Answers with the skill to awaken, or with 0.</summary>
[DialogManifest("Dojo/DojoSkillAwakeningDialog")]
public sealed class DojoSkillAwakeningDialog : DialogBase<DojoSkillAwakeningDialog, DojoSkillAwakeningDialog.Argument, int>
{
    /// <summary>
    /// Each skill in the list must be below its last stage, because the material box needs a next
    /// awakening to price. The index counts within this list.
    /// </summary>
    public sealed record Argument(List<SkillStatus> skillList, int selectedIndex);

    public DojoSkillSelectScrollRect skillScrollRect = null!;
    public DojoAwakeningMaterialBox requireInfo = null!;
    public StandardButton awakenButton = null!,
        cancelButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<DojoSkillAwakeningDialog>(
            "技・術覚醒",
            d =>
                [
                    d.skillScrollRect = DojoSkillSelectScrollRect.Build(),
                    d.requireInfo = DojoAwakeningMaterialBox.Build(),
                    Buttons.YesNo(out d.awakenButton, out d.cancelButton, "覚醒する", "やめる"),
                ],
            width: 680
        );

    protected override void DialogPrepare(Argument argument)
    {
        var index = skillScrollRect.CurrentIndex;
        skillScrollRect.Initialize(argument.skillList, argument.selectedIndex);
        // A ReactiveProperty sends its current value on subscribing, so the box and the button are
        // filled at once, without waiting for the first turn.
        index.Subscribe(i => awakenButton.Interactable = requireInfo.Set(argument.skillList[i])).AddTo(UntilClosed);
        cancelButton.OnClick(() => Close(0));
        // The index is read at the tap, so the answer is the skill then in view, not the one the
        // dialog opened with.
        awakenButton.OnClick(() => Close(argument.skillList[index.Value].SkillId));
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        // Picks the three skills with the longest flavor texts, the hardest case for the wrapped
        // text at the foot of the page.
        var skills = StyleContainer.Array.SelectMany(style => style.skill_ids).Distinct().Select(id => SkillContainer.Get(id)!);
        callback(
            new([.. skills.OrderByDescending(skill => skill.flavor_text.Length).Take(3).Select(skill => new SkillStatus(skill.id))], 0)
        );
    }
}

/// <summary>The pages of the awakening dialog.</summary>
public sealed class DojoSkillSelectScrollRect : Component, IInitializePageHandler, IFadePageHandler
{
    public FadableScrollRect scrollRect = null!;

    List<SkillStatus> skillList = [];

    /// <summary>Changes when a turn begins.</summary>
    public ReactiveProperty<int> CurrentIndex => scrollRect.CurrentIndex;

    public static DojoSkillSelectScrollRect Build()
    {
        var pages = Pages.Make<FadableScrollRect>(DojoSkillSelectContent.Build());
        var carousel = pages.GameObject.Add<DojoSkillSelectScrollRect>();
        carousel.scrollRect = pages;
        return carousel;
    }

    public void Initialize(List<SkillStatus> skills, int index)
    {
        scrollRect.FinalizeScroll();
        // Replaced before the scroll rect is initialized, since OnInitializePage looks up
        // skillList by page index and would otherwise read the former list.
        skillList = skills;
        scrollRect.Initialize(skills.Count, index);
    }

    void IInitializePageHandler.OnInitializePage(ScrollablePage page) =>
        page.Content.Need<DojoSkillSelectContent>().Set(skillList[page.Index]);

    void IFadePageHandler.OnPageFade(ScrollablePage page, float value) => page.Content.Need<CanvasGroup>().FadePage(value);

    void IFadePageHandler.OnFadeFinished() { }
}

/// <summary>A skill as it will be after its next awakening.</summary>
public sealed class DojoSkillSelectContent : Component
{
    public SkillSummary summary = null!;
    public Text flavorText = null!;

    public static DojoSkillSelectContent Build()
    {
        var page = Stagecraft.Group("SkillPage").Sized(510, 240).GameObject.Add<DojoSkillSelectContent>();
        return page.With(
            page.summary = SkillSummary.Build(Theme.Raised with { Size = TextSize.Heading }).Wide(500).At(Pin.Top, 0, Theme.NarrowGap),
            page.flavorText = Label.Remark().Wrapping().Sized(500, 96).At(Pin.Bottom)
        );
    }

    public void Set(SkillStatus skill)
    {
        // The stage is raised on a clone, because the pane's rows hold the same status and must
        // keep the real stage. A skill at stage 2 is previewed at 3.
        var awakened = skill.Clone();
        awakened.Kakusei++;
        summary.Show(awakened);
        flavorText.Value = SkillContainer.Get(skill.SkillId)!.flavor_text;
    }
}
