/*
 * Plays battles from start to finish and checks how they end: by a win, a defeat, a retreat, a
 * server refusal, or a kill followed by resuming or giving up. Each test builds its own
 * PlayedGame, which is disposed when the test returns, enters a quest, and then hands
 * newline-separated steps to Quickly or Drive. Steps run in order, so a server step has to stand
 * before the tap whose request it is meant to influence. Results are read from the player's data,
 * the battle store and the dialogs on screen. Singletons such as PlayerSetting.I and
 * BattleCharaManager.I are used directly, so they must be read while the scene they describe is
 * up.
 */
using Orvane.Battle;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.UI;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Tests;

/// <summary>Every way out of a battle, and back into it.</summary>
public sealed class BattleEndingTests
{
    /// <summary>
    /// Has no newline at either end, so a script that embeds it must supply the breaks around it.
    /// It starts with the back key and needs no menu to be open.
    /// </summary>
    const string RETIRE = "back\ndialog BattleRetireDialog\ntap yesButton";
    const int BOSS = 100101061;

    /// <summary>
    /// Looks up the quest view that is present now, so call it only after a "view QuestView" step
    /// has brought the player back there.
    /// </summary>
    static Quest.QuestView.Argument Returned(PlayedGame game) => game.Find<ViewBase<Quest.QuestView, Quest.QuestView.Argument>>().Argument;

    /// <summary>
    /// First throws when no quest has the category, so a gap in the master data stops the test here
    /// and not later with a wrong id.
    /// </summary>
    static int QuestOf(QuestCategory category) => Fight.Quests.First(quest => quest.QuestCategory == category).Id;

    [Fact]
    public void A_win_ranks_up_and_playing_again_is_paid_once()
    {
        // Total experience starts one point below the threshold of rank 2, so a gain of a single
        // point is enough to bring up the rank dialog.
        using var game = new PlayedGame("new", call => call.Player.Profile.TotalExp = call.World.Row<PlayerExpTable>(2).exp - 1);
        var store = game.Enter();
        // Read after Enter, so it is what remains once the battle has begun. The rank-up must add
        // the whole maximum of rank 2 on top of this and not merely refill up to it.
        int left = game.Player.Profile.Stamina;
        game.Quickly("phase COMMAND\nserver battle win\nfight RESULT\ndialog BattleRankUpDialog\nsame afterRank 2");
        Assert.Equal(left + Stamina.MaximumAtRank(2), game.Player.Profile.Stamina);
        Assert.Equal($"{game.Player.Profile.Stamina}", game.Text("afterStamina"));

        int stamina = game.Player.Profile.Stamina;
        game.Quickly("fight");
        // The gains rest beside the totals that they have flowed into.
        Assert.All(game.Find<BattleResultDialog>().styleExpList.Where(slot => slot.IsLive), slot =>
        {
            Assert.True(slot.gainedText.IsLive && !slot.addText.IsLive);
            // The plus sign must stand directly before a final 0, so "+10" passes and only a gain
            // of nothing is rejected.
            Assert.DoesNotMatch(@"\+0$", slot.gainedText.Value);
        });
        // The reply to the create request is lost and yesButton sends it again. The stamina check
        // that follows allows one price only, so a repeated request must not charge a second time.
        game.Quickly("server drop /quest/create\ntap RetryButton\ndialog NetworkErrorDialog\ntap yesButton\nphase COMMAND");
        Assert.Equal(stamina - store.Quest!.Stamina, game.Player.Profile.Stamina);
        // Enemies are alive again, which shows that the retry built a new battle and did not keep
        // the beaten one.
        Assert.Equal(3, BattleCharaManager.I.Enemies.Count(enemy => !enemy.IsDead));

        game.Win();
        game.Quickly("tap EndButton\nview QuestView");
        // Two wins, two clears: neither the lost reply nor the retry may add or swallow one.
        Assert.Equal(2, game.Player.Quests.Cleared[Fight.FIRST].Count);
        Assert.True(Returned(game) is { IsClear: true, SelectQuestId: Fight.FIRST });
    }

