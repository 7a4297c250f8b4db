using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Network;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;

namespace Orvane.Flux;

using Dojo = Orvane.Network.Dojo;

/// <summary>The requests for enhancement, limit break and skill awakening.</summary>
public sealed class DojoAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener CheckLatestParty() => Fetch(nameof(DojoStore.OnCheckLatestParty), new Network.Party.LatestRequest());

    public ApiTaskListener EnhanceStyle(int styleId, int addLevel) =>
        Fetch(nameof(DojoStore.OnEnhanceStyle), new Dojo.EnhanceRequest(new() { StyleId = styleId, AdditionalLevel = addLevel }));

    public ApiTaskListener LimitBreakStyle(int styleId, int count) =>
        Connect(new Dojo.LimitBreakRequest(new() { StyleId = styleId, AdditionalCount = count }))
            .OnSuccess(_ => Trigger(nameof(DojoStore.OnLimitBreakStyle)));

    public ApiTaskListener AwakenSkill(int styleId, int skillId) =>
        Connect(new Dojo.KakuseiRequest(new() { StyleId = styleId, SkillId = skillId }))
            .OnSuccess(_ => Trigger(nameof(DojoStore.OnAwakenSkill), skillId));

    public void ChangeFirstViewState(bool isFirstTopView) => Trigger(nameof(DojoStore.OnChangeFirstViewState), isFirstTopView);

    public void SetTargetStyles(List<StyleDetail> styles) => Trigger(nameof(DojoStore.OnSetTargetStyles), styles);

    public void SetEnhanceButtonStatus(bool status) => Trigger(nameof(DojoStore.OnSetEnhanceButtonStatus), status);

    /// <summary>After a style has grown: those that can still grow this way.</summary>
    public void RefreshTargetStyles(SelectType type, List<StyleDetail> styles)
    {
        var rest = type switch
        {
            SelectType.Enhance => styles.FindAll(style => style.Level != DojoFormula.FINAL_MAX_LEVEL),
            SelectType.LimitBreak => styles.FindAll(style => style.MaxLevel != DojoFormula.FINAL_MAX_LEVEL),
            SelectType.SkillAwakening => styles,
            _ => null,
        };
        if (rest != null)
            Trigger(nameof(DojoStore.OnRefreshTargetStyles), rest);
    }
}
