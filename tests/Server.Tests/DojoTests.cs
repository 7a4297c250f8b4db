using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Tests;

using Orvane.Model.Master;

public class DojoTests(GameFixture game) : IClassFixture<GameFixture>
{
    [Fact]
    public async Task A_style_rises_with_its_character_s_experience_and_breaks_its_limit()
    {
        var device = await game.RichPlayer();
        var world = game.Server.World;
        var style = (await device.Post(ApiPath.PLAYER_STYLE_LIST)).Styles.First(s => s.Level == 1);
        await game.Server.Act(call => call.Player.Character(world.Row<Style>(style.StyleId).character_id)!.TotalStyleExp = 10_000_000);

        Assert.Equal(4000, await device.Refused(ApiPath.DOJO_ENHANCE, new { style_id = style.StyleId, additional_level = 30 }));
        var result = await device.Post(ApiPath.DOJO_ENHANCE, new { style_id = style.StyleId, additional_level = 29 });
        Assert.Equal((1, 30), (result.Before.Level, result.After.Level));
        Assert.True(Stats.Rates(result.After).Sum() > Stats.Rates(result.Before).Sum());
        int gain = world
            .StyleBonuses(style.StyleId)
            .Where(b => b.style_bonus_type == StyleBonusType.MasterLevelExp && b.reached_level <= 30)
            .Sum(b => b.style_bonus_value);
        Assert.Equal(gain, result.AfterMasterLevelExp - result.BeforeMasterLevelExp);

        await device.Post(ApiPath.DOJO_LIMIT_BREAK, new { style_id = style.StyleId, additional_count = 1 });
        Assert.Equal(31, (await device.Post(ApiPath.PLAYER_STYLE_LIST)).Styles.Find(s => s.Id == style.Id)!.MaxLevel);
        Assert.Equal(4000, await device.Refused(ApiPath.DOJO_LIMIT_BREAK, new { style_id = style.StyleId, additional_count = 20 }));

        int skill = style.SkillStatuses.First(s => s.Mastered).SkillId;
        await device.Post(ApiPath.DOJO_KAKUSEI, new { style_id = style.StyleId, skill_id = skill });
        Assert.Equal(
            1,
            (await device.Post(ApiPath.PLAYER_STYLE_LIST))
                .Styles.Find(s => s.Id == style.Id)!
                .SkillStatuses.Find(s => s.SkillId == skill)!
                .Kakusei
        );
    }

    [Fact]
    public async Task Master_experience_beyond_the_last_level_is_kept()
    {
        var device = await game.RichPlayer();
        var style = (await device.Post(ApiPath.PLAYER_STYLE_LIST)).Styles.First(s => s.Level == 1);
        var master = game.Server.World.Row<Style>(style.StyleId);
        await game.Server.Act(call =>
        {
            call.Player.Character(master.character_id)!.TotalStyleExp = 10_000_000;
            Mastery.Ref(call.Player.Profile.MasterLevelExp, (BattleType)master.weapon_type) = 5300;
        });
        var result = await device.Post(ApiPath.DOJO_ENHANCE, new { style_id = style.StyleId, additional_level = 29 });
        Assert.Equal((5300, 5300), (result.BeforeMasterLevelExp, result.AfterMasterLevelExp));
    }

    [Fact]
    public async Task Nobody_in_an_older_save_gets_weaker()
    {
        await game.RichPlayer();
        int[] levels = [7, 8, 11, 12, 30];
        foreach (var (rarity, expected) in new[] { (Rarity.A, levels), (Rarity.S, [7, 12, 12, 12, 30]), (Rarity.Ss, [7, 12, 12, 12, 30]) })
        {
            List<StyleDetail> Some(Call call) =>
                [.. call.Player.Figures.Styles.Where(style => call.World.Row<Style>(style.StyleId).rarity == rarity).Take(levels.Length)];
            await game.Server.Act(call =>
            {
                foreach (var (style, level) in Some(call).Zip(levels))
                    style.Level = level;
                (call.Player.Figures.LeapsLate, call.Player.Profile.SaveVersion) = (false, 0);
            });
            for (int visit = 0; visit < 2; visit++)
                await game.Server.Act(call => Assert.Equal(expected, Some(call).Select(style => style.Level)));
        }
    }

