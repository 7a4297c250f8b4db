/*
 * Walks through the gacha screens by script and compares what they show with the server's reply,
 * the master data or fixed expectations. Each test starts its own PlayedGame, mostly goes to a
 * page with GachaPages.Reach, and either finishes a draw with FinishDraw or steers the animation
 * itself. The GachaStore is the link between both sides: it holds the last reply and the list of
 * gachas. The tests of countdowns and periods write short times straight into that list, then let
 * game time pass.
 */
using Orvane.Effect.Skill;
using Orvane.Flux;
using Orvane.Gacha;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Tests;

/// <summary>Pages, results and details against the real server.</summary>
public sealed class GachaScreenTests
{
    /// <summary>
    /// The objects in this store are the ones that the screens work with, so a change to its
    /// GachaList reaches the open game.
    /// </summary>
    static GachaStore Store(PlayedGame game) => game.Get<GachaStore>();

    [Fact]
    public void A_style_that_the_player_has_is_not_presented_as_new()
    {
        using var game = new PlayedGame("rich");
        game.Drive("open GachaAnimationPane\nsee SwipeHint\ndrag OperateArea 0 -300\nskip 5.5");
        var show = game.Find<GachaAnimation>();
        game.Until(() => show.State == GachaState.RESULT);
        var tag = show.GetInChildren<UI.StyleGetAnimation>()!.newTag;
        // Waiting for the tag to become active comes first, or the check could pass before the
        // style is presented. The tag is active even for an owned style, and only its alpha hides
        // it.
        game.Until(() => tag.GameObject.IsActive);
        Assert.Equal(0, tag.Alpha);
    }

    [Fact]
    public void Cells_equal_the_reply_and_a_limited_button_is_used_up_on_both_screens()
    {
        // Three draws take 9,000 down to the 6,000 checked at the end, which is 1,000 for each
        // draw.
        using var game = new PlayedGame("new day=2026-04-01", call => call.Player.Profile.PaidJewels = 9000);
        // The fixed seed makes the draws repeatable. It has to bring a new style twice within one
        // reply, which hadTwoCopies proves; another seed may fail there.
        game.Drive(GachaPages.Reach(GachaPages.LIMITED) + "\nserver seed 3\ntap GachaPaidButton");
        bool hadTwoCopies = false;
        for (int draw = 1; draw <= 3; draw++)
        {
            // The pause between taps grows from 1 to 4 to 9 frames, so the results are reached at
            // three different paces.
            game.FinishDraw(framesBetweenTaps: draw * draw);
            var results = game.Find<GachaResultPane>();
            var reply = Store(game).GachaButtonResultList!;
            Assert.Equal(
                reply.Styles.Select(style => (style.StyleId, style.NewStyle, style.NewStyle ? 0 : style.AdditionalStylePieceQuantity)),
                results.AllInChildren<GachaDrawStyleIcon>().Select(Shown)
            );
            // A new style that comes twice in one reply is the hard case, because its copies can
            // differ in the new mark and in the pieces.
            hadTwoCopies |= reply.Styles.Exists(first => first.NewStyle && reply.Styles.Count(other => other.StyleId == first.StyleId) > 1);
            Assert.Equal("3", Assert.Single(results.AllInChildren<GachaBonusItem>()).countText.Value);
            // The button allows three draws: retry works after the first and second and is off
            // after the third.
            Assert.Equal(draw < 3, results.retryButton.Button.Interactable);
            game.Drive(draw < 3 ? "tap retryButton" : "back\npane GachaTopPane");
        }
        Assert.True(hadTwoCopies);
        Assert.False(game.Find<GachaPaidButton>().Button.Interactable);
        Assert.Equal("6,000", game.Find<GachaPageUI>().playerPaidJuwelText.Value);

        // Turns a cell into the same triple as the reply: style, new mark, pieces. A cell without
        // an item thumbnail counts as 0 pieces, which is why the expected side also puts 0 for new
        // styles.
        static (int, bool, int) Shown(GachaDrawStyleIcon cell) =>
            (
                cell.GetInChildren<StyleThumbnail>(true)!.MasterData!.id,
                cell.newIcon.IsActive,
                cell.GetInChildren<ItemThumbnail>()?.Detail!.ItemQuantity ?? 0
            );
    }

