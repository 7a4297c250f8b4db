using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Lists of what the player owns, and locks on equipment.</summary>
static class InventoryCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Read("/player/character/list", call => new CharacterDetails { Characters = call.Player.Figures.Characters });
        endpoints.Read("/player/style/list", call => new StyleDetails { Styles = call.Player.Figures.Styles });
        endpoints.Read("/player/weapon/list", call => new Weapons { Weapons = call.Player.Gear.Weapons });
        endpoints.Read("/player/armor/list", call => new Armors { Armors = call.Player.Gear.Armors });
        endpoints.Read("/player/accessory/list", call => new Accessories { Accessories = call.Player.Gear.Accessories });
        endpoints.Read("/player/formation/list", call => new Formations { Formations = call.Player.Bag.Formations });
        endpoints.Read("/player/item/list", call => new ItemRefs { Items = call.Player.Bag.Items });
        endpoints.Read("/player/equipment/count", PlayerView.EquipmentBag);
        endpoints.Read<InheritableSkillRequest>("/player/skill/inheritable/list", (call, request) =>
            Skills.Inheritable(call, request.StyleId)
        );

        endpoints.Change<LockRequest>("/player/weapon/lock", (call, request) =>
            new Weapons { Weapons = Touch(call.Player.Gear.Weapons, request, piece => piece.Id, piece => piece.Lock = request.Lock) }
        );
        endpoints.Change<LockRequest>("/player/armor/lock", (call, request) =>
            new Armors { Armors = Touch(call.Player.Gear.Armors, request, piece => piece.Id, piece => piece.Lock = request.Lock) }
        );
        endpoints.Change<LockRequest>("/player/accessory/lock", (call, request) =>
            new Accessories
            {
                Accessories = Touch(call.Player.Gear.Accessories, request, piece => piece.Id, piece => piece.Lock = request.Lock),
            }
        );
    }

    static List<T> Touch<T>(List<T> pieces, LockRequest request, Func<T, int> id, Action<T> touch)
    {
        var wanted = request.Ids.ToHashSet();
        var touched = pieces.FindAll(piece => wanted.Contains(id(piece)));
        Refusal.Unless(touched.Count == wanted.Count, "Some of the equipment is not owned.");
        touched.ForEach(touch);
        return touched;
    }
}
