// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Gacha
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/gacha/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Gacha.Deck
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/gacha/deck/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Gacha.Button
{
    public sealed class DrawRequest : ApiRequest
    {
        protected override string path => "/gacha/button/draw";
    }
}

namespace Orvane.Network.Gacha.StepUpButton
{
    public sealed class DrawRequest : ApiRequest
    {
        protected override string path => "/gacha/step_up_button/draw";
    }
}
