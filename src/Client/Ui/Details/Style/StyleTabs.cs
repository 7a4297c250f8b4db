using Orvane.Model;

namespace Orvane.UI;

/// <summary>A style's three skills and three more buttons. Each opens a card above them; at most one is open.</summary>
public sealed class StyleTabs : Component
{
    public enum Type
    {
        Skill1,
        Skill2,
        Skill3,
        Resistance,
        Ability,
        Detail,
        None,
    }

    const int SKILLS = 3;

    [Inject]
    SkillThumbnailWithRankFactory skillItemListFactory = null!;

    [Inject]
    SkillThumbnailFactory skillThumbnailFactory = null!;

    public StyleTabContents tabContents = null!;
    public List<RectTransform> skillRects = [];

    /// <summary>One frame for each tab, shown while it is open.</summary>
    public List<GameObject> highlights = [];
    public StandardButton resistanceButton = null!,
        abilityButton = null!,
        detailButton = null!,
        tabCloseButton = null!;

    /// <summary>Takes the taps beside an open card. The screen puts it behind its own buttons.</summary>
    public StandardButton closeArea = null!;

    StyledCharacter page = null!;

    public Type Selected { get; private set; } = Type.None;

    protected override void OnCreated()
    {
        resistanceButton.OnClick(() => Toggle(Type.Resistance));
        abilityButton.OnClick(() => Toggle(Type.Ability));
        detailButton.OnClick(() => Toggle(Type.Detail));
        tabCloseButton.OnClick(() => Select(Type.None));
        closeArea.OnClick(() => Select(Type.None));
    }

    public void Initialize(StyledCharacter page)
    {
        this.page = page;
        skillItemListFactory.Initialize(Thumbnails.I.ListItem.SkillThumbnailWithRank408x70);
        foreach (var (i, rect) in skillRects.Index())
        {
            rect.DestroyChildren();
            if (page.Style.SkillList.ElementAtOrDefault(i) is not { MasterSkill: var master, PlayerSkill: var status })
                continue;
            var row = skillItemListFactory.Create(place => skillThumbnailFactory.CreateSmall(master, status, place), master, status, rect);
            row?.OnClick(() => Toggle((Type)i));
            row?.OnInfoButtonClick(() => Toggle((Type)i));
        }
        Select(Type.None);
    }

    void Toggle(Type type) => Select(type == Selected ? Type.None : type);

    public void Select(Type type)
    {
        Selected = type;
        foreach (var (i, highlight) in highlights.Index())
            highlight.SetActive((Type)i == type);
        closeArea.GameObject.SetActive(type != Type.None);
        tabContents.Open(type, page);
    }

    /// <param name="above">The height of the cards' lower edge.</param>
    public static StyleTabs Build(float above)
    {
        var tabs = Stack.Free("Tabs").Filling().GameObject.Add<StyleTabs>();
        for (int i = 0; i < SKILLS; i++)
        {
            tabs.skillRects.Add(Stack.Free($"Skill{i + 1}").Filling());
            tabs.With(Highlighted(tabs.skillRects[i]).Sized(408, 70).At(1, 0, -14, 240 - i * 76));
        }
        var row = Stack.Row(
            Theme.Gap,
            Highlighted(tabs.resistanceButton = Button("属性耐性")),
            Highlighted(tabs.abilityButton = Button("アビリティ")),
            Highlighted(tabs.detailButton = Button("プロフィール"))
        );
        tabs.closeArea = GameObject.Ui("CloseArea").Add<TouchArea>().Filling().GameObject.Add<StandardButton>();
        tabs.tabCloseButton = Buttons.Close().Loose().At(1, 1, 10, 22).Named("TabCloseButton");
        tabs.tabContents = StyleTabContents.Build().At(0.5f, 0, 0, above + 56).With(tabs.tabCloseButton);
        return tabs.With(row.Sized(696, 68).At(0.5f, 0, 0, 10), tabs.tabContents);

        RectTransform Highlighted(Component tab)
        {
            var frame = Skin.Cursor.Make().Filling(-3, -3, -3, -3).Untouchable();
            tabs.highlights.Add(frame.GameObject);
            return Stack.Free("Tab", tab, frame).Sized(222, 68);
        }
    }

    static StandardButton Button(string text) =>
        Buttons
            .Make(Skin.Row, Skin.RowPressed, null, 4, Label.Of(Theme.Heading, text, TextAlignment.MiddleCenter).Filling(8, 4, 8))
            .Filling();
}
