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

    public Text characterName = null!,
        genderText = null!,
        seriesText = null!,
        explanatoryText = null!;
    public RectTransform characterRect = null!;
    public StatusRichText status = null!;
    public CharacterSkills skills = null!;
    public CharacterStyles styles = null!;
    public CharacterPages pages = null!;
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
                        Tabs.Tab("能力値", Page(d.status = StatusRichText.Build(WIDTH - 48, StatusLines.Hp, line: PAGE / 5))),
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
        float beside = 216,
            room = WIDTH - beside - 56;
        d.explanatoryText = Label.Body();
        d.explanatoryText.Alignment = TextAlignment.UpperLeft;
        d.pages = CharacterPages.Make(WIDTH, STAGE);
        return Skin
            .Inset.Make(
                d.characterRect = Stack.Free("Character").Sized(192, 224).At(0, 0, 28, 14),
                (d.characterName = Label.Name()).Sized(room, 54).At(0, 1, beside, -16),
                (d.genderText = Label.Remark()).Sized(60, 30).At(0, 1, beside, -72),
                (d.seriesText = Label.Remark()).Sized(room - 60, 30).At(0, 1, beside + 60, -72),
                d.explanatoryText.Sized(room, 120).At(0, 1, beside, -112),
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
        InitializeContents(first);
        pages.Initialize(characterList.Count, first, InitializeContents);
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    void InitializeContents(int index)
    {
        var character = characterList[index];
        var master = character.MasterCharacter;
        ClearCharacter();
        characterThumbnail = thumbnailFactory.CreateWithPlayerData(character.PlayerCharacter, characterRect);
        (characterName.Value, genderText.Value, seriesText.Value) = (
            master.name,
            master.gender.ToDisplayName(),
            master.series.ToDisplayName()
        );
        explanatoryText.Value = master.flavor_text;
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
