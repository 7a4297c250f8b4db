using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Smith;
using Orvane.UI;

namespace Orvane.Tests.Smiths;

/// <summary>Steps and players that the blacksmith's tests share.</summary>
static class SmithRoad
{
    public const string TO_SMITH = "tap \"鍛冶屋\"\npane SmithTopPane";
    public const string TO_SALE = $"{TO_SMITH}\ntap sellButton\npane SmithSellEquipmentSelectPane";
    public const string TO_COMPOSITION = $"{TO_SMITH}\ntap materialComposeButton\npane SmithCompositionTopSelectPane";

    /// <summary>A sword of rarity B, which has two targets of evolution.</summary>
    public const int PLAIN_SWORD = 501_201_100;

    extension(PlayedGame game)
    {
        public PlayerDataStore Data => game.Get<PlayerDataStore>();
        public PaneManager Panes => game.Find<SmithView>().PaneManager!;

        /// <summary>The number in a field of the screen in front.</summary>
        public int Number(string field) => Digits(game.Text(field));

        /// <summary>Opens the enhance pane on the first piece that fits, from anywhere in the smithy.</summary>
        public EnhanceSelection Enhance(Func<IGrowingEquipment, bool> fits, bool isArmor = false)
        {
            game.Panes.ChangePane<SmithTopPane>();
            game.Drive("frames 2\npane SmithTopPane");
            IReadOnlyList<IGrowingEquipment> owned = isArmor ? game.Data.ArmorList : game.Data.WeaponList;
            var argument = new SmithEnhanceArgument { Index = owned.Index().First(one => fits(one.Item)).Index };
            var pane = isArmor ? typeof(SmithEnhanceArmorSelectPane) : typeof(SmithEnhanceWeaponSelectPane);
            game.Panes.ChangePane(new PaneInfo<SmithEnhanceArgument>(pane, argument));
            game.Drive($"pane {pane.Name}\ntap \"装備品\"");
            return isArmor ? game.Find<SmithEnhanceArmorSelectPane>().Selection! : game.Find<SmithEnhanceWeaponSelectPane>().Selection!;
        }

        /// <summary>Touches the first weapon of the shown list that fits.</summary>
        public IGrowingEquipment TouchWeapon(Func<IGrowingEquipment, bool> fits, bool isLongPress = false)
        {
            game.Drive("wait 0.2");
            var cell = game.Find<EquipmentList>().AllInChildren<WeaponThumbnail>().First(one => fits(one.PlayerData!));
            cell.Name = $"Piece{cell.PlayerData!.Id}";
            game.Drive(isLongPress ? $"hold {cell.Name} 0.7" : $"tap {cell.Name}");
            return cell.PlayerData;
        }

        public void LockInDetail(IEquipment piece)
        {
            game.TouchWeapon(one => one == piece, isLongPress: true);
            game.Drive("dialog WeaponDetailDialog\ntap LockButton\nwait 0.5\ntap closeButton\nwait 0.5");
        }
    }

    /// <summary>The number in a text; of "3/5" the first, of "3 → 5" the last.</summary>
    public static int Digits(string text) =>
        int.Parse(string.Concat(text.Split('→')[^1].Split('/')[0].Where(c => char.IsAsciiDigit(c) || c == '-')));

    public static void Give(Call call, RewardType type, int id, int count) => Rewards.Give(call, new Reward(type, id, count));

    /// <summary>Fills the bag to 950 weapons with plain swords, and locks every second plain sword.</summary>
    public static void FillBag(Call call)
    {
        var weapons = call.Player.Gear.Weapons;
        Give(call, RewardType.Weapon, PLAIN_SWORD, 950 - weapons.Count);
        foreach (var (i, weapon) in weapons.Where(weapon => weapon.WeaponId == PLAIN_SWORD).Index())
            weapon.Lock = i % 2 == 0;
    }
}
