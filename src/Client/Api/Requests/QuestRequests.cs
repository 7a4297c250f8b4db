// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Quest
{
    public sealed class InfoRequest : ApiRequest
    {
        protected override string path => "/quest/info";
        protected override bool withRequestId => false;
    }

    public sealed class CreateRequest : ApiRequest
    {
        protected override string path => "/quest/create";
    }

    public sealed class StatusRequest : ApiRequest
    {
        protected override string path => "/quest/status";
    }

    public sealed class AttackRequest : ApiRequest
    {
        protected override string path => "/quest/attack";
    }

    public sealed class RetireRequest : ApiRequest
    {
        protected override string path => "/quest/retire";
    }

    public sealed class ResumeRequest : ApiRequest
    {
        protected override string path => "/quest/resume";
    }
}

namespace Orvane.Network.Quest.Trial
{
    public sealed class InfoRequest : ApiRequest
    {
        protected override string path => "/quest/trial/info";
    }
}

namespace Orvane.Network.Quest.Daily
{
    public sealed class UnlockRequest : ApiRequest
    {
        protected override string path => "/quest/daily/unlock";
    }
}

namespace Orvane.Network.Quest.Daily.ClearLimit
{
    public sealed class OverflowRequest : ApiRequest
    {
        protected override string path => "/quest/daily/clear_limit/overflow";
    }
}

namespace Orvane.Network.Quest.Story
{
    public sealed class ClearRequest : ApiRequest
    {
        protected override string path => "/quest/story/clear";
    }
}