    [Fact]
    public void Taps_at_any_pace_hurry_only_the_styles_and_end_on_the_same_results()
    {
        using var game = new PlayedGame("rich day=2026-04-01");
        // Marks the review as done, so that its question doesn't cover the results. FinishDraw
        // would close that dialog, but this test doesn't use it.
        game.Get<ReviewManager>().SaveReminded(reviewed: true, "");
        game.Drive(GachaPages.Reach(GachaPages.STANDARD) + "\ntap \"10回ガチャ\"");
        var shown = new List<string>();
        // Frames between two taps. The same seed is set again in each round, so the pace is the
        // only thing that changes.
        foreach (int pause in new[] { 8, 13, 29 })
        {
            // This seed brings an SS style, whose introduction loads a picture first.
            game.Drive("server seed 4\ntap yesButton\npane GachaAnimationPane");
            var show = game.Find<GachaAnimation>();
            // Taps before the swipe must not start anything; the state is still the first half of
            // the beginning.
            TapFor(seconds: 3, pause);
            Assert.Equal(GachaState.BEGINNING_FIRST_HALF, show.State);
            game.Drive("drag OperateArea 0 -300");
            // After the swipe, four seconds of tapping must not carry the show beyond its
            // introduction.
            TapFor(seconds: 4, pause);
            Assert.Equal(GachaState.INTRODUCTION, show.State);
            // Twelve seconds are an upper limit, since TapFor stops as soon as the animation is
            // gone.
            TapFor(seconds: 12, pause);
            game.Drive("pane GachaResultPane 2");
            game.Until(() => game.Find<GachaResultPane>().IsAllShown);
            var styles = game.Find<GachaResultPane>().AllInChildren<StyleThumbnail>(true).Select(cell => cell.MasterData!).ToList();
            Assert.Equal(Store(game).GachaButtonResultList!.Styles.Select(style => style.StyleId), styles.Select(style => style.id));
            Assert.Contains(styles, style => style.rarity == Rarity.Ss);
            shown.Add(string.Join(' ', styles.Select(style => style.id)));
            game.Drive("tap retryButton");
        }
        // Three rounds gave three strings of style ids; one distinct string means that tapping
        // changed neither the styles nor their order.
        Assert.Single(shown.Distinct());

        // Presses at a fixed point of the window instead of tapping a named object, so the press
        // meets whatever lies there. Each press lasts one frame and is followed by the pause. It
        // ends after the given seconds or when the animation has gone, which keeps further taps
        // off the result pane.
        void TapFor(float seconds, int pause)
        {
            var input = Display.Window.Input;
            input.RecordMove(new(360, 1200));
            for (double end = Time.Real + seconds; Time.Real < end && Scenes.Find<GachaAnimation>() != null; game.Drive($"frames {pause}"))
            {
                input.RecordButton(true);
                game.Drive("frames 1");
                input.RecordButton(false);
            }
        }
    }

    [Fact]
    public void A_deck_without_pickups_opens_on_its_rates_and_no_gacha_leaves_a_notice()
    {
        using var game = new PlayedGame("new");
        var gachas = game.Server.World.Data.Gachas;
        // Page 0 is opened below, so this relies on the gacha with the highest priority standing
        // first.
        var deck = gachas.MaxBy(plan => plan.Gacha.Priority)!.Deck;
        // Both card lists need clearing, since one pickup left in either would bring the pickup
        // heading back.
        foreach (var card in deck.Plain.Concat(deck.Confirmed))
            card.IsPickup = false;
        game.Drive(GachaPages.Reach(GachaPages.STANDARD));
        game.Drive(
            """
            tap DetailButton
            pane GachaStyleDetailsPane
            see "通常枠"
            unseen "ピックアップ"
            unseen StyleTrialButton
            back
            pane GachaTopPane
            tap arrowR
            wait 1
            tap DetailButton
            pane GachaStyleDetailsPane
            see StyleTrialButton
            unseen Rates
            """
        );
        // Emptied while the details are still open, so the notice must appear on the way back to
        // the page as well as on a fresh visit from home.
        gachas.Clear();
        game.Drive(
            """
            back
            pane GachaTopPane
            see "休演中"
            unseen DetailButton
            unseen DrawButtons
            wait 2
            back
            pane HomeTopPane
            tap "ガチャ"
            pane GachaTopPane
            see "休演中"
            """
        );
    }

