using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Quest;
using Orvane.Server;
using Orvane.Server.Players;
using Orvane.Server.Quests;
using Orvane.UI;
using static Orvane.Tests.QuestPlay;

namespace Orvane.Tests;

/// <summary>From the map into a quest: the checks on the way, and that what was shown is what happens.</summary>
public sealed class QuestStartTests
{
    const int KEY = 870002,
        TICKET = 880001;

    [Theory]
    [InlineData(100104021, 8)]
    [InlineData(100103031, 3)] // Half the stamina.
    [InlineData(220102001, 9)] // More money, and an additional drop.
    [InlineData(220202001, 9)]
    [InlineData(330101001, 8)] // More potions.
    [InlineData(440101001, 10)]
    [InlineData(550101001, 10)]
    [InlineData(660101001, 1)]
    public void The_cost_the_drops_and_the_party_are_those_shown(int questId, int cost)
    {
        using var game = new PlayedGame("rich day=2026-04-01", call => call.Open(questId));
        game.Visit();
        game.SelectQuest(questId);
        game.Drive($"same Quest{questId}/Cost {cost}\ntap Quest{questId}\ndialog QuestDetailAndPartySelectDialog\nsame partyNo 01");
        game.Drive("tap arrowR\nwait 0.6\nsame partyNo 02\ntap SwitchDisplayButton");
        var dialog = game.Find<QuestDetailAndPartySelectDialog>();
        var party = dialog.scrollRect.pager.CurrentPage.Content.AllInChildren<StyleThumbnail>(true).ConvertAll(one => one.MasterData!.id);
        var drops = QuestDetailAndPartySelectDialog
            .DropRewards(dialog.Arg.Quest, dialog.Arg.Area.CampaignEffectIds)
            .ConvertAll(one => one.GetId());
        bool takesTickets = dialog.Arg.Quest.QuestTicketId != 0;
        var before = game.Player;

        game.Drive("tap questStartButton" + (takesTickets ? "\ndialog QuestTicketUseDialog\nsame afterCountText 14個\ntap yesButton" : ""));
        game.Quickly("view BattleTopView");
        game.Until(() => game.Get<BattleStore>().StatusBattle != null);
        var after = game.Player;
        Assert.Equal(
            takesTickets ? (0, cost) : (cost, 0),
            (before.Profile.Stamina - after.Profile.Stamina, before.Held(TICKET) - after.Held(TICKET))
        );
        Assert.Equal(party, after.Quests.Battle!.Allies.Select(ally => ally.StyleId));
        Assert.Equal(2, after.Quests.Battle.PartyNumber);
        if (drops.Count == 0)
            return;
        game.Win();
        var dropped = game.Get<BattleStore>().QuestResult!.DropRewards;
        Assert.NotEmpty(dropped);
        Assert.All(dropped, reward => Assert.Contains(reward.Id, drops));
    }

    [Theory]
    [InlineData(100101061, 9999, false, "目安まで、あと[0-9]+。まずは道場で、レベルを上げましょう")]
    [InlineData(100102061, 0, false, "目安に遠く及びません。勝ったクエストで、EXPをためましょう")]
    [InlineData(100102061, 9999, false, "目安に遠く及びません。まずは道場で、レベルを上げましょう")]
    [InlineData(100104061, 9999, false, "目安に遠く及びません。鍛冶屋で、武器と防具を鍛えましょう")]
    [InlineData(100104061, 9999, true, "目安に遠く及びません。鍛冶屋で、武器と防具を鍛えましょう")]
    [InlineData(100102061, 0, true, "目安に遠く及びません。編成で防具を替えると、傷が減ります")]
    public void A_weak_party_is_told_what_helps_it_now(int questId, int exp, bool hasSpareArmor, string advice)
    {
        using var game = new PlayedGame("new", call =>
        {
            call.Open(questId);
            call.Player.Figures.Characters.ForEach(character => character.TotalStyleExp = exp);
            if (hasSpareArmor)
                Rewards.AddEquipment(
                    call,
                    RewardType.SubArmor,
                    call.World.Array<Armor>().First(row => row.armor_type == ArmorType.Kabuto).id
                );
        });
        game.Visit();
        game.SelectQuest(questId);
        game.Drive($"tap Quest{questId}\ndialog QuestDetailAndPartySelectDialog");
        Assert.Matches(advice, game.Text("weakPartyText"));
        Assert.Null(TextPlacement.FindFault());
    }

