/*
 * Shows the shared energy as a number and a bar, with the training time it still allows. Build
 * makes the supply button optional. SetExistTrainingFlag belongs before Set: it redraws nothing
 * itself, and Set reads the flag to choose between a time and none and to mark a shortage.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>The energy that all who train share, and how long it lasts.</summary>
public sealed class TrainingGauge : Component
{
    public const int MAX_ENERGY = TrainingFormula.MAX_ENERGY;

    public Timer remainTimeText = null!;
    public RichTextFormat energyText = null!;
    public Gauge currentEnergyGauge = null!;
    /// <summary>
    /// Null when built without the button, as in the supply dialog; SetOnClick and Set then skip it
    /// and its mark.
    /// </summary>
    public StandardButton? supplyButton;
    public GameObject? buttonAnimationObject;

    bool isExistTraining;

    public static TrainingGauge Build(bool hasSupplyButton)
    {
        var gauge = Stack.Row(Theme.WideGap).GameObject.Add<TrainingGauge>();
        var values = Stack.Column(
            2,
            Row.Pair("エネルギー", out var energy),
            gauge.currentEnergyGauge = Gauge.Make(Theme.Life),
            Row.Pair("訓練できる時間", out var time)
        );
        gauge.energyText = energy.Formatted("{0} / {1}");
        gauge.remainTimeText = Timer.On(time);
        if (hasSupplyButton)
        {
            gauge.supplyButton = Buttons.Main("補給").Wide(180).Named(nameof(supplyButton));
            gauge.buttonAnimationObject = Home.Badges.Mark(gauge.supplyButton, "!").Rect.Pulsing(1.4f).GameObject;
        }
        return gauge.With(values.Growing(), gauge.supplyButton);
    }

    public void SetExistTrainingFlag(bool isExistTraining) => this.isExistTraining = isExistTraining;

    public void SetOnClick(Action action) => supplyButton?.OnClick(action);

    public void Set(int currentEnergy, int remainSeconds)
    {
        if (isExistTraining)
            remainTimeText.SetTime(remainSeconds);
        else
            remainTimeText.SetNoTime();
        energyText.SetStrings(currentEnergy.Grouped(), MAX_ENERGY.Grouped());
        // The cast keeps the fraction: half the maximum gives 0.5, where integer division would
        // give 0 until full.
        currentEnergyGauge.Value = currentEnergy / (float)MAX_ENERGY;
        // A time of zero is a shortage only when someone trains. The button's mark is wider: it
        // also shows at zero energy with nobody training.
        bool isStarving = isExistTraining && remainSeconds < 1;
        buttonAnimationObject?.SetActive(isStarving || currentEnergy == 0);
        remainTimeText.timeLeft.Label.MarkShortage(isStarving);
        energyText.Label.MarkShortage(isStarving);
    }
}
