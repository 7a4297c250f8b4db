/*
 * Drives a running game and checks that header and footer match the pane or view in front. xUnit
 * builds a new instance for each test case, so every case gets its own PlayedGame, which Dispose
 * ends. Show swaps panes inside the current view, and Tap puts a one-off button into it to try the
 * navigation components. Views, Header and Footer are looked up again at every use, so they still
 * point at live objects after a change of view.
 */
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Tests.Home;

/// <summary>Header and footer follow the screens by themselves.</summary>
public sealed class BarTests : IDisposable
{
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static ViewManager Views => Context.Project.Resolve<ViewManager>();
    static Header Header => Scenes.Find<Header>()!;
    /// <summary>
    /// Searches inactive objects too, because a pane with Footer.Mode.None switches the footer off
    /// and the tests still have to read it then.
    /// </summary>
    static Footer Footer => Scenes.Find<Footer>(inactiveToo: true)!;

    /// <summary>
    /// Overrides nothing but the two modes and the type, so the title, notice and help asserted
    /// below must come from the game's own data and not from this pane.
    /// </summary>
    sealed class PositionPane : PaneBase<PositionPane>
    {
        public override Header.Mode HeaderMode => Header.Mode.Title;
        public override Footer.Mode FooterMode => Footer.Mode.None;
        public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_POSITION_CHANGE;
    }

    void Show<T>()
        where T : PaneBase, new()
    {
        // A pane the view already has is reused; a second one of the same type would make the
        // lookup by type ambiguous.
        if (Views.CurrentView!.PaneManager!.Panes.OfType<T>().FirstOrDefault() == null)
        {
            var pane = new GameObject(typeof(T).Name);
            pane.Add<T>();
            // Switched off before it joins the view, so that it does not show until ChangePane
            // brings it to the front.
            pane.SetActive(false);
            pane.SetParent(Views.CurrentView.GameObject, false);
        }
        Views.CurrentView.PaneManager.ChangePane<T>();
        // ChangePane returns before the pane has started, hence the polling; the second after it
        // lets the bars settle.
        game.Until(() => Views.CurrentView.PaneManager.StartedPane is T);
        game.Drive("wait 1");
    }

    [Fact]
    public void A_pane_brings_its_title_notice_and_help()
    {
        // Overwrites all notices, so whichever one the pane picks is long enough to scroll.
        foreach (var notice in MarqueeContainer.Array)
            notice.text = "陣形の配置を変えて、敵の攻撃にそなえましょう。前に立つほど狙われやすくなります。";
        Show<PositionPane>();
        Assert.Equal("配置変更", Header.title.text.Value);
        Assert.False(Header.resource.GameObject.IsActive);
        Assert.True(Header.marquee.GameObject.IsActive);
        Assert.False(Footer.GameObject.IsActive);

        // A long notice waits two seconds, then runs at 50 pixels a second.
        float start = Header.marquee.text.Rect.AnchoredPosition.X;
        // Show has already used up about one second, so this reading falls at 1.5 s, still inside
        // the pause. Three seconds later about 2.5 s of running have passed, near 125 pixels; the
        // range of 60 to 160 leaves room for frame timing.
        game.Drive("wait 0.5");
        Assert.Equal(start, Header.marquee.text.Rect.AnchoredPosition.X);
        game.Drive("wait 3");
        Assert.InRange(start - Header.marquee.text.Rect.AnchoredPosition.X, 60, 160);

        game.Drive("tap HelpButton");
        game.Until(() => Context.Project.Resolve<DialogManager>().CurrentDialog is Help.HelpDialogBase { TakesTouches: true });

        Show<HomeMenuPane>();
        Assert.Equal("メニュー", Header.title.text.Value);
        Assert.False(Header.HelpButtonObject.ActiveSelf);
        Assert.True(Footer.GameObject.IsActive);
    }

    [Fact]
    public void A_view_without_panes_takes_the_last_screens_help_away()
    {
        // Seeing HelpButton before the change proves that it was there, so its absence afterwards
        // is due to the view and not to a button that never came.
        game.Drive(
            "tap \"編成\"\ntap \"パーティ編成\"\npane PartyOrganizationPane\nsee HelpButton\nchange ShopView Freeze\nview ShopView\nwait 1"
        );
        Assert.False(Header.HelpButtonObject.IsActive);
    }