    [Fact]
    public void Spells_rank_up_after_the_win_at_normal_speed()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        // DoubleSpeed is tapped before the win so that the check for a time scale of 1 has
        // something to prove: the speed must be back to normal by the time the spell text is
        // visible.
        game.Quickly(
            "phase COMMAND\ntap DoubleSpeed\nserver battle win\nserver battle spells\nfight WIN\nquickly see \"術ランクアップ\" 90"
        );
        Assert.Equal(1, Time.Scale);
        game.Quickly("fight");
    }

    [Fact]
    public void All_growth_is_shown_and_takes_no_longer_the_more_there_is()
    {
        // The time limit is a fixed part plus a share for each ally, so five allies may take 4 + 5
        // * 1.8 = 13 seconds. The number of spells and levels gained does not enter into it.
        const double LONGEST_CLOSE_UP = 1.8,
            CELEBRATION = 4;
        using var game = new PlayedGame("middle");
        var store = game.Enter();
        game.Quickly("phase COMMAND");
        var spells = SkillContainer.Array.Where(skill => skill.IsSpell).Take(2).ToList();
        game.ChangePlayer(call =>
        {
            var battle = call.Player.Quests.Battle!;
            // Pairs each ally with both spells, so five allies give ten entries. That is the heavy
            // case: the growth display has to fit them into the same time as a single gain.
            battle.Mastered =
            [
                .. from ally in battle.Allies
                from spell in spells
                select new Model.Api.MasteredSkill { CharacterId = ally.CharacterId, SkillId = spell.id },
            ];
        });
        game.Quickly("server battle win\ntap BattleStartButton\nphase WIN");
        double start = Time.Now;
        // Keyed by the pop-up itself and overwritten on each poll, so a ribbon that stays up for
        // many polls counts once, with the last text it was seen to carry.
        Dictionary<BattleUIPopUp, string> ribbons = [];
        game.Until(() =>
        {
            foreach (var ribbon in Scenes.FindAll<BattleUIPopUp>())
                ribbons[ribbon] = ribbon.popup.Value;
            // The sampling above runs before this test of the phase, so ribbons present at the
            // final poll are still collected.
            return store.Sequence.Value == Sequence.RESULT;
        });
        var told = ribbons.Values;
        var allies = BattleCharaManager.I.Characters;
        Assert.InRange(Time.Now - start, 0, CELEBRATION + allies.Count * LONGEST_CLOSE_UP);
        // Both spell names must stand in the same ribbon, and there must be as many such ribbons
        // as allies. Spells spread over separate ribbons would fail.
        Assert.Equal(allies.Count, told.Count(text => spells.TrueForAll(spell => text.Contains(spell.name))));
        int rises = store.BattleResult!.CharacterGrowths.Sum(growth => growth.IsLevelUpStatus.Count(gain => gain > 0));
        // Each raised status has to appear as one line with a plus sign, so the lines are counted
        // across all ribbons and compared with the gains in the battle result.
        Assert.Equal(rises, told.Sum(text => text.Split('\n').Count(line => line.Contains('+'))));
        // The lower bound keeps the comparison above from passing as 0 equals 0.
        Assert.InRange(rises, 1, 9);

        game.Quickly("see \"覚えました！\"");
        Assert.All(allies, ally => Assert.Contains(CharacterContainer.Get(ally.ID)!.name, game.Text("news")));
    }

    [Fact]
    public void Touches_hurry_what_follows_a_win_and_press_no_button_that_has_just_appeared()
    {
        using var game = new PlayedGame("rich");
        var store = game.Enter();
        // The untouched run comes first and gives the yardstick; the second run repeats the battle
        // through the retry button.
        double calm = SecondsToButtons(isTouching: false);
        game.Quickly("tap RetryButton\nphase READY");
        double hurried = SecondsToButtons(isTouching: true);
        // Touching must save at least two seconds, yet the way to the buttons may not shrink below
        // two seconds either.
        Assert.InRange(hurried, 2, calm - 2);
        // The buttons are up by now. These touches land on the retry button shortly after it
        // appeared, and the phase must still be RESULT afterwards; only the later tap may start a
        // new battle.
        for (int i = 0; i < 2; i++)
        {
            game.Drive("wait 0.4");
            Touch();
        }
        game.Drive("wait 0.5");
        Assert.Equal(Sequence.RESULT, store.Sequence.Value);
        game.Quickly("tap RetryButton\nphase READY");

        // Null as long as the front dialog is not the result dialog, which callers read as "not
        // shown yet".
        StandardButton? Retry() => (Play.Front.Dialog as BattleResultDialog)?.nextAction.retry;

        void Touch()
        {
            // Aims at the retry button once it has a place on screen and at a fixed point before
            // that, so the same touch serves both to hurry the show and to try the new button.
            Display.Window.Input.RecordMove(Retry()?.Rect.ToScreen() ?? new(180, 90));
            Display.Window.Input.RecordButton(true);
            // The button is held for two frames, so that the game runs while it is down and can
            // notice the press before the release.
            game.Drive("frames 2");
            Display.Window.Input.RecordButton(false);
        }

        double SecondsToButtons(bool isTouching)
        {
            game.Quickly("phase COMMAND\nserver battle win\ntap BattleStartButton\nphase WIN");
            // Unscaled time, so a change of Time.Scale during the win cannot distort the
            // comparison between the two runs.
            double start = Time.UnscaledNow;
            // The frames advance after each check, so both results are rounded up to these steps.
            // When touching, the pass that first sees the button also presses it, which is the
            // risky moment this test is about.
            for (bool isShown = false; !isShown; game.Drive("frames 8"))
            {
                isShown = Retry()?.IsLive == true;
                if (isTouching)
                    Touch();
            }
            return Time.UnscaledNow - start;
        }
    }

    [Theory]
    [InlineData("new", true, "closeButton", "QuestView")]
    [InlineData("new", false, "styleEnhanceButton", "DojoView")]
    [InlineData("rich", true, "gachaButton", "GachaView")]
    [InlineData("rich", false, "equipEnhanceButton", "SmithView")]
    public void A_loss_has_four_ways_out_or_tells_beginners_how_to_fight_a_boss(string player, bool isToBoss, string button, string view)
    {
        using var game = new PlayedGame(player);
        game.Enter(BOSS);
        // Without this the defeat comes in the round where the battle starts.
        if (isToBoss)
            game.WinUntil(round => round.boss_order > 0);
        game.Lose();
        var dialog = game.Find<BattleLoseDialog>();
        Assert.Equal(player == "new" && isToBoss, dialog.tips.ActiveSelf);
        // Checked before a button is chosen: the defeat itself ends the battle on the player's
        // record, whichever exit is taken.
        Assert.Null(game.Player.Quests.Battle);

        // The back key is pressed first and the same dialog is expected again, so the defeat can
        // only be left through one of its buttons.
        game.Quickly($"back\ndialog BattleLoseDialog\ntap {button}\nview {view}");
    }

    [Fact]
    public void Who_loses_to_a_boss_once_the_smith_is_open_is_shown_the_ways_to_more_strength()
    {
        // The extra cleared quest is what separates this player from the "new" one in the test
        // above, who gets the tips in the same situation.
        using var game = new PlayedGame("new", call => call.Clear(100103061));
        game.Enter(BOSS);
        game.WinUntil(round => round.boss_order > 0);
        game.Lose();
        var dialog = game.Find<BattleLoseDialog>();
        Assert.Equal((true, false, true), (dialog.bossAdvice.IsActive, dialog.tips.ActiveSelf, dialog.buttons.IsActive));
    }

    /// <summary>
    /// The boundary of the offer: with exactly the price of the next level it is made, with one
    /// point less it is not.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void Beginners_whose_party_has_the_experience_for_a_level_are_led_to_the_dojo(int beyondPrice, bool isOffered)
    {
        using var game = new PlayedGame("new", call =>
        {
            var style = call.Player.Style(call.Player.Parties.Parties[0].Members[^1].StyleId)!;
            var row = call.World.Row<Model.Master.Style>(style.StyleId);
            // The rarity of the style enters into its price, so the table row alone is not enough.
            int Exp(int level) => Levels.Exp(call.World.Row<StyleExpTable>(level), row.rarity);
            // Experience is stored by character while the party lists styles, so the members are
            // translated to character ids first.
            var party = call
                .Player.Parties.Parties[0]
                .Members.Select(member => call.World.Row<Model.Master.Style>(member.StyleId).character_id)
                .ToList();
            // Party members are emptied and everyone else is made rich. If the check looked beyond
            // the party, the -1 case would wrongly show the offer.
            foreach (var character in call.Player.Figures.Characters)
                character.TotalStyleExp = party.Contains(character.CharacterId) ? 0 : 100_000;
            // Has to follow the loop, which would otherwise set this member back to 0. The price
            // is the difference between the totals of two neighbouring levels, not the total of
            // the next one.
            call.Player.Character(row.character_id)!.TotalStyleExp = Exp(style.Level + 1) - Exp(style.Level) + beyondPrice;
        });
        game.Enter(BOSS);
        game.WinUntil(round => round.boss_order > 0);
        game.Lose();
        var dialog = game.Find<BattleLoseDialog>();
        // The offer and the equipment tip exclude each other, so one of them must be up in either
        // case.
        Assert.Equal((true, isOffered, !isOffered), (dialog.tips.IsActive, dialog.spendExpButton.IsLive, dialog.equipTip.IsActive));
        if (isOffered)
            game.Quickly("tap spendExpButton\nview DojoView");
    }

    /// <summary>
    /// Covers the menu button, the back key from within the menu, and the back key while a turn is
    /// still being played.
    /// </summary>
    [Theory]
    [InlineData("tap BattleMenu\ndialog BattleMenuDialog\ntap retireButton\ndialog BattleRetireDialog\ntap yesButton")]
    [InlineData("tap BattleMenu\ndialog BattleMenuDialog\n" + RETIRE)]
    [InlineData("server battle endure\nserver battle chain\nfight RUN\nwait 3\n" + RETIRE)]
    public void Retiring_ends_the_battle_without_a_clear(string steps)
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly($"phase COMMAND\n{steps}\nview QuestView");
        // The time scale is checked too, because retiring in the middle of a turn must not leave
        // an altered speed behind for the quest view.
        Assert.Equal((null, false, 1), (game.Player.Quests.Battle, Returned(game).IsClear, Time.Scale));
    }

    [Fact]
    public void A_decided_battle_can_not_be_retired()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        // In RUN the turn is still on display, but its result is settled. The menu therefore opens
        // a refusal in place of the usual dialog, and the fight then goes on to its normal result.
        game.Quickly(
            "phase COMMAND\nserver battle win\nfight RUN\ntap BattleMenu\ndialog BattleRetireImpossibleDialog\ntap yesButton\nfight\ndialog BattleResultDialog"
        );
    }

    [Fact]
    public void The_narrators_card_leaves_the_auto_buttons_free()
    {
        using var game = new PlayedGame("middle");
        game.Enter(100102061);
        game.Quickly("fight COMMAND\nserver battle win\nquickly fight END_DRAMA");
        game.Drive("read \"ほどけた\"");
        var card = game.Find<Storyloom.MessageWindow>().Rect;
        // Probes 15 points from 0.01 to 0.99 of the card's width, just inside one horizontal edge.
        // Subtracting 0.5 turns the fraction into an offset from the middle; no point may be over
        // a control.
        for (float x = 0.01f; x < 1; x += 0.07f)
            Assert.False(
                Engine.Pointer.IsOverControl(card.ToScreen()!.Value + new System.Numerics.Vector2(x - 0.5f, -0.49f) * card.Rect.Size)
            );
        game.Drive("see NormalAuto\nread");
    }

    [Fact]
    public void Dramas_open_and_close_a_round_and_one_can_retire_in_them()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round.ending_battle_drama);
        game.Quickly("fight COMMAND\nserver battle win\nfight END_DRAMA\nwait 1");
        Assert.All(BattleCharaManager.I.Enemies, enemy => Assert.True(enemy.IsDead));
        // Being dead and being removed are different things: at least one beaten enemy must still
        // stand in the scene during the closing drama.
        Assert.Contains(BattleCharaManager.I.Enemies, enemy => enemy.GameObject.IsActive);
        game.Win();
        game.Quickly("tap EndButton\nview QuestView");

        game.Reach(round => round.opening_battle_drama && round.boss_order > 0);
        // Waits until the drama has really started and not ended, so that the retreat that follows
        // happens inside it. A missing engine simply counts as not yet.
        game.Until(() => Storyloom.StoryloomEngine.I is { HasEnded: false, State.Started: true });
        game.Quickly($"wait 1\n{RETIRE}\nview QuestView");
        Assert.Null(game.Player.Quests.Battle);
    }

    [Fact]
    public void A_festival_is_retired_lost_and_won_in_one_scene()
    {
        using var game = new PlayedGame("rich");
        var store = game.Enter(QuestOf(QuestCategory.BattleFes));
        // One round is won and the retreat comes in the second. The long wait at the end gives the
        // scene time to move on by itself, which the next check rules out.
        game.Quickly(
            $"fight COMMAND\nserver battle win\nfight READY\nfight COMMAND\nserver battle endure\nfight RUN\nwait 2\n{RETIRE}\nfight\nwait 20"
        );
        Assert.Equal((Sequence.RETIRE, "1"), (store.Sequence.Value, game.Find<BattleFesRound>().roundText.Value));

        // Opening the retreat dialog and declining must leave the new battle playable.
        game.Quickly("tap RetryButton\nphase COMMAND\nback\ndialog BattleRetireDialog\ntap noButton");
        game.Lose();
        Assert.Equal("0", game.Find<BattleFesRound>().roundText.Value);

        // The retry reuses the scene in which the defeat was shown, so its BattleLose display must
        // be gone before the winning run.
        game.Quickly("tap RetryButton\nphase COMMAND\nunseen BattleLose");
        game.Win();
        Assert.Equal("10", game.Find<BattleFesRound>().roundText.Value);
        // Three runs were played but only the last was won, so each page may count one clear. The
        // key is built from the numeric value of the deed.
        Assert.All(game.Player.Missions.Pages, page => Assert.Equal(1, page.Counts[$"{(int)Deed.QuestClear}:0"]));
        game.Quickly("tap EndButton\nview QuestView");
        Assert.True(Returned(game).IsClear);
    }

    [Fact]
    public void A_battle_killed_in_round_2_is_resumed_or_given_up_at_the_title()
    {
        // Stops with the question still open, so each use adds its own answer: yes to resume, no
        // to give up.
        const string ASKED = "kill\ntap gameStartButton\ndialog YesNoDialog";
        using var game = new PlayedGame("middle");
        // More than two rounds, so that round 2, where the kill happens, is not the last one.
        game.Enter(Fight.Quests.First(quest => Fight.Rounds(quest).Count > 2).Id);
        game.Quickly("fight COMMAND\nserver battle win\nfight READY\nfight COMMAND");
        // ConvertAll copies the numbers into a list at once. A lazy query would only be read after
        // the restart and would compare the resumed values with themselves.
        var hp = BattleCharaManager.I.Characters.ConvertAll(ally => ally.AllyData.Hp);

        game.Quickly($"{ASKED}\ntap yesButton\nfight COMMAND\nwait 1");
        Assert.Equal("2", game.Find<BattleRound>().current.Value);
        Assert.Equal(hp, BattleCharaManager.I.Characters.Select(ally => ally.AllyData.Hp));
        // Allies must stand at their place again, within 0.01, and not be left where an entrance
        // would start.
        Assert.All(BattleCharaManager.I.Characters, ally => Assert.Equal(0, ally.Transform.LocalPosition.X, 0.01));

        game.Quickly($"{ASKED}\ntap noButton\npane HomeTopPane");
        Assert.Null(game.Player.Quests.Battle);
    }

    [Fact]
    public void A_resumed_battle_keeps_its_auto_mode_but_for_a_new_boss_and_does_not_repeat_the_opening_drama()
    {
        // Begins at the title, so something must have led there first: a kill in one use,
        // declining the network error in the other.
        const string RESUMED = "tap gameStartButton\ndialog YesNoDialog\ntap yesButton\nphase READY";
        using var game = new PlayedGame("rich", call => call.Player.Quests.Cleared.Remove(BOSS));
        game.Enter(BOSS);
        // After the resume, RUN is reached without another tap, which shows that auto was kept.
        // FullAuto is then tapped again before the fight goes on to the boss.
        game.Quickly($"fight COMMAND\nserver battle endure\nwait 1\ntap FullAuto\nphase RUN\nkill\n{RESUMED}\nphase RUN\ntap FullAuto");
        game.WinUntil(round => round.opening_battle_drama);
        game.Quickly("fight COMMAND\nserver battle endure\nfight RUN\nfight COMMAND\nwait 1\nserver drop /quest/attack 1\ntap FullAuto");
        // Without a restart the rows still tell what another player of this device has won.
        QuestUtil.GetQuest(BOSS)!.TotalClearCount = 1;
        game.Quickly($"dialog NetworkErrorDialog\ntap noButton\n{RESUMED}");
        // The assertion sits inside the poll, so a drama that appears at any sampled moment before
        // COMMAND fails the test, even if it would be over by the end.
        game.Until(() =>
        {
            Assert.Null(Storyloom.StoryloomEngine.I);
            return game.Get<Flux.BattleStore>().Sequence.Value == Sequence.COMMAND;
        });
        // FullAuto was tapped right before the connection was lost, yet it must be off: facing a
        // boss not beaten before outweighs keeping the mode.
        Assert.Equal(BattleConstant.AutoType.None, game.Get<Flux.BattleStore>().AutoType);
    }

    [Fact]
    public void A_boss_who_was_beaten_in_a_resumed_battle_is_known_when_it_is_fought_again()
    {
        const int BOSS_AT_ONCE = 100102061;
        using var game = new PlayedGame("rich");
        game.Enter(BOSS_AT_ONCE);
        // The win has to be earned in a resumed battle, since the question is whether such a win
        // marks the boss as known.
        game.Quickly("fight COMMAND\nkill\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton\nfight COMMAND");
        game.Win();
        PlayerSetting.I.BattleSetting.AutoBattle = (int)BattleConstant.AutoType.FullAttack;
        // Nothing is tapped to start the turn, so reaching RUN already needs auto to work. For an
        // unknown boss the mode would have been dropped, as the test above shows.
        game.Quickly("tap RetryButton\nphase READY\nfight RUN");
        Assert.Equal(BattleConstant.AutoType.FullAttack, game.Get<Flux.BattleStore>().AutoType);
    }

    [Fact]
    public void The_first_win_of_a_daily_stage_names_the_better_one_beside_the_retry()
    {
        const int STAGE = 330101001;
        using var game = new PlayedGame("new", call => call.Open(STAGE));
        game.Enter(STAGE);
        game.Win();
        // The better stage has the id 330101001 + 1000 = 330102001. Its title is shown after the
        // first win only; the second leaves the remark empty.
        game.Drive($"see \"{QuestUtil.GetQuest(STAGE + 1000)!.Title()}\"");
        game.Quickly("tap RetryButton\nphase COMMAND");
        game.Win();
        Assert.Equal("", game.Find<NextAction>().remark.Value);
    }

    [Fact]
    public void A_resumed_stage_that_cannot_be_fought_again_says_why_also_after_its_first_win()
    {
        const int WEEKEND_STAGE = 330301001;
        using var game = new PlayedGame("new day=2026-04-04", call => call.Open(WEEKEND_STAGE));
        game.Enter(WEEKEND_STAGE);
        // Kill and resume come before the stage's first win, so the explanation has to appear even
        // then.
        game.Quickly("fight COMMAND\nkill\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton\nfight COMMAND");
        game.Win();
        game.Drive("see \"再開したバトルは再戦できません\"");
    }

    [Fact]
    public void After_a_defeat_the_advice_is_heard_again_also_on_auto_by_whoever_has_won_before()
    {
        const int BOSS_AT_ONCE = 100102061;
        using var game = new PlayedGame("new");
        game.Enter(BOSS_AT_ONCE);
        game.Win();
        game.Quickly("tap EndButton\nview QuestView");
        PlayerSetting.I.BattleSetting.AutoBattle = (int)BattleConstant.AutoType.FullAttack;
        // The win above has made the advice known, so on auto it is skipped. Without this check,
        // hearing it after the defeat would prove nothing.
        Assert.False(HearsAdvice());
        // Carries on with the battle that HearsAdvice has just entered and left running; it would
        // not work without that call.
        game.Quickly("server battle lose\nfight\ntap closeButton\nview QuestView");
        Assert.True(HearsAdvice());

        // Not a mere question: it enters a battle and leaves it under way for the caller.
        bool HearsAdvice()
        {
            game.Enter(BOSS_AT_ONCE);
            return IsScenePlayedBefore(game, Sequence.RUN);
        }
    }

    static bool IsScenePlayedBefore(PlayedGame game, Sequence phase)
    {
        bool isPlayed = false;
        // Returns at whichever comes first. When the result is true the scene is still running and
        // the phase has not necessarily been reached, so callers must wait on for themselves.
        game.Until(() => (isPlayed |= BattleDrama.Running != null) || game.Get<Flux.BattleStore>().Sequence.Value == phase);
        return isPlayed;
    }

    /// <summary>
    /// Three points of interruption: before the winning turn is shown, while it is shown, and
    /// within the last scene itself.
    /// </summary>
    [Theory, InlineData(Sequence.READY_RUN), InlineData(Sequence.RUN), InlineData(Sequence.END_DRAMA)]
    public void A_last_scene_that_was_cut_off_is_played_after_the_next_win_also_on_auto(Sequence cutOffIn)
    {
        const int BOSS_AT_ONCE = 100102061;
        using var game = new PlayedGame();
        if (cutOffIn == Sequence.END_DRAMA)
            ReachLastScene();
        else if (cutOffIn == Sequence.RUN)
            Win("RUN");
        else
        {
            Win("COMMAND");
            game.Drive("server drop /quest/attack\ntap BattleStartButton\ndialog NetworkErrorDialog");
            // The reply was lost but the server has counted the turn. The battle is over on record
            // although the player has seen nothing of the win.
            Assert.Null(game.Player.Quests.Battle);
        }
        game.Restart(isKilled: true);
        game.Quickly("tap QuestButton\nview QuestView");
        Assert.True(IsPlayedOnAuto());

        // One that is known stays so when it is cut off.
        ReachLastScene();
        game.Restart(isKilled: true);
        game.Quickly("tap QuestButton\nview QuestView");
        Assert.False(IsPlayedOnAuto());

        // As earlier versions stored it.
        PlayerSetting.I.UnseenStories.Begin(Fight.Rounds(QuestUtil.GetQuest(BOSS_AT_ONCE)!)[^1].id);
        // Marked as begun, the scene plays once more, and playing it to its end clears the mark,
        // so the next run skips it.
        Assert.True(IsPlayedOnAuto());
        Assert.False(IsPlayedOnAuto());

        void Win(string phase)
        {
            // Auto is switched off before entering, so that the FullAuto tap in IsPlayedOnAuto
            // starts from the same state each time, whatever an earlier run has left.
            PlayerSetting.I.BattleSetting.AutoBattle = (int)BattleConstant.AutoType.None;
            game.Enter(BOSS_AT_ONCE);
            game.Quickly($"fight COMMAND\nserver battle win\nfight {phase}");
        }

        void ReachLastScene()
        {
            Win("END_DRAMA");
            game.Until(() => BattleDrama.Running != null);
            // Lets the scene run for a while, so that the kill cuts it in the middle and not at
            // its first moment.
            game.Drive("wait 3");
        }

        bool IsPlayedOnAuto()
        {
            Win("RUN");
            game.Drive("tap FullAuto");
            bool isPlayed = IsScenePlayedBefore(game, Sequence.WIN);
            // Finishes the battle and returns to the quest view, so that the next call can enter
            // again.
            game.Quickly("fight\ntap EndButton\nview QuestView");
            return isPlayed;
        }
    }

    /// <summary>A round that poison decides ends at once, and with it the story would have lost its last scene.</summary>
    [Fact]
    public void Poison_leaves_the_last_blow_of_a_round_with_a_closing_drama_to_the_party()
    {
        using var game = new PlayedGame();
        game.Reach(round => round.ending_battle_drama);
        // The turn must reach TURN_END, so the round outlives the turn in which the effects were
        // set. Only afterwards may END_DRAMA come, with its scene running.
        game.Quickly("fight COMMAND\nserver battle win\nserver battle Doku 11 12 13\nserver battle Nemuri 1 2 3 4 5\nfight TURN_END");
        game.Quickly("fight END_DRAMA");
        game.Until(() => BattleDrama.Running != null);
    }

    [Fact]
    public void A_boss_that_has_fallen_is_not_announced_again()
    {
        using var game = new PlayedGame("rich");
        // Rounds with an opening drama are left out, so that the way to COMMAND is free of other
        // scenes.
        game.Reach(round => round.boss_order > 0 && !round.opening_battle_drama);
        game.Quickly("fight COMMAND");
        // Changes the stored battle only. The kill that follows makes the game build its scene
        // from that record, with the boss already fallen.
        game.ChangePlayer(call => call.Player.Quests.Battle!.Enemies[0].Hp = 0);
        game.Quickly("kill\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton\nphase READY");
        game.Until(() =>
        {
            var phase = game.Get<Flux.BattleStore>().Sequence.Value;
            // Checked on each poll, since the announcement would be over again by the time COMMAND
            // is reached.
            Assert.NotEqual(Sequence.WARNING, phase);
            return phase == Sequence.COMMAND;
        });
    }

    [Fact]
    public void Who_was_beaten_before_a_battle_was_resumed_takes_no_touches_and_the_next_round_is_complete()
    {
        const int THREE_ROUNDS = 100101051;
        using var game = new PlayedGame();
        game.Enter(THREE_ROUNDS);
        game.Quickly("fight COMMAND");
        game.ChangePlayer(call => call.Player.Quests.Battle!.Enemies[0].Hp = 0);
        game.Quickly("kill\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton\nphase COMMAND\nwait 1");
        // Only the enemy whose stored health was set to 0 may be out of reach; the others must
        // still take touches.
        Assert.Equal([0], OutOfTouch());
        game.Quickly("server battle win\nfight NEXT_ROUND\nfight COMMAND\nwait 1");
        // The next round brings new enemies, so the fallen one's lack of touch must not carry over
        // to whoever takes its place.
        Assert.Empty(OutOfTouch());

        // Evaluated anew by each assertion against the enemies present then. An enemy counts as
        // out of touch when the finder gets no point for it.
        static IEnumerable<int> OutOfTouch() =>
            from enemy in BattleCharaManager.I.Enemies
            where Play.Finder.Reach(enemy.GameObject) == null
            select enemy.TeamIndex;
    }

    [Fact]
    public void A_resumed_battle_can_be_fought_again_from_its_first_round()
    {
        using var game = new PlayedGame("middle");
        // With more than two rounds, the battle can be killed in round 2 and still has a round
        // left to resume into.
        game.Enter(Fight.Quests.First(quest => quest.QuestCategory == QuestCategory.Main && Fight.Rounds(quest).Count > 2).Id);
        game.Quickly("fight COMMAND\nserver battle win\nfight READY\nfight COMMAND");
        game.Quickly("kill\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton\nfight COMMAND");
        game.Win();

        game.Quickly("tap RetryButton\nphase READY\nfight COMMAND\nserver battle win\nfight NEXT_ROUND\nfight COMMAND\nwait 1");
        // The retry has won one round, so it must be in the second. Had it started from the round
        // that was resumed, the counter would be further on.
        Assert.Equal("2", game.Find<BattleRound>().current.Value);
        Assert.All(BattleCharaManager.I.Characters, ally => Assert.Equal(0, ally.Transform.LocalPosition.X, 0.01));
    }

    [Fact]
    public void A_restored_player_who_resumes_a_battle_can_return_from_the_town_to_the_map()
    {
        using var game = new PlayedGame("rich");
        game.Enter();
        PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock = true;
        // Saved before the kill, because the restarted game has to find the flag in the stored
        // settings.
        PlayerSetting.I.UnlockMigration.Save();
        game.Quickly("kill\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton\nphase COMMAND");
        game.Win();
        game.Quickly("tap EndButton\nview QuestView\nchange HomeView\npane HomeTopPane");
        // The flag must be used up by the time the town is reached, even though the resumed battle
        // led past the usual way from the title.
        Assert.False(PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock);

        game.Quickly("change QuestView\npane QuestMapPane");
    }

    [Fact]
    public void A_dropped_turn_is_played_once_and_a_refused_one_leads_to_the_title()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly(
            "phase COMMAND\nserver battle endure\nserver drop /quest/attack\ntap BattleStartButton\ndialog NetworkErrorDialog\ntap yesButton\nphase RUN\nfight COMMAND"
        );
        // The lost request was sent again, but only one turn may have been counted; a turn played
        // twice would give a higher number.
        Assert.Equal(2, game.Player.Quests.Battle!.Turn);

        // A refusal differs from a lost reply: there is no second try, and the battle is gone once
        // the title is reached.
        game.Quickly("server fail /quest/attack\ntap BattleStartButton\ndialog OKDialog\ntap okButton\nview TitleTopView");
        Assert.Null(game.Player.Quests.Battle);
    }

    [Fact]
    public void A_battle_that_has_ended_on_another_device_leads_to_the_title()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND");
        // Removes the battle on the server's side while the game still waits for a command, so the
        // mismatch only shows with the next attack.
        game.ChangePlayer(call => call.Player.Quests.Battle = null);
        game.Quickly("tap BattleStartButton\ndialog OKDialog\ntap okButton\nview TitleTopView\nenter");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_refused_start_is_told_over_the_loading_screen_and_leads_to_the_title(bool isRestart)
    {
        using var game = new PlayedGame("middle");
        if (isRestart)
        {
            game.Enter();
            game.Win();
        }
        // Taken after the optional first battle, so both cases compare only what the refused start
        // does.
        int stamina = game.Player.Profile.Stamina;
        game.Quickly(
            $"server fail /quest/create\n{(isRestart ? "tap RetryButton" : $"battle {Fight.FIRST}")}\ndialog SystemErrorDialog\ntap okButton\nview TitleTopView"
        );
        // Logs in again before the comparison, so the check is made on the player as loaded after
        // the refusal.
        game.Drive("enter");
        Assert.Equal(stamina, game.Player.Profile.Stamina);
    }

    [Theory]
    [InlineData(100102021)]
    [InlineData(100101031)]
    public void Playing_again_takes_the_stamina_that_its_button_names_also_during_a_campaign(int quest)
    {
        using var game = new PlayedGame("middle day=2026-04-01");
        game.ChangePlayer(call => call.Player.Profile.Stamina = QuestUtil.GetQuest(quest)!.StaminaNow());
        game.Enter(quest);
        game.Win();
        int before = game.Player.Profile.Stamina,
            named = int.Parse(game.Find<NextAction>().cost.amount.Value);
        // The named price is below the ordinary one exactly when the quest lies in area 102, so
        // one case shows the reduction and the other its absence.
        Assert.Equal(QuestUtil.GetArea(quest)!.id == 102, named < QuestUtil.GetQuest(quest)!.Stamina);
        game.Quickly("tap RetryButton\nphase COMMAND");
        // The stamina is exactly what the button names and is spent down to 0. A price charged
        // higher than named could not be paid.
        Assert.Equal((named, 0), (before, game.Player.Profile.Stamina));
    }

    [Theory, InlineData(0.12), InlineData(0.3)]
    public void Playing_again_after_a_campaign_names_the_new_price_before_it_is_paid_also_by_a_double_click(double pause)
    {
        using var game = new PlayedGame("middle day=2026-04-05");
        game.Enter(100102031);
        game.Win();
        // Twenty hours pass while the result is still open, so the price of 3 on the button is out
        // of date when it is clicked.
        game.Drive("same RetryButton/Price/Label 3\nminimise 72000\nwait 1");
        var place = game.Find<NextAction>().retry.Rect.ToScreen()!.Value;
        // Clicks go to fixed coordinates and not to a named button, so the second one lands on
        // whatever the first has brought up.
        string click = $"press {place.X:0} {place.Y:0}";
        // Neither click may start a battle: the notice of the new price appears and the result
        // dialog is in front again.
        game.Drive($"{click}\nwait {pause}\n{click}\nsee \"消費スタミナが変わりました\"\nwait 1\ndialog BattleResultDialog");
        int stamina = game.Get<Flux.PlayerDataStore>().PlayerMaxStamina.Value;
        // Full stamina less 6 shows that only this deliberate tap was paid, and at the new price.
        game.Drive($"same RetryButton/Price/Label 6\ntap RetryButton\nstate profile.stamina = {stamina - 6}");
    }

    [Fact]
    public void Playing_again_without_stamina_offers_the_shop()
    {
        using var game = new PlayedGame("middle", call => call.Player.Profile.Stamina = 0);
        game.Enter();
        game.Win();
        game.Quickly("tap RetryButton\nsee \"スタミナ不足\"\ntap yesButton\ndialog ShopStaminaTopDialog");
        // The shop is offered before anything is created, so no battle may exist yet.
        Assert.Null(game.Player.Quests.Battle);

        game.Drive(
            "tap jewelRecoveryButton\ntap yesButton\ndialog ShopStaminaResultDialog\nback\ndialog ShopStaminaTopDialog\ntap closeButton"
        );
        game.Drive("tap RetryButton");
        game.Until(() => game.Player.Quests.Battle != null);
    }

    [Fact]
    public void Playing_again_at_the_daily_limit_offers_a_raise_until_none_is_left()
    {
        const int QUEST = 330101001;
        using var game = new PlayedGame("middle");
        var area = QuestUtil.GetArea(QUEST)!;
        game.ChangePlayer(call =>
        {
            // Makes limit + raises - 2 clears. With a limit of 3 and 2 raises that is 3 clears
            // with one raise used; the win below is the fourth and reaches the raised limit, with
            // one raise left.
            for (int clears = 1; clears < area.daily_clear_limit + area.overflow_limit - 1; clears++)
                call.Clear(QUEST);
            call.Player.Quests.Areas[area.id] = new()
            {
                Overflow = area.overflow_limit - 1,
                OverflowDay = Server.GameDay.Of(call.Now).DayNumber,
            };
        });
        game.Enter(QUEST);
        game.Win();

        int Jewels() => game.Player.Profile.FreeJewels + game.Player.Profile.PaidJewels;
        int jewels = Jewels();
        // The first request is refused and the second loses its reply and is repeated. After both
        // mishaps the raise must have been paid for once.
        game.Quickly(
            """
            tap RetryButton
            dialog QuestClearCountOverflowDialog
            server fail /quest/daily/clear_limit/overflow
            tap yesButton
            dialog SystemErrorDialog
            tap okButton
            tap RetryButton
            dialog QuestClearCountOverflowDialog
            server drop /quest/daily/clear_limit/overflow
            tap yesButton
            dialog NetworkErrorDialog
            tap yesButton
            see "クリア回数 上限増加"
            tap okButton
            phase READY
            """
        );
        Assert.Equal((jewels - area.overflow_jewel, area.overflow_limit), (Jewels(), game.Player.Quests.Areas[area.id].Overflow));

        game.Win();
        // The last raise is spent, so the button now leads to a plain notice and back to the
        // result, with no further offer.
        game.Quickly("tap RetryButton\nsee \"また明日\"\ntap okButton\ndialog BattleResultDialog");
        Assert.Null(game.Player.Quests.Battle);
    }

    [Fact]
    public void An_area_that_closes_while_a_raise_is_read_says_so_and_leaves_the_result()
    {
        const int QUEST = 330101001,
            HOUR = 3600;
        using var game = new PlayedGame("middle");
        game.ChangePlayer(call =>
        {
            // One clear short of the limit, so the win below reaches it and the raise is offered.
            for (int clears = 1; clears < QuestUtil.GetArea(QUEST)!.daily_clear_limit; clears++)
                call.Clear(QUEST);
        });
        game.Enter(QUEST, closedAt: game.Server.Clock.Now + HOUR);
        game.Win();
        game.Quickly("tap RetryButton\ndialog QuestClearCountOverflowDialog\ntap yesButton\nsee \"クリア回数 上限増加\"");
        // The closing time passes while the notice of the raise is open. Confirming it must check
        // the period again and fall back to the result.
        game.Quickly($"minimise {HOUR}\ntap okButton\nsee \"期間終了\"\ntap okButton\ndialog BattleResultDialog");
    }

    /// <summary>It comes back, though: trials each month, an event's quest with the event.</summary>
    [Theory]
    [InlineData(QuestCategory.Event, "今回の開催では、一度だけです")]
    [InlineData(QuestCategory.Trial, "次の挑戦は来月です")]
    public void A_quest_that_can_be_cleared_only_once_is_not_offered_again(QuestCategory category, string reason)
    {
        using var game = new PlayedGame("middle");
        game.Enter(Fight.Quests.First(quest => quest.QuestCategory == category && quest.ClearLimit == 1).Id);
        game.Win();
        // The button is disabled, so the reason has to be visible without pressing it.
        Assert.False(game.Find<NextAction>().retry.Interactable);
        game.Drive($"see \"{reason}\"");
    }

    [Fact]
    public void Playing_an_expedition_again_asks_for_its_ticket()
    {
        using var game = new PlayedGame("rich");
        game.Enter(QuestOf(QuestCategory.Explore));
        game.Win();
        game.Quickly("tap RetryButton\ndialog QuestTicketUseDialog");
        // Asking for the ticket must not start the battle; that happens only after yesButton.
        Assert.Null(game.Player.Quests.Battle);
        game.Quickly("tap yesButton\nphase COMMAND");
        Assert.NotNull(game.Player.Quests.Battle);
    }

    [Fact]
    public void The_scripted_battle_of_the_tutorial_ends_after_two_turns_with_their_tips()
    {
        using var game = new PlayedGame("new help-unseen");
        // Set before Initialize is called, and the assertion below confirms that the tutorial
        // really counts as running before the battle begins.
        Title.TutorialProgress.StartAt = Title.TutorialConstant.Sequence.BATTLE_INTRO_TURN_2;
        Title.TutorialProgress.Initialize();
        Manager.AssetBundleManager.I.SetTutorialMode(false);
        Assert.True(Title.TutorialProgress.IsTutorial(Title.TutorialConstant.Sequence.BATTLE_INTRO_TURN_1));

        // The menu and the auto button must be absent here, so the scripted turns cannot be left
        // or skipped by them.
        game.Quickly(
            "battle 0\nphase COMMAND\nwait 2\nunseen BattleMenu\nunseen NormalAuto\nfight RUN\nfight COMMAND\nwait 2\nfight LOSE_END\nview StoryloomView"
        );
        // The three lowest bits are set and no others, so each of the tips was recorded in the
        // course of the two turns.
        Assert.Equal(0b111, PlayerSetting.I.BattleSetting.Tips);
    }

    [Fact]
    public void Playing_again_stops_at_a_closed_area()
    {
        using var game = new PlayedGame();
        // Closes five seconds ahead: late enough to enter, early enough to have passed once the
        // battle is won.
        game.Enter(closedAt: (int)TimeUtil.ToUnixTime(TimeManager.Now) + 5);
        game.Win();
        game.Quickly("tap RetryButton\ndialog OKDialog\ntap okButton\ndialog BattleResultDialog");
        Assert.Null(game.Player.Quests.Battle);
    }
}
