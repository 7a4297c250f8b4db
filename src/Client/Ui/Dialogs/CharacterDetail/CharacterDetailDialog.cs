using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane;

using Character = Model.Character;

/// <summary>All about one owned character; a swipe leads to its neighbours in the list.</summary>
[DialogManifest("Character/CharacterDetailDialog")]
public sealed class CharacterDetailDialog : DialogBase<CharacterDetailDialog, CharacterDetailDialog.Argument>
{
    public sealed class Argument
    {
        public List<CharacterDetail> List = [];

        /// <summary>The one that is shown first.</summary>
        public int Index;
    }

    const float WIDTH = 628,
        STAGE = 250,
        PAGE = 470;

    [Inject]
    DotCharacterThumbnailFactory thumbnailFactory = null!;

    public BasicInfo basicInfo = null!;
    public RectTransform characterRect = null!;
    public StatusRichText status = null!;
    public CharacterSkills skills = null!;
    public CharacterStyles styles = null!;
    public CharacterPages pages = null!;
    public Tab firstTab = null!;
    public StandardButton closeButton = null!;

    List<Character> characterList = [];
    DotCharacterThumbnail? characterThumbnail;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<CharacterDetailDialog>(
            "仲間の詳細",
            d =>
                [
                    Stage(d),
                    Tabs.Book(
                        d.firstTab = Tabs.Tab("能力", Page(d.status = StatusRichText.Build(WIDTH - 48, StatusLines.Hp, line: PAGE / 5))),
                        Tabs.Tab("技・術", Page(d.skills = CharacterSkills.Make(PAGE))),
                        Tabs.Tab("スタイル", Page(d.styles = CharacterStyles.Make(PAGE)))
                    ),
                    d.closeButton = Buttons.Close().Loose().At(1, 1, 8, 18),
                ],
            width: 700
        );

    /// <summary>The figure, and who it is. The pages above it only take the swipes.</summary>
    static Image Stage(CharacterDetailDialog d)
    {
        d.pages = CharacterPages.Make(WIDTH, STAGE);
        return Skin
            .Inset.Make(
                d.characterRect = Stack.Free("Character").Sized(192, 224).At(0, 0, 28, 14),
                d.basicInfo = BasicInfo.Build(WIDTH - 272).At(Pin.TopLeft, 216, 16),
                d.pages
            )
            .Sized(WIDTH, STAGE);
    }

    static Image Page(Component content) => Frame.Inset(Stack.Free("Page", content.At(0.5f, 1)).Sized(WIDTH - 48, PAGE));

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        thumbnailFactory.Initialize(Thumbnails.I.DotCharacterThumbnail192x224, ActorAction.StatusUp);
        characterList =
        [
            .. argument
                .List.Select(record => (Row: CharacterContainer.Get(record.CharacterId).OrWarn(record.CharacterId), Record: record))
                .Where(pair => pair.Row != null)
                .Select(pair => new Character(pair.Row!, pair.Record)),
        ];
        if (characterList.Count == 0)
            return;
        int first = Math.Clamp(argument.Index, 0, characterList.Count - 1);
        firstTab.SelectAlone();
        InitializeContents(first);
        pages.Initialize(characterList.Count, first, InitializeContents);
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    void InitializeContents(int index)
    {
        var character = characterList[index];
        ClearCharacter();
        characterThumbnail = thumbnailFactory.CreateWithPlayerData(character.PlayerCharacter, characterRect);
        basicInfo.Initialize(character.MasterCharacter);
        status.Initialize(character);
        skills.Initialize(character.PlayerCharacter);
        styles.Initialize(character.PlayerCharacter);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        ClearCharacter();
        skills.Clear();
        styles.Clear();
    }

    void ClearCharacter()
    {
        characterThumbnail.Alive()?.GameObject.Destroy();
        characterThumbnail = null;
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                List =
                [
                    .. CharacterContainer
                        .Array.Take(5)
                        .Select(row => new CharacterDetail(row.id)
                        {
                            Skills =
                            [
                                .. SkillContainer.Array.Take(9).Select(skill => new CharacterSkillStatus { SkillId = skill.id, Rank = 1 }),
                            ],
                        }),
                ],
            }
        );
}
