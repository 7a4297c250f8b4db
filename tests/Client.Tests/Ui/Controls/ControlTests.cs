/*
 * Covers several small controls that share nothing here but the Stage: the plus and minus stepper
 * while it is held, the safe area inset, the correction of views on listed phone models, and the
 * overlay for what is in development. The stepper tests go through Stepper(), which ties the
 * buttons to the count, and then hold a button for a given time. The inset is computed by a plain
 * static call and needs no stage.
 */
using Engine.Tests;
using Orvane.UI;
using R3;

namespace Orvane.Tests.Ui.Controls;

public sealed class ControlTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    PlusAndMinusButton Stepper(ReactiveProperty<int> count, int most = int.MaxValue)
    {
        var stepper = stage.Show(UI.Stepper.Make(Label.Number()));
        stepper.SetTargetCount(count);
        stepper.Initialize();
        // A ReactiveProperty hands its current value to a new subscriber, so the buttons are right
        // before the first press: at 0 minus is off. Each step runs this again, which is how a
        // hold meets its bound midway.
        count.Subscribe(value => stepper.SetButtonInteractable(value > 0, value < most)).AddTo(stepper);
        return stepper;
    }

    /// <summary>
    /// The first step comes with the press and the second within 0.25 s; the next 0.57 s then bring
    /// five more.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 1)]
    [InlineData(0.25f, 2)]
    [InlineData(0.82f, 7)]
    [InlineData(1.02f, 9)]
    public void Holding_plus_steps_faster_and_faster(float seconds, int expected)
    {
        var count = new ReactiveProperty<int>(0);
        var stepper = Stepper(count);
        stage.Tap(stepper.plusButton, seconds);
        Assert.Equal(expected, count.Value);
        // Another second after the release must add nothing.
        stage.Advance(1);
        Assert.Equal(expected, count.Value);
    }

    [Fact]
    public void Steps_stop_at_the_bound()
    {
        var count = new ReactiveProperty<int>(0);
        var stepper = Stepper(count, most: 4);
        stage.Tap(stepper.minusButton, 1);
        Assert.Equal(0, count.Value);
        // Three seconds would go far past 4, since about one second already gives 9 without a
        // bound.
        stage.Tap(stepper.plusButton, 3);
        Assert.Equal(4, count.Value);
        Assert.True(stepper.IsReachedLimit);
    }

    [Fact]
    public void A_hold_ends_when_the_owner_cancels_it_or_lowers_the_bound_between_two_steps()
    {
        var count = new ReactiveProperty<int>(0);
        var stepper = Stepper(count);
        // Cancels from inside the step that reaches 2, so the hold has to notice it after its own
        // change of the count.
        count.Where(value => value == 2).Subscribe(_ => stepper.CancelPress());
        stage.Tap(stepper.plusButton, 2);
        Assert.Equal(2, count.Value);

        // The second hold starts from 2, and its first step makes 3. The bound falls 0.1 s later,
        // while the hold waits for its next step, which must not come.
        count.Where(value => value == 3).Delay(TimeSpan.FromSeconds(0.1)).Subscribe(_ => stepper.SetButtonInteractable(true, false));
        stage.Tap(stepper.plusButton, 2);
        Assert.Equal(3, count.Value);
    }

    /// <summary>
    /// Without a bezelless screen the inset is 0 whatever the model. An unlisted model gets the 65
    /// passed in, and iPhone12,1 gets 99, which is 65 + 34.
    /// </summary>
    [Theory]
    [InlineData(false, "iPhone10,3", 0)]
    [InlineData(true, "desk", 65)]
    [InlineData(true, "iPhone12,1", 99)]
    public void The_inset_depends_on_the_screen_and_the_model(bool isBezelless, string model, float expected) =>
        Assert.Equal(expected, SafeAreaCanvas.Of(isBezelless, model, 65, 34));

    /// <summary>
    /// Object name and model decide together: on the same model one view is scaled and the other
    /// moved, and the same view on iPhone10,6 stays as it is.
    /// </summary>
    [Theory]
    [InlineData("QuestView(Clone)", "iPhone10,3", 0.9f, 0)]
    [InlineData("TitleTopView", "iPhone10,3", 1, -100)]
    [InlineData("QuestView(Clone)", "iPhone10,6", 1, 0)]
    public void Only_listed_models_are_corrected(string name, string model, float scale, float y)
    {
        var view = GameObject.Ui(name).Add<PhoneViewScaleSet>();
        view.objectRect = view.Rect;
        view.Correct(model);
        Assert.Equal((scale, y), (view.Rect.LocalScale.Y, view.Rect.Position.Y));
    }

    [Fact]
    public void What_is_in_development_is_grey_and_answers_nothing()
    {
        int clicks = 0;
        var button = Buttons.Plain("近日公開").Captioned(out var caption);
        button.OnClick(() => clicks++);
        caption.Color = new Color(0.9f, 0.6f, 0.3f, 0.5f);
        var panel = Stack.Free("Panel", button).Sized(400, 300);
        panel.GameObject.Add<InDevelopment>();
        stage.Show(panel);
        stage.Tap(button);
        Assert.Equal(0, clicks);
        // The grey takes 0.3, the lowest of the three channels, and the alpha stays 0.5.
        Assert.Equal((0.3f, 0.5f), (MathF.Round(caption.Color.R, 3), caption.Color.A));
        // The badge comes as the last child, after the button, and is not greyed itself.
        var badge = panel.Children[^1].Get<Image>()!;
        Assert.Equal(("indev", 1f), (badge.Name, badge.Color.R));
    }
}
