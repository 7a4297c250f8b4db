/*
 * Defines the draw buttons paid with jewels, paid jewels, tickets or by steps, and the factories
 * that make them. Each button turns its record into an Offer, chooses in Draw how to pay, and
 * hands the record to GachaAction in Select. A factory instantiates the template and gives it the
 * record only. The player's data and then the parameterless Initialize() have to follow, since
 * that sets the texts and, for most kinds, whether the button can be pressed.
 */
using Orvane.Model.Api;
using Orvane.UI;
using static Orvane.Model.GachaConstant;

namespace Orvane.Gacha;

/// <summary>A draw button of a gacha without steps.</summary>
public abstract class GachaPlainButton : GachaButtonBase<GachaButton>
{
    protected override Terms Offer =>
        new(
            gachaButtonData.ParseRequiredCurrency(),
            gachaButtonData.RequiredGachaTicketId,
            gachaButtonData.RequiredQuantity,
            gachaButtonData.DrawCount
        );

    /// <summary>
    /// Comparing with null gives false, so a player without a count record is not used up. With a
    /// limit of 3, the third draw uses it up.
    /// </summary>
    protected bool IsUsedUp => playerGachaLimitCount?.DrawnCount >= gachaButtonData.LimitCount;

    /// <summary>
    /// A daily button has a fixed text; any other puts its draw count before the text. The record's
    /// own name goes into the balloon.
    /// </summary>
    public override void Initialize() =>
        ShowTexts(gachaButtonData.IsDaily ? GACHA_BUTTON_DAILY_TEXT : Offer.DrawCount + GACHA_BUTTON_NORMAL_TEXT, gachaButtonData.Name);

    protected override void Select() => gachaAction.SetGachaButtonData(gachaButtonData, playerGachaLimitCount);
}

/// <summary>Paid with jewels, the free ones first.</summary>
public sealed class GachaFreeButton : GachaPlainButton
{
    internal const string PATH = "Prefab/Gacha/GachaFreeButton";

    [Template(PATH)]
    static GameObject Build() => Build<GachaFreeButton>(_ => [JewelIcon()]).GameObject;

    public override void Initialize()
    {
        base.Initialize();
        // Disabled only if the draw costs nothing and today's was already taken. A button with a
        // price stays enabled, and a missing daily record counts as not drawn.
        Button.Interactable = Offer.Cost != 0 || playerGachaDailyReset?.AlreadyDrawn != true;
    }

    public override void Draw() => DrawByCurrency(isPaid: false);
}

/// <summary>Paid with paid jewels only.</summary>
public sealed class GachaPaidButton : GachaPlainButton
{
    internal const string PATH = "Prefab/Gacha/GachaPaidButton";

    [Template(PATH)]
    static GameObject Build() => Build<GachaPaidButton>(_ => [PaidTag(), JewelIcon()]).GameObject;

    public override void Initialize()
    {
        base.Initialize();
        // Only the draw limit disables it. Too few paid jewels show up as a dialog after the
        // press.
        Button.Interactable = !IsUsedUp;
    }

    public override void Draw() => DrawByCurrency(isPaid: true);
}

/// <summary>Paid with tickets of one kind.</summary>
public sealed class GachaTicketButton : GachaPlainButton
{
    internal const string PATH = "Prefab/Gacha/GachaTicketButton";

    [Inject]
    SpriteLoader spriteLoader = null!;

    /// <summary>
    /// Starts as an empty image in the template. Initialize() loads the picture that belongs to the
    /// ticket id.
    /// </summary>
    public Image ticketImage = null!;

    [Template(PATH)]
    static GameObject Build() => Build<GachaTicketButton>(b => [b.ticketImage = Images.Empty(46, 46)]).GameObject;

    public override void Initialize()
    {
        base.Initialize();
        Button.Interactable = !IsUsedUp;
        // The record of a ticket button must have a ticket id, because Value throws on null.
        spriteLoader.SetTicket(ticketImage, Offer.TicketId!.Value);
    }

    public override void Draw() => DrawByTicket();
}

/// <summary>The next step of a step-up gacha. It compares all jewels, whatever its record asks for: the server decides.</summary>
public sealed class GachaStepUpButton : GachaButtonBase<Model.Api.GachaStepUpButton>
{
    internal const string PATH = "Prefab/Gacha/GachaStepUpButton";

    [Template(PATH)]
    static GameObject Build() => Build<GachaStepUpButton>(_ => [JewelIcon()]).GameObject;

    /// <summary>
    /// Steps are paid in jewels, so there is no ticket id.
    /// </summary>
    protected override Terms Offer =>
        new(gachaButtonData.ParseRequiredCurrency(), null, gachaButtonData.RequiredQuantity, gachaButtonData.DrawCount);

    /// <summary>
    /// Sets texts only. Neither a limit nor a daily record is looked at, and the enabled state is
    /// left alone.
    /// </summary>
    public override void Initialize() => ShowTexts(GACHA_STEP_UP_TEXT, gachaButtonData.Name);

    public override void Draw() => DrawByCurrency(isPaid: false);

    protected override void Select() => gachaAction.SetStepUpGachaButtonData(gachaButtonData);
}

/// <summary>Makes the draw buttons of one kind.</summary>
public abstract class GachaButtonFactoryBase<TButton, TData>(Context container, string templatePath)
    where TButton : GachaButtonBase<TData>
    where TData : class
{
    public TButton Create(TData data, UiPart parent)
    {
        // The template at this path must carry a TButton, so each factory below pairs a button
        // type with that type's own PATH.
        var button = container.Instantiate(Templates.Get(templatePath)!, parent.Object).Need<TButton>();
        // This overload only stores the record, so the returned button has no texts yet.
        button.Initialize(data);
        return button;
    }
}

public sealed class GachaFreeButtonFactory(Context container)
    : GachaButtonFactoryBase<GachaFreeButton, GachaButton>(container, GachaFreeButton.PATH);

public sealed class GachaPaidButtonFactory(Context container)
    : GachaButtonFactoryBase<GachaPaidButton, GachaButton>(container, GachaPaidButton.PATH);

public sealed class GachaTicketButtonFactory(Context container)
    : GachaButtonFactoryBase<GachaTicketButton, GachaButton>(container, GachaTicketButton.PATH);

/// <summary>
/// The data type is written with its namespace because the button class here has the same short
/// name.
/// </summary>
public sealed class GachaStepUpButtonFactory(Context container)
    : GachaButtonFactoryBase<GachaStepUpButton, Model.Api.GachaStepUpButton>(container, GachaStepUpButton.PATH);
