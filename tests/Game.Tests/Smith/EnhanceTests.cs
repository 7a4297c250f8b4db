/*
 * Drives the smithy's enhancement screens and checks them against the game data. Some tests
 * compare what the cards promise with what the server's Forge makes. Others check which pieces the
 * automatic selection, the material counters and single touches may mark, given locks, worn gear,
 * money and rarity. The rest cover how the list, its order and its scroll position come through
 * refreshes and changes of screen. The usual path is to enter the smithy, choose a base piece with
 * game.Enhance and read the selection it returns; the marks themselves sit on the pieces.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Server.Smith;
using Orvane.Smith;
using Orvane.UI;
using static Orvane.Tests.Smiths.SmithRoad;

namespace Orvane.Tests.Smiths;

public sealed class EnhanceTests
{
    [Fact]
    public void The_preview_is_what_the_server_makes()
    {
        using var game = new PlayedGame("rich");
        game.Drive(TO_SMITH);
        // The fixed seed gives the same pieces and mixes on each run, so a failure can be
        // repeated.
        var random = new Random(19);
        var levels = new HashSet<int>();
        // Even rounds take weapons and odd ones armour, and the rarity moves on every second
        // round: rounds 0 and 1 ask for 2, rounds 6 and 7 for 5, and round 8 starts again at 2.
        for (int round = 0; round < 12; round++)
        {
            bool isArmor = round % 2 == 1;
            var selection = game.Enhance(
                piece => !piece.IsLevelMax && !piece.IsMaterial && (int)piece.Row.rarity == 2 + round / 2 % 4 && random.Next(4) == 0,
                isArmor
            );
            var (piece, card) = (selection.Base, game.Find<SelectScrollParameter>());
            // The base has to be left out, or it could be used up as its own material.
            var candidates = selection
                .Owned.Where(one => one != piece && one.IsFree && one.Kind == piece.Kind && one.Row.rarity <= piece.Row.rarity)
                .ToArray();
            // Each base gets 20 mixes of one to seven materials, as the upper bound of Next is
            // excluded. Clearing first keeps the last mix out of the new cost.
            for (int i = 0; i < 20; i++)
            {
                selection.Clear();
                random.Shuffle(candidates);
                foreach (var material in candidates.Take(random.Next(1, 8)))
                    selection.Toggle(material);

                var (cost, exp, level, values) = EnhanceOnServer(game, selection, isArmor);
                levels.Add(level);
                Assert.Equal(cost, Digits(game.Find<SelectScrollTap>().costText.Value));
                // At level 5 the experience is not compared, only the level and the values.
                if (level < 5)
                    Assert.Equal(exp, selection.Exp);
                // A level that is reached exactly is shown as the one before it, with a full gauge
                // and nothing remaining: landing just on level 3 reads 2, 1 and 0. The server's
                // values are those of level 3, so they are not compared with this card.
                if (level < 5 && exp == piece.ExpOf(level))
                {
                    Assert.Equal(
                        (level - 1, 1f, 0),
                        (Digits(card.afterLevelText.Label.Value), card.gauge.Value, Digits(card.remaining.Label.Value))
                    );
                    continue;
                }
                Assert.Equal(level, Digits(card.afterLevelText.Label.Value));
                Assert.Equal(values, Values(card));
            }
        }
        // Five different levels must have come up, or the mixes would have left some outcomes
        // untried.
        Assert.Equal(5, levels.Count);
    }

    /// <summary>
    /// Reads the numbers in the order of the card's tables and cells. An array compared with them
    /// must keep that order.
    /// </summary>
    static int[] Values(SmithCard card) =>
        [.. card.AllInChildren<SmithComparison>().SelectMany(table => table.cells).Select(cell => Digits(cell.value.Value))];

    /// <summary>Puts the player back afterwards.</summary>
    static (int Cost, int Exp, int Level, int[] Values) EnhanceOnServer(PlayedGame game, EnhanceSelection selection, bool isArmor)
    {
        var before = game.Player;
        List<int> ids = [.. selection.Marked.Select(piece => piece.Id)];
        (int, int, int, int[]) result = default;
        game.ChangePlayer(call =>
        {
            GrowingPiece Piece(int id) => isArmor ? new ArmorPiece(call, id) : new WeaponPiece(call, id);
            var piece = Piece(selection.Base.Id);
            Forge.Enhance(call, piece, ids.ConvertAll(Piece));
            // A missing JutsuPower counts as 0, so a weapon always gives two values. Armour gives
            // its resists, its state resists and then the added values of the base's row.
            int[] values = piece is WeaponPiece { Record: var weapon }
                ? [weapon.WeaponPower, weapon.JutsuPower ?? 0]
                :
                [
                    .. Stats.Resists(((ArmorPiece)piece).Record),
                    .. Stats.StateResists(((ArmorPiece)piece).Record),
                    .. Stats.Added(selection.Base.Row),
                ];
            // The cost is what the player had less what the call has left. It must be taken before
            // the player is put back, as the difference would be 0 afterwards.
            result = (before.Profile.Aurum - call.Player.Profile.Aurum, piece.Exp, piece.Level, values);
            call.Player = before;
        });
        return result;
    }

    [Fact]
    public void Nothing_locked_or_worn_is_picked_among_950_pieces()
    {
        using var game = new PlayedGame("rich", call =>
        {
            FillBag(call);
            // Locks the first nine weapons of material A and unlocks the others. Index comes after
            // Where, so it counts among these weapons and not through the whole bag.
            foreach (
                var unit in call.Player.Gear.Weapons.Where(weapon => weapon.WeaponId == EquipmentConstant.WEAPON_MATERIAL_A_ID).Index()
            )
                unit.Item.Lock = unit.Index < 9;
        });
        game.Drive(TO_SMITH);
        var selection = game.Enhance(piece => piece.Row.rarity == Rarity.Ss && piece.Level == 1 && !piece.IsMaterial);
        // However full the bag is, at most 60 thumbnails may exist, so the list cannot be building
        // one for each piece.
        Assert.InRange(game.Find<EquipmentList>().AllInChildren<WeaponThumbnail>().Count, 1, 60);

        game.Drive("tap AutoSelectButton");
        Assert.All(selection.Marked, piece => Assert.True(piece.IsFree && piece.Stage == 0));
        // The marks are numbered from 1 to 30 without a gap or a double, which also fixes how many
        // are picked.
        Assert.Equal(Enumerable.Range(1, 30), selection.Marked.Select(piece => piece.NumberMarked).Order());

        game.Drive("tap \"強化素材\"");
        // Changing the tab drops the marks, so the material counters start from nothing.
        Assert.Empty(selection.Marked);
        game.Drive("tap MaterialA/maxButton");
        Assert.Equal(3, selection.Marked.Count());
        Assert.All(selection.Marked, piece => Assert.True(piece.IsFree));
        game.Drive("tap AutoSelectButton");
        Assert.All(selection.Marked, piece => Assert.True(piece.IsFree && piece.IsMaterial));
        // The materials picked take the base to level 5, and from there no counter may add
        // another.
        Assert.Equal(5, selection.Base.LevelOf(selection.Exp));
        Assert.All(game.Find<SelectMaterialContent>().materialLists, counter =>
            Assert.False(counter.buttons.plusAndMinusButton.plusButton.Interactable)
        );

        game.Drive("tap \"装備品\"");
        var first = game.TouchWeapon(piece => piece.IsFree && !piece.IsLevelMax);
        var second = game.TouchWeapon(piece => !piece.IsDisabled && !piece.IsMarked);
        game.LockInDetail(first);
        // Touching the piece again after it was locked must not leave it marked. The second piece
        // moves up to number 1, and cost and experience count it alone.
        game.TouchWeapon(piece => piece == first);
        Assert.Equal([second], selection.Marked);
        Assert.Equal(
            (1, selection.Base.CostOf(second), selection.Base.ExpFrom(second)),
            (second.NumberMarked, selection.Cost, selection.Base.SelectedExp)
        );

        game.Drive("change PartyView Freeze\npane PartyTopPane");
        // The list outlives the visit to the smithy, so marks, blocks and warnings must not stay
        // behind on its pieces.
        Assert.DoesNotContain(game.Data.WeaponList, weapon => weapon.IsMarked || weapon.IsDisabled || weapon.WarningMessage != null);
    }

    [Fact]
    public void The_pane_follows_a_list_that_arrives_while_it_is_open()
    {
        using var game = new PlayedGame("rich");
        game.Drive(TO_SMITH);
        int id = game.Enhance(piece => piece.Row.rarity == Rarity.Ss && piece.Level == 1 && !piece.IsMaterial).Base.Id;
        // The weapons are fetched again under the open pane. The selection must keep its base by
        // id, and new marks must land on the pieces now in WeaponList.
        game.Get<Flux.PlayerDataAction>().GetWeapons();
        game.Drive("wait 1\ntap AutoSelectButton");
        Assert.Equal(id, game.Find<SmithEnhanceWeaponSelectPane>().Selection!.Base.Id);
        Assert.Contains(game.Data.WeaponList, weapon => weapon.IsMarked);

        // A base at the top level cannot be enhanced further, so the next fetch has to lead back
        // to the choice of a piece.
        game.ChangePlayer(call => call.Player.Gear.Weapons.Find(weapon => weapon.Id == id)!.Level = EquipmentConstant.MAX_LEVEL);
        game.Get<Flux.PlayerDataAction>().GetWeapons();
        game.Drive("pane SmithEquipmentSelectPane");
    }

    [Fact]
    public void The_aurum_limits_every_way_of_selecting()
    {
        using var game = new PlayedGame("rich");
        game.Drive(TO_SMITH);
        var selection = game.Enhance(piece => piece.Row.rarity == Rarity.Ss && piece.Level == 1 && !piece.IsMaterial);
        var foot = game.Find<SelectScrollTap>();
        // What one unit of the lowest rarity costs for this base; the purses below are measured in
        // it.
        int unitCost = selection.Base.CostOf(selection.Units.MinBy(unit => unit.Row.rarity)!);
        game.Drive("tap \"強化素材\"");
        // If a unit costs 100, a purse of 0 pays for none, 199 for one and 200 for two, so the
        // limit is tried just below the price and exactly on it.
        foreach (var (aurum, units) in new[] { (0, 0), (2 * unitCost - 1, 1), (2 * unitCost, 2) })
        {
            game.Data.PlayerAurum.Value = aurum;
            game.Drive("wait 0.2\ntap AutoSelectButton");
            // The message must be closed before the next round can tap the pane below it.
            if (units == 0)
                game.Drive("see \"オーラムが足りません。\"\ndialog OKDialog\nback\nwait 0.5");
            Assert.Equal((units, units > 0), (selection.Marked.Count(), foot.enhanceButton.Interactable));
        }
        game.Drive("tap MaterialA/resetButton\ntap MaterialA/maxButton");
        Assert.Equal(2 * unitCost, selection.Cost);

        game.Data.PlayerAurum.Value = 1;
        game.Drive("tap \"装備品\"");
        // One touch may mark a piece that 1 aurum cannot pay for. The cost message then shows, the
        // enhance button is shut and the other pieces are blocked until the mark is taken off.
        var piece = game.TouchWeapon(one => one.IsFree);
        Assert.True(foot.costMsg.IsActive && !foot.enhanceButton.Interactable);
        Assert.Equal([piece], selection.Owned.Where(one => !one.IsDisabled));
        game.TouchWeapon(one => one == piece);
        Assert.All(selection.Owned, one => Assert.Equal(!one.IsFree, one.IsDisabled));
    }

    [Fact]
    public void The_automatic_selection_says_why_it_picks_nothing()
    {
        using var game = new PlayedGame("middle", call =>
        {
            // No materials are left and the remaining weapons are locked, so each tab has nothing
            // to pick, for a different reason.
            call.Player.Gear.Weapons.RemoveAll(weapon => call.World.Row<Model.Master.Weapon>(weapon.WeaponId).is_material);
            call.Player.Gear.Weapons.ForEach(weapon => weapon.Lock = true);
        });
        game.Drive(TO_SMITH);
        game.Enhance(piece => !piece.IsLevelMax);
        game.Drive("tap AutoSelectButton\nsee \"ロック中・装備中・進化済み\"\ndialog OKDialog\nback\nwait 0.5");
        game.Drive("tap \"強化素材\"\ntap AutoSelectButton\nsee \"強化素材を持っていません。\"");
    }

    /// <summary>A beginner with a worn sword, a better and a worse one, and two axes that nobody wears.</summary>
    [Fact]
    public void The_automatic_selection_leaves_what_the_player_would_miss()
    {
        using var game = new PlayedGame("new", call =>
        {
            var gear = call.Player.Gear;
            var row = call.World.Row<Model.Master.Weapon>(gear.Weapons[0].WeaponId);
            // Both types are settled before the loop gives anything, because IsUnworn asks for a
            // type of which the bag holds no weapon at all.
            int[] types = [row.weapon_type, call.World.Array<Model.Master.Weapon>().First(one => IsUnworn(one.weapon_type)).weapon_type];
            foreach (int type in types)
            foreach (int power in new[] { 5, 50, 60 })
            {
                Give(call, RewardType.Weapon, call.World.Array<Model.Master.Weapon>().First(one => one.weapon_type == type).id, 1);
                // Relies on Give adding the new weapon at the end of the list.
                gear.Weapons[^1].WeaponPower = power;
            }

            bool IsUnworn(int type) =>
                gear.Weapons.TrueForAll(one => call.World.Row<Model.Master.Weapon>(one.WeaponId).weapon_type != type);
        });
        game.Drive("change SmithView Freeze\npane SmithTopPane");
        game.Get<Flux.PlayerDataAction>().GetWeapons();
        game.Drive("wait 1");
        var selection = game.Enhance(piece => piece.SoftLock);
        game.Drive("tap AutoSelectButton");
        // Of the six weapons given, both of power 5 and one of power 50 are taken. Both of power
        // 60 and the other 50 stay.
        Assert.Equal([5, 5, 50], selection.Marked.Select(piece => ((Model.Api.WeaponDetail)piece).WeaponPower).Order());
    }

    /// <summary>Hard drops nothing below S. The new swords are still weaker than the common one that was raised.</summary>
    [Fact]
    public void The_automatic_selection_takes_rare_pieces_last_and_leaves_the_first_to_raise()
    {
        using var game = new PlayedGame("new", call =>
        {
            var (gear, rows) = (call.Player.Gear, call.World.Array<Model.Master.Weapon>());
            call.Player.Profile.Aurum = 100_000;
            // The bag holds nothing of this type yet, so the weapons given below are its only
            // ones.
            int type = rows.First(row =>
                gear.Weapons.TrueForAll(one => call.World.Row<Model.Master.Weapon>(one.WeaponId).weapon_type != row.weapon_type)
            ).weapon_type;
            // The order matters: the A weapon comes last, so it is the one that [^1] raises to the
            // top level and power 135.
            foreach (var (rarity, count) in new[] { (Rarity.S, 4), (Rarity.B, 1), (Rarity.A, 1) })
                Give(
                    call,
                    RewardType.Weapon,
                    rows.First(row => row.weapon_type == type && row.rarity == rarity && !row.is_material).id,
                    count
                );
            (gear.Weapons[^1].Level, gear.Weapons[^1].WeaponPower) = (EquipmentConstant.MAX_LEVEL, 135);
        });
        game.Drive("change SmithView Freeze\npane SmithTopPane");
        game.Get<Flux.PlayerDataAction>().GetWeapons();
        game.Drive("wait 1");
        var selection = game.Enhance(piece => piece.SoftLock);
        game.Drive("tap AutoSelectButton");
        // The B weapon is marked first, then three of the four S. One S and the raised A stay
        // unmarked.
        Assert.Equal(
            [Rarity.B, Rarity.S, Rarity.S, Rarity.S],
            selection.Marked.OrderBy(piece => piece.NumberMarked).Select(piece => piece.Row.rarity)
        );
    }

    [Fact]
    public void The_automatic_selection_leaves_armour_for_a_whole_party_though_nobody_wears_it_yet()
    {
        using var game = new PlayedGame("new", call =>
        {
            var row = call
                .World.Array<Model.Master.Armor>()
                .First(one => one is { is_material: false, rarity: Rarity.B } && one.armor_type.IsSubArmor());
            Give(call, RewardType.SubArmor, row.id, 7);
        });
        game.Drive("change SmithView Freeze\npane SmithTopPane");
        game.Get<Flux.PlayerDataAction>().GetArmors();
        game.Drive("wait 1");
        var selection = game.Enhance(piece => !piece.SoftLock, isArmor: true);
        game.Drive("tap AutoSelectButton");
        // Seven copies were given and two marks are allowed, so at least five copies stay.
        Assert.Equal(2, selection.Marked.Count());
    }

    [Fact]
    public void The_list_stays_as_it_was_left_until_the_smithy_is_left()
    {
        using var game = new PlayedGame("rich");
        game.Drive($"{TO_SMITH}\ntap strengThenButton\npane SmithEquipmentSelectPane\ndrag Scroll 0 600\nwait 5");
        var list = game.Find<SmithEquipmentSelectWeaponContents>();
        // Reads the list as it stands at each call, while order keeps the ids as they first stood.
        int[] Ids() => [.. list.Records.Select(piece => piece.Id)];
        var (order, way) = (Ids(), list.gridScrollView.Way);
        // The list must really have been scrolled, or finding it unmoved would prove nothing.
        Assert.True(way > 100);

        // The further the list was scrolled, the later a piece must stand in the first order. A
        // way of 376 gives 5 * (2 + 2), so only indexes above 20 are accepted.
        bool IsInSight(Model.Api.IGrowingEquipment one) => !one.IsLevelMax && Array.IndexOf(order, one.Id) > 5 * (2 + way / 188);
        var piece = game.TouchWeapon(IsInSight);
        game.Drive(
            """
            pane SmithEnhanceWeaponSelectPane
            tap "強化素材"
            tap AutoSelectButton
            tap EnhanceButton
            tap yesButton
            dialog SmithEnhanceAnimationDialog
            tap backgroundMask
            tap CloseButton
            pane SmithEquipmentSelectPane
            wait 1
            """
        );
        Assert.Equal(5, game.Data.WeaponList.Find(one => one.Id == piece.Id)!.Level);
        AssertUnmoved();
        game.Drive("back\npane SmithTopPane\ntap strengThenButton\npane SmithEquipmentSelectPane\nwait 1");
        AssertUnmoved();

        // The button lies where the show was tapped away.
        game.Drive("tap SortAndFilterButton\ndialog SortFilterDialog\ntap okButton\npane SmithEquipmentSelectPane\nwait 1");
        AssertUnmoved();

        game.TouchWeapon(IsInSight);
        game.Drive("pane SmithEnhanceWeaponSelectPane");
        // The filter is changed while another pane is open. The list has to notice this on the way
        // back and start from the top.
        var config = EquipmentList.LoadConfig(ShopEquipmentType.Weapon);
        config.FilterConfig.categoryRarity.AddElement(FilterConfig.Rarity.A);
        config.Save();
        game.Drive("back\npane SmithEquipmentSelectPane\nwait 1");
        Assert.Equal(0, list.gridScrollView.Way);

        game.Drive(
            $"back\nchange HomeView Freeze\npane HomeTopPane\n{TO_SMITH}\ntap strengThenButton\npane SmithEquipmentSelectPane\nwait 1"
        );
        // Going home lets the list be ordered anew, and the raised piece falls further back.
        // IndexOf gives -1 for a missing id, so this also fails if the piece is no longer listed.
        Assert.True(Array.IndexOf(order, piece.Id) < Array.IndexOf(Ids(), piece.Id));
        Assert.Equal(0, list.gridScrollView.Way);

        void AssertUnmoved()
        {
            // Materials that were used up are gone from WeaponList. Intersect drops them from the
            // first order and keeps the sequence of the rest.
            Assert.Equal(order.Intersect(game.Data.WeaponList.Select(one => one.Id)), Ids());
            Assert.Equal(way, list.gridScrollView.Way, 1f);
        }
    }

    [Fact]
    public void The_show_ends_on_the_same_card_however_it_is_watched()
    {
        using var game = new PlayedGame("rich");
        game.Drive(TO_SMITH);
        foreach (
            string watching in new[] { "wait 4.2", "tap backgroundMask\nframes 3", "wait 2.8\ntap backgroundMask\nframes 3", "skip 5" }
        )
        {
            // Asking for level 1 keeps out the pieces of earlier rounds, since each of those ended
            // above level 2.
            int id = game.Enhance(piece => piece.Row.rarity == Rarity.A && piece.Level == 1 && !piece.IsMaterial).Base.Id;
            game.Drive(
                $"tap \"強化素材\"\ntap AutoSelectButton\ntap EnhanceButton\ntap yesButton\ndialog SmithEnhanceAnimationDialog\n{watching}"
            );
            var (card, weapon) = (game.Find<SmithComplete>(), game.Player.Gear.Weapons.Find(one => one.Id == id)!);
            // At least two levels are gained, so a card that stopped at the first new level would
            // be caught below.
            Assert.True(weapon.Level > 2);
            Assert.Equal(weapon.Level, Digits(card.afterLevelText.Label.Value));
            Assert.Equal([weapon.WeaponPower, weapon.JutsuPower ?? 0], Values(card));
            game.Drive("tap CloseButton\npane SmithEquipmentSelectPane");
        }
    }
}
