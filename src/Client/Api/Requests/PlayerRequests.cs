// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Player
{
    public sealed class LinkRequest : ApiRequest
    {
        protected override string path => "/player/link";
    }

    public sealed class CreateRequest : ApiRequest
    {
        protected override string path => "/player/create";
    }

    public sealed class LoginRequest : ApiRequest
    {
        protected override string path => "/player/login";
    }

    public sealed class SummaryRequest : ApiRequest
    {
        protected override string path => "/player/summary";
    }

    public sealed class InfoRequest : ApiRequest
    {
        protected override string path => "/player/info";
        protected override bool withRequestId => false;
    }

    public sealed class DetailRequest : ApiRequest
    {
        protected override string path => "/player/detail";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Nickname
{
    public sealed class UpdateRequest : ApiRequest
    {
        protected override string path => "/player/nickname/update";
    }
}

namespace Orvane.Network.Player.Comment
{
    public sealed class UpdateRequest : ApiRequest
    {
        protected override string path => "/player/comment/update";
    }
}

namespace Orvane.Network.Player.Favorite
{
    public sealed class UpdateRequest : ApiRequest
    {
        protected override string path => "/player/favorite/update";
    }
}

namespace Orvane.Network.Player.Character
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/character/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Style
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/style/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Weapon
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/weapon/list";
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest : ApiRequest
    {
        protected override string path => "/player/weapon/lock";
    }
}

namespace Orvane.Network.Player.Armor
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/armor/list";
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest : ApiRequest
    {
        protected override string path => "/player/armor/lock";
    }
}

namespace Orvane.Network.Player.Accessory
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/accessory/list";
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest : ApiRequest
    {
        protected override string path => "/player/accessory/lock";
    }
}

namespace Orvane.Network.Player.Formation
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/formation/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Item
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/item/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Equipment
{
    public sealed class CountRequest : ApiRequest
    {
        protected override string path => "/player/equipment/count";
    }
}

namespace Orvane.Network.Player.Skill.Inheritable
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/skill/inheritable/list";
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Style.Episode
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/player/style/episode/list";
    }

    public sealed class ClearRequest : ApiRequest
    {
        protected override string path => "/player/style/episode/clear";
    }
}

namespace Orvane.Network.Player.Billing
{
    public sealed class MonthlyRequest : ApiRequest
    {
        protected override string path => "/player/billing/monthly";
    }
}
