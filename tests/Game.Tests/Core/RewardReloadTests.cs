using Orvane.Dojo;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Server.Players;
using Orvane.Tests.Month;
using Orvane.UI;
using Reward = Orvane.Model.Api.Reward;

namespace Orvane.Tests;

/// <summary>The rows may let a story or an expedition give any kind of reward; the client then holds what the server holds.</summary>
public class RewardReloadTests
{
    [Theory]
    [InlineData(nameof(FirstClearDialog))]
    [InlineData(nameof(ExpeditionResultDialog))]
    public void Equipment_its_count_and_the_pieces_of_a_duplicate_style_are_loaded(string dialog)
    {
        using var game = new PlayedGame("middle");
        List<Reward> rewards =
        [
            new(RewardType.Weapon, WeaponContainer.Array[0].id, 1),
            new(RewardType.Accessory, AccessoryContainer.Array[0].id, 1),
            new(RewardType.Style, game.Player.Figures.Styles[0].StyleId, 1),
        ];
        int weapons = game.Player.Gear.Weapons.Count;
        game.ChangePlayer(call => Rewards.Give(call, rewards));

        var dialogs = game.Get<DialogManager>();
        if (dialog == nameof(FirstClearDialog))
            dialogs.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(new() { rewards = rewards, isDrama = true });
        else
            dialogs.OpenDialog<ExpeditionResultDialog, ExpeditionResultDialog.Argument>(
                new(new() { ExpeditionId = ExpeditionContainer.Array[0].id }, new() { CharacterGrowths = [], Rewards = rewards })
            );
        game.Drive($"dialog {dialog}\nback\nwait 3");

        AccountCheck.AssertAll(game);
        Assert.Equal(weapons + 1, game.Get<PlayerDataStore>().EquipmentBag!.WeaponCount);
    }
}
