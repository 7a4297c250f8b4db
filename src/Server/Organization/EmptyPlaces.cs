using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Organization;

/// <summary>The places for sub armour and accessories. All begin without, and few players think of them when they find the first.</summary>
static class EmptyPlaces
{
    public static int Filled(IEnumerable<PartyMemberRef> members) =>
        members.Sum(member => (member.SubArmorSlot1 == null ? 0 : 1) + (member.AccessorySlot1 == null ? 0 : 1));

    /// <summary>Whether a member of the present party goes without something that lies unused.</summary>
    public static bool CanBeFilled(Call call)
    {
        var (gear, members) = (call.Player.Gear, PartyCalls.Current(call).Members);
        return CanFill(
                members.ConvertAll(member => member.SubArmorSlot1),
                gear.Armors.Where(armor => !PlayerView.IsMain(call, armor) && !call.World.Row<Armor>(armor.ArmorId).is_material)
                    .Select(armor => armor.Id)
            ) || CanFill(members.ConvertAll(member => member.AccessorySlot1), gear.Accessories.Select(accessory => accessory.Id));
    }

    static bool CanFill(List<int?> places, IEnumerable<int> pieces) =>
        places.Contains(null) && pieces.Any(piece => !places.Contains(piece));
}
