using Orvane.Model;
using Orvane.Model.Master;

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
        unlockCondition.Value = $"{quest.Name}({quest.Difficulty.ToDisplayName()})を\nクリアで解放";
    }

    public void Unlock()
    {
        Button.Interactable = true;
        lockObject.SetActive(false);
    }

    /// <param name="onUnlock">Runs when the effect has ended.</param>
    public void UnlockWithEffect(Action? onUnlock) => unlockEffectFactory.Create(Button.GameObject, Unlock).StartEffect(onUnlock);

    /// <summary>Gives a button of any size its cover. It starts unlocked.</summary>
    public static LockableButton Build(StandardButton button)
    {
        var lockable = button.GameObject.Add<LockableButton>();
        lockable.Button = button;
        lockable.unlockCondition = Label.Of(Theme.OnPicture, "", TextAlignment.MiddleCenter).Filling(72, 8, 20, 8);
        var cover = Skin.DarkPanel.Make(Skin.Lock.Make().At(0, 0.5f, 22), lockable.unlockCondition).Filling().Named("LockCover");
        cover.Color = Color.White.WithAlpha(0.88f);
        lockable.lockObject = cover.GameObject;
        lockable.lockObject.SetActive(false);
        return lockable.With(cover);
    }
}