    [Fact]
    public void A_step_up_is_walked_to_its_end()
    {
        using var game = new PlayedGame("middle day=2026-04-01");
        game.Drive(GachaPages.Reach(GachaPages.STEP_UP));
        // The index starts at 0 and each step draws one style more than the last: 一 gives 1 style
        // and 五 gives 5.
        foreach (var (step, name) in "一二三四五".Index())
        {
            game.Drive($"see \"{name}段目へ\"\ntap GachaStepUpButton");
            game.FinishDraw();
            Assert.Equal(step + 1, Store(game).GachaButtonResultList!.Styles.Count);
            // A step can't be repeated from the results, so each round returns to the page to find
            // the next button.
            game.Drive("unseen retryButton\nback\npane GachaTopPane");
        }
        // After the last step the page still names the fifth one and doesn't begin again at the
        // first.
        game.Drive("see \"五段目へ\"");
    }

    [Fact]
    public void The_daily_draw_counts_as_used_only_when_the_server_has_answered()
    {
        using var game = new PlayedGame("new day=2026-04-01");
        // Sets the daily draw as unused, which the badge on the home screen needs in order to
        // show.
        game.Get<NotifyAction>().SetPlayerDailyGachaState(false);
        game.Drive("see \"NEW 無料\"");
        game.Drive(GachaPages.Reach(GachaPages.STANDARD));
        game.Drive(
            "server fail /gacha/button/draw 1\ntap \"１日１回限定\"\ntap yesButton\ndialog SystemErrorDialog\nwait 2\nback\npane GachaTopPane"
        );
        // The failed request must leave the draw unused, or the player would lose it for the day
        // without getting anything.
        Assert.False(game.Get<NotifyStore>().PlayerDailyGachaState.Value);
        game.Drive("tap \"１日１回限定\"");
        game.FinishDraw();
        Assert.True(game.Get<NotifyStore>().PlayerDailyGachaState.Value);
        game.Drive("unseen \"NEW 無料\"");
        game.Drive("unseen retryButton\nback\npane GachaTopPane");
        // Just the third free button is used up; the draw must not switch off the other two.
        Assert.Equal([true, true, false], game.Find<GachaPageUI>().AllInChildren<GachaFreeButton>().Select(one => one.Button.Interactable));
    }

    [Fact]
    public void A_countdown_runs_from_the_lists_arrival_although_its_page_is_not_open()
    {
        using var game = new PlayedGame("middle");
        game.Drive(GachaPages.Reach(GachaPages.START_DASH));
        var store = Store(game);
        var page = store.GachaList!.Gachas[GachaPages.START_DASH];
        // Leaves the page before the time is changed, so no open page can do the counting.
        game.Drive("back\npane HomeTopPane");
        page.GachaButtons[0].PlayerGachaStartDash!.LeftSeconds = 1000;
        // Handing the list over again marks the new moment of arrival from which the 1,000 seconds
        // count.
        store.OnGetGachaList(store.GachaList);
        game.Drive("skip 60");
        store.OnWriteStartDashLeftSeconds(page);
        // 1,000 less the 60 skipped is 940, and ten more seconds are allowed for the steps around
        // it. A null becomes 0 and fails the range.
        Assert.InRange(page.GachaButtons[0].PlayerGachaStartDash!.LeftSeconds ?? 0, 930, 940);
    }

