/*
 * Plays enhancement, limit break and awakening in the dojo and compares the amounts on screen with
 * the change in game.Player. A test usually sets the player's record with Arrange, opens the pane
 * with OpenOn, runs a script and then reads the record again, so the arranging has to come before
 * the opening. Holding the enhance button raises levels for as long as it lasts, which is why many
 * tests turn on how a hold ends. The last two tests cover sounds after a show is cut short and the
 * final master level.
 */
using System.Text.RegularExpressions;
using Orvane.Dojo;
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Tests;

/// <summary>What enhancement, limit break and awakening show is what the server does.</summary>
public sealed class DojoGrowthTests
{
    /// <summary>
    /// Experience in the table is a running total, so the cost of going from one level to another
    /// is the difference of two calls. A level outside the table throws.
    /// </summary>
    static int ExpAt(int level, Rarity rarity) => Levels.Exp(StyleExpTableContainer.Get(level)!, rarity);

    /// <summary>
    /// The pool of experience belongs to the character and not to the style, so it is set on the
    /// character's record. Both are written before the pane opens.
    /// </summary>
    static void OpenEnhance(PlayedGame game, Model.Master.Style row, int level, int maxLevel, int pool)
    {
        game.Arrange(player =>
        {
            (player.Style(row.id)!.Level, player.Style(row.id)!.MaxLevel) = (level, maxLevel);
            player.Character(row.character_id)!.TotalStyleExp = pool;
        });
        game.OpenOn<StyleEnhancePane, StyleEnhancePane.Argument>(row.id, new(0));
    }

    [Fact]
    public void A_hold_asks_once_for_the_levels_that_it_showed()
    {
        using var game = new PlayedGame("rich");
        var row = StyleContainer.Array[0];
        // Looked up at each use, because every case opens the pane again.
        var pane = () => game.Find<StyleEnhancePane>();
        // Moves the pointer off the button without letting go.
        Action leave = () => Display.Window.Input.RecordMove(new(360, 640));
        Action pause = () =>
        {
            FrameLoop.Pause(true);
            FrameLoop.Pause(false);
        };
        // One pointer can't hold the button and drag the pages, so the drag is told to the pager as a second finger's would be.
        Action drag = () => ((IBeginPageDragHandler)pane().scrollRect).OnBeginPageDrag();
        Action nothing = () => { };
        // Lets go a little after the level has changed. The ring is slow again at that point, so
        // 0.25 seconds must not bring another level.
        Action letGoLate = () =>
        {
            game.Drive("wait 0.25");
            game.Release();
        };
        (int Level, int Max, int Pool, int Gain, Action End)[] cases =
        [
            (1, 30, 999_999, 1, game.Release),
            (1, 30, 999_999, 7, game.Release),
            // Level 10 unlocks something, and the ring is slow again.
            (1, 30, 999_999, 9, letGoLate),
            (1, 30, 999_999, 2, leave),
            (1, 30, 999_999, 2, pause),
            (1, 30, 999_999, 2, drag),
            (1, 30, 999_999, 29, nothing),
            (20, 30, ExpAt(21, row.rarity) - ExpAt(20, row.rarity), 1, nothing),
            (48, 50, 999_999, 2, nothing),
        ];
        // Gain is the number of levels shown at the moment when End is run. The cases that end
        // with nothing must stop by themselves: at the maximum level (1 + 29 = 30, 48 + 2 = 50),
        // or because the pool pays for one level only.
        foreach (var (level, max, pool, gain, end) in cases)
        {
            OpenEnhance(game, row, level, max, pool);
            // Press keeps the button down, so levels go on rising until End or a limit stops them.
            game.Press("enhanceButton");
            game.Until(() => pane().centerLevelText.Value == $"{level + gain}");
            end();
            game.Drive("dialog StyleLevelUpDialog");
            // Some ways of ending leave the pointer down, so it is let go here before the next
            // case presses again.
            game.Release();

            // The price is the difference between the totals of the two levels. In the case that
            // starts at 20 the pool is exactly that price, so the rest is 0.
            int rest = pool - ExpAt(level + gain, row.rarity) + ExpAt(level, row.rarity);
            Assert.Equal((level + gain, rest), (game.Player.Style(row.id)!.Level, game.Player.Character(row.character_id)!.TotalStyleExp));
            Assert.Equal(rest, DojoPlay.Parse(pane().haveExpText.Value));
        }
        game.Drive("wait 2.5");
        // The cases have opened pane upon pane, so the way back takes several steps; the limit of
        // 12 keeps a stuck screen from looping forever.
        for (int i = 0; i < 12 && Play.Front.Name != nameof(DojoStyleListPane); i++)
            game.Drive("back\nwait 0.6");
        game.Drive("pane DojoStyleListPane 1");
    }

