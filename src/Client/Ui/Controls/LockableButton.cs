using Orvane.Model;

namespace Orvane.UI;

/// <summary>A button that is covered by a lock and its condition until its feature opens.</summary>
public sealed class LockableButton : Component
{
    [Inject]
    UnlockEffectPaneTopButtonFactory unlockEffectFactory = null!;

    public StandardButton Button = null!;
    public GameObject lockObject = null!;
    public Text unlockCondition = null!;

    public void LockByQuest(IQuest quest)
    {
        Button.Interactable = false;
        lockObject.SetActive(true);
        unlockCondition.Value = $"{quest.Title()}\n({quest.Difficulty.ToDisplayName()})をクリアで解放";
    }

    public void Unlock()
    {
        Button.Interactable = true;
        lockObject.SetActive(false);
    }

    /// <param name="onUnlock">Runs when the effect has ended.</param>
    public void UnlockWithEffect(Action? onUnlock) => unlockEffectFactory.Create(Button.GameObject, Unlock).StartEffect(onUnlock);

    /// <summary>Gives a hall button its cover, which repeats the button's name. It starts unlocked.</summary>
    public static LockableButton Build(StandardButton button)
    {
        var lockable = button.GameObject.Add<LockableButton>();
        lockable.Button = button;
        lockable.unlockCondition = Label.Of(Theme.Small with { Color = Theme.CreamFaded }).High(54);
        var words = Stack.Column(0, Label.Of(Theme.Title with { Size = TextSize.Large }, button.GameObject.Name), lockable.unlockCondition);
        var content = Stack.Across(Theme.Gap, Skin.Lock.Make(), words.Growing()).Filling(22, 0, 18);
        var cover = Skin.DarkPanel.Make(content).Filling().Named("LockCover");
        lockable.lockObject = cover.GameObject;
        lockable.lockObject.SetActive(false);
        return lockable.With(cover);
    }
}