    [Fact]
    public void The_countdown_ends_the_buttons_and_an_ended_period_leads_home()
    {
        using var game = new PlayedGame("middle");
        game.Drive(GachaPages.Reach(GachaPages.START_DASH) + "\nsee Days\nunseen Seconds");
        // The new time is written behind the page's back; turning to the next page and back makes
        // the strip show seconds instead of days.
        Store(game).GachaList!.Gachas[GachaPages.START_DASH].GachaButtons[0].PlayerGachaStartDash!.LeftSeconds = 5;
        game.Drive("tap arrowR\nwait 0.6\ntap arrowL\nsee Seconds\nunseen Days\nunseen Period 7");
        Assert.False(game.Find<GachaPaidButton>().Button.Interactable);

        game.Drive("tap arrowR\nwait 0.6\ntap GachaPaidButton\ndialog GachaPaidJewelConfirmDialog");
        // An end of 1 lies long before the game's clock. It is set while the dialog is open, so
        // the refusal has to come at the confirmation, and the 5,000 paid jewels stay untouched.
        Store(game).GachaList!.Gachas[GachaPages.LIMITED].Gacha.EndAt = 1;
        game.Drive("tap yesButton\ndialog OKDialog\ntap \"OK\"\npane HomeTopPane\nstate profile.paid_jewels = 5000");
    }

    [Fact]
    public void A_skill_that_costs_battle_and_life_points_shows_all_its_numbers()
    {
        using var game = new PlayedGame("middle");
        game.Drive(
            GachaPages.Reach(GachaPages.STANDARD) + "\ntap DetailButton\npane GachaStyleDetailsPane\ntap arrowR\nwait 1\nsee \"天地縫合\""
        );
        // FindFault returns null when it finds nothing wrong with the placement of the texts, and
        // a description otherwise.
        Assert.Null(TextPlacement.FindFault());
    }

    [Fact]
    public void An_offer_for_new_players_that_ends_behind_its_question_leads_home()
    {
        using var game = new PlayedGame("middle");
        game.Drive(GachaPages.Reach(GachaPages.START_DASH) + "\ntap GachaPaidButton\ndialog GachaPaidJewelConfirmDialog");
        Store(game).GachaList!.Gachas[GachaPages.START_DASH].GachaButtons[0].PlayerGachaStartDash!.LeftSeconds = 5;
        // Skipping 10 seconds outlasts the 5 that are left while the question is still open.
        // Confirming then must lead home without taking any of the 5,000 paid jewels.
        game.Drive("skip 10\ntap yesButton\ndialog OKDialog\ntap \"OK\"\npane HomeTopPane\nstate profile.paid_jewels = 5000");
    }

    [Theory]
    [InlineData("minimise 7200")]
    [InlineData("minimise 7200 asleep")]
    public void A_pause_shortens_the_countdown(string pause)
    {
        using var game = new PlayedGame("middle");
        game.Drive(GachaPages.Reach(GachaPages.START_DASH));
        var strip = game.Find<GachaPageUI>();
        // Days and hours are joined so that a change of day does no harm: 3 days 1 hour is 73, and
        // two hours less is 2 days 23 hours, or 71.
        int Hours() => 24 * int.Parse(strip.dayText.Value) + int.Parse(strip.hourText.Value);
        int before = Hours();
        game.Drive($"{pause}\nwait 1.5");
        // The pause of 7,200 seconds is two hours, and it must count whether or not the device was
        // asleep.
        Assert.Equal(before - 2, Hours());
    }

