/*
 * Shows the player's characters in a grid that can be sorted and filtered, and opens the detail
 * dialog on a tap. PanePrepare pairs each owned character with its master data and hands the
 * entries to the SortedGrid, which calls CreateLabeledThumbnail for its cells. OnPaneFinished
 * clears the grid again.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>All characters that the player owns, as walking figures.</summary>
[PaneManifest(nameof(CharacterListPane), "Home")]
public sealed class CharacterListPane : PaneBase<CharacterListPane>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    DotCharacterThumbnailFactory thumbnailFactory = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;

    /// <summary>
    /// Created on first use and then kept. It can't be a field initializer, because Build assigns
    /// the scroll view and the button only after the component exists.
    /// </summary>
    SortedGrid<SortableFilterableCharacter> Characters => field ??= new(gridScrollView, sortFilterButton, CreateLabeledThumbnail);

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_CHARACTER_LIST;

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeMenuPane>();

    internal static GameObject Build() =>
        Screens.Page<CharacterListPane>(p =>
            [
                HomeParts.Shade(),
                p.gridScrollView = ListSheet.Grid(new(160, 206)).Growing(),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make()),
            ]
        );

    /// <summary>
    /// Each owned character needs a master entry under its id, as the lookup result is used without
    /// a null check.
    /// </summary>
    protected override void PanePrepare() =>
        Characters.Show(
            playerDataStore.CharacterList.Select(owned => new SortableFilterableCharacter(
                null,
                new(CharacterContainer.Get(owned.CharacterId)!, owned)
            )),
            SortAndFilterConfig.Load("home_character_list", SortAndFilterConfig.Target.Character)
        );

    UiPart CreateLabeledThumbnail(SortableFilterableCharacter entry)
    {
        // The factory keeps the size and action it was last given, so they are set before each
        // thumbnail is created.
        thumbnailFactory.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.WalkLeft);
        var cell = cells.WithLabel(place => thumbnailFactory.CreateWithPlayerData(entry.PlayerCharacter, place));
        cell.Thumbnail.OnClick(() =>
        {
            // Read at the moment of the tap, so the dialog pages through the characters in the
            // order and filter then in force. A tap on the third one shown gives Index 2.
            List<CharacterDetail> shown = [.. Characters.Shown.Select(one => one.PlayerCharacter)];
            dialogManager.OpenDialog<CharacterDetailDialog, CharacterDetailDialog.Argument>(
                new() { List = shown, Index = shown.IndexOf(entry.PlayerCharacter) }
            );
        });
        return cell;
    }

    public override void OnPaneFinished() => Characters.Clear();
}
