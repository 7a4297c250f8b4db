using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;

namespace Orvane.Dojo;

/// <summary>
/// Raises a style's level while its button is held: each round of the ring pays one level from the character's experience.
/// The ring only previews; on release one request asks for all the levels.
/// </summary>
[PaneManifest(nameof(StyleEnhancePane), "Dojo")]
public sealed partial class StyleEnhancePane : GrowthPane<StyleEnhancePane, StyleEnhancePane.Argument>
{
    public new sealed record Argument(int Index);

    const float GAUGE_RETURN_DURATION = 0.3f,
        SOUND_INTERVAL = 0.5f;

    /// <summary>The fill of a sixtieth of a second at the first speed.</summary>
    public float addGaugeFillAmount = 0.01f;

    /// <summary>
    /// Each of the first levels adds this to the speed; after them it jumps to its highest. A level that unlocks something begins anew, so
    /// that whoever aims at it can let go before the next is paid.
    /// </summary>
    public float addGaugeFillAmountRate = 0.5f;
    public int gaugeFillAmountRateMaxLv = 5;
    public float gaugeFillAmountRateMax = 5;

    readonly CompositeDisposable disposables = [];
    readonly SerialDisposable soundDispose = new();
    StyleDetail? selectStyleDetail;
    Model.Master.Style selectStyle = null!;
    Tween? gaugeReturn;
    int selectIndex,
        haveExp,
        addLevel,
        levelsSinceUnlock;

    /// <summary>The button is down and the ring fills.</summary>
    bool isHolding;

    /// <summary>From the press until the ring is back or, where levels were gained, until the server has answered.</summary>
    bool isDuringPressAction;

    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_STYLE_ENHANCE;

    int PreviewLevel => selectStyleDetail!.Level + addLevel;
    int RequiredExp => dojoStore.GetRequiredExp(PreviewLevel, selectStyle.rarity);
    bool IsAtMaxLevel => PreviewLevel == selectStyleDetail!.MaxLevel;
    bool ReachedLimit => IsAtMaxLevel || haveExp < RequiredExp;
    float GaugeSpeedRate =>
        levelsSinceUnlock <= gaugeFillAmountRateMaxLv ? 1 + addGaugeFillAmountRate * levelsSinceUnlock : gaugeFillAmountRateMax;

    public override Action? OnBack() => Back;

    protected override void OnCreated() => enhanceButton.OnDuringPress(ButtonPressDownAction, ButtonPressUpAction);

    protected override void PanePrepare(Argument argument)
    {
        ResetAnimator();
        selectStyleDetail = null;
        dojoStore.Enhance.Subscribe(ReloadAfter).AddTo(disposables);
        scrollRect.OnSelectedAsObservable().Subscribe(SetSelectStyle).AddTo(disposables);
        dojoAction.SetEnhanceButtonStatus(true);
        Once(playerDataStore.StylesLoaded, () => ShowStyles(argument.Index));
        playerDataAction.GetStyles().IfRefusedGoBack(this);
    }

    void Once(Observable<Unit> loaded, Action then) => loaded.Take(1).Subscribe(_ => then()).AddTo(disposables);

    public override bool PaneStartDelegate() => selectStyleDetail != null;

    public override void PaneStart()
    {
        scrollRect.IsTouched.Subscribe(isTouched => dojoAction.SetEnhanceButtonStatus(!isTouched)).AddTo(disposables);
        dojoStore.EnhanceButtonEnableFlag.Subscribe(OnButtonFlagChanged).AddTo(disposables);
    }

    void OnButtonFlagChanged(bool isEnabled)
    {
        if (!isDuringPressAction)
            CheckEnhanceButton();
        else if (!isEnabled)
            ButtonPressUpAction();
    }

    void ShowStyles(int index)
    {
        scrollRect.Initialize(dojoStore.TargetStyles!, index);
        SetSelectStyle(index);
    }

    void SetSelectStyle(int index)
    {
        selectIndex = index;
        selectStyleDetail = dojoStore.GetTargetStyle(index);
        selectStyle = dojoStore.GetStyleInfo(selectStyleDetail.StyleId)!;
        haveExp = dojoStore.GetCharacterExp(selectStyle.character_id);
        addLevel = levelsSinceUnlock = 0;
        SetFill(0);
        SetCurrentStyleInfo();
        CheckEnhanceButton();
    }

    void SetCurrentStyleInfo()
    {
        centerLevelText.Value = centerOverlayLevelText.Value = $"{PreviewLevel}";
        levelText.SetStrings($"{PreviewLevel}");
        levelMaxText.Value = $"{selectStyleDetail!.MaxLevel}";
        nextExpText.Value = RequiredExp == 0 ? "-" : RequiredExp.Grouped();
    }

    void CheckEnhanceButton()
    {
        enhanceButton.Interactable = !ReachedLimit && dojoStore.EnhanceButtonEnableFlag.Value;
        ShowMessage(
            !ReachedLimit ? WhatIsAhead()
            : IsAtMaxLevel ? DojoConstant.ENHANCE_ERROR_MESSAGE_MAX
            : DojoConstant.ENHANCE_ERROR_MESSAGE_EXP
        );
        enhanceButtonAnimator.GameObject.SetActive(!ReachedLimit);
        if (!ReachedLimit)
            enhanceButtonAnimator.SetTrigger(ANIMATOR_TRIGGER_ENHANCE);
    }