    [Fact]
    public void A_short_or_refused_hold_leaves_the_pane_as_it_was()
    {
        using var game = new PlayedGame("rich");
        var row = StyleContainer.Array[0];
        // Three holds follow. The first, of 0.25 seconds, is too short for a full turn of the ring
        // and only brings a hint. The second is refused and must leave level and experience alone.
        // The answer to the third is lost and asked for again.
        OpenEnhance(game, row, 10, 30, 50_000);
        game.Drive(
            """
            hold enhanceButton 0.25
            wait 0.6
            same haveExpText "50,000"
            see "輪が一周するまで長押ししてください"
            server fail /dojo/enhance 1
            hold enhanceButton 0.5
            dialog SystemErrorDialog
            back
            wait 0.6
            same haveExpText "50,000"
            same levelText "Lv.10"
            server drop /dojo/enhance 1
            hold enhanceButton 0.5
            dialog NetworkErrorDialog
            tap yesButton
            dialog StyleLevelUpDialog
            """
        );
        // The retried hold counts once: 10 becomes 11, not 12.
        Assert.Equal(11, game.Player.Style(row.id)!.Level);
    }

    /// <summary>
    /// The level is the one before the hold, which adds one. Reaching 12 brings a style bonus to
    /// explain, while reaching 13 brings the remark that HP grows through battles and expeditions.
    /// </summary>
    [Theory, InlineData(11, "スタイルボーナスで、全能力値が"), InlineData(12, "HPは、戦いと遠征で増えます")]
    public void A_leap_of_the_combat_power_is_explained_beside_it(int level, string remark)
    {
        using var game = new PlayedGame("rich");
        OpenEnhance(game, StyleContainer.Array[0], level, 30, 50_000);
        game.Drive("hold enhanceButton 0.5\ndialog StyleLevelUpDialog");
        // Only the beginning is compared, so the rest of the remark may vary.
        Assert.StartsWith(remark, game.Find<LevelUpPanel>().remark.Value);
    }

    [Fact]
    public void A_press_that_slides_over_the_pages_sends_nothing_and_a_drag_turns_them()
    {
        using var game = new PlayedGame("rich");
        var row = StyleContainer.Array[0];
        OpenEnhance(game, row, 10, 30, 50_000);
        // The press starts on the button and slides away over the pages, so neither the level nor
        // the experience may change, on screen or in the record.
        game.Drive("drag enhanceButton -400 400\nwait 1\nsame levelText \"Lv.10\"\nsame haveExpText \"50,000\"");
        Assert.Equal(10, game.Player.Style(row.id)!.Level);

        var next = game.Get<DojoStore>().GetTargetStyle(1);
        // The neighbouring style is set to level 1, so the text tells which page is in front:
        // Lv.10 is the first, Lv.1 the second.
        game.Arrange(player => (player.Style(next.StyleId)!.Level, player.Style(next.StyleId)!.MaxLevel) = (1, 30));
        game.OpenOn<StyleEnhancePane, StyleEnhancePane.Argument>(row.id, new(0));
        game.Drive("drag scrollRect -400 0\nsame levelText \"Lv.1\"\nwait 1\nhold enhanceButton 0.5\ndialog StyleLevelUpDialog");
        // Only the style that was dragged into view goes up, from 1 to 2; the first stays at 10.
        Assert.Equal((10, 2), (game.Player.Style(row.id)!.Level, game.Player.Style(next.StyleId)!.Level));
    }