    [Theory]
    [InlineData(30, 30, false, "編成で、もっとよい武器を持てます")]
    [InlineData(29, 30, true, "勝ったクエストで、EXPをためましょう")]
    [InlineData(30, 30, true, "限界突破で、レベルの上限を上げましょう")]
    [InlineData(50, 50, true, "武器と防具を、もっと鍛えましょう")]
    public void A_grown_party_is_not_sent_for_experience_that_it_cannot_use(int level, int maxLevel, bool isArmed, string advice)
    {
        const int QUEST = 100303061;
        using var game = new PlayedGame("middle", call =>
        {
            call.Open(QUEST);
            call.Player.Figures.Characters.ForEach(character => character.TotalStyleExp = 0);
            call.Player.Figures.Styles.ForEach(style => (style.Level, style.MaxLevel) = (level, maxLevel));
            if (!isArmed)
                call.Player.Parties.Parties[0].Members[0].WeaponSlot1 = null;
        });
        game.Visit();
        game.SelectQuest(QUEST);
        game.Drive($"tap Quest{QUEST}\ndialog QuestDetailAndPartySelectDialog");
        Assert.EndsWith($"。{advice}", game.Text("weakPartyText"));
        Assert.Null(TextPlacement.FindFault());
    }

    [Theory]
    [InlineData(1, 0, false, "防具を鍛えると、ずっと楽になります")]
    [InlineData(5, 0, false, "")]
    [InlineData(1, 1, false, "")]
    [InlineData(1, 0, true, "")]
    public void A_strong_party_is_reminded_of_its_armor_before_a_new_boss(int level, int stage, bool hasWon, string advice)
    {
        const int BOSS_QUEST = 100101061;
        using var game = new PlayedGame("middle", call =>
        {
            int armorId = call
                .World.Array<Armor>()
                .First(row => row.armor_type.IsMainArmor() && !row.is_material && row.evolution_stage == stage)
                .id;
            foreach (var armor in call.Player.Gear.Armors.Where(armor => call.World.Row<Armor>(armor.ArmorId).armor_type.IsMainArmor()))
                (armor.ArmorId, armor.Level) = (armorId, level);
            if (!hasWon)
                call.Player.Quests.Cleared.Remove(BOSS_QUEST);
        });
        game.Visit();
        game.SelectQuest(BOSS_QUEST);
        game.Drive($"tap Quest{BOSS_QUEST}\ndialog QuestDetailAndPartySelectDialog");
        Assert.Equal(advice, game.Text("weakPartyText"));
    }

    [Theory]
    [InlineData(true, false, "は素手です。編成で武器を持てます")]
    [InlineData(false, true, "は主防具なしです。編成で着けられます")]
    [InlineData(false, false, "の防具を鍛えると、ずっと楽になります")]
    public void Who_alone_is_badly_equipped_is_named_before_a_new_quest(bool isUnarmed, bool isBare, string advice)
    {
        const int BOSS_QUEST = 100101061;
        using var game = new PlayedGame("middle", call =>
        {
            var member = call.Player.Parties.Parties[0].Members[3];
            call.Player.Gear.Armors.ForEach(armor => armor.Level = 5);
            var plain = call.Player.Gear.Armors.Find(armor => armor.Id == member.ArmorSlot1)!;
            int plainId = call.World.Array<Armor>().First(row => row.armor_type.IsMainArmor() && row.evolution_stage == 0).id;
            (plain.ArmorId, plain.Level) = (plainId, 1);
            if (isUnarmed)
                member.WeaponSlot1 = null;
            if (isBare)
                member.ArmorSlot1 = null;
            call.Player.Quests.Cleared.Remove(BOSS_QUEST);
        });
        game.Visit();
        var store = game.Get<PlayerDataStore>();
        var named = store.StyleList.Find(style => style.StyleId == game.Player.Parties.Parties[0].Members[3].StyleId)!;
        string name = store.GetStyledCharacter(named).Character.MasterCharacter.name;
        game.SelectQuest(BOSS_QUEST);
        game.Drive($"tap Quest{BOSS_QUEST}\ndialog QuestDetailAndPartySelectDialog");
        Assert.Equal(name + advice, game.Text("weakPartyText"));
    }