    [Fact]
    public async Task Training_pays_energy_in_steps_and_brings_pieces()
    {
        var device = await game.RichPlayer();
        var clock = game.Server.Clock;
        clock.Freeze();
        int[] styles =
        [
            .. (await device.Post(ApiPath.PLAYER_STYLE_LIST))
                .Styles.Where(s => game.Server.World.Row<Style>(s.StyleId).rarity == Rarity.A)
                .DistinctBy(s => s.StyleId / 100)
                .Take(3)
                .Select(s => s.StyleId),
        ];
        object Places(params int[] ids) => new { trainings = ids.Select((id, i) => new { style_id = id, position = i + 1 }) };
        Assert.Equal(4000, await device.Refused(ApiPath.DOJO_TRAINING_ASSIGN, Places(styles))); // two places are open
        await device.Post(ApiPath.DOJO_TRAINING_ASSIGN, Places(styles[0], styles[1]));

        clock.Shift(TimeSpan.FromSeconds(3605));
        var result = await device.Post(ApiPath.DOJO_TRAINING_RESULT);
        Assert.Equal((3600, 360 * 9, 45000 - 360 * 9), (result.TrainingTime, result.ConsumedEnergy, result.TrainingState.CurrentEnergy));
        Assert.Equal([(styles[0], 1), (styles[1], 1)], result.AcquiredStylePieces.Select(p => (p.StyleId, p.Quantity)));
        Assert.Empty((await device.Post(ApiPath.DOJO_TRAINING_RESULT)).AcquiredStylePieces);

        await device.Post(ApiPath.DOJO_TRAINING_ASSIGN, Places(styles[0]));
        clock.Shift(TimeSpan.FromSeconds(1800));
        await device.Post(ApiPath.DOJO_TRAINING_ASSIGN, new { trainings = new[] { new { style_id = styles[0], position = 2 } } });
        clock.Shift(TimeSpan.FromSeconds(1800));
        Assert.Single((await device.Post(ApiPath.DOJO_TRAINING_RESULT)).AcquiredStylePieces);

        clock.Shift(TimeSpan.FromDays(10));
        Assert.Equal(1, (await device.Post(ApiPath.DOJO_TRAINING_NOTIFY)).Count);
        var state = (
            await device.Post(
                ApiPath.DOJO_TRAINING_SUPPLY,
                new { supply_items = new[] { new { item_id = game.Server.World.Array<Food>()[0].id, quantity = 30 } } }
            )
        ).TrainingState;
        Assert.True(state.CurrentEnergy > 9);
        Assert.Equal(3, (await device.Post(ApiPath.DOJO_TRAINING_MOKUJIN_PURCHASE)).TrainingState.MokujinCount);
        clock.Shift(TimeSpan.FromDays(-10));
        clock.Unfreeze();
    }

    [Fact]
    public async Task An_expedition_takes_its_hours_or_a_ticket()
    {
        var device = await game.RichPlayer();
        int[] party = [.. (await device.Post(ApiPath.PLAYER_CHARACTER_LIST)).Characters.Take(6).Select(c => c.CharacterId)];
        var list = (await device.Post(ApiPath.DOJO_EXPEDITION_LIST)).Expeditions;
        (int first, int second) = (list[0].ExpeditionId, list[1].ExpeditionId);
        Assert.Equal(4000, await device.Refused(ApiPath.DOJO_EXPEDITION_START, new { expedition_id = first, character_ids = party }));
        await device.Post(ApiPath.DOJO_EXPEDITION_START, new { expedition_id = first, character_ids = party.Take(5) });
        Assert.Equal(
            4000,
            await device.Refused(ApiPath.DOJO_EXPEDITION_START, new { expedition_id = second, character_ids = party.Skip(1) })
        );
        Assert.Equal(4000, await device.Refused(ApiPath.DOJO_EXPEDITION_COMPLETE, new { expedition_id = first }));

        int hours = game.Server.World.Row<Model.Master.Expedition>(first).required_hours;
        var result = await device.Post(ApiPath.DOJO_EXPEDITION_RETURN, new { expedition_id = first, item_type = 11 });
        Assert.Equal(5, result.CharacterGrowths.Count);
        Assert.All(result.CharacterGrowths, g => Assert.Equal(300 * hours, g.AfterStyleExp - g.BeforeStyleExp));
        Assert.Null((await device.Post(ApiPath.DOJO_EXPEDITION_LIST)).Expeditions[0].EndAt);
    }
}
