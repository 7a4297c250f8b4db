/*
 * Collects the names of asset bundles in one set, from a fixed list, from rows of the master and
 * server tables, and from the load commands inside story scripts. Of fills the set and returns it;
 * its local functions follow the references from a skill, a battle or a script to further bundles
 * and write into the same set, so a name reached twice counts once. ContentMaker looks for a file
 * of exactly each name and throws if one is missing, so a name must match what a stage packs, and
 * ParcelShelf keeps those names in lower case.
 */
using System.Text.RegularExpressions;
using Orvane.Content.Rows;
using Orvane.Content.Stories;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Storyloom;
using Orvane.Storyloom.Command;

namespace Orvane.Content.Making;

/// <summary>The bundles that a player needs before anything is downloaded: all that the tutorial shows, sounds and fights with.</summary>
static partial class TutorialList
{
    /// <summary>
    /// Guide and Examiner are looked up as styles; the others only fill in bundle names. The battle
    /// help pages form a closed range: 29, 30 and 31.
    /// </summary>
    const int Guide = 230702,
        Examiner = 710401,
        DrawPage = Model.GachaConstant.TUTORIAL_GACHA_ID,
        FirstArea = 101,
        PartyHelp = 24,
        FirstBattleHelp = 29,
        LastBattleHelp = 31;

    /// <summary>
    /// These enter the set as written, without the lower-casing that Add does.
    /// </summary>
    static readonly string[] always =
    [
        StoryloomConstant.SUBROUTINE_BUNDLE,
        "episodescript/loadingdot",
        "sound/semenucommon",
        "sound/segacha",
        "sound/sebattlecommon",
        "sound/seepisodecommon",
        "sound/bgmmenucommon",
        "sound/bgmbattlecommon",
        AssetConstant.HOME_BG_ASSET_BUNDLE,
        "prefab/background/quest/10000",
        "texture/quest/map/10000",
        "prefab/effect/common",
        "animation/ready",
        "texture/publicity/8001",
    ];

    /// <summary>The kinds of reward whose icons share a bundle.</summary>
    static readonly RewardType[] itemTypes =
    [
        RewardType.GeneralResource,
        RewardType.GeneralPiece,
        RewardType.SkillMaterial,
        RewardType.EquipmentMaterial,
        RewardType.EventPoint,
        RewardType.GachaTicket,
        RewardType.QuestKey,
        RewardType.QuestTicket,
        RewardType.ReturnTicket,
        RewardType.StaminaPotion,
        RewardType.Food,
    ];