    /// <summary>
    /// The pane opens at index 2. Closing the details at once keeps 2, turning one page there leads
    /// to 3, and both the back key and the close button must carry that page over.
    /// </summary>
    [Theory, InlineData("back", 2), InlineData("tap arrowR\nwait 0.6\nback", 3), InlineData("tap arrowR\nwait 0.6\ntap closeButton", 3)]
    public void Whoever_has_read_the_details_of_a_style_goes_on_with_it(string steps, int index)
    {
        using var game = new PlayedGame("rich");
        // Each style starts at level 10 with experience to spend, so whichever one is enhanced is
        // the only one above 10 afterwards.
        game.Arrange(player =>
        {
            player.Figures.Styles.ForEach(style => (style.Level, style.MaxLevel) = (10, 30));
            player.Figures.Characters.ForEach(character => character.TotalStyleExp = 50_000);
        });
        game.OpenOn<StyleEnhancePane, StyleEnhancePane.Argument>(StyleContainer.Array[0].id, new(2));
        int expected = game.Get<DojoStore>().GetTargetStyle(index).StyleId;
        game.Drive($"tap infoButton\ndialog StyleDetailDialog\n{steps}\nunseen StyleDetailDialog\nwait 0.5");
        game.Drive("hold enhanceButton 0.5\ndialog StyleLevelUpDialog");
        Assert.Equal(expected, Assert.Single(game.Player.Figures.Styles, style => style.Level > 10).StyleId);
    }

    [Fact]
    public void A_limit_break_takes_the_pieces_that_it_names()
    {
        using var game = new PlayedGame("rich");
        // Own pieces are used first, and general ones of the same rarity fill the gap. Holding 0,
        // 3 and 99 tries none, a few and plenty of the style's own.
        foreach (var (rarity, name) in new[] { (Rarity.A, "A汎用ピース"), (Rarity.S, "S汎用ピース"), (Rarity.Ss, "SS汎用ピース") })
        foreach (int own in new[] { 0, 3, 99 })
        {
            int styleId = StyleContainer.Array.First(row => row.rarity == rarity).id;
            int generalId = GeneralPieceContainer.Array.Single(row => row.name == name).id;
            // Old stacks of this piece are removed before the new one is added, so the quantity
            // held is exactly own.
            game.Arrange(player =>
            {
                (player.Style(styleId)!.Level, player.Style(styleId)!.MaxLevel) = (1, 30);
                player.Bag.Items.RemoveAll(item => item.ItemId == styleId);
                player.Bag.Items.Add(
                    new()
                    {
                        ItemType = (int)RewardType.StylePiece,
                        ItemId = styleId,
                        Quantity = own,
                    }
                );
            });
            game.OpenOn<DojoStyleLimitBreakPane, DojoStyleLimitBreakPane.Argument>(styleId, new(styleId));
            // One tap on plus raises the count from 1 to 2, which is why the maximum level ends at
            // 32 instead of 31.
            game.Drive("tap plusButton\nsame countText 2");
            // The record and the two prices are read before confirming, since the pane shows other
            // amounts afterwards.
            var before = game.Player;
            int pieces = game.Amount("requireAllPieceCountText");
            int aurum = game.Amount("requireAurumText");
            game.Drive("tap limitBreakButton\ndialog StyleLimitBreakConfirmDialog");
            var listed = game.Find<StyleLimitBreakConfirmDialog>().AllInChildren<ItemThumbnail>().ConvertAll(item => item.Detail!);
            // The general piece is missing from the list when the style's own pieces suffice,
            // which counts as 0.
            int general = listed.Find(item => item.ItemName == name)?.ItemQuantity ?? 0;
            game.Drive(
                "tap okButton\npane DojoLimitBreakAnimationPane\ntap tapArea\ndialog StyleLimitBreakResultDialog\nback\npane DojoStyleLimitBreakPane"
            );

            var after = game.Player;
            // If 5 pieces are needed and 3 are owned, the list must add up to 5 with 2 of them
            // general; with 99 owned, no general ones are listed.
            Assert.Equal((pieces, Math.Max(0, pieces - own)), (listed.Sum(item => item.ItemQuantity), general));
            // What is left of the own pieces is own less the part not paid with general ones: 3 -
            // 5 + 2 = 0, or 99 - 5 + 0 = 94.
            Assert.Equal((own - pieces + general, before.Held(generalId) - general), (after.Held(styleId), after.Held(generalId)));
            Assert.Equal((32, before.Profile.Aurum - aurum), (after.Style(styleId)!.MaxLevel, after.Profile.Aurum));
        }
    }

