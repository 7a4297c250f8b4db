/*
 * Defines the calls about the player: account, profile, possessions, style episodes and billing.
 * Each class only joins a path to its body and result types. Many share the names ListRequest,
 * UpdateRequest or LockRequest, so the namespace tells them apart. Most of the calls that only
 * fetch data turn withRequestId off; those that change something keep ApiRequest's value.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Player
{
    /// <summary>
    /// Not one of the link requests for outside accounts: it has no body and adds no headers of its
    /// own.
    /// </summary>
    public sealed class LinkRequest() : ApiRequest<EmptyJSON>(ApiPath.PLAYER_LINK);

    public sealed class CreateRequest(PlayerCreateRequest body)
        : ApiRequest<PlayerCreateRequest, PlayerCreateResult>(ApiPath.PLAYER_CREATE, body);

    public sealed class LoginRequest(PlayerLoginRequest body) : ApiRequest<PlayerLoginRequest, EmptyJSON>(ApiPath.PLAYER_LOGIN, body);

    /// <summary>
    /// Keeps ApiRequest's withRequestId, unlike InfoRequest and DetailRequest below.
    /// </summary>
    public sealed class SummaryRequest() : ApiRequest<PlayerSummary>(ApiPath.PLAYER_SUMMARY);

    public sealed class InfoRequest() : ApiRequest<PlayerStatus>(ApiPath.PLAYER_INFO)
    {
        protected override bool withRequestId => false;
    }

    public sealed class DetailRequest() : ApiRequest<PlayerDetailResult>(ApiPath.PLAYER_DETAIL)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Nickname
{
    /// <summary>
    /// The answer is empty, so a caller that shows the new name has to take it from the body it
    /// sent.
    /// </summary>
    public sealed class UpdateRequest(PlayerNickName body) : ApiRequest<PlayerNickName, EmptyJSON>(ApiPath.PLAYER_NICKNAME_UPDATE, body);
}

namespace Orvane.Network.Player.Comment
{
    public sealed class UpdateRequest(CommentRequest body) : ApiRequest<CommentRequest, EmptyJSON>(ApiPath.PLAYER_COMMENT_UPDATE, body);
}

namespace Orvane.Network.Player.Favorite
{
    public sealed class UpdateRequest(FavoriteRequest body) : ApiRequest<FavoriteRequest, EmptyJSON>(ApiPath.PLAYER_FAVORITE_UPDATE, body);
}

namespace Orvane.Network.Player.Character
{
    public sealed class ListRequest() : ApiRequest<CharacterDetails>(ApiPath.PLAYER_CHARACTER_LIST)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Style
{
    public sealed class ListRequest() : ApiRequest<StyleDetails>(ApiPath.PLAYER_STYLE_LIST)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Weapon
{
    public sealed class ListRequest() : ApiRequest<Weapons>(ApiPath.PLAYER_WEAPON_LIST)
    {
        protected override bool withRequestId => false;
    }

    /// <summary>
    /// The body type is qualified because plain LockRequest would mean this class itself. The
    /// answer has the same type as the weapon list's.
    /// </summary>
    public sealed class LockRequest(Model.Api.LockRequest body)
        : ApiRequest<Model.Api.LockRequest, Weapons>(ApiPath.PLAYER_WEAPON_LOCK, body);
}

namespace Orvane.Network.Player.Armor
{
    public sealed class ListRequest() : ApiRequest<Armors>(ApiPath.PLAYER_ARMOR_LIST)
    {
        protected override bool withRequestId => false;
    }

    /// <summary>
    /// Takes the same body type as the weapon and accessory locks, so the compiler can't tell if an
    /// id of the wrong kind is put in.
    /// </summary>
    public sealed class LockRequest(Model.Api.LockRequest body)
        : ApiRequest<Model.Api.LockRequest, Armors>(ApiPath.PLAYER_ARMOR_LOCK, body);
}

namespace Orvane.Network.Player.Accessory
{
    public sealed class ListRequest() : ApiRequest<Accessories>(ApiPath.PLAYER_ACCESSORY_LIST)
    {
        protected override bool withRequestId => false;
    }

    public sealed class LockRequest(Model.Api.LockRequest body)
        : ApiRequest<Model.Api.LockRequest, Accessories>(ApiPath.PLAYER_ACCESSORY_LOCK, body);
}

namespace Orvane.Network.Player.Formation
{
    public sealed class ListRequest() : ApiRequest<Formations>(ApiPath.PLAYER_FORMATION_LIST)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Item
{
    public sealed class ListRequest() : ApiRequest<ItemRefs>(ApiPath.PLAYER_ITEM_LIST)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Equipment
{
    /// <summary>
    /// Has a class of its own result type, EquipmentBag, and keeps ApiRequest's withRequestId,
    /// unlike the equipment lists above.
    /// </summary>
    public sealed class CountRequest() : ApiRequest<EquipmentBag>(ApiPath.PLAYER_EQUIPMENT_COUNT);
}

namespace Orvane.Network.Player.Skill.Inheritable
{
    /// <summary>
    /// Unlike the other lists here, this one needs a body.
    /// </summary>
    public sealed class ListRequest(InheritableSkillRequest body)
        : ApiRequest<InheritableSkillRequest, SkillRefs>(ApiPath.PLAYER_SKILL_INHERITABLE_LIST, body)
    {
        protected override bool withRequestId => false;
    }
}

namespace Orvane.Network.Player.Style.Episode
{
    /// <summary>
    /// Keeps ApiRequest's withRequestId, although the other ListRequest classes in these namespaces
    /// turn it off.
    /// </summary>
    public sealed class ListRequest() : ApiRequest<StyleEpisodeList>(ApiPath.PLAYER_STYLE_EPISODE_LIST);

    public sealed class ClearRequest(StyleEpisodeRequest body)
        : ApiRequest<StyleEpisodeRequest, StyleEpisodeResult>(ApiPath.PLAYER_STYLE_EPISODE_CLEAR, body);
}

namespace Orvane.Network.Player.Billing
{
    public sealed class MonthlyRequest() : ApiRequest<MonthlyBillingResult>(ApiPath.PLAYER_BILLING_MONTHLY);
}