    string? WhatIsAhead() =>
        playerDataStore.GetStyledCharacter(selectStyleDetail!).Style.NextLeap is { } level ? $"Lv.{level}で、能力が大きく伸びます" : null;

    void ShowMessage(string? text)
    {
        errorMessageText.Value = text ?? "";
        errorMessageFrame.SetActive(text != null);
    }

    void ButtonPressDownAction()
    {
        if (!enhanceButton.Interactable || isDuringPressAction || scrollRect.IsDuringDrag)
            return;
        isHolding = isDuringPressAction = true;
        swipeBlockObject.SetActive(true);
        Header?.Hide();
        Footer?.PartIn();
        StartEnhanceEffect();
        soundDispose.Disposable = Observable
            .Interval(TimeSpan.FromSeconds(SOUND_INTERVAL))
            .Subscribe(static _ => MediaManager.I.PlaySE("se_strengthening"));
    }

    protected override void OnUpdate()
    {
        if (!isHolding)
            return;
        if (scrollRect.IsDuringDrag)
        {
            circleCanvasGroup.Alpha = 0;
            ButtonPressUpAction();
            return;
        }
        SetFill(MathF.Min(1, gaugeImage.FillAmount + addGaugeFillAmount * GaugeSpeedRate * Time.Delta / Time.STEP));
        if (gaugeImage.FillAmount >= 1)
            LevelUp();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            ButtonPressUpAction();
    }

    void SetFill(float fill)
    {
        gaugeImage.FillAmount = fill;
        SetGaugeTrackingEffect(fill);
        haveExpText.Value = (haveExp - (int)(RequiredExp * (double)fill)).Grouped();
    }

    void LevelUp()
    {
        MediaManager.I.PlaySE("se_stylelevelup");
        haveExp -= RequiredExp;
        addLevel++;
        levelsSinceUnlock = UnlocksSomething(PreviewLevel) ? 0 : levelsSinceUnlock + 1;
        SetFill(0);
        centerLevelText.Value = centerOverlayLevelText.Value = $"{PreviewLevel}";
        PlayLevelUpEffect();
        if (ReachedLimit)
            ButtonPressUpAction();
    }

    bool UnlocksSomething(int level) =>
        Array.Exists(Model.Master.StyleBonusContainer.Array, row => row.style_id == selectStyle.id && row.reached_level == level);

    void ButtonPressUpAction()
    {
        if (!isHolding)
            return;
        isHolding = false;
        soundDispose.Disposable = null;
        MediaManager.I.PlaySE("se_strengthening_stop");
        enhanceButton.Interactable = false;
        bool hasGained = addLevel > 0;
        gaugeReturn = this.TweenValue(gaugeImage.FillAmount, 0, GAUGE_RETURN_DURATION, SetFill)
            .OnCompleted(() =>
            {
                RestoreBars();
                if (hasGained)
                    return;
                EndPressAction();
                ShowMessage("輪が一周するまで長押ししてください");
            });
        if (hasGained)
            dojoAction.EnhanceStyle(selectStyleDetail!.StyleId, addLevel).IfRefusedShowError(EndPressAction);
    }

    void RestoreBars()
    {
        gaugeReturn = null;
        Header?.Show();
        Footer?.PartOut();
        swipeBlockObject.SetActive(false);
    }

    /// <summary>Shows the selected style as the store has it now.</summary>
    void EndPressAction()
    {
        if (!isDuringPressAction)
            return;
        gaugeReturn?.Complete();
        isDuringPressAction = false;
        EndEnhanceEffect();
        // A style that has reached the final level has left the list.
        if (dojoStore.TargetStyles!.Exists(style => style.StyleId == selectStyle.id))
            ShowStyles(selectIndex);
    }

    void ReloadAfter(StyleEnhanceResult result)
    {
        Once(playerDataStore.StylesLoaded, () => ShowResult(result));
        Once(playerDataStore.CharactersLoaded, () => playerDataAction.GetStyles().IfRefusedShowError(ChangeToList));
        playerDataAction.GetCharacters().IfRefusedShowError(ChangeToList);
    }

    void ShowResult(StyleEnhanceResult result)
    {
        dojoAction.RefreshTargetStyles(SelectType.Enhance, playerDataStore.StyleList);
        EndPressAction();
        Action? onClose = result.After.Level == DojoConstant.FINAL_MAX_LEVEL ? ChangeToList : null;
        dialogManager.OpenDialog<StyleLevelUpDialog, StyleLevelUpDialog.Argument>(new(result, onClose));
    }

    void Back()
    {
        if (!isDuringPressAction && enhanceGaugeCanvasGroup.Alpha <= 0 && styleInfoCanvasGroup.Alpha >= 1)
            ChangeToList();
    }

    void ChangeToList()
    {
        enhanceButton.Interactable = false;
        PaneManager!.ChangeToStyleList(SelectType.Enhance);
    }

    public override void OnPaneFinished()
    {
        gaugeReturn?.Kill();
        if (swipeBlockObject.ActiveSelf && Header.IsAlive() && Footer.IsAlive())
            RestoreBars();
        isHolding = isDuringPressAction = false;
        soundDispose.Disposable = null;
        disposables.Clear();
        scrollRect.Clear();
        ResetAnimator();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        dojoAction.SetTargetStyles(playerDataStore.StyleList.FindAll(style => style.Level < DojoConstant.FINAL_MAX_LEVEL));
        callback(new(0));
    }
}
