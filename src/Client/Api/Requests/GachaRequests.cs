/*
 * Defines the calls that list gachas and their decks and that draw from them. The two lists turn
 * withRequestId off, while the draws keep ApiRequest's value.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Gacha
{
    public sealed class ListRequest() : ApiRequest<GachaList>(ApiPath.GACHA_LIST)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Gacha.Deck
{
    public sealed class ListRequest(GachaDeckRequest body) : ApiRequest<GachaDeckRequest, GachaDeckList>(ApiPath.GACHA_DECK_LIST, body)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Gacha.Button
{
    public sealed class DrawRequest(DrawGachaButtonRequest body)
        : ApiRequest<DrawGachaButtonRequest, GachaButtonResultList>(ApiPath.GACHA_BUTTON_DRAW, body);
}

namespace Orvane.Network.Gacha.StepUpButton
{
    /// <summary>
    /// Has its own body type, but the same result type as the plain button, so both draws can be
    /// shown by the same code.
    /// </summary>
    public sealed class DrawRequest(DrawGachaStepUpButtonRequest body)
        : ApiRequest<DrawGachaStepUpButtonRequest, GachaButtonResultList>(ApiPath.GACHA_STEP_UP_BUTTON_DRAW, body);
}
