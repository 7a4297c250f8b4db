/*
 * Checks the thumbnails of equipment, styles and skills, and the overlays that Helper lays on
 * them. A factory is made by the project context, given a template with Initialize and then asked
 * to create a thumbnail from player or master data. Overlays watch a model, so their tests change
 * a flag on it, let the stage run a few frames and look at the result. The tables of the small
 * world must be installed for the rows that details refer to.
 */
using Engine.Tests;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui.Thumbnails;

using All = Orvane.UI.Thumbnails;
using Armor = Model.Master.Armor;
using Style = Model.Master.Style;

public sealed class ThumbnailTests : IDisposable
{
    readonly Stage stage = new();
    readonly Tables tables = SmallWorld.Tables();

    public ThumbnailTests()
    {
        Preferences.Player = new Preferences();
        Startup.Begin();
        tables.Install();
    }

    public void Dispose()
    {
        tables.Uninstall();
        stage.Dispose();
    }

    /// <summary>
    /// Initialize has to come before the creation, because a factory without a template returns
    /// null.
    /// </summary>
    ArmorThumbnail ShowArmor(ArmorDetail armor, ArmorThumbnail template)
    {
        var factory = Context.Project.Make<ArmorThumbnailFactory>();
        factory.Initialize(template);
        return stage.Show(factory.CreateWithPlayerData(armor)!);
    }

    ArmorThumbnail ShowArmor() => ShowArmor(new ArmorDetail(ArmorContainer.Get(SmallWorld.Mail)!), All.I.ArmorThumbnail128x128);

    [Fact]
    public void Every_template_is_complete()
    {
        object[] tables = [All.I, All.I.ListItem, All.I.SubComponent];
        // Collects templates by reflection over the properties of the three tables, so a new
        // property is covered without touching this test.
        var templates = tables
            .SelectMany(table => table.GetType().GetProperties().Select(property => property.GetValue(table)))
            .OfType<Component>()
            .ToArray();
        // OfType silently drops properties that are null. The fixed count of 53 reveals a missing
        // template, and has to be raised when one is added.
        Assert.Equal(21 + 10 + 22, templates.Length);
        Assert.Empty(templates.SelectMany(template => Templates.MissingFields(template.GameObject)));
    }

    [Fact]
    public void A_thumbnail_takes_touches_once_somebody_listens()
    {
        int clicks = 0;
        var thumbnail = ShowArmor();
        // With no listener the touch area is not a target, so this tap is lost; the final count of
        // 1 comes from the tap after OnClick.
        stage.Tap(thumbnail);
        Assert.False(thumbnail.Need<TouchArea>().IsTarget);
        thumbnail.OnClick(() => clicks++);
        stage.Frames(1);
        stage.Tap(thumbnail);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("灯に舞う蛾よ", "灯に舞う蛾よ")]
    [InlineData("暁を縫う朱い槍", "暁を縫う朱…")]
    public void Long_names_are_cut(string name, string expected)
    {
        var factory = Context.Project.Make<DotStyleThumbnailFactory>();
        factory.Initialize(All.I.DotCharacterThumbnail144x176, ActorAction.WalkLeft);
        var style = new Style { name = name, rarity = Rarity.S };
        Assert.Equal(expected, factory.CreateWithMasterData(style, default)!.GetLabel());
    }

    [Fact]
    public void Without_a_template_or_a_row_there_is_no_thumbnail()
    {
        var factory = Context.Project.Make<StyleThumbnailFactory>();
        // The style exists, so the null here comes from the missing template alone; the second
        // null comes from the missing row, which is also logged.
        Assert.Null(factory.CreateWithPlayerData(new StyleDetail(SmallWorld.Drawn)));
        factory.Initialize(All.I.StyleThumbnail128x128);
        stage.ExpectLog("There is no Style 7");
        Assert.Null(factory.CreateWithPlayerData(new StyleDetail(7)));
    }

