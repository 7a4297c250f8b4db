using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Gacha
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.GACHA_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Gacha.Deck
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(GachaDeckRequest body) => AddBody(body);

        protected override string path => ApiPath.GACHA_DECK_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Gacha.Button
{
    public sealed class DrawRequest : ApiRequest
    {
        public DrawRequest(DrawGachaButtonRequest body) => AddBody(body);

        protected override string path => ApiPath.GACHA_BUTTON_DRAW;
    }
}

namespace Orvane.Network.Gacha.StepUpButton
{
    public sealed class DrawRequest : ApiRequest
    {
        public DrawRequest(DrawGachaStepUpButtonRequest body) => AddBody(body);

        protected override string path => ApiPath.GACHA_STEP_UP_BUTTON_DRAW;
    }
}
