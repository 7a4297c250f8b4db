using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>
/// The menu button. During command input it opens the menu; otherwise, like the back key, it asks whether to retire, or to skip the scene
/// after a fight.
/// </summary>
public sealed class BattleMenu : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    BattleAction action = null!;

    [Inject]
    BattleStore store = null!;

    [Inject]
    BattlePause pause = null!;

    public StandardButton button = null!;

    bool isMenuOpened,
        isRetireOpened;

    public bool IsBackable => button.Interactable;

    internal static BattleMenu Build()
    {
        var button = Buttons.Round(Skin.Menu);
        var menu = button.As<BattleMenu>();
        menu.button = button;
        return menu;
    }

    protected override void OnCreated()
    {
        if (TutorialProgress.IsTutorial())
        {
            this.Show(false);
            return;
        }
        button.OnClick(() => OpenMenu(isBackAction: false));
        store
            .Sequence.Where(sequence => sequence is Sequence.LOADED or Sequence.RESTART or Sequence.TURN_UPDATE)
            .Subscribe(sequence => button.Interactable = sequence == Sequence.TURN_UPDATE)
            .AddTo(this);
    }

    public void OpenMenu(bool isBackAction)
    {
        if (isRetireOpened)
            return;
        if (store.Sequence.Value == Sequence.COMMAND && !isBackAction)
            OpenMenuDialog();
        else if (store.CanRetire)
            OpenRetireDialog(isTimeStop: true);
        else if (BattleDrama.Running is { } story)
            story.OpenSkipDialog();
        else
            OpenNotRetireDialog();
    }

    void OpenMenuDialog()
    {
        isMenuOpened = !isMenuOpened;
        if (isMenuOpened)
            dialogManager.OpenDialog<BattleMenuDialog, BattleMenuDialog.Argument>(
                new(onClose: () => isMenuOpened = false, onRetire: () => OpenRetireDialog(isTimeStop: false))
            );
        else
            dialogManager.CloseAll();
    }

    void OpenRetireDialog(bool isTimeStop)
    {
        isRetireOpened = true;
        var hold = isTimeStop ? pause.Hold() : null;
        dialogManager.OpenDialog<BattleRetireDialog, BattleRetireDialog.Argument>(new(onRetire: Retire, onClose: GoOn));

        void GoOn()
        {
            hold?.Dispose();
            isRetireOpened = isMenuOpened = false;
        }
    }

    /// <summary>A pause lasts until the ending resets it.</summary>
    void Retire()
    {
        isRetireOpened = isMenuOpened = false;

        // The back key opens the question over the menu, which then is still there.
        dialogManager.CloseAll();
        action.RetireBattle();
    }

    void OpenNotRetireDialog()
    {
        isRetireOpened = true;
        var hold = pause.Hold();
        dialogManager.OpenDialog<BattleRetireImpossibleDialog, BattleRetireImpossibleDialog.Argument>(new(onClose: GoOn));

        void GoOn()
        {
            hold.Dispose();
            isRetireOpened = false;
        }
    }
}
