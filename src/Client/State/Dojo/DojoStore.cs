using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Flux;

/// <summary>The styles that the player pages through in the dojo.</summary>
public sealed class DojoStore : StoreBase
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public DojoStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<DojoAction>();

    public List<StyleDetail>? TargetStyles { get; private set; }

    /// <summary>The dojo has just been entered.</summary>
    public ReactiveProperty<bool> isFirstTopView { get; } = new(false);

    public ReactiveProperty<bool> EnhanceButtonEnableFlag { get; } = new(false);

    /// <summary>The styles of the party used last.</summary>
    public OrderedSubject<List<int>> LatestPartySubject { get; } = new();

    public OrderedSubject<StyleEnhanceResult> Enhance { get; } = new();
    public OrderedSubject<Unit> LimitBreakStyleSubject { get; } = new();

    /// <summary>Publishes the skill.</summary>
    public OrderedSubject<int> AwakenSkillSubject { get; } = new();

    /// <summary>The experience with which a level begins; behind the last level that of the last.</summary>
    public int GetStyleExp(int level, Rarity rarity) =>
        StyleExpTableContainer.Get(Math.Min(level, DojoFormula.FINAL_MAX_LEVEL)) is { } row ? Levels.Exp(row, rarity) : 0;

    /// <summary>The experience from this level to the next; 0 at the last.</summary>
    public int GetRequiredExp(int level, Rarity rarity) => GetStyleExp(level + 1, rarity) - GetStyleExp(level, rarity);

    public Model.Master.Style? GetStyleInfo(int styleId) => StyleContainer.Get(styleId);

    public StyleDetail GetTargetStyle(int index) => TargetStyles![index];

    public int GetCharacterExp(int characterId) => playerDataStore.GetCharacterExp(characterId);

    public void OnChangeFirstViewState(bool isFirst) => isFirstTopView.Value = isFirst;

    public void OnSetTargetStyles(List<StyleDetail> styles) => TargetStyles = styles;

    /// <summary>Fresh records take the places of the old ones; what can't grow any more goes.</summary>
    public void OnRefreshTargetStyles(List<StyleDetail> refreshList)
    {
        var styles = TargetStyles!;
        for (int i = styles.Count - 1; i >= 0; i--)
            if (refreshList.Find(style => style.StyleId == styles[i].StyleId) is { } fresh)
                styles[i] = fresh;
            else
                styles.RemoveAt(i);
    }

    public void OnCheckLatestParty(LatestParty partyInfo) => LatestPartySubject.OnNext(partyInfo.ActivePartyStyleIds);

    public void OnEnhanceStyle(StyleEnhanceResult result) => Enhance.OnNext(result);

    public void OnLimitBreakStyle() => LimitBreakStyleSubject.OnNext(Unit.Default);

    public void OnAwakenSkill(int skillId) => AwakenSkillSubject.OnNext(skillId);

    public void OnSetEnhanceButtonStatus(bool status) => EnhanceButtonEnableFlag.Value = status;
}
