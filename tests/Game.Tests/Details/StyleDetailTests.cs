/*
 * Tests the style detail dialog and the screens around it: paging, the zoomed illustration, the
 * status sums, the introduction of new styles and the way there from a character. Open shows the
 * dialog and collects the number that it answers with on closing in answers, which grows over a
 * test, so a second opening adds a second entry. Illustrations lists the large pictures that
 * SpriteLoader holds at that moment, and several tests end by requiring it to be empty.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Tests.Details;

public sealed class StyleDetailTests : IDisposable
{
    readonly PlayedGame game = new("rich");
    readonly List<int> answers = [];

    public void Dispose() => game.Dispose();

    List<StyleDetail> Styles => game.Get<PlayerDataStore>().StyleList;

    /// <summary>The large pictures of styles that are loaded now; icons stay for the whole session.</summary>
    string[] Illustrations =>
        [
            .. game.Get<SpriteLoader>()
                .Held.Where(key => System.Text.RegularExpressions.Regex.IsMatch(key, @"_(style|memory|style_cutin)_\d+")),
        ];

    /// <summary>
    /// The subscription is made before the dialog has appeared, so its answer can't be missed. The
    /// index counts within Styles, and the returned dialog may be the same instance as in an
    /// earlier opening.
    /// </summary>
    StyleDetailDialog Open(int index)
    {
        game.Get<DialogManager>()
            .OpenDialogAsObservable<StyleDetailDialog, StyleDetailDialog.Argument, int>(new() { List = Styles, Index = index })
            .Subscribe(answers.Add);
        game.Drive("dialog StyleDetailDialog");
        return game.Find<StyleDetailDialog>();
    }

    [Fact]
    public void Paging_through_all_styles_holds_three_at_most_and_leaves_no_picture_behind()
    {
        // The player must own every style in the master table, so the walk below covers them all.
        Assert.Equal(StyleContainer.Array.Length, Styles.Count);
        var dialog = Open(0);
        // The first style is skipped because the dialog opens on it; each tap then leads to the
        // next one.
        foreach (var style in Styles.Skip(1))
        {
            game.Drive("tap arrowR\nwait 0.15");
            Assert.Equal(StyleContainer.Get(style.StyleId)!.another_name, dialog.styleName.anotherName.Value);
            // A style can hold several pictures, so keys are grouped by the part before the first
            // underscore, and at most three groups may be loaded at once.
            Assert.InRange(Illustrations.DistinctBy(key => key.Split('_')[0]).Count(), 0, 3);
        }
        // Shows that the filter still matches something; without this, the check for an empty list
        // after closing would prove nothing.
        Assert.NotEmpty(Illustrations);
        // Closed in the middle of the last turn.
        game.Drive("tap closeButton\nwait 1");
        Assert.Equal([Styles.Count - 1], answers);
        Assert.Empty(Illustrations);
    }

    [Fact]
    public void Closing_in_the_zoom_answers_with_the_first_page_and_the_next_opening_is_as_new()
    {
        var dialog = Open(4);
        game.Drive(
            """
            tap zoomButton
            unseen closeButton
            drag IllustrationTouch -300 0
            back
            wait 1
            """
        );
        // Leaving by the back key inside the zoom answers 0, not the page that was open, although
        // the pager still stands at 4.
        Assert.Equal([0], answers);
        Assert.Equal(4, dialog.scrollRect.CurrentIndex);
        Assert.Empty(Illustrations);

        // The dialog is reused, so zoom state left from the first closing would show up here.
        Assert.Same(dialog, Open(2));
        game.Drive(
            """
            tap zoomButton
            tap IllustrationTouch
            drag scrollRect -300 0
            wait 1
            tap zoomButton
            tap IllustrationTouch
            tap closeButton
            wait 1
            """
        );
        // Opened at 2, one drag to the left turns to 3. The zoom is closed before closeButton is
        // tapped, so this time the answer is the page shown.
        Assert.Equal([0, 3], answers);
    }

    [Fact]
    public void A_single_illustration_comes_in_front_of_its_dialog_until_it_is_tapped_or_replaced()
    {
        game.Drive("open OKDialog\ndialog OKDialog");
        var dialog = game.Find<OKDialog>();
        // The part is cloned while inactive and switched on once it sits inside the dialog.
        var style = game.Get<Context>()
            .Instantiate(UI.Styles.StyleDetail.Style.Build().Inactive(), dialog.GameObject)
            .Need<UI.Styles.StyleDetail.Style>();
        style.GameObject.SetActive(true);
        void Show(int index) => style.Initialize(StyleContainer.Array[index], new Subject<int>());

        Show(0);
        // Two ways out of the zoom: tapping the picture, or giving the part another style while it
        // is zoomed. The second round also shows that zooming works again after the first.
        foreach (var end in new Action[] { () => game.Drive("tap IllustrationTouch"), () => Show(1) })
        {
            game.Drive("wait 0.5\ntap Style/zoomButton");
            // While zoomed, the picture is the last child of the dialog and so in front of its
            // siblings; afterwards it must be the first child of its own part again.
            Assert.Same(style.styleImage.Transform, dialog.Transform.Children[^1]);
            end();
            Assert.Same(style.styleImage.Transform, style.Transform.Children[0]);
        }
    }

    [Fact]
    public void Each_state_of_the_toggles_has_its_own_sums()
    {
        var stored = game.Player.Figures;
        // The style with the highest level is taken, as it is the likeliest to have bonuses to
        // add.
        var record = stored.Styles.MaxBy(style => style.Level)!;
        var row = StyleContainer.Get(record.StyleId)!;
        var grown = stored.Characters.First(character => character.CharacterId == row.character_id);
        // Own strength is the character's base plus its growth; added is the flat bonus that the
        // style gives at its level. Index 0 is the figure that the table shows as 腕力.
        int own = Stats.Base(CharacterContainer.Get(row.character_id)!)[0] + Stats.Grown(grown)[0],
            added = StyleBonusEffect.At(record.Level, [.. StyleBonusContainer.Array.Where(bonus => bonus.style_id == row.id)]).Stats[0];
        float rate = Stats.Rates(record)[0];

        string power = Open(Styles.FindIndex(style => style.StyleId == row.id)).combatPowerButton.power.Value;
        game.Drive("tap combatPowerButton\ndialog StyleStatusDetailDialog");
        var dialog = game.Find<StyleStatusDetailDialog>();
        (string, string, string, bool) Shown()
        {
            var cell = game.Find<StyleStatusDetailDialog>().GetInChildren<StatTable>()!["腕力"];
            return (dialog.combatPower.Value, cell.value.Value, cell.change?.Label.Value ?? "", dialog.promotion.IsLive);
        }
        // With own 200, rate 150 and added 10, both toggles on show (int)(200 * 150 / 100) + 10 =
        // 310. The character alone shows 200, the style alone +50% and +10.
        var both = (power, $"{(int)(own * rate / 100) + added}", "", true);
        Assert.Equal(both, Shown());

        game.Drive("tap styleToggle");
        // With the style switched off, the character's toggle is the last one on and can't be
        // switched off.
        Assert.Equal(("-", $"{own}", "", false), Shown());
        Assert.False(dialog.characterToggle.CanOff);

        // The style has to come back on first, since the character's toggle is locked until then.
        game.Drive("tap styleToggle\ntap characterToggle");
        Assert.Equal(("-", $"+{rate - 100:0}%", added > 0 ? $"+{added}" : "", true), Shown());
        Assert.False(dialog.styleToggle.CanOff);

        game.Drive("tap closeButton\ndialog StyleDetailDialog\ntap combatPowerButton\ndialog StyleStatusDetailDialog");
        // Opening the dialog again must start with both toggles on, whatever was left off before.
        Assert.Equal(both, Shown());
    }

    [Fact]
    public void The_introduction_of_new_styles_gives_its_pictures_back()
    {
        game.Drive("open StyleGetAnimationDialog\ndialog StyleGetAnimationDialog");
        // Taps on until a memory picture is loaded, so the final check has something that must be
        // given back.
        while (!Illustrations.Any(key => key.Contains("memory_")))
            game.Drive("tap TapArea\nwait 0.3");
        game.Drive("draw");
        game.Until(() => game.Get<DialogManager>().CurrentDialog == null);
        Assert.Empty(Illustrations);
    }

    /// <summary>
    /// A style's details open on a hold, unlike the skill's, which open on a tap. The arrow shows
    /// that the dialog was given more than one style.
    /// </summary>
    [Fact]
    public void A_character_leads_to_its_skills_and_styles() =>
        game.Drive(
            """
            open CharacterDetailDialog
            dialog CharacterDetailDialog
            tap "技・術"
            tap SkillThumbnailWithDescription
            dialog BattleSkillInfoDialog
            tap CloseArea
            dialog CharacterDetailDialog
            tap "スタイル"
            hold StyleThumbnail 0.6
            dialog StyleDetailDialog
            see arrowR
            """
        );
}
