using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Gacha = Orvane.Network.Gacha;

/// <summary>Lists gachas, draws, and remembers which page and button the player has chosen.</summary>
public sealed class GachaAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    public ApiTaskListener GetGachaList() => Fetch(nameof(GachaStore.OnGetGachaList), new Gacha.ListRequest());

    public ApiTaskListener GetGachaDraw(int gachaButtonId, int version) =>
        Draw(new Gacha.Button.DrawRequest(new() { GachaButtonId = gachaButtonId, GachaVersion = version }));

    public ApiTaskListener GetStepUpGachaDraw(int gachaStepUpButtonId, int version) =>
        Draw(new Gacha.StepUpButton.DrawRequest(new() { GachaStepUpButtonId = gachaStepUpButtonId, GachaVersion = version }));

    /// <summary>What it brings is kept until the player has seen it, and so is its request until the answer has come.</summary>
    ApiTaskListener Draw(ApiRequest<GachaButtonResultList> request)
    {
        var unseen = PlayerSetting.I.UnseenDraw;
        unseen.Expect(request.Id);
        return Send(request, result =>
            {
                unseen.Begin(result);
                Trigger(nameof(GachaStore.OnGetGachaDraw), [result]);
            })
            .OnApplicationError(_ => unseen.End());
    }

    public ApiTaskListener GetGachaDeckList(int gachaId, int version) =>
        Send(new Gacha.Deck.ListRequest(new() { GachaId = gachaId, GachaVersion = version }), decks =>
            Trigger(nameof(GachaStore.OnGetGachaDeckList), gachaId, decks)
        );

    public void LoadStyleSprite(List<(string, string)> nameList) =>
        spriteLoader.PreLoadSprites(nameList, () => Trigger(nameof(GachaStore.OnLoadStyleSprite), nameList));

    public void LoadBackgroundSprite(List<(string, string)> nameList) => LoadStyleSprite(nameList);

    public void SetGachaButtonData(GachaButton gachaButton, PlayerGachaLimitCount? playerGachaLimitCount) =>
        Trigger(nameof(GachaStore.OnSetGachaButtonData), gachaButton, playerGachaLimitCount);

    public void SetStepUpGachaButtonData(GachaStepUpButton gachaStepUpButton) =>
        Trigger(nameof(GachaStore.OnSetStepUpGachaButtonData), gachaStepUpButton);

    public void SetGachaIndex(int index) => Trigger(nameof(GachaStore.OnSetGachaIndex), index);

    public void SetUpTutorialDummyGacha() => Trigger(nameof(GachaStore.OnSetUpTutorialDummyGacha));

    public void SetUpTutorialDummyGachaResult() => Trigger(nameof(GachaStore.OnSetUpTutorialDummyGachaResult));

    /// <summary>Counts the seconds down that new players have left for this gacha.</summary>
    public void WriteStartDashLeftSeconds(AugmentedGacha gacha) => Trigger(nameof(GachaStore.OnWriteStartDashLeftSeconds), gacha);
}
