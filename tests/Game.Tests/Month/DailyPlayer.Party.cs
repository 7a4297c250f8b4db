/*
 * Draws new styles and improves the party with them. ImproveParty finds the weakest member,
 * replaces that style, equips the same place and then a random one, and compares the saved party
 * with the client's while the party screens are still open. PieceOf and PowerOf turn a thumbnail
 * into its record and its combat power; the smith's errands rank their pieces with them too.
 */
using Orvane.Flux;
using Orvane.Gacha;
using Orvane.Model.Api;
using Orvane.Party;
using Orvane.Play;
using Orvane.Tests.Parties;
using Orvane.UI;

namespace Orvane.Tests.Month;

// Getting styles, and putting the strongest into the party.
partial class DailyPlayer
{
    /// <summary>Leafs through the pages from any of the first ones, and draws once: with a button that the player can pay for.</summary>
    void Draw()
    {
        Visit<GachaTopPane>("\"ガチャ\"");
        int pages = Context.For(Front.View!.GameObject).Resolve<GachaStore>().GachaList!.Gachas.Count;
        // Next excludes its upper bound: with five pages the first one to draw from is page 0, 1
        // or 2.
        int first = random.Next(pages / 2 + 1);
        for (int page = 0; page < pages; page++)
        {
            if (page > 0)
                hands.Tap("arrowR");
            game.Drive("wait 0.6");
            // Any stops at the first draw that succeeds, so one visit draws once at most. The
            // buttons are tried from the last to the first, and if none can be paid for, the next
            // page follows.
            if (page >= first && Hands.InReach<Gacha.GachaButtonBase>().Where(one => one.Button.Interactable).Reverse().Any(TryToDraw))
                return;
        }
    }

    bool TryToDraw(Gacha.GachaButtonBase button)
    {
        hands.Tap(button);
        // The kind of dialog tells whether the draw can be paid for. This is kept in a variable,
        // because the dialog is gone when the wait below asks again.
        bool canPay = Front.Dialog is GachaJewelConfirmDialog or GachaTicketConfirmDialog or GachaPaidJewelConfirmDialog;
        if (canPay)
            Do("draw", "yesButton");
        hands.GoOn(() => canPay ? Hands.Frontmost is GachaResultPane { IsAllShown: true } : Front.Dialog == null);
        return canPay;
    }

    void ImproveParty()
    {
        Visit<PartyTopPane>("\"編成\"");
        hands.Tap("partyButton");
        hands.Await<PartyOrganizationPane>();
        // Index pairs each member with its place, and the place is what Card needs to find the
        // member on the screen.
        int weakest = game.Store.CurrentParty!.Members.Index().MinBy(member => member.Item.StyledCharacter.CombatPower).Index;
        ReplaceMember(weakest);
        Equip(weakest);
        Equip(random.Next(game.Store.CurrentParty!.Members.Count));
        AccountCheck.AssertParty(game);
    }

    /// <summary>
    /// Looked up at each use on the page now shown. The place in the party must match the order of
    /// the cards there.
    /// </summary>
    Member Card(int place) =>
        game.Find<PartyOrganization.ScrollRect>().PartyScrollRect.CurrentPage.Content.AllInChildren<Member>().ElementAt(place);

    void ReplaceMember(int place)
    {
        int Power(StyleThumbnail cell) => Data.GetStyledCharacter(cell.PlayerData!).CombatPower;
        hands.Tap(Card(place).Style.ChangeButton);
        hands.Await<PartyStylePane>();
        // Styles already in the party are left out, so nobody is drawn from another place.
        var best = Hands.InReach<StyleThumbnail>().Where(cell => cell.PlayerData is { IsOrganized: false, IsDisabled: false }).MaxBy(Power);
        if (best is { PlayerData.IsSelected: false })
        {
            diary.Count("new member", best.PlayerData.StyleId);
            hands.Tap(best);
        }
        // Confirmed even when nothing was tapped, since this is the way back to the party.
        hands.Confirm("decideButton");
        hands.Await<PartyOrganizationPane>();
    }

    /// <summary>The best piece in sight that nobody else wears, for each slot.</summary>
    void Equip(int place)
    {
        hands.Tap(Card(place).equipment.changeButton);
        foreach (var tab in hands.Await<PartyEquipmentPane>().buttons)
        {
            // A tab that takes no tap is not skipped: the pieces then in sight are searched all
            // the same.
            if (tab.button.Interactable)
                hands.Tap(tab.button);
            var cells = game.Find<EquipmentSlot>().AllInChildren<ThumbnailBase>().Where(cell => Finder.Reach(cell.GameObject) != null);
            var best = cells
                .Where(cell => PieceOf(cell) is Model.IEquippable { IsEquippedByOther: false })
                .MaxBy(cell => PowerOf(PieceOf(cell)));
            // If the best piece is already worn here, the slot stays as it is.
            if (best == null || PieceOf(best) is Model.IEquippable { IsEquippedByOwn: true })
                continue;
            diary.Count("equipment");
            hands.Tap(best);
        }
        hands.Confirm("decideButton");
        hands.Await<PartyOrganizationPane>();
    }

    /// <summary>
    /// Null for other kinds of thumbnail. The type patterns of the callers don't match null, so
    /// such cells drop out.
    /// </summary>
    static object? PieceOf(ThumbnailBase cell) =>
        cell switch
        {
            WeaponThumbnail weapon => weapon.PlayerData,
            ArmorThumbnail armor => armor.PlayerData,
            AccessoryThumbnail accessory => accessory.PlayerData,
            _ => null,
        };

    /// <summary>
    /// A piece that the client's store doesn't know counts as 0, and so ranks as the weakest.
    /// </summary>
    int PowerOf(object? piece) =>
        piece switch
        {
            WeaponDetail weapon => Data.GetWeapon(weapon.Id)?.CombatPower,
            ArmorDetail armor => Data.GetArmor(armor.Id)?.CombatPower,
            AccessoryRef accessory => Data.GetAccessory(accessory.Id)?.CombatPower,
            _ => null,
        } ?? 0;
}