    [Fact]
    public void A_quest_can_be_tapped_as_soon_as_it_shows_and_blocks_the_screen_until_it_opens()
    {
        using var game = new PlayedGame("new", call => call.Open(100101041));
        game.Visit();
        game.Drive("server delay 3000 /party/summary\ntap Area101\ntap Quest100101041");
        Assert.True(game.Find<UIPinhole>().uiPinholeImage.GameObject.ActiveSelf);
        game.Drive("wait 1");
        Assert.False(Store.EnableBackKey);
        game.Drive("dialog QuestDetailAndPartySelectDialog\nback\nwait 1");
        Assert.True(Store.EnableBackKey);
    }

    [Fact]
    public void A_touch_counts_while_the_new_quest_still_slides_in_and_the_dialog_still_grows()
    {
        const int next = 100101041;
        using var game = new PlayedGame();
        game.ReturnFrom(100101031);
        var row = game.Find<QuestList>().Scroll.GameObject.AllInChildren<SlidingRow>().First(row => row.Name == $"Quest{next}");
        Touch(row.Rect);
        Assert.False(game.Find<QuestMapPane>().IsAppearEnd);
        game.Until(() => Scenes.Find<QuestDetailAndPartySelectDialog>() is { questStartButton.IsLive: true }, 5);
        var dialog = game.Find<QuestDetailAndPartySelectDialog>();
        game.Until(() => dialog.DialogRect.LocalScale.X > 0.9f);
        Assert.False(dialog.TakesTouches);
        Touch(dialog.questStartButton.Rect);
        game.Quickly("view BattleTopView");

        void Touch(RectTransform target)
        {
            Display.Window.Input.RecordMove(target.ToScreen()!.Value);
            Display.Window.Input.RecordButton(true);
            game.Drive("frames 3");
            Display.Window.Input.RecordButton(false);
            game.Drive("frames 1");
        }
    }

    /// <summary>On a tall screen the start button comes to lie where the quest was touched.</summary>
    [Theory, InlineData(0), InlineData(60)]
    public void A_double_click_on_a_quest_opens_its_dialog_and_starts_nothing(int beside)
    {
        Screen.Height = 1560;
        try
        {
            using var game = new PlayedGame("new", call => call.Open(100101041));
            game.Visit();
            game.Drive("tap Area101\nwait 1");
            var row = game.Find<QuestList>().Scroll.GameObject.AllInChildren<SlidingRow>().First(row => row.Name == "Quest100101041");
            int stamina = game.Player.Profile.Stamina;
            var place = row.Rect.ToScreen()!.Value - new System.Numerics.Vector2(-120, row.Rect.Height / 2 - 6);
            foreach (float pause in new[] { 0.05f, 0.1f, 0.15f, 0.2f, 0.25f, 0.3f, 0.35f, 0.4f })
            {
                string press = $"press {place.X:0} {place.Y:0}";
                game.Drive(
                    $"{press}\nwait {pause}\npress {place.X + beside:0} {place.Y:0}\nwait 1\ndialog QuestDetailAndPartySelectDialog 2"
                );
                Assert.Same(
                    game.Find<QuestDetailAndPartySelectDialog>().questStartButton,
                    Engine.Pointer.Hit(place)?.GetInParents<StandardButton>()
                );
                game.Drive("tap cancelButton\nunseen QuestDetailAndPartySelectDialog\nwait 0.5");
            }
            Assert.Equal(stamina, game.Player.Profile.Stamina);
        }
        finally
        {
            Screen.Height = Screen.DefaultHeight;
        }
    }

    [Fact]
    public void A_double_click_that_closes_the_dialog_selects_no_other_quest()
    {
        const int quest = 100101061;
        using var game = new PlayedGame("new", call => call.Open(quest));
        game.Visit();
        game.SelectQuest(quest);
        foreach (float pause in new[] { 0.1f, 0.2f, 0.3f, 0.35f, 0.4f })
        {
            game.Drive($"tap Quest{quest}\ndialog QuestDetailAndPartySelectDialog");
            var place = game.Find<QuestDetailAndPartySelectDialog>().cancelButton.Rect.ToScreen()!.Value;
            string press = $"press {place.X:0} {place.Y:0}";
            game.Drive($"{press}\nwait {pause}\n{press}\nwait 1.5\nunseen QuestDetailAndPartySelectDialog");
            Assert.NotNull(Engine.Pointer.Hit(place)?.GetInParents<SlidingRow>());
            Assert.True(quest == Store.CurrentQuest!.Id, $"after {pause} s");
        }
    }

