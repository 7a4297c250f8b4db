using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Player
{
    public sealed class LinkRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_LINK;
    }

    public sealed class CreateRequest : ApiRequest
    {
        public CreateRequest(PlayerCreateRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_CREATE;
    }

    public sealed class LoginRequest : ApiRequest
    {
        public LoginRequest(PlayerLoginRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_LOGIN;
    }

    public sealed class SummaryRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_SUMMARY;
    }

    public sealed class InfoRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_INFO;
        protected override bool withRequestId => false;
    }

    public sealed class DetailRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_DETAIL;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Nickname
{
    public sealed class UpdateRequest : ApiRequest
    {
        public UpdateRequest(PlayerNickName body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_NICKNAME_UPDATE;
    }
}

namespace Orvane.Network.Player.Comment
{
    public sealed class UpdateRequest : ApiRequest
    {
        public UpdateRequest(CommentRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_COMMENT_UPDATE;
    }
}

namespace Orvane.Network.Player.Favorite
{
    public sealed class UpdateRequest : ApiRequest
    {
        public UpdateRequest(FavoriteRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_FAVORITE_UPDATE;
    }
}

namespace Orvane.Network.Player.Character
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_CHARACTER_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Style
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_STYLE_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Weapon
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_WEAPON_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest : ApiRequest
    {
        public LockRequest(Model.Api.LockRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_WEAPON_LOCK;
    }
}

namespace Orvane.Network.Player.Armor
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_ARMOR_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest : ApiRequest
    {
        public LockRequest(Model.Api.LockRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_ARMOR_LOCK;
    }
}

namespace Orvane.Network.Player.Accessory
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_ACCESSORY_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest : ApiRequest
    {
        public LockRequest(Model.Api.LockRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_ACCESSORY_LOCK;
    }
}

namespace Orvane.Network.Player.Formation
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_FORMATION_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Item
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_ITEM_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Equipment
{
    public sealed class CountRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_EQUIPMENT_COUNT;
    }
}

namespace Orvane.Network.Player.Skill.Inheritable
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(InheritableSkillRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_SKILL_INHERITABLE_LIST;
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Style.Episode
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_STYLE_EPISODE_LIST;
    }

    public sealed class ClearRequest : ApiRequest
    {
        public ClearRequest(StyleEpisodeRequest body) => AddBody(body);

        protected override string path => ApiPath.PLAYER_STYLE_EPISODE_CLEAR;
    }
}

namespace Orvane.Network.Player.Billing
{
    public sealed class MonthlyRequest : ApiRequest
    {
        protected override string path => ApiPath.PLAYER_BILLING_MONTHLY;
    }
}
