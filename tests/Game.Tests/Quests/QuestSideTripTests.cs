using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.Quest;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>From the quest screens into shops, missions and details, and back to a screen that knows what happened there.</summary>
public sealed class QuestSideTripTests
{
    [Fact]
    public void Stamina_bought_after_a_shortage_starts_the_quest()
    {
        const int QUEST = 100104061;
        using var game = new PlayedGame("middle", call => call.Player.Profile.Stamina = 1);
        game.Visit();
        game.SelectQuest(QUEST);
        game.Drive(
            $"""
            tap Quest{QUEST}
            dialog YesNoDialog
            tap yesButton
            dialog ShopStaminaTopDialog
            tap jewelRecoveryButton
            tap yesButton
            see "回復しました。"
            tap closeButton
            dialog ShopStaminaTopDialog
            tap closeButton
            tap Quest{QUEST}
            dialog QuestDetailAndPartySelectDialog
            tap questStartButton
            """
        );
        game.Quickly("view BattleTopView");
        game.Until(() => game.Player.Quests.Battle != null);
    }

    [Fact]
    public void Jewels_bought_after_a_shortage_raise_the_daily_limit()
    {
        using var game = new PlayedGame("middle", call => call.Player.Profile.FreeJewels = call.Player.Profile.PaidJewels = 0);
        game.Visit();
        game.SelectQuest(330101001);
        game.Drive(
            """
            tap OverflowButton
            dialog YesNoDialog
            tap yesButton
            dialog ShopIAPDialog
            tap Product1002/buyButton
            dialog ShopIAPAgeVerificationDialog
            tap yearInputField
            type "1990"
            tap monthInputField
            type "4"
            tap confirmButton
            see "1990年04月生まれ"
            tap confirmButton
            tap okButton
            dialog ShopIAPDialog
            tap Product1002/buyButton
            see "実際のお金が動くことはありません。"
            wait 0.4
            tap storeBuyButton
            see "購入しました"
            tap okButton
            dialog ShopIAPDialog
            tap closeButton
            tap OverflowButton
            dialog QuestClearCountOverflowDialog
            tap yesButton
            dialog OKDialog
            tap okButton
            same NowCount 6
            """
        );
    }

    [Fact]
    public void A_key_bought_after_a_shortage_opens_the_area()
    {
        const int KEY = 870002;
        using var game = new PlayedGame("rich", call => call.Player.Bag.Items.RemoveAll(item => item.ItemId == KEY));
        game.Visit();
        game.SelectArea(303);
        game.Drive(
            """
            tap Area303
            dialog QuestUnlockItemShortageDialog
            tap yesButton
            dialog ShopWeeklyDialog
            drag Shelf 0 220
            wait 1
            tap Product3006/buyButton
            tap confirmButton
            dialog ReceiveResultSingleDialog
            back
            dialog ShopWeeklyDialog
            tap closeButton
            tap Area303
            dialog QuestDayOfWeekAreaOpenDialog
            same beforeCountText 1個
            tap yesButton
            dialog QuestAreaOpenResultDialog
            tap okButton
            tap Area303
            see Quest330301001
            """
        );
        Assert.Equal(0, game.Player.Held(KEY));
    }

    [Fact]
    public void An_event_area_counts_the_points_won_in_battle_and_spent_in_its_exchange()
    {
        const int QUEST = 220202001,
            POINT = 860003;
        using var game = new PlayedGame("middle", call =>
        {
            call.Open(QUEST);
            call.Player.Missions.Pages.Clear();
            Rewards.Give(call, [new(RewardType.EventPoint, POINT, 600)]);
        });
        game.Visit();
        game.SelectQuest(QUEST);
        var background = game.Find<QuestBackgroundManager>();
        int held = game.Player.Held(POINT);
        game.Until(() => background.exchangeItemCountText.Value == $"{held:#,0}" && background.missionMessageNumberText.Value == "1,400");
        game.Drive(
            """
            tap "交換所"
            dialog ShopExchangeDialog
            tap Product12004/buyButton
            tap confirmButton
            dialog ReceiveResultSingleDialog
            back
            dialog ShopExchangeDialog
            tap closeButton
            """
        );
        held -= 200;
        game.Until(() => background.exchangeItemCountText.Value == $"{held:#,0}");

        game.Quickly($"tap Quest{QUEST}\ndialog QuestDetailAndPartySelectDialog\ntap questStartButton\nview BattleTopView");
        game.Win();
        game.Drive("tap EndButton\nview QuestView");
        game.Presented();
        int won = game.Player.Held(POINT) - held;
        Assert.True(won > 0);
        background = game.Find<QuestBackgroundManager>();
        game.Until(() => background.exchangeItemCountText.Value == $"{held + won:#,0}");
        game.Until(() => background.missionMessageNumberText.Value == $"{1400 - won:#,0}");
        game.Drive("tap \"ミッション\"\ndialog MissionTopDialog\nsee \"初診の方へ\"\ntap closeButton\ntap BackButton\ntap MainTab");
    }

    [Fact]
    public void The_quests_dialog_opens_on_the_first_party_when_the_last_is_unknown_and_names_event_abilities_in_turn()
    {
        const int QUEST = 220102001,
            REGULAR = 520101;
        using var game = new PlayedGame("rich day=2026-04-01", call =>
        {
            call.Open(QUEST);
            call.Player.Parties.Parties[0].Members[0].StyleId = REGULAR;
        });
        game.Visit();
        game.SelectQuest(QUEST);
        game.Get<PlayerDataStore>().OnUpdateParty(new() { PartyNumber = 99 });
        game.Drive($"tap Quest{QUEST}\ndialog QuestDetailAndPartySelectDialog\nsame partyNo 01");
        var page = game.Find<QuestDetailAndPartySelectDialog>().scrollRect.pager.CurrentPage.Content;
        var label = page.Need<QuestPartySelectDialogScrollContent>().memberCharacter[0].ability;
        foreach (var type in new[] { EventAbilityType.DropReward, EventAbilityType.StyleExp, EventAbilityType.DropReward })
            game.Until(() => label.GameObject.ActiveSelf && label.abilityName.Value == type.ToDisplayName(), 2.5f);
        game.Drive("tap Member0/Dot\ndialog PartyMemberDialog\nback\ndialog QuestDetailAndPartySelectDialog");
    }
}