    /// <summary>Whoever plays quest after quest taps where the start button was the last time.</summary>
    [Fact]
    public void The_start_button_stands_in_the_same_place_for_all_quests()
    {
        const int plain = 100101041,
            boss = 100101061,
            fewDrops = 550101001,
            fewDropsAndBoss = 440101001;
        using var game = new PlayedGame("new", call => call.Open(plain));
        game.Visit();
        game.SelectQuest(plain);
        game.Drive($"tap Quest{plain}\ndialog QuestDetailAndPartySelectDialog");
        var dialog = game.Find<QuestDetailAndPartySelectDialog>();
        var (parties, place) = (dialog.Arg.PartyList, dialog.questStartButton.Rect.ToScreen()!.Value);
        var heights = new HashSet<float> { dialog.DialogRect.Height };
        foreach (int id in new[] { boss, fewDrops, fewDropsAndBoss })
        {
            game.Drive("tap cancelButton\nunseen QuestDetailAndPartySelectDialog");
            game.Get<DialogManager>()
                .OpenDialog<QuestDetailAndPartySelectDialog, QuestDetailAndPartySelectDialog.Argument>(
                    new()
                    {
                        PartyList = parties,
                        Area = QuestUtil.GetArea(id)!,
                        Quest = QuestUtil.GetQuest(id)!,
                    }
                );
            game.Drive("dialog QuestDetailAndPartySelectDialog");
            Assert.Equal(place.Y, dialog.questStartButton.Rect.ToScreen()!.Value.Y, 0.1f);
            heights.Add(dialog.DialogRect.Height);
        }
        Assert.Equal(4, heights.Count);
    }

    [Fact]
    public void A_campaigns_additional_drop_is_among_those_shown()
    {
        using var game = new PlayedGame("rich day=2026-04-01", call => call.Open(220102001));
        game.Visit();
        var quest = QuestUtil.GetQuest(220102001)!;
        var added = QuestDetailAndPartySelectDialog
            .DropRewards(quest, AreaContainer.Get(201)!.CampaignEffectIds)
            .Select(one => one.GetId());
        Assert.Equal([820001], added.Except(QuestDetailAndPartySelectDialog.DropRewards(quest, []).Select(one => one.GetId())));
    }

    [Fact]
    public void A_shortage_stops_the_start_with_its_dialog()
    {
        // A campaign halves the quest's stamina on this day.
        using var game = new PlayedGame("middle day=2026-04-01", call =>
        {
            call.Player.Bag.Items.RemoveAll(item => item.ItemId is KEY or TICKET);
            call.Player.Profile.Stamina = 1;
            call.Player.Profile.FreeJewels = call.Player.Profile.PaidJewels = 0;
        });
        game.Visit();
        game.SelectQuest(100103061);
        var quest = QuestUtil.GetQuest(100103061)!;
        Assert.InRange(quest.StaminaNow(), 2, quest.Stamina - 1);
        game.Drive(
            "tap Quest100103061\ndialog YesNoDialog\nsee \"スタミナ不足\"\ntap yesButton\ndialog ShopStaminaTopDialog\nback\nwait 0.5"
        );
        game.Drive(
            $"server set profile.stamina {quest.StaminaNow()}\ntap Quest100103061\ndialog QuestDetailAndPartySelectDialog\nback\nwait 0.5"
        );
        game.SelectQuest(660101001);
        game.Drive("tap Quest660101001\ndialog OKDialog\nsee \"奈落の入場券が不足しているため\"\ntap okButton");
        game.SelectQuest(330101001);
        game.Drive("tap OverflowButton\ndialog YesNoDialog\nsee \"ジュエル不足\"\ntap yesButton\nwait 2");
        Assert.StartsWith("Shop", Front.Dialog!.GetType().Name);
        game.Drive("back\nwait 0.5");
        game.SelectArea(303);
        game.Drive("tap Area303\ndialog QuestUnlockItemShortageDialog\ntap yesButton\ndialog ShopWeeklyDialog\nback\nwait 0.5");
        PlayerSetting.I.UnlockSetting.DailyShopUnlocked = false;
        game.Drive("tap Area303\ndialog QuestUnlockItemShortageDialog\ntap yesButton\ndialog OKDialog\nsee \"コンテンツ未解放\"");
        Assert.Null(game.Player.Quests.Battle);
    }

