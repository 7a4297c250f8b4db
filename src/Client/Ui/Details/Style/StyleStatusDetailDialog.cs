/*
 * Shows a style's values by source, with one toggle for the character and one for the style.
 * DialogPrepare shows both pictures, subscribes to the toggles and calls UpdateParameters once;
 * after that each change of a toggle calls it again. UpdateParameters derives the whole view from
 * the two toggles and the dialog's argument, so it keeps no state of its own. OnClosed ends the
 * subscription and gives the pictures back.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.UI;

/// <summary>Where a style's values come from: the character's own, what the style makes of them, or the result.</summary>
[DialogManifest("Party/StyleStatusDetailDialog")]
public sealed class StyleStatusDetailDialog : DialogBase<StyleStatusDetailDialog, StyledCharacter, Unit>
{
    /// <summary>
    /// TABLE is the width of the value tables, LINE the height of a line in them and CARD the
    /// height of both source cards.
    /// </summary>
    const float TABLE = 548,
        LINE = 46,
        CARD = 176;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    public RectTransform characterRect = null!;
    public StylePicture styleImage = null!;
    public ToggleButton characterToggle = null!,
        styleToggle = null!;
    public Text combatPower = null!;
    public StatusRichText status = null!;
    public StyleBonus styleBonus = null!;
    public StatusPromotion promotion = null!;
    public StandardButton descriptionButton = null!,
        closeButton = null!;

    IDisposable? toggling;
    UICharacter uiCharacter = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<StyleStatusDetailDialog>(
            "ステータス詳細",
            d =>
            {
                // Both tables get the same width, lines and line height, because they occupy the
                // same place and take turns there.
                d.status = StatusRichText.Build(TABLE, StatusLines.Bp, LINE);
                d.styleBonus = StyleBonus.Build(TABLE, StatusLines.Bp, LINE);
                // Built from the status table, so that one has to exist first.
                d.promotion = StatusPromotion.Over(d.status);
                // Both pictures are made before the cards below, which take them in as content.
                d.characterRect = Stack.Free("Character").Sized(144, 144).At(0.5f, 0, 0, 2);
                d.styleImage = StylePicture.Build(AssetConstant.STYLE_CUTIN_ASSET_FILE, 440, 124).At(0.5f, 0, 34, 8);
                return
                [
                    Stack.Row(
                        Theme.Gap,
                        d.characterToggle = Source("キャラ", 200, d.characterRect),
                        d.styleToggle = Source("スタイル", 384, d.styleImage)
                    ),
                    Stack.Row(
                        Theme.Gap,
                        Label.Heading("戦闘力").Growing(),
                        d.combatPower = Label.Of(Theme.Proud, "", TextAlignment.MiddleRight),
                        d.descriptionButton = Buttons.Round(Skin.Help).Sized(62, 62).Opening<StatusDescriptionDialog>()
                    ),
                    Frame.Inset(Stack.Free("Values", d.status, d.styleBonus, d.promotion).Sized(TABLE, d.status.Rect.SizeDelta.Y)),
                    d.closeButton = Buttons.Plain("閉じる"),
                ];
            },
            width: 668
        );

    /// <summary>A card with a picture of the source, ticked while it counts.</summary>
    static ToggleButton Source(string name, float width, Component picture)
    {
        var mark = Skin.ToggleMark.Make();
        // The mask cuts the picture off at the card's window, as it may be larger than that.
        var card = Skin.DarkPanel.Make(
            Stack.Free("Window", picture).Filling(6, 0, 6).GameObject.Add<RectMask>(),
            Skin.ToggleBox.Make(mark.Filling()).Sized(34, 34).At(0, 1, 16, -7),
            Label.OnDark(name).At(0, 1, 58, -8)
        );
        var toggle = card.Sized(width, CARD).GameObject.Add<Toggle>();
        toggle.Mark = mark.GameObject;
        // Starts ticked to match the opening state, where both sources count.
        toggle.SetSilently(true);
        return card.GameObject.Add<ToggleButton>();
    }

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(StyledCharacter styledCharacter)
    {
        styleImage.Show(styledCharacter.StyleId);
        uiCharacter = characterFactory.Show(styledCharacter.DotId, UICharacter.Size.Large, ActorAction.WalkLeft, characterRect);
        // Both toggles start on and feed one stream, so a single Dispose ends both subscriptions.
        toggling = characterToggle
            .InitializeAsObservable(true)
            .Merge(styleToggle.InitializeAsObservable(true))
            .Subscribe(_ =>
            {
                MediaManager.I.PlaySE("se_select");
                UpdateParameters();
            });
        // Fills the opening view directly, without the sound that goes with a change.
        UpdateParameters();
    }

    /// <summary>The last toggle that is on can't be switched off.</summary>
    void UpdateParameters()
    {
        // Each toggle may go off only while the other is on. With the character alone,
        // characterToggle.CanOff is false and styleToggle.CanOff true, so the state with neither
        // source can't be reached by tapping.
        var (hasCharacter, hasStyle) = (characterToggle.IsOn, styleToggle.IsOn);
        (characterToggle.CanOff, styleToggle.CanOff) = (hasStyle, hasCharacter);
        uiCharacter.SetColor(hasCharacter ? Color.White : Theme.Dimmed);
        styleImage.Tint = hasStyle ? Color.White : Theme.Dimmed;

        // The combat power belongs to character and style together, so a single source shows a
        // dash.
        combatPower.Value = hasCharacter && hasStyle ? Arg.CombatPower.Grouped() : "-";
        // With the style on, the table shows the combined values, otherwise the bare character's.
        status.Initialize(hasStyle ? Arg : Arg.Character);
        styleBonus.Initialize(Arg.Style);
        promotion.Initialize(Arg);
        // Three views come out of this: both sources show status with promotion, the character
        // alone shows status only, and the style alone shows styleBonus with promotion.
        status.GameObject.SetActive(hasCharacter);
        styleBonus.GameObject.SetActive(!hasCharacter);
        promotion.GameObject.SetActive(hasStyle);
    }

    protected override void DialogStart() => closeButton.OnClick(() => Close(Unit.Default));

    protected override void OnClosed()
    {
        // Null if the dialog closes without having been prepared.
        toggling?.Dispose();
        characterRect.DestroyChildren();
        styleImage.Clear();
        base.OnClosed();
    }

    public override void PrepareArgumentForDebug(Action<StyledCharacter> callback)
    {
        // Pairs the last master style with its own character, both with new records; that
        // character must exist in the master data.
        var style = StyleContainer.Array[^1];
        var character = new Model.Character(CharacterContainer.Get(style.character_id)!, new CharacterDetail(style.character_id));
        callback(new StyledCharacter(character, new Model.Style(style, StyleDetail.NewMinLevelStyle(style.id))));
    }
}
