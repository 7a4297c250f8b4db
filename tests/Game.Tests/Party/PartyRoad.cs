using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Party;
using Orvane.UI;

namespace Orvane.Tests.Parties;

/// <summary>Steps that the party tests share.</summary>
static class PartyRoad
{
    extension(PlayedGame game)
    {
        public PartyStore Store => game.Get<PartyStore>();

        /// <summary>The first party as the server has stored it.</summary>
        public Model.Api.Party SavedParty => game.Player.Parties.Parties[0];

        public void OpenParties() => game.Drive("tap \"編成\"\ntap partyButton\npane PartyOrganizationPane");

        public void Decide() => game.Drive("tap decideButton\npane PartyOrganizationPane\nframes 30");

        /// <summary>Touches a part of the first member's card.</summary>
        public void TapCard(Func<Member, Component> part) =>
            game.Touch("tap", part(game.Find<PartyOrganization.ScrollRect>().PartyScrollRect.CurrentPage.Content.GetInChildren<Member>()!));

        /// <summary>Taps the first cell of the shown list whose record fits, and returns the record.</summary>
        public TRecord TapCell<TMaster, TRecord>(Func<TRecord, bool> fits)
            where TMaster : class
            where TRecord : class
        {
            game.Drive("frames 3");
            var cell = game.Find<GridScrollView>().AllInChildren<ThumbnailBase<TMaster, TRecord>>().First(one => fits(one.PlayerData!));
            game.Touch("tap", cell);
            return cell.PlayerData!;
        }

        public void Touch(string step, Component target)
        {
            target.Name = $"Target{target.InstanceId}";
            game.Drive($"{step} {target.Name}");
        }
    }

    /// <summary>A member as one comparable value.</summary>
    public static object Values(this PartyMemberRef m) =>
        (m.StyleId, m.WeaponSlot1, m.ArmorSlot1, m.SubArmorSlot1, m.AccessorySlot1, m.InheritedSkillId);
}