    [Fact]
    public void An_empty_slot_shows_what_belongs_there()
    {
        var factory = Context.Project.Make<WeaponThumbnailFactory>();
        factory.Initialize(All.I.WeaponThumbnail96x96);
        // An unequipped weapon has no picture of its own. The 3 passed here must lead to the axe
        // as the sign of what belongs in the slot.
        var slot = factory.CreateWithPlayerData(WeaponDetail.NewNotEquippedWeapon(3))!;
        Assert.Equal(EquipmentIcon.I.DefaultWeapon.axe, slot.icon.Sprite);
        Assert.False(
            slot.rareIcon!.GameObject.ActiveSelf || slot.weaponTypeIcon!.GameObject.ActiveSelf || slot.awakeCountObject!.ActiveSelf
        );
    }

    [Theory]
    [InlineData(SortConfig.Element.Level, true, "")]
    [InlineData(SortConfig.Element.ResistZan, false, "斬 3")]
    [InlineData(SortConfig.Element.AddAi, false, "愛 0")]
    [InlineData(SortConfig.Element.CombatPower, false, "")]
    public void Armour_tells_what_its_list_is_sorted_by(SortConfig.Element element, bool isLevelShown, string expected)
    {
        var thumbnail = ShowArmor(ArmorDetail.DefaultLevelArmor(ArmorContainer.Get(SmallWorld.Mail)!), All.I.ArmorThumbnail230x80);
        thumbnail.SetSortLabel(new SortConfig { SortElement = element });
        Assert.Equal((isLevelShown, !isLevelShown), (thumbnail.levelObject!.ActiveSelf, thumbnail.sortObject!.ActiveSelf));
        // Trim turns the lone space between two empty labels into the empty string that some rows
        // expect.
        Assert.Equal(expected, $"{thumbnail.sortLabel!.Value} {thumbnail.sortValue!.Value}".Trim());
    }

    [Fact]
    public void Armour_has_a_star_for_each_stage_and_a_place_for_each_to_come()
    {
        var factory = Context.Project.Make<ArmorThumbnailFactory>();
        factory.Initialize(All.I.ArmorThumbnail230x80);
        var armor = stage.Show(
            factory.CreateWithMasterData(
                new Armor
                {
                    id = 9,
                    rarity = Rarity.S,
                    evolution_stage = 2,
                    armor_type = ArmorType.Robu,
                },
                default
            )!
        );
        // Stage 2 lights two stars, while three places are visible: the two that are filled and
        // one still to come for this S armour.
        Assert.Equal(
            (2, 3),
            (armor.evolutions!.Count(star => star.GameObject.ActiveSelf), armor.evolutionStarObjects!.Count(place => place.ActiveSelf))
        );
    }

    [Theory]
    [InlineData(3, 0, 2, "1", "bp")]
    [InlineData(0, 5, 0, "5", "lp")]
    [InlineData(2, 1, 0, "2", "bplp")]
    [InlineData(0, 0, 0, "0", "")]
    public void A_skill_row_shows_the_costs_that_there_are(int bp, int lp, int awakenings, string expected, string line)
    {
        var factory = Context.Project.Make<SkillThumbnailWithRankCostFactory>();
        factory.Initialize(All.I.ListItem.SkillThumbnailWithRankCost640x70);
        var row = factory.Create(
            _ => null,
            new Skill
            {
                id = 1,
                consume_bp = bp,
                consume_lp = lp,
            },
            new SkillStatus { Rank = 7, Kakusei = awakenings },
            default
        )!;
        var cost = row.cost!;
        Assert.Equal(
            line,
            cost.bplp.ActiveSelf ? "bplp"
                : cost.bp.ActiveSelf ? "bp"
                : cost.lp.ActiveSelf ? "lp"
                : ""
        );
        Assert.Equal(expected, (bp > 0 ? cost.bpCosts : cost.lpCosts)[0].Value);
        Assert.Equal("7", row.rank!.Value);
    }

    [Fact]
    public void A_mark_hides_and_comes_back_with_its_last_model()
    {
        var thumbnail = ShowArmor();
        var (first, second) = (new WeaponDetail { IsAvailable = true }, new WeaponDetail());
        var mark = Helper.AddAvailableEquipment(thumbnail, first, isArmor: false);
        Assert.True(mark.GameObject.ActiveSelf);
        // From here the mark follows the second model, so turning the first off and on must not
        // show it.
        mark.Initialize(second);
        first.IsAvailable = false;
        stage.Frames(2);
        first.IsAvailable = true;
        stage.Frames(2);
        Assert.False(mark.GameObject.ActiveSelf);
        // The mark's own object is inactive by now, so its watching must not depend on being
        // active.
        second.IsAvailable = true;
        stage.Frames(2);
        Assert.True(mark.GameObject.ActiveSelf);
    }

