using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Gacha = Orvane.Network.Gacha;

/// <summary>Lists gachas, draws, and remembers which page and button the player has chosen.</summary>
public sealed class GachaAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    public ApiTaskListener GetGachaList() => Fetch<GachaList>("GetGachaList", new Gacha.ListRequest());

    public ApiTaskListener GetGachaDraw(int gachaButtonId, int version) =>
        Draw(new Gacha.Button.DrawRequest(), "gacha_button_id", gachaButtonId, version);

    public ApiTaskListener GetStepUpGachaDraw(int gachaStepUpButtonId, int version) =>
        Draw(new Gacha.StepUpButton.DrawRequest(), "gacha_step_up_button_id", gachaStepUpButtonId, version);

    ApiTaskListener Draw(ApiRequest request, string key, int button, int version) =>
        Fetch<GachaButtonResultList>("GetGachaDraw", With(With(request, key, button), "gacha_version", version))
            .OnApplicationError(error => Trigger("GachaDrawLoadError", error))
            .OnAborted(() => Trigger("GachaDrawLoadAborted"));

    public ApiTaskListener GetGachaDeckList(int gachaId, int version) =>
        Send<GachaDeckList>(With(With(new Gacha.Deck.ListRequest(), "gacha_id", gachaId), "gacha_version", version), decks =>
            Trigger("GetGachaDeckList", gachaId, decks)
        );

    public void LoadStyleSprite(List<(string, string)> nameList) =>
        spriteLoader.PreLoadSprites(nameList, () => Trigger("LoadStyleSprite", nameList));

    public void LoadBackgroundSprite(List<(string, string)> nameList) => LoadStyleSprite(nameList);

    public void SetGachaButtonData(GachaButton gachaButton, PlayerGachaLimitCount? playerGachaLimitCount) =>
        Trigger("SetGachaButtonData", gachaButton, playerGachaLimitCount);

    public void SetStepUpGachaButtonData(GachaStepUpButton gachaStepUpButton) => Trigger("SetStepUpGachaButtonData", gachaStepUpButton);

    public void SetGachaIndex(int index) => Trigger("SetGachaIndex", index);

    public void SetUpTutorialDummyGacha() => Trigger("SetUpTutorialDummyGacha");

    public void SetUpTutorialDummyGachaResult() => Trigger("SetUpTutorialDummyGachaResult");

    /// <summary>Counts the seconds down that new players have left for this gacha.</summary>
    public void WriteStartDashLeftSeconds(AugmentedGacha gacha) => Trigger("WriteStartDashLeftSeconds", gacha);
}