    [Fact]
    public void A_key_opens_an_area_for_twenty_minutes()
    {
        using var game = new PlayedGame("rich");
        game.Visit();
        game.SelectArea(303);
        game.Drive(
            """
            tap Area303
            dialog QuestDayOfWeekAreaOpenDialog
            tap yesButton
            dialog QuestAreaOpenResultDialog
            tap okButton
            see "00:19:5"
            tap Area303
            tap Quest330301001
            dialog QuestDetailAndPartySelectDialog
            skip 1200
            tap questStartButton
            dialog OKDialog
            see "期限切れ"
            tap okButton
            pane HomeTopPane
            """
        );
        game.Visit();
        game.SelectArea(303);
        game.Drive("tap Area303\ndialog QuestDayOfWeekAreaOpenDialog\nsame beforeCountText 7個");
        Assert.Equal(7, game.Player.Held(KEY));
    }

    /// <summary>Only jewels would let the player fight there again today, and after three raises not even they.</summary>
    [Theory]
    [InlineData(1, 0, "dialog QuestDayOfWeekAreaOpenDialog\nsame clearsLeftText 2回\nunseen \"増やすまで出撃できません\"")]
    [InlineData(3, 0, "dialog QuestDayOfWeekAreaOpenDialog\nsame clearsLeftText 0回\nsee \"増やすまで出撃できません\"")]
    [InlineData(6, 3, "dialog OKDialog\nsee \"また明日お越しください\"")]
    public void A_key_is_not_taken_unawares_for_an_area_whose_clears_are_used_up(int clears, int raises, string answer)
    {
        using var game = new PlayedGame("rich day=2026-04-01", call =>
        {
            for (int i = 0; i < clears; i++)
                QuestProgress.Count(call, 330301001);
            call.Player.Quests.Areas[303] = new() { Overflow = raises, OverflowDay = GameDay.Of(call.Now).DayNumber };
        });
        game.Visit();
        game.SelectArea(303);
        game.Drive($"tap Area303\n{answer}");
    }

