/*
 * Registers read calls that hand out the player's lists, and change calls that lock or unlock
 * equipment. The three lock calls differ only in the list they pass to Touch, which checks the
 * whole request before it changes a piece. Each answers with the touched pieces alone, not with
 * the full list.
 */
using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Lists of what the player owns, and locks on equipment.</summary>
static class InventoryCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Read(ApiPath.PLAYER_CHARACTER_LIST, call => new CharacterDetails { Characters = call.Player.Figures.Characters });
        endpoints.Read(ApiPath.PLAYER_STYLE_LIST, call => new StyleDetails { Styles = call.Player.Figures.Styles });
        endpoints.Read(ApiPath.PLAYER_WEAPON_LIST, call => new Weapons { Weapons = call.Player.Gear.Weapons });
        endpoints.Read(ApiPath.PLAYER_ARMOR_LIST, call => new Armors { Armors = call.Player.Gear.Armors });
        endpoints.Read(ApiPath.PLAYER_ACCESSORY_LIST, call => new Accessories { Accessories = call.Player.Gear.Accessories });
        endpoints.Read(ApiPath.PLAYER_FORMATION_LIST, call => new Formations { Formations = call.Player.Bag.Formations });
        endpoints.Read(ApiPath.PLAYER_ITEM_LIST, call => new ItemRefs { Items = call.Player.Bag.Items });
        endpoints.Read(ApiPath.PLAYER_EQUIPMENT_COUNT, PlayerView.EquipmentBag);
        endpoints.Read(ApiPath.PLAYER_SKILL_INHERITABLE_LIST, (call, request) => Skills.Inheritable(call, request.StyleId));

        endpoints.Change(ApiPath.PLAYER_WEAPON_LOCK, (call, request) =>
            new Weapons { Weapons = Touch(call.Player.Gear.Weapons, request, piece => piece.Id, piece => piece.Lock = request.Lock) }
        );
        endpoints.Change(ApiPath.PLAYER_ARMOR_LOCK, (call, request) =>
            new Armors { Armors = Touch(call.Player.Gear.Armors, request, piece => piece.Id, piece => piece.Lock = request.Lock) }
        );
        endpoints.Change(ApiPath.PLAYER_ACCESSORY_LOCK, (call, request) =>
            new Accessories
            {
                Accessories = Touch(call.Player.Gear.Accessories, request, piece => piece.Id, piece => piece.Lock = request.Lock),
            }
        );
    }

    /// <summary>
    /// Applies one change to the pieces that the request names and returns them in the order of the
    /// player's list. The id function is needed because T has no common base that offers an Id.
    /// </summary>
    static List<T> Touch<T>(List<T> pieces, LockRequest request, Func<T, int> id, Action<T> touch)
    {
        // The set drops repeated ids, so that the counts can be compared. Ids 5, 5 and 7 make 2
        // wanted; a player who owns only 5 has 1 match and is refused before any lock changes. An
        // empty request passes and returns an empty list.
        var wanted = request.Ids.ToHashSet();
        var touched = pieces.FindAll(piece => wanted.Contains(id(piece)));
        Refusal.Unless(touched.Count == wanted.Count, "Some of the equipment is not owned.");
        touched.ForEach(touch);
        return touched;
    }
}
