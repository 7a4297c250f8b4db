/*
 * Tests training and feeding by comparing what the client shows with what the server holds. Each
 * test starts with Train, which writes a dojo to the server, has the client load it and opens the
 * training pane. Scripts then let time pass or give food by taps and holds. The server's side is
 * read from game.Player, the client's from PlayerDataStore or from the labels on screen.
 */
using Orvane.Dojo;
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.Tests;

/// <summary>The training screen's own count agrees with the server, and food is eaten once.</summary>
public sealed class DojoTrainingTests
{
    /// <summary>
    /// Replaces the whole dojo, so a later call in the same game starts afresh. A count of 0 leaves
    /// the yard empty for the feeding tests. The ids come back in the order of the positions, which
    /// begin at 1, so [0] is the style in the first place.
    /// </summary>
    static List<int> Train(PlayedGame game, int count, int energy, int firstPieceIn = 3600)
    {
        var styles = StyleContainer.Array.DistinctBy(row => row.character_id).Take(count).Select(row => row.id).ToList();
        game.Drive("open DojoTopPane\npane DojoTopPane");
        game.Arrange(player =>
            player.Dojo = new()
            {
                Places = 5,
                Energy = energy,
                Trainings =
                [
                    .. styles.Select(
                        (id, i) =>
                            new Model.Api.Training
                            {
                                StyleId = id,
                                Position = i + 1,
                                RemainingSeconds = firstPieceIn,
                            }
                    ),
                ],
            }
        );
        game.Drive("tap trainingButton\npane TrainingTopPane");
        return styles;
    }

    /// <summary>
    /// The remaining time becomes a point in time, which stays comparable while the clock runs:
    /// 00:10:00 at a client time of 1000 gives 1600.
    /// </summary>
    static (int Energy, double NextPieceAt) Shown(PlayedGame game)
    {
        var pane = game.Find<TrainingTopPane>();
        var time = TimeSpan.Parse(pane.trainingDummys[0].remainTimeText.timeLeft.Label.Value);
        return (DojoPlay.Parse(pane.trainingGauge.energyText.inputStrings[0]), TimeManager.ClientTimeStamp + time.TotalSeconds);
    }

    [Fact]
    public void Hours_of_training_agree_with_the_server_within_a_step()
    {
        using var game = new PlayedGame("rich");
        for (int count = 1; count <= 5; count++)
        {
            int first = Train(game, count, TrainingFormula.MAX_ENERGY)[0];
            int pieces = game.Player.Held(first);
            game.Drive("back\npane DojoTopPane\nwait 5\nclock +3h\ntap trainingButton\ndialog TrainingResultDialog\ntap okButton\nskip 45");
            Assert.True(game.Player.Held(first) > pieces);
            Assert.Equal(game.Player.Held(first), game.Get<PlayerDataStore>().GetQuantity(first));

            // Must be read before the pane is left, for the labels belong to it.
            var shown = Shown(game);
            game.Drive("back\npane DojoTopPane\nwait 0.3");
            var server = game.Player.Dojo;
            // The screen may show more energy than the server has, by at most one drain for this
            // number of styles, but not less.
            Assert.InRange(shown.Energy - server.Energy, 0, TrainingFormula.Drain(count));
            // On the server the next piece is due at LastTrainingAt plus RemainingSeconds; one
            // second either way is allowed.
            Assert.InRange(shown.NextPieceAt - server.LastTrainingAt - server.Trainings[0].RemainingSeconds, -1, 1);
        }
    }

    /// <summary>
    /// The piece is due in 20 seconds. One case waits for it on the training pane, the other lets
    /// 30 seconds pass on the home screen; both go on to the style list without confirming a
    /// result.
    /// </summary>
    [Theory]
    [InlineData("see \"訓練完了！\"\nback")]
    [InlineData("change HomeView Freeze force\npane HomeTopPane\nclock +30s\ntap \"道場\"")]
    public void A_piece_can_be_spent_before_its_result_was_shown(string wayToHall)
    {
        using var game = new PlayedGame("rich");
        int style = Train(game, 1, 1000, firstPieceIn: 20)[0];
        int before = game.Player.Held(style);
        game.Drive($"{wayToHall}\npane DojoTopPane\ntap limitBreakButton\npane DojoStyleListPane");
        Assert.Equal(before + 1, game.Get<PlayerDataStore>().GetQuantity(style));
    }