    public static IEnumerable<string> Of(Tables tables, ServerTables server)
    {
        var names = new HashSet<string>(always);
        // Lower case matches the names on the shelves. An enum value is formatted by name, so with
        // a plain {0} RewardType.Food gives "food".
        void Add(string format, object value) => names.Add(string.Format(format, value).ToLowerInvariant());

        int[] styles =
        [
            .. server.Prologue.Members.Select(guest => guest.StyleId),
            .. server.Starter.Members.Select(member => member.StyleId),
            server.Starter.DrawnStyleId,
            Guide,
            Examiner,
            EpisodeRows.InventorPortrait,
        ];
        foreach (int id in styles)
        {
            Add(AssetConstant.STYLE_ASSET_BUNDLE, id);
            // An id without a Style row still gets its style bundle, but has no character or
            // skills to follow.
            if (tables.Get<Style>(id) is not { } style)
                continue;
            // A dot_id of 0 means that the character's own id is used. Both lines then add the
            // same name, and the set keeps one; with another dot_id, two bundles are added.
            Add(AssetConstant.CHARACTER_ASSET_BUNDLE, style.dot_id == 0 ? style.character_id : style.dot_id);
            Add(AssetConstant.CHARACTER_ASSET_BUNDLE, style.character_id);
            foreach (int skill in style.skill_ids.Prepend(style.normal_skill_id))
                AddSkill(skill);
        }
        Add(AssetConstant.GACHA_SS_MEMORY_ASSET_BUNDLE, server.Starter.DrawnStyleId);
        // Only weapons are taken from the first battle's drops, because drop.id is used below as a
        // Weapon id.
        var dropped = tables
            .Get<MainQuest>(QuestRows.FirstBattle)!
            .drop_group_ids.SelectMany(group => tables.Get<DropGroup>(group)!.rewards)
            .Where(drop => drop.type == (int)RewardType.Weapon);
        // The bundle is named by the weapon's illust, not by its id, so weapons with the same
        // picture add one name.
        foreach (int weapon in server.Starter.Members.Select(member => member.WeaponId).Concat(dropped.Select(drop => drop.id)))
            Add(AssetConstant.WEAPON_ASSET_BUNDLE, tables.Get<Weapon>(weapon)!.illust);
        foreach (int battle in new[] { BattleRows.TutorialBattle, QuestRows.FirstBattle })
            AddBattle(tables.Get<Model.Master.Battle>(battle)!);
        foreach (var type in itemTypes)
            Add(AssetConstant.ITEM_ASSET_BUNDLE, type);
        for (int help = FirstBattleHelp; help <= LastBattleHelp; help++)
            Add(AssetConstant.HELP_ASSET_BUNDLE, help);
        foreach (var walker in StoryStage.Walkers().storyloomLoadDotList)
            Add(AssetConstant.CHARACTER_ASSET_BUNDLE, walker.dotId);
        Add(AssetConstant.HELP_ASSET_BUNDLE, PartyHelp);
        Add(AssetConstant.GACHA_PAGE_BACKGROUND_ASSET_BUNDLE, DrawPage);
        Add(AssetConstant.QUEST_BACKGROUND_ASSET_BUNDLE, FirstArea);
        Add(AssetConstant.QUEST_LIST_BANNER_ASSET_BUNDLE, FirstArea);
        Add(AssetConstant.QUEST_SYMBOL_ASSET_BUNDLE, FirstArea);
        string[] scripts =
        [
            "90000-010",
            "90000-020",
            .. new[] { Model.TutorialRows.STORY_QUEST_ID, Model.TutorialRows.SECOND_STORY_QUEST_ID }.Select(story =>
                tables.Get<Scenario>(story)!.scenario_script_name
            ),
        ];
        // Scripts are chosen by exact name; the two story quests get theirs from their Scenario
        // rows.
        foreach (var (name, text) in StoryStage.Scripts(tables).Where(script => scripts.Contains(script.Name)))
            AddScript(name, text);
        return names;

        void AddSkill(int id)
        {
            var skill = tables.Get<Skill>(id)!;
            names.Add($"prefab/effect/skill/{skill.skill_effect}");
            names.Add($"animation/skill{skill.skill_effect}");
            names.Add($"sound/se{skill.skill_se_cue_sheet_name}");
            // The additional effect is optional: without a row nothing is added, and an empty
            // effect id is left out, as it would name no bundle.
            if (tables.Get<SpecialEffect>(skill.additional_effect_id) is { } effect)
                foreach (string shown in new[] { effect.enchantment_effect_id, effect.ignition_effect_id }.Where(shown => shown != ""))
                    names.Add($"prefab/effect/statuseffect/{shown.ToLowerInvariant()}");
        }

        void AddBattle(Model.Master.Battle battle)
        {
            foreach (int id in battle.round_ids)
            {
                Add(AssetConstant.BATTLE_BG_ASSET_BUNDLE, tables.Get<Round>(id)!.bg);
                // Enemies come from the server's line-ups for this round, flattened and without
                // repeats. Each leads over its base enemy to the picture, and over its own skills
                // to their effects and sounds.
                foreach (
                    var enemy in server
                        .Rounds.Find(round => round.RoundId == id)!
                        .LineUps.SelectMany(line => line)
                        .Distinct()
                        .Select(enemy => tables.Get<Enemy>(enemy)!)
                )
                {
                    Add(AssetConstant.ENEMY_ASSET_BUNDLE, tables.Get<BaseEnemy>(enemy.base_enemy_id)!.illust);
                    foreach (var skill in enemy.skills)
                        AddSkill(skill.id);
                }
            }
        }

        void AddScript(string name, string text)
        {
            // The dash becomes a folder: "90000-010" gives "episodescript/90000/010".
            names.Add("episodescript/" + name.Replace('-', '/'));
            // A plain load lists bundle names, which are taken as they stand. Dot, Style and
            // Thumbnail list DramaCharacter ids, whose rows lead to the bundles.
            foreach (Match load in Load().Matches(text))
            foreach (string one in load.Groups[2].Value.Split(',', StringSplitOptions.TrimEntries))
                if (load.Groups[1].Value == "")
                    names.Add(one);
                else
                {
                    var figure = tables.Get<DramaCharacter>(int.Parse(one))!;
                    // Past this test only Style and Thumbnail are possible; both use the style
                    // bundle format, with different ids.
                    if (load.Groups[1].Value != "Dot")
                        Add(AssetConstant.STYLE_ASSET_BUNDLE, load.Groups[1].Value == "Style" ? figure.style_id : figure.thumbnail_id);
                    else
                    {
                        string dot = CommandUtil.GetDotAssetName(figure);
                        names.Add(dot);
                        names.Add(dot + AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX);
                    }
                }
        }
    }

    /// <summary>
    /// Group 1 is the kind of load, empty for a plain one, and group 2 the list up to the first
    /// closing bracket. For example, "asset.loadStyle ids=[12, 34]" gives "Style" and "12, 34",
    /// which AddScript splits into 12 and 34. Multiline lets ^ match at the start of each line, so
    /// a command further inside a line isn't found.
    /// </summary>
    [GeneratedRegex(@"^asset\.load(|Dot|Style|Thumbnail) (?:assets|ids)=\[(.*?)\]", RegexOptions.Multiline)]
    private static partial Regex Load();
}