    [Fact]
    public void Each_stage_of_an_awakening_takes_what_it_lists()
    {
        using var game = new PlayedGame("rich");
        static bool HasThreeToGo(Model.Api.SkillStatus skill) =>
            skill is { Mastered: true, Kakusei: 0 } && SkillContainer.Get(skill.SkillId)!.max_kakusei_count == 3;
        // A mastered skill with no awakening yet and room for exactly three, so the loop below can
        // run through every stage.
        var style = game.Get<PlayerDataStore>().StyleList.First(one => one.SkillStatuses.Exists(HasThreeToGo));
        // The buttons are numbered among mastered skills only, so the index is taken from the
        // filtered list, not from the full one.
        int index = style.SkillStatuses.FindAll(skill => skill.Mastered).FindIndex(HasThreeToGo);
        var master = SkillContainer.Get(style.SkillStatuses.Find(HasThreeToGo)!.SkillId)!;
        game.OpenOn<DojoSkillAwakeningPane, DojoSkillAwakeningPane.Argument>(style.StyleId, new(0));
        for (int stage = 1; stage <= 3; stage++)
        {
            game.Drive($"tap Skill{index}\ndialog DojoSkillAwakeningDialog");
            var before = game.Player;
            var box = game.Find<DojoAwakeningMaterialBox>();
            int aurum = DojoPlay.Parse(box.requireAurum.Value);
            // The list is read while the dialog is open, as pairs of the material's name and the
            // amount required.
            var listed = box.AllInChildren<RequireAwakeningMaterial>()
                .ConvertAll(row => (row.GetInChildren<ItemThumbnail>()!.Detail!.ItemName, int.Parse(row.requireText.Value)));
            game.Drive(
                """
                tap awakenButton
                pane DojoSkillAwakeningResultPane
                tap tapArea
                see "タップで次へ" 1
                pane DojoSkillAwakeningResultPane 1
                tap tapArea
                pane DojoSkillAwakeningPane
                """
            );

            var after = game.Player;
            // Goes over the whole material table and keeps each row whose stock has changed, so a
            // material that was taken but not listed shows up too.
            var taken = SkillMaterialContainer
                .Array.Select(row => (row.name, before.Held(row.id) - after.Held(row.id)))
                .Where(one => one.Item2 != 0);
            Assert.Equal(listed.Order(), taken.Order());
            Assert.Equal(before.Profile.Aurum - aurum, after.Profile.Aurum);
            // Each stage lowers the BP cost by one: a skill that costs 5 shows 4, 3 and then 2.
            Assert.Equal(
                $"{master.consume_bp - stage}",
                game.Find<DojoSkillAwakeningPane>().selectAwakeningSkillButtons[index].summary.bpCost.Value
            );
        }
        // After the third stage the same button gives a message instead of the dialog.
        game.Drive($"tap Skill{index}\nsee \"最大覚醒段階に達したので覚醒できません。\"");
    }