    [Fact]
    public void An_overlay_below_a_hidden_parent_follows_once_it_is_shown()
    {
        var thumbnail = ShowArmor();
        thumbnail.GameObject.SetActive(false);
        var caption = new Captionable("Lv.1");
        // The label is added while its parent is hidden and the caption changes before it is
        // shown, so the new text must be picked up within one frame of showing.
        var label = Helper.AddCaptionLabel128(thumbnail, caption);
        stage.Frames(2);
        caption.Caption = "Lv.2";
        thumbnail.GameObject.SetActive(true);
        stage.Frames(1);
        Assert.Equal("Lv.2", label.text.Value);
    }

    [Fact]
    public void Only_the_last_owner_is_named()
    {
        var weapon = new WeaponDetail { IsEquippedByOwn = true, IsEquippedByOther = true };
        var icon = Helper.AddEquippedIcon(ShowArmor(), weapon);
        // With both flags on from the start the other owner is named. Once own has gone off and on
        // again it is the latest to turn on, and takes the other's place.
        Assert.Equal((false, true), (icon.own.ActiveSelf, icon.other.ActiveSelf));
        weapon.IsEquippedByOwn = false;
        stage.Frames(2);
        weapon.IsEquippedByOwn = true;
        stage.Frames(2);
        Assert.Equal((true, false), (icon.own.ActiveSelf, icon.other.ActiveSelf));
    }

    [Fact]
    public void What_is_out_of_use_is_dark_and_gets_its_colours_back()
    {
        var thumbnail = ShowArmor();
        // The frame gets a colour other than white before the changer is added, which proves that
        // the earlier colours come back and not a plain white.
        thumbnail.frame!.Color = Theme.Gold;
        var style = new StyleDetail { IsDisabled = true };
        // Adding a changer twice must return the one already there, now following the second
        // model. Two of them on one thumbnail could each take the other's dark colour for the true
        // one.
        Assert.Same(Helper.AddColorChanger(thumbnail, new StyleDetail()), Helper.AddColorChanger(thumbnail, style));
        Assert.True(thumbnail.icon.Color.R < 0.6f);
        style.IsDisabled = false;
        stage.Frames(2);
        Assert.Equal((Color.White, Theme.Gold), (thumbnail.icon.Color, thumbnail.frame.Color));
    }

    [Fact]
    public void A_hidden_cursor_comes_back_as_it_was()
    {
        var thumbnail = ShowArmor();
        var cursor = Helper.AddSelectionCursor(thumbnail, new StyleDetail { IsMarked = true });
        // Hiding and showing must not cost the cursor its state: the model stays marked
        // throughout, so no change of the flag would set the animator again.
        thumbnail.GameObject.SetActive(false);
        thumbnail.GameObject.SetActive(true);
        stage.Frames(2);
        Assert.True(cursor.animator.GetBool("Active"));
    }

    [Fact]
    public void A_label_waits_for_its_thumbnail_and_hands_it_touches()
    {
        var labels = Context.Project.Make<LabeledThumbnailFactory>();
        labels.Initialize(All.I.ListItem.LabeledThumbnail);
        var armors = Context.Project.Make<ArmorThumbnailFactory>();
        armors.Initialize(All.I.ArmorThumbnail128x128);
        // The label factory passes in the place where the thumbnail is to be made, and the label
        // later takes its text from that thumbnail's name.
        var item = stage.Show(labels.Create(place => armors.CreateWithMasterData(new Armor { id = 1, name = "鯉のぼりの鎧" }, place))!);
        stage.Frames(2);
        Assert.Equal("鯉のぼりの鎧", item.label.Value);

        int clicks = 0;
        // The listener sits on the thumbnail but the tap lands on the label, so the click has to
        // be passed on.
        item.Thumbnail!.OnClick(() => clicks++);
        stage.Advance(0.5f);
        stage.Tap(item.label);
        Assert.Equal(1, clicks);
    }
}
