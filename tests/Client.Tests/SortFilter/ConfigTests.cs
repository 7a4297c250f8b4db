/*
 * Checks how the sort and filter settings of a list are loaded, stored as JSON and copied. Load
 * takes a page name and a kind of list, reads their text from Preferences.Player and gives the
 * first settings of that kind if it finds nothing usable; Save writes the text. That store is
 * static, so the constructor puts a new one in place before each case. The last test compares the
 * filter's enums with those of the master data.
 */
using Engine.Tests;
using Orvane.Model;

namespace Orvane.Tests.SortFilter;

using Element = SortConfig.Element;
using Target = SortAndFilterConfig.Target;

public sealed class ConfigTests : IDisposable
{
    readonly Stage stage = new();

    public ConfigTests() => Preferences.Player = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Nothing is stored for the page, so the sort element follows from the kind alone, while
    /// descending order and an idle filter are the same for the kinds listed.
    /// </summary>
    [Theory]
    [InlineData(Target.Character, Element.Hp)]
    [InlineData(Target.StyleLevel, Element.StyleLevel)]
    [InlineData(Target.StyleCombatPower, Element.Rarity)]
    [InlineData(Target.Accessory, Element.Rarity)]
    [InlineData(Target.Item, Element.GetAt)]
    [InlineData(Target.PresentBox, Element.ReceivedAt)]
    public void Each_kind_of_list_has_its_first_order(Target target, Element expected)
    {
        var config = SortAndFilterConfig.Load("page", target);
        Assert.Equal((expected, true, false), (config.SortConfig.SortElement, config.SortConfig.IsDescending, config.IsApplyingFilter));
    }

    [Fact]
    public void Confirmed_settings_are_found_under_their_page_and_kind()
    {
        var config = SortAndFilterConfig.Load("weapon_list", Target.Weapon);
        config.SortConfig.SetOrder(isAscending: true);
        // S is added, then Ss, then S again. The stored list below is [1,0], with S as 1 and Ss as
        // 0: it keeps the order of adding and drops the duplicate.
        config.FilterConfig.AddElement(FilterConfig.Rarity.S);
        config.FilterConfig.AddElement(FilterConfig.Rarity.Ss);
        config.FilterConfig.AddElement(FilterConfig.Rarity.S);
        config.Save();

        // The key is made of a prefix, the page name and the kind in lower case, so one page can
        // keep settings for several kinds.
        string text = Preferences.Player.GetString("sort_filter_setting_weapon_list_weapon");
        // Enums are stored as numbers, such as 3 for Weapon, so renumbering one changes what
        // stored settings mean.
        Assert.StartsWith(
            """{"sort_filter_target":3,"page_name":"weapon_list","sort_config":{"sort_element":1,"sort_order":0,"IsAscending":true,"IsDescending":false},"filter_config":{"gender":{"elements":[],"IsOff":true},"series":""",
            text
        );
        Assert.Contains(
            """
            "rarity":{"elements":[1,0],"IsOff":false}
            """,
            text
        );
        Assert.EndsWith(
            """
            "IsApplying":true},"IsApplyingFilter":true}
            """,
            text
        );

        var read = SortAndFilterConfig.Load("weapon_list", Target.Weapon);
        Assert.True(read.SortConfig.IsAscending);
        Assert.True(read.FilterConfig.ContainsElement(FilterConfig.Rarity.S));
        Assert.False(SortAndFilterConfig.Load("weapon_list", Target.Armor).IsApplyingFilter);
    }

    [Theory]
    [InlineData("broken")]
    [InlineData("""{"sort_filter_target":3,"page_name":"p","filter_config":null}""")]
    [InlineData("""{"filter_config":{"rarity":null}}""")]
    [InlineData("""{"filter_config":{"rarity":{"elements":null}}}""")]
    [InlineData("""{"sort_filter_target":3,"page_name":"p","filter_config":{"rarity":{}}}""")]
    public void Texts_that_lack_something_give_the_first_settings(string text)
    {
        Preferences.Player.SetString("sort_filter_setting_p_weapon", text);
        // Only the text with the empty rarity object is read without this message. For the others
        // it is announced before Load, which logs it.
        if (!text.Contains("{}"))
            stage.ExpectLog("counts as missing");
        var config = SortAndFilterConfig.Load("p", Target.Weapon);
        Assert.Equal(
            (Target.Weapon, "p", Element.Rarity, false),
            (config.SortFilterTarget, config.PageName, config.SortConfig.SortElement, config.IsApplyingFilter)
        );
    }

    [Fact]
    public void A_copy_sorts_by_itself_and_shares_its_filter()
    {
        var config = SortAndFilterConfig.Load("p", Target.Weapon);
        // Clone gives the copy a sort order of its own but the same FilterConfig, so Sui chosen in
        // the copy switches on the filter of config, too.
        var copy = config.Clone();
        copy.SortConfig.SortElement = Element.Level;
        copy.FilterConfig.AddElement(FilterConfig.Jutsu.Sui);
        Assert.Equal((Element.Rarity, true), (config.SortConfig.SortElement, config.IsApplyingFilter));
        // Reset clears the shared filter, which config sees, and takes the copy's sort element
        // from Level back to Rarity.
        copy.Reset();
        Assert.Equal((Element.Rarity, false), (copy.SortConfig.SortElement, config.IsApplyingFilter));
    }

    [Fact]
    public void Master_data_and_the_filter_name_the_same_things()
    {
        Assert.Equal(FilterConfig.Series.Railway, FilterConfig.SeriesMap[Model.Master.Series.Railway]);
        // The two enums number the series differently, 41 against 10 and 71 against 14, so a cast
        // can't replace the map.
        Assert.Equal(
            (10, 14),
            ((int)FilterConfig.SeriesMap[(Model.Master.Series)41], (int)FilterConfig.SeriesMap[(Model.Master.Series)71])
        );
        Assert.Equal((FilterConfig.Role.Supporter, FilterConfig.Role.Jammer), (FilterConfig.RoleMap[3], FilterConfig.RoleMap[4]));
        Assert.Equal(
            (FilterConfig.WeaponType.Wand, FilterConfig.Jutsu.Ka),
            (FilterConfig.WeaponTypeMap[10], FilterConfig.ProperJutsuMap[51])
        );
        // The filter counts rarities from the top down: Ss is 0, B is 3.
        Assert.Equal((0, 3), ((int)FilterConfig.RarityMap[Model.Master.Rarity.Ss], (int)FilterConfig.RarityMap[Model.Master.Rarity.B]));
    }
}
