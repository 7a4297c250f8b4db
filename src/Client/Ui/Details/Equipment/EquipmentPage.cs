/*
 * Lays out an equipment page and lets it be refilled for record after record. The static Build
 * makes the head, the values and the material note, with the values supplied by the concrete page.
 * Initialize clears what the last record left behind and calls Show, which fills the head through
 * ShowHead and, for a piece that can be locked, switches on the LockSwitch. From then on the
 * switch reads the lock state by itself and sends requests through the delegates it was given.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Network;

namespace Orvane.UI;

/// <summary>What the pages of all kinds of equipment have: picture, name, kind and lock above, the values below.</summary>
public abstract class EquipmentPage : Component
{
    public const float WIDTH = 584;
    /// <summary>
    /// HEAD is the height kept for picture, name and lock; BESIDE is where the text right of the
    /// picture starts, which leaves 584 - 184 = 400 for the name.
    /// </summary>
    protected const float HEAD = 172,
        BESIDE = 184;

    [Inject]
    protected PlayerDataAction playerDataAction = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    public RectTransform thumbnailRect = null!;
    public Text equipmentName = null!,
        typeName = null!;
    public LockSwitch lockSwitch = null!;
    public GameObject values = null!,
        materialNote = null!;

    /// <param name="isWorn">By a member of any party.</param>
    protected void ShowHead(ThumbnailBase? thumbnail, string name, string type, bool isWorn, bool isMaterial = false)
    {
        if (thumbnail != null)
            Helper.AddAvailableEquipment(thumbnail, new Wearing { IsAvailable = isWorn }, isArmor: false);
        (equipmentName.Value, typeName.Value) = (name, isMaterial ? "強化素材" : type);
        // A material can't be worn and has no values to show, so the note takes their place below
        // the head.
        values.SetActive(!isMaterial);
        materialNote.SetActive(isMaterial);
    }

    /// <summary>In place of the record's own flag, which the list behind the dialog may be using.</summary>
    sealed class Wearing : IAvailable
    {
        public bool IsAvailable { get; set; }
    }

    /// <summary>
    /// The callback gets the page itself, so it can store the parts it makes in the page's fields
    /// while returning them for the column.
    /// </summary>
    protected static T Build<T>(float height, Func<T, UiPart[]> values)
        where T : EquipmentPage, new()
    {
        var page = Stack.Free("Page").Sized(WIDTH, height).GameObject.Add<T>();
        page.thumbnailRect = Stack.Free("Thumbnail").Sized(128, 128);
        // Enlarges the thumbnail from 128 to 160, which still fits the picture's square of 172.
        page.thumbnailRect.LocalScale = new(1.25f);
        page.values = Stack.Column(Theme.Gap, values(page)).Sized(WIDTH - 8, 0).At(0.5f, 1, 0, -HEAD - Theme.Gap).GameObject;
        page.materialNote = MaterialNote().Filling(4, 6, 4, HEAD + 10).GameObject;
        return page.With(
            Stack.Free("Picture", page.thumbnailRect).Sized(HEAD, HEAD).At(0, 1, 0, -6),
            page.equipmentName = Label.Of(Theme.Name with { Size = TextSize.Heading }).Sized(WIDTH - BESIDE, 52).At(0, 1, BESIDE, -4),
            page.typeName = Label.Remark().Sized(200, 32).At(0, 1, BESIDE, -56),
            page.lockSwitch = LockSwitch.Build().At(1, 1, -6, -96),
            page.values,
            page.materialNote
        );
    }

    static Image MaterialNote() =>
        Skin.Inset.Make(
            Skin.Smith.Make().Sized(120, 120).At(0.5f, 0.5f, 0, 56),
            Label
                .Of(Theme.Body, "鍛冶屋で装備の強化に使う素材です。\n身につけることはできません。", TextAlignment.MiddleCenter)
                .Sized(520, 80)
                .At(0.5f, 0.5f, 0, -64)
        );
}

/// <summary>A page that shows one kind of the player's records. The carousel uses it for one record after another.</summary>
public abstract class EquipmentPage<TRecord> : EquipmentPage
{
    /// <summary>
    /// The order matters: Show may return before it reaches the lock, so the old thumbnail must be
    /// gone and the switch hidden beforehand, or the page would offer the lock of the record it
    /// showed before.
    /// </summary>
    public void Initialize(TRecord record, bool canLock)
    {
        thumbnailRect.DestroyChildren();
        lockSwitch.GameObject.SetActive(false);
        Show(record, canLock);
    }

    /// <summary>
    /// Called with an empty picture and a hidden lock switch. An implementation turns the switch on
    /// only if canLock is true and the player has the piece.
    /// </summary>
    protected abstract void Show(TRecord record, bool canLock);
}

/// <summary>Locks an owned piece, so that it can't be sold or used up. It shows what the server has answered, not what was asked.</summary>
public sealed class LockSwitch : Component
{
    public StandardButton lockButton = null!,
        unlockButton = null!;

    /// <summary>
    /// Gives Refresh something to ask before the first Show.
    /// </summary>
    Func<bool> isLocked = static () => false;
    Func<bool, ApiTaskListener>? send;
    ApiTaskListener? request;

    /// <summary>
    /// Takes functions and not values, so the state can be asked for again at any time. Replacing
    /// both together keeps the state shown and the piece asked about the same.
    /// </summary>
    public void Show(Func<bool> isLocked, Func<bool, ApiTaskListener> send)
    {
        (this.isLocked, this.send) = (isLocked, send);
        GameObject.SetActive(true);
        Refresh();
    }

    protected override void OnCreated()
    {
        lockButton.OnClick(() => Ask(true));
        unlockButton.OnClick(() => Ask(false));
    }

    /// <summary>
    /// Polls the state, so an answer that changes the record appears without any event.
    /// </summary>
    protected override void OnUpdate() => Refresh();

    void Ask(bool toLock)
    {
        // True when there is no request yet or the last one is done. A tap while one is still
        // running is dropped, so requests from this switch don't overlap.
        if (request is not { IsCompleted: false })
            request = send?.Invoke(toLock).IfRefusedShowError();
    }

    void Refresh()
    {
        // Exactly one button shows, and it stands for both state and action: the unlock button's
        // caption says that the piece is locked, and pressing it unlocks.
        lockButton.GameObject.SetActive(!isLocked());
        unlockButton.GameObject.SetActive(isLocked());
    }

    public static LockSwitch Build()
    {
        var lockSwitch = Stack.Free("Lock").Sized(220, 72).GameObject.Add<LockSwitch>();
        return lockSwitch.With(
            lockSwitch.lockButton = WithPadlock(Buttons.Plain("ロックする"), 0.4f).Named("LockButton"),
            lockSwitch.unlockButton = WithPadlock(Buttons.Danger("ロック中"), 1).Named("UnlockButton")
        );
    }

    /// <summary>
    /// The strength is the padlock's opacity: faint at 0.4 while unlocked, full while locked.
    /// </summary>
    static StandardButton WithPadlock(StandardButton button, float strength)
    {
        var padlock = Skin.Lock.Make().Sized(36, 36).At(0, 0.5f, 20, 4);
        padlock.Color = Color.White.WithAlpha(strength);
        button.Captioned(out var caption).Need<ButtonLook>().content!.With(padlock);
        // The caption starts at 56, just where the padlock ends: 20 from the edge plus 36 wide.
        caption.Filling(56, 8, 18).Size = TextSize.Body;
        return button.Filling();
    }
}
