using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Dojo;

/// <summary>The price of so many limit breaks of a style, beside what the player holds.</summary>
sealed class LimitBreakOffer
{
    public LimitBreakOffer(PlayerDataStore player, StyleDetail style, int count)
    {
        var rarity = StyleContainer.Get(style.StyleId)!.rarity;
        GeneralPieceId = DojoFormula.GeneralPiece(rarity);
        OwnPiecesHeld = player.GetQuantity(style.StyleId);
        GeneralPiecesHeld = player.GetQuantity(GeneralPieceId);
        Price = DojoFormula.LimitBreak(style.MaxLevel, count, rarity, OwnPiecesHeld, id => LimitBreakCostContainer.Get(id)!);
        HasAurum = player.PlayerAurum.Value >= Price.Aurum;
    }

    public LimitBreakPrice Price { get; }

    /// <summary>0 for rarities without a general piece.</summary>
    public int GeneralPieceId { get; }
    public int OwnPiecesHeld { get; }
    public int GeneralPiecesHeld { get; }
    public bool HasAurum { get; }
    public bool HasPieces => GeneralPiecesHeld >= Price.GeneralPieces;
    public bool IsAffordable => HasPieces && HasAurum;
}