    [Fact]
    public void The_loop_waits_for_a_long_swipe_down_and_the_foil_follows_the_result()
    {
        using var game = new PlayedGame("middle");
        game.Drive("open GachaAnimationPane\npane GachaAnimationPane\nsee SwipeHint");
        var show = game.Find<GachaAnimation>();
        var (area, hint) = (game.Find<OperateArea>().GameObject, show.GameObject.Find("Beginning/SwipeHint")!);
        // Looks after every single frame, because a gap where the loop starts again might last
        // only one.
        for (int frame = 0; frame < 300; frame++)
        {
            game.Drive("frames 1");
            Assert.True(area.IsActive && hint.IsActive, $"frame {frame}");
        }
        // None of these may start the show: a long swipe up, a swipe down of 190, and the back
        // key. With the 210 that works below, this puts the limit between 190 and 210.
        game.Drive("drag OperateArea 0 300\ndrag OperateArea 0 -190\nback\nwait 3");
        Assert.Equal(GachaState.BEGINNING_FIRST_HALF, show.State);
        game.Drive("drag OperateArea 0 -210");
        game.Until(() => show.State == GachaState.INTRODUCTION, seconds: 3.3f);

        (Rarity[] Result, string Groups)[] cases =
        [
            ([Rarity.A], "BeamSmall"),
            ([Rarity.A, Rarity.S, Rarity.S], "BeamMiddle"),
            ([Rarity.Ss, Rarity.S], "BeamBig"),
            ([Rarity.Ss, Rarity.Ss], "BeamBig AddThunder"),
        ];
        // One result may bring different parts of the beginning, so each is set up 40 times to
        // meet more of them. A small result has one form, while middle and big ones may also begin
        // as a step up with RankUp.
        foreach (var (result, groups) in cases)
            for (int i = 0; i < 40; i++)
            {
                // Takes the first style of each rarity from the master data, since the rarities
                // alone decide which foil is expected.
                show.SetUpResult([
                    .. result.Select(rarity => new Model.Api.StyleReward
                    {
                        StyleId = StyleContainer.Array.First(style => style.rarity == rarity).id,
                    }),
                ]);
                Assert.Equal("Introduction " + groups, Playing(show.introductionDirector));
                Assert.Matches(
                    groups == "BeamSmall" ? @"Part[1-4] (Small Normal)$"
                        : groups == "BeamMiddle" ? @"Part\d (Middle Normal|StepUpMiddle RankUp)$"
                        : @"Part\d (Big Normal|StepUpBig RankUp)$",
                    string.Join(' ', Playing(show.beginningDirector).Split(' ').OrderBy(name => !name.StartsWith("Beginning")))
                );
            }

        // Names the groups that have at least one track not silenced, each once. Groups without a
        // parent sort first, which gives strings such as "Introduction BeamBig AddThunder".
        static string Playing(TimelineDirector director) =>
            string.Join(
                ' ',
                director
                    .Timeline!.OutputTracks.Where(track => !track.IsSilent)
                    .Select(track => track.Parent!)
                    .Distinct()
                    .OrderBy(group => group.Parent != null)
                    .Select(group => group.Name)
            );
    }

    [Theory, InlineData(GachaPages.LIMITED, 1, 1), InlineData(GachaPages.STANDARD, 2, 1), InlineData(GachaPages.STEP_UP, 2, 5)]
    public void Shown_rates_sum_to_a_hundred_with_the_pickups_first(int page, int lists, int steps)
    {
        using var game = new PlayedGame("new day=2026-04-01");
        game.Drive(GachaPages.Reach(page) + "\ntap DetailButton\npane GachaStyleDetailsPane\ntap \"提供割合\"");
        // Goes through each list of each step: the step-up page has 2 lists in 5 steps, so its
        // rates are checked ten times.
        for (int step = 1; step <= steps; step++)
        {
            for (int tab = 0; tab < lists; tab++)
            {
                // A page with one list has no tabs to tap, so the absence of the second tab is
                // checked instead.
                game.Drive(lists > 1 ? $"tap \"{(tab == 0 ? "通常枠" : "確定枠")}\"\nframes 2" : "unseen \"確定枠\"");
                var list = Assert.Single(game.Find<GachaEmissionRate>().AllInChildren<GachaListCreate>());
                var rows = list.AllInChildren<GachaStyleNameAndRate>();
                // The rates are added as decimals, so the sum can be compared with exactly 100;
                // binary fractions could miss it by a rounding error.
                Assert.Equal(100, rows.Sum(row => Percent(row.probabilityText)));
                Assert.Equal(
                    100,
                    new[] { list.listRate.probabilityTextSS, list.listRate.probabilityTextS, list.listRate.probabilityTextA }.Sum(Percent)
                );
                Assert.True(rows[0].pickUpObject.IsActive);
            }
            // The last step has no next one, so the tap is left out there.
            if (step < steps)
                game.Drive($"tap NextStep\nsee \"ステップ {step + 1} / 5\"");
        }

        static decimal Percent(Text text) => decimal.Parse(text.Value.TrimEnd('%'));
    }

