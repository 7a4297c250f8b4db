/*
 * Opens a CharacterDetailDialog through the DialogManager and reads what it shows for two
 * characters, before and after a page turn. The constructor fills the Character and Skill tables
 * first, then begins the startup, installs the tables and shows an empty view for the dialog to
 * open over. Dispose takes the tables out again before the stage goes. Owned() builds the
 * characters handed to the dialog, and Skills() turns its skill list into plain names for
 * comparison.
 */
using Engine.Tests;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Tests.Ui;

public sealed class CharacterDetailDialogTests : IDisposable
{
    readonly Stage stage = new();
    readonly Tables tables = new();

    public CharacterDetailDialogTests()
    {
        // This setting is static, so a value left by another test would otherwise be seen here.
        Preferences.Player = new Preferences();
        tables
            .Of<Character>()
            .SetObjectArray([
                new Character
                {
                    id = 1,
                    name = "ヒヨリ",
                    hp = 100,
                },
                new Character
                {
                    id = 2,
                    name = "コダマ",
                    hp = 200,
                },
            ]);
        // Three skills share Ken and one is SuiJutsu, which makes the grouping visible. Within Ken
        // the costs 9, 2 and 2 show the order by cost, and 13 and 14 tie on purpose.
        tables
            .Of<Skill>()
            .SetObjectArray([
                new Skill
                {
                    id = 11,
                    name = "水術",
                    battle_type = BattleType.SuiJutsu,
                },
                new Skill
                {
                    id = 12,
                    name = "大技",
                    battle_type = BattleType.Ken,
                    consume_bp = 9,
                },
                new Skill
                {
                    id = 13,
                    name = "小技",
                    battle_type = BattleType.Ken,
                    consume_bp = 2,
                },
                new Skill
                {
                    id = 14,
                    name = "小技その二",
                    battle_type = BattleType.Ken,
                    consume_bp = 2,
                },
            ]);
        Startup.Begin();
        tables.Install();
        EmptyView.Show(stage);
    }

    public void Dispose()
    {
        tables.Uninstall();
        stage.Dispose();
    }

    static CharacterDetail Owned(int id, params int[] skills) =>
        new(id) { Skills = [.. skills.Select(skill => new CharacterSkillStatus { SkillId = skill })] };

    /// <summary>
    /// Rows are read in the order they hang under the content. A row without a thumbnail is a
    /// heading between groups and reads as "-".
    /// </summary>
    static IEnumerable<string> Skills(CharacterDetailDialog dialog) =>
        dialog.skills.scrollRect.Content!.Children.Select(row => row.Get<SkillThumbnailWithDescription>()?.skillName.Value ?? "-");

    [Fact]
    public void A_turned_page_shows_the_next_character_with_its_skills_in_order()
    {
        // The skills are handed in out of order, with 14 before 13, so neither the groups nor the
        // order of the tie can come from the input.
        var grown = Owned(2, 12, 11, 14, 13);
        grown.Skills[0].Kakusei = 2;
        var dialogs = Context.Project.Resolve<DialogManager>();
        dialogs.OpenDialog<CharacterDetailDialog, CharacterDetailDialog.Argument>(new() { List = [Owned(1, 11), grown] });
        // The arrow is tapped later, and a dialog that is still opening would not take the touch.
        stage.Until(() => dialogs.CurrentDialog is CharacterDetailDialog { TakesTouches: true });
        var dialog = (CharacterDetailDialog)dialogs.CurrentDialog!;
        Assert.Equal(("ヒヨリ", "100"), (dialog.basicInfo.characterName.Value, dialog.status["HP"].value.Value));
        Assert.Equal(["-", "水術"], Skills(dialog));

        stage.Tap(dialog.pages.scrollRect.arrowR!);
        Assert.Equal(("コダマ", "200"), (dialog.basicInfo.characterName.Value, dialog.status["HP"].value.Value));
        Assert.Equal(["-", "小技", "小技その二", "大技", "-", "水術"], Skills(dialog));
        // Row 3 is 大技, after the heading and the two cheaper skills. Its cost of 9 is shown as 7
        // because Kakusei is 2.
        var awakened = dialog.skills.scrollRect.Content!.Children.ElementAt(3).Get<SkillThumbnailWithDescription>()!;
        Assert.Equal("7", awakened.cost!.bpCosts[0].Value);
        // Turning must replace the character's object; a second child would mean the previous one
        // was left behind.
        Assert.Equal(1, dialog.characterRect.ChildCount);
        dialog.Close();
        stage.Advance(0.5f);
        // Closing also empties the skill list, once the half second has passed.
        Assert.Empty(Skills(dialog));
    }
}