    [Fact]
    public void Lowered_tabs_stay_down_while_the_pane_changes()
    {
        Show<HomeMenuPane>();
        float Place() => Footer.buttons[0].Transform.Position.Y;
        float lowered = Place();
        var panes = Views.CurrentView!.PaneManager!;
        panes.ChangePane<HomeItemListPane>();
        // The assertion sits inside the polled condition, so the tab's place is compared at each
        // poll. A tab that rose and sank again during the change would fail, which a single check
        // at the end would miss.
        game.Until(() =>
        {
            Assert.Equal(lowered, Place());
            return panes.StartedPane is HomeItemListPane;
        });
    }

    /// <param name="views">How often the view has changed since it opened. The map opens it and still shows the tabs.</param>
    [Theory, InlineData(3), InlineData(0)]
    public void The_blacksmiths_tab_opens_once_and_for_good(int views)
    {
        var tab = Footer.buttons[(int)Footer.ButtonType.Smith];
        Footer.LockButtons();
        Assert.False(tab.button.Interactable);

        PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked = true;
        // The first call after the unlocking adds the effect and the next two must not add
        // another: 3 calls give Min(3, 1) = 1 effect, 0 calls give none.
        for (int i = 0; i < views; i++)
            Footer.LockButtons();
        Assert.Equal(Math.Min(views, 1), tab.AllInChildren<UnlockEffect>(true).Count());
        Assert.False(tab.button.Interactable);

        // The town does this by itself, other screens when the player raises the tabs.
        Footer.OutDefault();
        game.Drive("wait 1\ntap SlideUpButton\nwait 0.8");
        Assert.True(tab.button.Interactable);
        // The tab can be used while the effect is still playing. With 0 views it was the raising
        // of the tabs that created it.
        Assert.Single(tab.AllInChildren<UnlockEffect>(true));
        game.Until(() => tab.GetInChildren<UnlockEffect>(true) == null);
        Assert.True(PlayerSetting.I.UnlockSetting.BlacksmithUnlockEffect);
        // The flag checked above records that the effect has played, so locking again must not
        // bring it back.
        Footer.LockButtons();
        Assert.Empty(tab.AllInChildren<UnlockEffect>(true));
    }

    [Fact]
    public void Whoever_is_led_into_the_smithy_finds_no_padlock_on_its_tab()
    {
        var tab = Footer.buttons[(int)Footer.ButtonType.Smith];
        PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked = true;
        Footer.LockButtons();
        Assert.Single(tab.AllInChildren<UnlockEffect>(true));
        // Marks the effect as played while it still hangs on the tab; the next LockButtons then
        // has to remove it and free the button, without the tabs being raised.
        PlayerSetting.I.UnlockSetting.MarkUnlockEffect(UnlockHelper.BLACKSMITH_FEATURE_NAME);
        Footer.LockButtons();
        game.Until(() => tab.GetInChildren<UnlockEffect>(true) == null);
        Assert.True(tab.button.Interactable);
    }

    /// <summary>A button with this component, made from a template as the screens' own are.</summary>
    void Tap<T>(Action<T> set)
        where T : Component, new()
    {
        var template = Buttons.Plain("行く");
        set(template.GameObject.Add<T>());
        // What gets tapped is the clone, so the target set on the template must survive
        // Instantiate for the button to lead anywhere.
        var button = GameObject.Instantiate(template, Views.CurrentView!.GetInChildren<Canvas>()!.GameObject);
        button.GameObject.Name = "GoButton";
        game.Drive("tap GoButton\nwait 1.5");
    }

    /// <summary>
    /// An empty, "None" or unknown name leaves the current pane in front; a full type name with its
    /// namespace leads on.
    /// </summary>
    [Theory]
    [InlineData("", "HomeTopPane"), InlineData("None", "HomeTopPane"), InlineData("Orvane.Home.NoSuchPane", "HomeTopPane")]
    [InlineData("Orvane.Home.HomeMenuPane", "HomeMenuPane")]
    public void A_button_leads_to_the_pane_that_its_template_names(string target, string pane)
    {
        Tap<GoToPaneButtonAction>(way => way.target = target);
        Assert.Equal(pane, Views.CurrentView!.PaneManager!.CurrentPane!.GetType().Name);
    }

    [Theory]
    [
        InlineData("Orvane.Title.TitleTopView", "TitleTopView"),
        InlineData("Back", "TitleTopView"),
        InlineData("Orvane.Title.TitleScene", "HomeView")
    ]
    public void A_button_leads_to_the_view_that_its_template_names(string target, string view)
    {
        Tap<GoToViewButtonAction>(way => way.target = target);
        Assert.Equal(view, Views.CurrentView!.GetType().Name);
    }
}
