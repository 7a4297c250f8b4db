using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using Expedition = Orvane.Model.Api.Expedition;

namespace Orvane.Dojo;

/// <summary>Chooses the five of an expedition. The choice is written into the expedition itself, in the order of the taps.</summary>
[PaneManifest(nameof(ExpeditionCharacterSelectionPane), "Dojo/Expedition")]
public sealed class ExpeditionCharacterSelectionPane : PaneBase<ExpeditionCharacterSelectionPane, Expedition>
{
    [Inject]
    DotCharacterThumbnailFactory thumbnailFactory = null!;

    [Inject]
    Cells cells = null!;

    [Inject]
    ExpeditionStore expeditionStore = null!;

    [Inject]
    ExpeditionAction expeditionAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public ExpeditionBackground background = null!;
    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;
    public StandardButton decideButton = null!;

    SortedGrid<SortableFilterableCharacter> characterList = null!;
    List<int> impossibleIds = [];

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_EXPEDITION_CHARACTER;

    List<int> ChosenIds => Argument.CharacterIds;

    public override Action? OnBack() => Decide;

    void Decide() => PaneManager!.ChangePane<ExpeditionStagePane, Expedition>(Argument);

    internal static GameObject Build() =>
        Screens.Page<ExpeditionCharacterSelectionPane>(p =>
            [
                p.background = ExpeditionBackground.Build(),
                p.gridScrollView = ListSheet.Grid(new Vector2(160, 206)).Growing(),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make(), p.decideButton = Buttons.Main("決定")),
            ]
        );

    protected override void OnCreated() => characterList = new(gridScrollView, sortFilterButton, CreateLabeledThumbnail);

    protected override void PanePrepare(Expedition expedition)
    {
        impossibleIds = expeditionStore.ExpeditionList!.GetImpossibleCharacterIds(expedition.ExpeditionId);
        foreach (var record in playerDataStore.CharacterList)
            record.IsMarked = ChosenIds.Contains(record.CharacterId);
        characterList.Show(
            playerDataStore.CharacterList.Select(record => new SortableFilterableCharacter(
                null,
                new(CharacterContainer.Get(record.CharacterId)!, record)
            )),
            SortAndFilterConfig.Load("expedition_character_list", SortAndFilterConfig.Target.Character)
        );
        background.Show(ExpeditionContainer.Get(expedition.ExpeditionId)!.background_id);
    }

    public override bool PaneStartDelegate() => background.IsLoaded;

    public override void PaneStart() => decideButton.OnClick(Decide);

    UiPart CreateLabeledThumbnail(SortableFilterableCharacter entry)
    {
        var record = entry.PlayerCharacter;
        thumbnailFactory.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.WalkLeft);
        var cell = cells.WithLabel(place => thumbnailFactory.CreateWithPlayerData(record, place));
        cell.Thumbnail.Named($"Character{record.CharacterId}");
        Helper.AddSelectionCursor(cell.Root, record).Filling(4, -6, 4, 4);
        var badge = NumberBadge.Build();
        cell.Root.Rect.With(badge);
        ShowPlace(badge, record.CharacterId);
        cell.Thumbnail.OnLongPress(() => OpenDetail(record));
        if (impossibleIds.Contains(record.CharacterId))
        {
            cell.Thumbnail.With(Tags.Make("遠征中", Theme.Night, 110, 28).Moved(0, -56));
            cell.Thumbnail.OnClick(() => dialogManager.OpenMessage("選択不可", "ほかの地域へ遠征中のため\n選択できません。", "OK"));
        }
        else
            cell.Thumbnail.OnClick(() => Toggle(record));
        return cell;
    }

    void Toggle(Model.Api.CharacterDetail record)
    {
        if (!ChosenIds.Remove(record.CharacterId) && ChosenIds.Count < DojoConstant.EXPEDITION_CHARACTER_COUNT)
            ChosenIds.Add(record.CharacterId);
        record.IsMarked = ChosenIds.Contains(record.CharacterId);
        RefreshNumberBadge();
    }

    void RefreshNumberBadge()
    {
        foreach (var entry in characterList.Shown)
            if (entry.Item?.GetInChildren<NumberBadge>(true) is { } badge)
                ShowPlace(badge, entry.CharacterId);
    }

    void ShowPlace(NumberBadge badge, int characterId)
    {
        int place = ChosenIds.IndexOf(characterId) + 1;
        badge.SetNumber(place);
        badge.GameObject.SetActive(place > 0);
    }

    void OpenDetail(Model.Api.CharacterDetail record)
    {
        var shown = characterList.Shown.Select(entry => entry.PlayerCharacter).ToList();
        dialogManager.OpenDialog<CharacterDetailDialog, CharacterDetailDialog.Argument>(
            new() { List = shown, Index = shown.IndexOf(record) }
        );
    }

    public override void OnPaneFinished()
    {
        characterList.Clear();
        background.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Expedition> callback) =>
        expeditionAction.UpdateExpeditionList().OnSuccess(_ => callback(expeditionStore.Expeditions![0]));
}