    [Fact]
    public void Food_that_is_sent_after_the_yard_was_left_leaves_the_stock()
    {
        using var game = new PlayedGame("rich");
        int food = FoodContainer.Array[0].id;
        Train(game, 0, energy: 0);
        int before = game.Player.Held(food);
        game.Drive(
            "tap supplyButton\ndialog EnergySupplyTopDialog\ntap Food0/foodButton\nchange HomeView Freeze force\nview HomeView\nwait 2"
        );
        // The view changes right after the tap, so the feeding has to reach the server although
        // its dialog is gone, and the client's own stock must follow.
        Assert.Equal((before - 1, before - 1), (game.Player.Held(food), game.Get<PlayerDataStore>().GetQuantity(food)));
    }

    [Theory, InlineData(1, 5, 0), InlineData(4, 18, 4)] // Four take 14, so a rest stays.
    public void An_empty_pool_leads_to_feeding_which_sends_each_piece_once(int styles, int energy, int rest)
    {
        using var game = new PlayedGame("rich");
        Train(game, styles, energy);
        game.Drive(
            """
            dialog TrainingResultDialog
            tap okButton
            dialog TrainingResultEnergyShortageDialog
            tap confirmButton
            dialog EnergySupplyTopDialog
            hold Food0/foodButton 0.6
            hold Food1/foodButton 0.4
            """
        );
        var foods = FoodContainer.Array[..2];
        // Taken after the holds, yet more than one piece of each food is expected to leave the
        // server's stock between here and the reading after the dialog has closed.
        var before = game.Player;
        int[] shown =
        [
            .. game.Find<EnergySupplyTopDialog>().energySupplyFood[..2].Select(food => int.Parse(food.foodStock.inputStrings[0])),
        ];
        game.Drive("back\nwait 1.5");

        var after = game.Player;
        int[] eaten = [.. foods.Select(food => before.Held(food.id) - after.Held(food.id))];
        Assert.All(eaten, pieces => Assert.True(pieces > 1));
        Assert.Equal(shown, foods.Select(food => after.Held(food.id)));
        // The rest in the pool must survive the feeding: 18 less 14 leaves 4, to which each piece
        // adds the value of its food.
        Assert.Equal(rest + eaten[0] * foods[0].value + eaten[1] * foods[1].value, after.Dojo.Energy);
    }

    [Fact]
    public void Results_that_come_behind_a_dialog_are_told_as_one_when_it_has_closed()
    {
        using var game = new PlayedGame("rich");
        // This energy lasts one style 6000 seconds, the 01:40:00 told below. The first absence
        // uses 4000 of them and the second finds only 2000 left, so the one dialog must give the
        // sum of both.
        Train(game, 1, energy: 3000, firstPieceIn: 3600);
        game.Drive(
            """
            tap supplyButton
            dialog EnergySupplyTopDialog
            minimise 4000
            wait 1
            minimise 4000
            wait 1
            dialog EnergySupplyTopDialog
            tap closeButton
            dialog TrainingResultDialog
            same consumedEnergy 3,000
            same trainingTime 01:40:00
            unseen noneText
            tap okButton
            dialog TrainingResultEnergyShortageDialog
            minimise 60
            wait 1
            tap "やめる"
            wait 1
            pane TrainingTopPane
            """
        );
    }

    [Fact]
    public void A_hold_into_a_full_pool_asks_once()
    {
        using var game = new PlayedGame("rich");
        var food = FoodContainer.Array[0];
        // One piece lifts the energy to one below the maximum, so the second is the one that
        // overflows and brings the question. After the yes it is cut at the maximum, two pieces
        // are gone, and the later hold may take no more.
        Train(game, 0, TrainingFormula.MAX_ENERGY - food.value - 1);
        int before = game.Player.Held(food.id);
        game.Drive(
            """
            tap supplyButton
            dialog EnergySupplyTopDialog
            hold Food0/foodButton 2
            dialog YesNoDialog
            tap yesButton
            dialog OKDialog
            back
            wait 1
            dialog EnergySupplyTopDialog 1
            hold Food0/foodButton 2
            back
            wait 1
            dialog EnergySupplyTopDialog 1
            """
        );
        Assert.Equal((before - 2, TrainingFormula.MAX_ENERGY), (game.Player.Held(food.id), game.Player.Dojo.Energy));
        Assert.Equal($"{before - 2}", game.Find<EnergySupplyTopDialog>().energySupplyFood[0].foodStock.inputStrings[0]);
    }
}