    /// <summary>Five invitations at once have no such place, and were told to.</summary>
    [Theory]
    [InlineData(GachaPages.STANDARD, "「十人を招く」の最後の1人は、S以上確定です。")]
    [InlineData(GachaPages.TICKETS, "「特別招待状を一枚」は、S以上確定です。")]
    public void The_rates_of_the_guaranteed_place_name_the_draws_that_have_it(int page, string places)
    {
        // The first sentence says that the last of ten guests is S or better, the second that a
        // single special invitation is. Each page must name its own draw.
        using var game = new PlayedGame("new day=2026-04-01");
        game.Drive(
            $"""
            {GachaPages.Reach(page)}
            tap DetailButton
            pane GachaStyleDetailsPane
            tap "提供割合"
            tap "確定枠"
            see "{places}"
            """
        );
    }

    [Fact]
    public void Each_area_has_its_targets_and_leaving_ends_a_playing_skill()
    {
        using var game = new PlayedGame("new");
        game.Drive("open GachaSkillDetailPane\npane GachaSkillDetailPane");
        // In the lists expected below, indices 0 to 4 are allies and 5 to 9 enemies. The chosen
        // target comes first and the others follow in order, as in "6 5 7 8 9" for area 5. Area 8
        // has no targets.
        var stage = game.Find<GachaSkillDetailPane>().Stage!;
        // The children of the stage are five allies, then five enemies.
        Assert.Equal(
            ["0", "3", "3 0 1 2 4", "6", "6 5 7 8 9", "6 8", "6 5 7", ""],
            Enumerable
                .Range(1, 8)
                .Select(area => string.Join(' ', stage.JudgeTarget((TargetArea)area).Select(one => one.Root.SiblingIndex)))
        );
        // Leaves at three different moments of the skill, since each may have something else under
        // way. The wait after leaving gives leftovers time to show themselves.
        foreach (float seconds in new[] { 0.3f, 1.4f, 2.4f })
        {
            game.Drive($"tap Skill0\nwait {seconds}\nback\npane GachaStyleDetailsPane\nwait 3");
            // A skill that was cut off must not leave the camera shifted, nor an ActorMove behind.
            Assert.Equal(0, Camera.Main!.Transform.LocalPosition.Y);
            Assert.Null(Scenes.Find<ActorMove>());
            game.Drive("tap StyleTrialButton\npane GachaSkillDetailPane");
        }
    }

    [Fact]
    public void The_preview_plays_each_skills_own_effect_to_its_end()
    {
        using var game = new PlayedGame("new");
        game.Drive("open GachaSkillDetailPane\npane GachaSkillDetailPane");
        var commands = game.Find<GachaSkillDetailPane>().commandUI;
        foreach (string button in new[] { "Skill0", "Skill1" })
        {
            // The first tap on a skill that is not chosen only chooses it.
            for (int taps = 0; taps < 2 && commands.GameObject.ActiveSelf; taps++)
                game.Drive($"tap {button}\nwait 0.3");
            // The loop above stops tapping once the command UI has gone, which is the sign that
            // the skill has begun; its director may take a moment longer to appear.
            game.Until(() => Scenes.Find<SkillPlayableDirector>() != null);
            // The director's name begins with the number of the skill's effect, which ties what is
            // playing to the chosen skill.
            Assert.StartsWith(commands.GetSkill.skill_effect.ToString(), Scenes.Find<SkillPlayableDirector>()!.Name);
            game.Drive("see commandUI\nwait 1");
            Assert.Null(Scenes.Find<SkillPlayableDirector>());
        }
    }

