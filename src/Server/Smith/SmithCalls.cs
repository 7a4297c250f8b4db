using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Smith;

/// <summary>The blacksmith's calls.</summary>
static class SmithCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.BLACKSMITH_WEAPON_ENHANCE, (call, request) =>
        {
            var piece = new WeaponPiece(call, request.BaseId);
            var before = piece.Record.Clone();
            Forge.Enhance(call, piece, Forge.Distinct(request.MaterialIds, id => new WeaponPiece(call, id)));
            return new WeaponEnhanceResult { Before = before, After = piece.Record };
        });
        endpoints.Change(ApiPath.BLACKSMITH_ARMOR_ENHANCE, (call, request) =>
        {
            var piece = new ArmorPiece(call, request.BaseId);
            var before = piece.Record.Clone();
            Forge.Enhance(call, piece, Forge.Distinct(request.MaterialIds, id => new ArmorPiece(call, id)));
            return new ArmorEnhanceResult { Before = before, After = piece.Record };
        });
        endpoints.Change(ApiPath.BLACKSMITH_WEAPON_EVOLVE, (call, request) =>
        {
            var piece = new WeaponPiece(call, request.BaseId);
            Forge.Evolve(call, piece, request.TargetId);
            return new WeaponEvolveResult { After = piece.Record };
        });
        endpoints.Change(ApiPath.BLACKSMITH_ARMOR_EVOLVE, (call, request) =>
        {
            var piece = new ArmorPiece(call, request.BaseId);
            Forge.Evolve(call, piece, request.TargetId);
            return new ArmorEvolveResult { After = piece.Record };
        });
        endpoints.Do(ApiPath.BLACKSMITH_SELL, Sell);
        endpoints.Do(ApiPath.BLACKSMITH_SYNTHESIZE, Synthesize);
    }

    static void Sell(Call call, EquipmentSellRequest request)
    {
        var pieces = Forge.Distinct(request.Ids, id => (EquipmentType)request.Type switch
            {
                EquipmentType.Weapon => (Piece)new WeaponPiece(call, id),
                EquipmentType.Armor => new ArmorPiece(call, id),
                EquipmentType.Accessory => new AccessoryPiece(call, id),
                _ => throw new Refusal(Code.Refused, "There is no such equipment."),
            });
        Refusal.Unless(pieces.Count > 0 && pieces.TrueForAll(piece => piece.IsFree), "Some of it is locked or worn.");
        Rewards.Give(call, new Reward(RewardType.GeneralResource, RewardConstant.AURUM_ID, pieces.Sum(piece => piece.Price)));
        pieces.ForEach(piece => piece.Remove());
        call.Did(Deed.Sale, times: pieces.Count);
    }

    static void Synthesize(Call call, SynthesisRequest request)
    {
        var material = call.World.Get<EquipmentMaterial>(request.ItemId);
        var next = call.World.Get<EquipmentMaterial>(request.ItemId + Synthesis.NEXT_STAGE_ID);
        Refusal.Unless(material != null && next != null && request.Count is >= 1 and <= Synthesis.MAX_COUNT, "Nothing can be made of it.");
        int held = Wallet.Held(call, RewardType.EquipmentMaterial, next!.id);
        Refusal.Unless(held + request.Count <= Synthesis.MAX_COUNT, "There is no room for so many.");

        var row = call.World.Row<EquipmentMaterialSynthesis>(Synthesis.RowId(material!.rarity));
        Wallet.Pay(call, RewardType.EquipmentMaterial, material.id, row.required_quantity * request.Count);
        Wallet.Pay(call, Currency.Aurum, row.required_aurum * request.Count);
        Rewards.Give(call, new Reward(RewardType.EquipmentMaterial, next!.id, request.Count));
    }
}
