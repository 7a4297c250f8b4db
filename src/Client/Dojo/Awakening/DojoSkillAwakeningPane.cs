/*
 * Shows a carousel of styles with a row for each mastered skill of the style in view, and carries
 * a tap through to the awakening. PanePrepare subscribes and requests the styles; their arrival
 * runs ShowStyles, which lets the pane start. A tapped row runs Offer, whose dialog answers with
 * the skill to awaken, and AwakenSkillSubject then leads through Present to the result pane.
 * currentIndex picks the style throughout, and totalDisposable holds the subscriptions of one
 * visit.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;

namespace Orvane.Dojo;

/// <summary>The mastered skills of one style after another; each row leads to the skill's next awakening.</summary>
[PaneManifest(nameof(DojoSkillAwakeningPane), "Dojo")]
public sealed class DojoSkillAwakeningPane : GrowthPane<DojoSkillAwakeningPane, DojoSkillAwakeningPane.Argument>
{
    public new sealed record Argument(int Index);

    const int SKILLS = 3;
    const float ROW_STEP = SelectAwakeningSkillButton.HEIGHT + Theme.NarrowGap;

    public GameObject awakeningMessageText = null!,
        nothingMessageText = null!;
    public SelectAwakeningSkillButton[] selectAwakeningSkillButtons = [];

    readonly CompositeDisposable totalDisposable = [];
    int currentIndex;
    bool isSetUp;

    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_SKILL_AWAKENING;

    StyleDetail CurrentStyle => dojoStore.GetTargetStyle(currentIndex);

    public override Action? OnBack() => () => PaneManager!.ChangeToStyleList(SelectType.SkillAwakening);

    internal static GameObject Build() =>
        Screens.Page<DojoSkillAwakeningPane>(p =>
        {
            static GameObject Message(string text) => Skin.Band.Make(Label.OnPicture(text).Filling()).High(44).GameObject;
            p.selectAwakeningSkillButtons =
            [
                .. Enumerable.Range(0, SKILLS).Select(i => SelectAwakeningSkillButton.Build().Named($"Skill{i}")),
            ];
            return
            [
                Stagecraft.Ground(Theme.Shade.WithAlpha(0.3f)),
                p.scrollRect = StyleCarousel.Build(plateY: 36 - SKILLS * ROW_STEP),
                Stack.Space(),
                p.awakeningMessageText = Message("覚醒させる技・術を選んでください"),
                p.nothingMessageText = Message("習得している技・術がありません"),
                Stack.Column(Theme.NarrowGap, [.. p.selectAwakeningSkillButtons]).Padded(Theme.Gap, 0),
            ];
        });

    /// <summary>
    /// Build places the plate three row steps down, and this lift gives back one step per mastered
    /// skill: with two skills the plate stays one step lower than with three.
    /// </summary>
    protected override void OnCreated() =>
        scrollRect.PlateLift = static style => style.SkillStatuses.Count(skill => skill.Mastered) * ROW_STEP;

    protected override void PanePrepare(Argument argument)
    {
        currentIndex = argument.Index;
        // Cleared on each visit, so that PaneStartDelegate holds the pane back until ShowStyles
        // has run.
        isSetUp = false;
        playerDataStore.StylesLoaded.Subscribe(_ => ShowStyles()).AddTo(totalDisposable);
        dojoStore.AwakenSkillSubject.Subscribe(Present).AddTo(totalDisposable);
        scrollRect.OnSelectedAsObservable().Subscribe(SetSelectAwakeSkills).AddTo(totalDisposable);
        // Requested after subscribing, so that the answer cannot come before there is a listener.
        playerDataAction.GetStyles().IfRefusedGoBack(this);
    }

    public override bool PaneStartDelegate() => isSetUp;

    void ShowStyles()
    {
        // Comes first, because the carousel and CurrentStyle both read the target styles from
        // dojoStore.
        dojoAction.RefreshTargetStyles(SelectType.SkillAwakening, playerDataStore.StyleList);
        scrollRect.Initialize(dojoStore.TargetStyles!, currentIndex);
        // Fills the rows for the starting style, whether or not the carousel reports it as a
        // selection.
        SetSelectAwakeSkills(currentIndex);
        isSetUp = true;
    }

    void SetSelectAwakeSkills(int index)
    {
        currentIndex = index;
        var mastered = CurrentStyle.SkillStatuses.FindAll(skill => skill.Mastered);
        awakeningMessageText.SetActive(mastered.Count > 0);
        nothingMessageText.SetActive(mastered.Count == 0);
        foreach (var (i, row) in selectAwakeningSkillButtons.Index())
        {
            row.GameObject.SetActive(i < mastered.Count);
            // Each turn of foreach has its own i, so the lambda keeps the skill of its own row.
            if (i < mastered.Count)
                row.Set(mastered[i], () => Offer(mastered, mastered[i]));
        }
    }

    void Offer(List<SkillStatus> mastered, SkillStatus tapped)
    {
        if (Awakening.IsAtLastStage(tapped))
        {
            dialogManager.OpenMessage("技・術覚醒失敗", "最大覚醒段階に達したので覚醒できません。", "OK");
            return;
        }
        // Read before the dialog opens, so that the answer applies to the style whose row was
        // tapped.
        int styleId = CurrentStyle.StyleId;
        // Skills at their last stage have no price to show and are left out. The index is
        // therefore taken from the shorter list: if the first of three is fully awake, a tap on
        // the third opens page 1.
        var offered = mastered.FindAll(skill => !Awakening.IsAtLastStage(skill));
        dialogManager
            .OpenDialogAsObservable<DojoSkillAwakeningDialog, DojoSkillAwakeningDialog.Argument, int>(new(offered, offered.IndexOf(tapped)))
            .Where(static skillId => skillId != 0)
            .Subscribe(skillId => dojoAction.AwakenSkill(styleId, skillId).IfRefusedShowError())
            .AddTo(totalDisposable);
    }

    void Present(int skillId)
    {
        // The reloads below must not change this pane while it is being covered.
        totalDisposable.Clear();
        // Picked up before the reloads are requested: the result pane counts up from this stage,
        // and Awakening.Next must give the price of the step just taken, not of the one after it.
        var before = CurrentStyle.SkillStatuses.Find(skill => skill.SkillId == skillId)!;
        playerDataAction.GetPlayerStatus();
        playerDataAction.GetItems();
        // The stage belongs to the character, whose detail shows it too.
        playerDataAction.GetCharacters();
        playerDataAction.GetStyles();
        PaneManager!.ChangePane<DojoSkillAwakeningResultPane, DojoSkillAwakeningResultPane.Argument>(
            new(CurrentStyle.StyleId, before, Awakening.Next(before)!.Materials, currentIndex)
        );
    }

    public override void OnPaneFinished()
    {
        // Clear, unlike Dispose, leaves the container usable, so the next PanePrepare can add to
        // it again. After Present it is already empty, which does no harm.
        totalDisposable.Clear();
        scrollRect.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        dojoAction.SetTargetStyles([.. playerDataStore.StyleList]);
        callback(new(0));
    }
}