    [Fact]
    public void A_styles_figure_plays_the_flourish_of_its_bundle_again_and_again()
    {
        using var game = new PlayedGame("new");
        // The prefab is created directly, without a screen around it, so the test has to destroy
        // it at the end.
        var style = Context.Project.Instantiate(Templates.Get("Prefab/Gacha/GachaStyle")!).Need<GachaStyle>();
        style.Setup(StyleContainer.Array[0].character_id, new Sprite("style", Texture.White));
        var actor = style.character.actor;
        // The second round shows that the flourish comes back after it has ended.
        for (int i = 0; i < 2; i++)
        {
            game.Until(() => actor.Director is { IsPlaying: true, Timeline.Name: "Ready" }, 4);
            // The actor's own basic action could bear the name Ready too, so the name alone
            // doesn't prove that the bundle's timeline is playing.
            Assert.NotSame(actor.basicAction[(int)ActorAction.Ready], actor.Director.Timeline);
            game.Until(() => !actor.Director.IsPlaying, 2);
        }
        style.GameObject.Destroy();
    }

    [Fact]
    public void The_review_question_comes_once_a_version_and_never_after_a_review()
    {
        using var game = new PlayedGame("new");
        var reviews = game.Get<ReviewManager>();
        string version = reviews.GetVersion();
        reviews.Remind();
        game.Drive("dialog GachaAfterReviewDialog\nback\nwait 1");
        // Closing the question with back doesn't count as an answer, so it comes again. Going on
        // to the inquiry does count, but only for this version.
        reviews.Remind();
        game.Drive("dialog GachaAfterReviewDialog\ntap inquiryButton\ndialog InquiryDialog");
        Assert.False(reviews.CheckRemind(version));
        Assert.True(reviews.CheckRemind("9.9"));
        ClientConfigContainer.Array[0].allow_recommend_review = false;
        Assert.False(reviews.CheckRemind("9.9"));
        // Switched on again, or the last check would be false because of this setting and not
        // because of the review.
        ClientConfigContainer.Array[0].allow_recommend_review = true;
        reviews.SaveReminded(reviewed: true, version);
        Assert.False(reviews.CheckRemind("9.9"));
    }

    [Fact]
    public void The_tutorial_draws_its_style_without_the_server()
    {
        using var game = new PlayedGame("new tutorial=8");
        // Counted on the server's side before the draw; the same number at the end shows that the
        // server gave nothing.
        int styles = game.Player.Figures.Styles.Count;
        game.Quickly("tap gameStartButton\npane GachaTopPane\nsee \"１回限定\"\nfollow 9\nsee SwipeHint\ndrag OperateArea 0 -300");

        // Whoever taps through the introduction still sees the star: the next tap counts once her name stands there.
        var show = game.Find<UI.StyleGetAnimation>();
        game.Until(() => show.ssIntroductionDirector.IsPlaying);
        game.Drive("tap TapArea\nwait 1");
        // The first tap skips the introduction only. While the star appears the tap area isn't
        // live, so a hasty second tap can't skip her as well.
        Assert.True(show.styleAppearDirectors.IsPlaying && !show.tapArea.IsLive);
        game.Drive("tap TapArea\nframes 3");
        Assert.False(show.styleAppearDirectors.IsPlaying);

        game.Drive("pane GachaResultPane\nsee \"NEW\"\nunseen retryButton");
        Assert.Equal(Title.TutorialConstant.TUTORIAL_STYLE_ID, Assert.Single(Store(game).GachaButtonResultList!.Styles).StyleId);
        Assert.Equal(styles, game.Player.Figures.Styles.Count);
    }
}
