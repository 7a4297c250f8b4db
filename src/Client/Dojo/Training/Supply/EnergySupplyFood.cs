/*
 * Shows one food with its stock and feeds it piece by piece while its button is pressed. The owner
 * calls Initialize first and then SetStock, which needs the food. A press starts DuringPress,
 * which sets a timer for its own next run, lowers the shown stock and calls clickFunction.
 * Releasing the button, running out of stock or disabling the row cancels that timer.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>One food of the supply dialog. A tap feeds a piece; holding feeds more, faster and faster.</summary>
public sealed class EnergySupplyFood : Component
{
    const float FIRST_INTERVAL = 0.2f,
        FASTER_DOWN_TO = 0.1f,
        FASTER = 0.02f;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public StandardButton foodButton = null!,
        addButton = null!;
    public Image icon = null!;
    public Text foodName = null!;
    public RichTextFormat recoveryValue = null!,
        foodStock = null!;
    public GameObject buttonTouchEffect = null!,
        addButtonAnimationObject = null!;

    /// <summary>
    /// Holds the one pending repeat. Assigning a new timer disposes the old one, and assigning null
    /// just cancels it.
    /// </summary>
    readonly SerialDisposable timerDisposable = new();
    Model.Master.Food food = null!;
    Action? clickFunction;
    float currentInterval;
    /// <summary>
    /// The shown count, which feeding lowers here at once; SetStock overwrites it with the owner's
    /// figure.
    /// </summary>
    int stock;

    public static EnergySupplyFood Build()
    {
        var entry = Stack.Row(Theme.Gap).GameObject.Add<EnergySupplyFood>();
        var bite = Stagecraft.Group(
            "Bite",
            Stagecraft.Glow(Theme.Gold, 150),
            Skin.Twinkle.Make().Sized(70, 70).Tinted(Theme.Cream).Untouchable()
        );
        entry.buttonTouchEffect = bite.Animated(
            new Clip("bite").Scale("", (0, 0.5f), (0.3f, 1.5f, Ease.OutQuad)).Alpha("", (0, 1), (0.3f, 0))
        ).GameObject;
        var line = Stack.Across(
            Theme.Gap,
            entry.icon = Images.EmptyIcon(88).With(bite),
            Stack.Column(0, entry.foodName = Label.Heading(), entry.recoveryValue = Label.Remark().Formatted("エネルギー +{0}")).Growing(),
            entry.foodStock = Label.Number().Wide(100).Formatted("×{0}")
        );
        entry.foodButton = Buttons.Row(line.Filling(14, 5, 20)).High(112).Growing().Named(nameof(foodButton));
        entry.addButton = Buttons.OnCard(isMain: false, Buttons.OnCardText(isMain: false, "購入")).Wide(104).Named(nameof(addButton));
        entry.addButtonAnimationObject = Home.Badges.Mark(entry.addButton, "!").Rect.Pulsing(1.4f).GameObject;
        return entry.With(entry.foodButton, entry.addButton);
    }

    protected override void OnCreated() => foodButton.OnDuringPress(PressDownAction, PressUpAction);

    /// <param name="clickFunction">Runs for each piece, after it has left the shown stock.</param>
    public void Initialize(Model.Master.Food food, Action clickFunction, Action offerPurchase)
    {
        // The icon is looked up only when the food changes, so repeated calls for the same food
        // skip that work.
        if (this.food != food)
            commonItemHelper.ConvertFromRewardType(RewardType.Food, food.id, 1).SetIcon?.Invoke(icon);
        this.food = food;
        this.clickFunction = clickFunction;
        foodName.Value = food.name;
        recoveryValue.SetStrings(food.value.Grouped());
        buttonTouchEffect.SetActive(false);
        addButton.OnClick(offerPurchase);
    }

    /// <summary>
    /// Also decides whether more can be bought: a food at its max_quantity disables the button.
    /// Feeding goes through ShowStock and leaves that button alone.
    /// </summary>
    public void SetStock(int pieces)
    {
        ShowStock(pieces);
        addButton.Interactable = pieces < food.max_quantity;
    }

    void ShowStock(int pieces)
    {
        stock = pieces;
        foodStock.SetStrings(stock.Grouped());
        foodStock.Label.MarkShortage(stock < 1);
        foodButton.Interactable = stock > 0;
        addButtonAnimationObject.SetActive(stock < 1);
        icon.Color = stock > 0 ? Color.White : Theme.Dimmed;
        foodName.Color = stock > 0 ? Theme.Ink : Theme.Dimmed;
        // Ends a hold on the last piece. With a stock of 1, DuringPress sets the timer, comes here
        // with 0 and the timer is cancelled, so the stock does not reach -1.
        if (stock < 1)
            PressUpAction();
    }

    void PressDownAction()
    {
        if (!foodButton.Interactable)
            return;
        // Each press starts slow again. DuringPress shortens the interval before using it, so the
        // first repeats follow after about 0.18, 0.16 and 0.14 seconds.
        currentInterval = FIRST_INTERVAL;
        DuringPress();
    }

    void DuringPress()
    {
        // The next repeat is set first, so that the last piece or a message can cancel it.
        if (currentInterval > FASTER_DOWN_TO)
            currentInterval -= FASTER;
        timerDisposable.Disposable = Observable.Timer(TimeSpan.FromSeconds(currentInterval)).Subscribe(_ => DuringPress());
        ShowStock(stock - 1);
        // Switching the effect off and on restarts its clip, which lasts 0.3 seconds and would
        // still be running when the next repeat comes.
        buttonTouchEffect.SetActive(false);
        buttonTouchEffect.SetActive(true);
        MediaManager.I.PlaySE("se_eng_hokyu");
        clickFunction!();
    }

    public void PressUpAction() => timerDisposable.Disposable = null;

    /// <summary>
    /// Without this, a timer still pending would go on feeding from a hidden row.
    /// </summary>
    protected override void OnDisabled() => PressUpAction();
}
