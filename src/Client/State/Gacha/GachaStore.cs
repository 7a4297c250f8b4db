using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using R3;

namespace Orvane.Flux;

using Gacha = Orvane.Model.Api.Gacha;
using Style = Orvane.Model.Master.Style;

/// <summary>The running gachas, the chosen page and button, and what the last draw has brought.</summary>
public sealed class GachaStore : StoreBase
{
    public GachaStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<GachaAction>();

    /// <summary>The page that is shown.</summary>
    public int GachaIndex { get; private set; }

    // One of the two buttons is chosen.

    public GachaButton? GachaButton { get; private set; }
    public GachaStepUpButton? StepUpGachaButton { get; private set; }
    public PlayerGachaLimitCount? PlayerGachaLimitCount { get; private set; }

    /// <summary>The most important gacha comes first.</summary>
    public GachaList? GachaList { get; private set; }

    public GachaButtonResultList? GachaButtonResultList { get; private set; }
    public List<(string, string)>? StyleSpriteNameList { get; private set; }
    public Dictionary<int, GachaDeckList> GachaDeckDictionary { get; } = [];

    /// <summary>When the seconds of each gacha were counted last.</summary>
    public Dictionary<int, DateTime> GachaTime { get; } = [];

    public OrderedSubject<Unit> GachaListLoadSubject { get; } = new();
    public OrderedSubject<Unit> GachaDrawLoadSubject { get; } = new();
    public OrderedSubject<Unit> StyleSpriteNameListLoadSubject { get; } = new();
    public OrderedSubject<int> GachaDeckDictionaryLoadSubject { get; } = new();

    Gacha Selected => GachaList!.Gachas[GachaIndex].Gacha;

    /// <summary>The gacha on the page; 0 while none runs.</summary>
    public int ShownGachaId => GachaList!.Gachas.Count > 0 ? Selected.GachaId : 0;

    /// <summary>The gacha of the chosen button.</summary>
    public int SelectedGachaId => GachaButton?.GachaId ?? StepUpGachaButton?.GachaId ?? 0;

    public int GetSelectGachaVersion() => Selected.GachaVersion ?? 0;

    public Style? GetStyleData(int id) => StyleContainer.Get(id);

    public int GetDotId(int styleId) => StyleContainer.Get(styleId)!.DotId;

    public DateTime GetGachaDateTime(int gachaId) => GachaTime.TryGetValue(gachaId, out var time) ? time : TimeManager.Now;

    public void SetGachaDateTime(int gachaId, DateTime time) => GachaTime[gachaId] = time;

    /// <summary>Whether the gacha on the page may still be drawn. An offer for new players has an end of its own.</summary>
    public bool IsValidGachaPeriod() =>
        TimeUtil.FromUnixTime(Selected.EndAt) >= TimeManager.Now
        && (
            StartDashOf(GachaList!.Gachas[GachaIndex]) is not { } offer
            || offer.LeftSeconds > (TimeManager.Now - GetGachaDateTime(Selected.GachaId)).TotalSeconds
        );

    public static PlayerGachaStartDash? StartDashOf(AugmentedGacha gacha) =>
        gacha.GachaButtons?.Find(button => button.PlayerGachaStartDash != null)?.PlayerGachaStartDash;

    public void OnGetGachaList(GachaList list)
    {
        GachaList = list;
        list.Gachas = [.. list.Gachas.OrderByDescending(gacha => gacha.Gacha.Priority)];
        // The seconds that came with the list count from now, whenever their page is first seen.
        GachaTime.Clear();
        foreach (var entry in list.Gachas)
            SetGachaDateTime(entry.Gacha.GachaId, TimeManager.Now);
        GachaListLoadSubject.OnNext(Unit.Default);
    }

    public void OnGetGachaDraw(GachaButtonResultList result)
    {
        GachaButtonResultList = result;
        GachaDrawLoadSubject.OnNext(Unit.Default);
    }

    public void OnLoadStyleSprite(List<(string, string)> nameList)
    {
        StyleSpriteNameList = nameList;
        StyleSpriteNameListLoadSubject.OnNext(Unit.Default);
    }

    public void OnGetGachaDeckList(int gachaId, GachaDeckList gachaDeckList)
    {
        GachaDeckDictionary.TryAdd(gachaId, gachaDeckList);
        GachaDeckDictionaryLoadSubject.OnNext(gachaId);
    }

    public void OnSetGachaButtonData(GachaButton button, PlayerGachaLimitCount? limitCount) =>
        (GachaButton, StepUpGachaButton, PlayerGachaLimitCount) = (button, null, limitCount);

    public void OnSetStepUpGachaButtonData(GachaStepUpButton button) =>
        (GachaButton, StepUpGachaButton, PlayerGachaLimitCount) = (null, button, null);

    public void OnSetGachaIndex(int index) => GachaIndex = index;

    public void OnWriteStartDashLeftSeconds(AugmentedGacha gacha)
    {
        int id = gacha.Gacha.GachaId;
        if (GachaList?.Gachas.Find(listed => listed.Gacha.GachaId == id) is not { } listed)
            return;
        var now = TimeManager.Now;
        int elapsed = (int)(now - GetGachaDateTime(id)).TotalSeconds;
        foreach (var button in listed.GachaButtons ?? [])
            if (button.PlayerGachaStartDash is { } startDash)
                startDash.LeftSeconds -= elapsed;
        SetGachaDateTime(id, now);
    }

    /// <summary>The tutorial draws without the server, from a gacha with one free draw.</summary>
    public void OnSetUpTutorialDummyGacha()
    {
        const int ID = GachaConstant.TUTORIAL_GACHA_ID;
        var button = new GachaButton
        {
            GachaId = ID,
            Name = "１回限定",
            DrawCount = 1,
            RequiredCurrency = (int)Currency.Jewel,
        };
        GachaList = new GachaList
        {
            Gachas =
            [
                new AugmentedGacha
                {
                    Gacha = new Gacha { GachaId = ID, Name = "チュートリアルガチャ" },
                    GachaButtons = [new AugmentedGachaButton { GachaButton = button }],
                },
            ],
        };
    }

    public void OnSetUpTutorialDummyGachaResult() =>
        GachaButtonResultList = new GachaButtonResultList
        {
            Items = [],
            Styles = [new StyleReward { StyleId = TutorialConstant.TUTORIAL_STYLE_ID, NewStyle = true }],
        };
}