    [Fact]
    public void An_awakening_is_known_everywhere_though_the_back_key_skips_its_show()
    {
        using var game = new PlayedGame("rich");
        static bool CanAwaken(Model.Api.SkillStatus skill) => skill.Mastered && !Awakening.IsAtLastStage(skill);
        var style = game.Get<PlayerDataStore>().StyleList.First(one => one.SkillStatuses.Exists(CanAwaken));
        var skill = style.SkillStatuses.Find(CanAwaken)!;
        // Index and stage are noted beforehand: the first names the button, the second is what the
        // result must exceed by one.
        int index = style.SkillStatuses.FindAll(one => one.Mastered).IndexOf(skill),
            stage = skill.Kakusei;
        game.OpenOn<DojoSkillAwakeningPane, DojoSkillAwakeningPane.Argument>(style.StyleId, new(0));
        // The first back key jumps to the end of the show, and the second leaves it. The script
        // then goes on to the party screen, so the result is checked after the dojo has been left.
        game.Drive(
            $"""
            tap Skill{index}
            dialog DojoSkillAwakeningDialog
            tap awakenButton
            pane DojoSkillAwakeningResultPane
            back
            see "タップで次へ" 1
            wait 0.6
            back
            pane DojoSkillAwakeningPane
            tap SlideUpButton
            wait 1
            tap "編成"
            pane PartyTopPane
            """
        );
        // The stage is checked twice, in the player's record and in the store that the screens
        // read, so skipping the show must not keep the store from being updated.
        Assert.Equal(stage + 1, game.Player.Style(style.StyleId)!.SkillStatuses.Find(one => one.SkillId == skill.SkillId)!.Kakusei);
        var shown = game.Get<PlayerDataStore>().StyleList.Find(one => one.StyleId == style.StyleId)!;
        Assert.Equal(stage + 1, shown.SkillStatuses.Find(one => one.SkillId == skill.SkillId)!.Kakusei);
    }

    /// <summary>
    /// Each row gives a screen, the sound that shows it has begun, the step that cuts it short and
    /// a sound that may still be heard afterwards.
    /// </summary>
    [Theory]
    [InlineData("DojoLimitBreakAnimationPane", "se_limitbreak_absorption", "tap tapArea", "se_limitbreak_words")]
    [InlineData("DojoSkillAwakeningResultPane", "se_skill_kakusei_right", "tap tapArea", "")]
    [InlineData("ExpeditionResultDialog", "se_exp_up", "back", "")]
    public void A_show_that_is_cut_short_falls_silent(string screen, string cue, string cut, string lastCue)
    {
        using var game = new PlayedGame("rich");
        static IEnumerable<string> Playing() => Loudspeaker.Mixer.Playing.Select(playing => playing.Cue);
        game.Drive($"open DojoTopPane\npane DojoTopPane\nopen {screen}\nhear {cue}\n{cut}\nwait 0.5");
        // Checks once a second for nine seconds, so a sound that was scheduled for later and not
        // cancelled is caught as well.
        for (int second = 0; second < 9; second++)
        {
            Assert.DoesNotContain(Playing(), name => name != lastCue && Regex.IsMatch(name, "^se_(limitbreak|skill|enhancement|exp)"));
            game.Drive("wait 1");
        }
    }

    [Fact]
    public void The_last_master_level_fills_the_gauge_and_opens_its_dialog()
    {
        using var game = new PlayedGame();
        game.Drive("open DojoTopPane\npane DojoTopPane");
        // The last row holds the experience of the highest master level. One point less is still
        // level 49, so the step from last - 1 to last crosses into 50.
        int last = MasterLevelExpTableContainer.Array[^1].exp;
        game.Get<Manager.DialogManager>()
            .OpenDialog<StyleLevelUpSubDialog, StyleLevelUpSubDialog.Argument>(
                new()
                {
                    StyleId = StyleContainer.Array[0].id,
                    StatusBonusIds = [StyleBonusContainer.Array.First(row => row.style_bonus_type == StyleBonusType.MasterLevelExp).id],
                    BeforeMasterLevelExp = last - 1,
                    AfterMasterLevelExp = last,
                }
            );
        game.Drive("dialog MasterLevelUpDialog\nsame beforeLevelText 49");
        var card = game.Find<MasterLevelPart>();
        // There is no level after 50, so the experience still required is a dash and the gauge
        // stands full.
        Assert.Equal(("50", "-", 1f), (card.masterLevelText.Value, card.requireExpText.Value, card.expGauge.Value));
    }
}