    [Fact]
    public void A_day_that_ends_on_the_map_closes_its_areas()
    {
        using var game = new PlayedGame("middle day=2026-04-01");
        game.Drive("clock 2026-04-02T03:59");
        game.Restart();
        game.Visit();
        game.SelectArea(204);
        // It opens again some seconds later.
        game.Find<NewDay>().Enabled = false;
        game.Drive("skip 70\nsame TimeLeft 00:00:00\ntap Area204\nwait 1");
        Assert.Equal(QuestMapPane.ShowSelect.AREA, FreePane!.Shown);
        game.SelectArea(302);
        game.Drive("tap Area302\ndialog OKDialog\nsee \"期限切れ\"\ntap okButton\npane HomeTopPane");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_price_that_ends_with_the_day_is_shown_anew_before_it_is_paid(bool isNewDayNoticed)
    {
        const int QUEST = 100102031;
        using var game = new PlayedGame("middle day=2026-04-05");
        game.Visit();
        game.SelectQuest(QUEST);
        Assert.Null(TextPlacement.FindFault());
        game.Find<NewDay>().Enabled = isNewDayNoticed;
        game.Drive($"same Quest{QUEST}/Cost 3\ntap Quest{QUEST}\ndialog QuestDetailAndPartySelectDialog\nminimise 72000");
        if (!isNewDayNoticed)
            game.Drive("tap questStartButton");
        game.Drive("unseen QuestDetailAndPartySelectDialog\nwait 1");
        game.Presented();
        game.SelectQuest(QUEST);
        game.Drive($"same Quest{QUEST}/Cost 6");
        Assert.Null(game.Player.Quests.Battle);
    }

    [Fact]
    public void Daily_clears_are_raised_to_their_limit_and_reset_at_four()
    {
        const int QUEST = 330101001;
        using var game = new PlayedGame("middle day=2026-04-01", call => Enumerable.Range(0, 5).ToList().ForEach(_ => call.Clear(QUEST)));
        game.Visit();
        game.SelectQuest(QUEST);
        game.Drive($"same NowCount 0\nsee \"残り挑戦回数なし\"\ntap Quest{QUEST}\nwait 1");
        Assert.Null(Front.Dialog);
        Assert.Null(TextPlacement.FindFault());
        for (int raises = 1; raises <= 3; raises++)
            game.Drive(
                $"""
                tap OverflowButton
                dialog QuestClearCountOverflowDialog
                tap yesButton
                dialog OKDialog
                tap okButton
                same NowCount {raises}
                wait 1
                unseen "残り挑戦回数なし"
                """
            );
        game.Drive("tap OverflowButton\ndialog OKDialog\nsee \"また明日\"\ntap okButton");
        foreach (var (time, left) in new[] { ("03:58", 3), ("04:00", 5) })
        {
            game.Drive($"clock 2026-04-02T{time}");
            game.Visit();
            game.SelectQuest(QUEST);
            game.Drive($"same NowCount {left}");
        }
    }

    [Theory]
    [InlineData("new", true)]
    [InlineData("rich", false)]
    public void A_party_weaker_than_the_quest_asks_for_is_marked(string player, bool isWeaker)
    {
        using var game = new PlayedGame(player, call => call.Clear(100104051));
        game.Visit();
        game.SelectQuest(100104061);
        game.Drive("tap Quest100104061\ndialog QuestDetailAndPartySelectDialog");
        Assert.Equal(isWeaker ? Theme.Loss : Theme.Ink, game.Find<QuestDetailAndPartySelectDialog>().combatCapabilityText.Color);
    }

    [Fact]
    public void On_the_third_visit_one_tap_opens_one_dialog_and_sends_one_clear()
    {
        const int STORY = 100104041;
        using var game = new PlayedGame("middle");
        for (int visit = 0; visit < 3; visit++)
        {
            game.Visit();
            game.SelectQuest(100104061);
            game.Drive("tap Quest100104061\ndialog QuestDetailAndPartySelectDialog\nwait 1");
            Assert.Single(Scenes.FindAll<DialogBase>());
            game.Drive("tap cancelButton\ntap BackButton\nwait 1.1\ntap BackButton\npane HomeTopPane");
        }
        game.Visit();
        game.SelectQuest(STORY);
        var missions = game.Player.Missions.Pages.Sum(page => page.Counts.Values.Sum());
        game.Drive($"tap Quest{STORY}\nview StoryloomView\nread\nview QuestView");
        Assert.Empty(game.Presented());
        Assert.Equal(2, game.Player.Quests.Cleared[STORY].Count);
        // A free story counts for missions only the first time.
        Assert.Equal(missions, game.Player.Missions.Pages.Sum(page => page.Counts.Values.Sum()));
    }

    [Fact]
    public void A_refused_request_leaves_a_usable_screen()
    {
        using var game = new PlayedGame("middle");
        const string DISMISS = "dialog SystemErrorDialog\nback\nwait 1";
        game.Drive($"server fail /quest/info 1\ntap QuestButton\n{DISMISS}\npane HomeTopPane");
        game.Visit();
        game.SelectArea(501);
        game.Drive($"server fail /quest/trial/info 1\ntap Area501\n{DISMISS}");
        game.SelectQuest(550101001);
        game.Drive(
            $"server fail /party/summary 1\ntap Quest550101001\n{DISMISS}\ntap Quest550101001\ndialog QuestDetailAndPartySelectDialog"
        );
        game.Drive("server fail /quest/trial/info 1");
        game.ReturnFrom(550101001);
        game.Drive(DISMISS);
        Assert.Empty(game.Presented());
        game.SelectQuest(550102001);
    }

    [Theory]
    [InlineData("abcde", "1234", "abc123")]
    [InlineData("ab", "12345", "ab1234")]
    [InlineData("abcdefg", "1", "abcde1")]
    [InlineData("", "12", "12")]
    public void Attributes_and_states_share_a_bosss_row_of_icons(string attributes, string states, string row) =>
        Assert.Equal(row, string.Concat(EnemyTraits.Share<char>(6, [.. attributes], [.. states])));
}
