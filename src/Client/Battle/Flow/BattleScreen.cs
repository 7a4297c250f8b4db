using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using R3;

namespace Orvane.Battle;

/// <summary>Opens for the battle's action what it can't open itself.</summary>
public sealed class BattleScreen : IBattleScreen
{
    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public IDisposable CoverTurn() => LoadingViewManager.I.Show(LoadingType.IconAnimation);

    public void EndAtTitle(string messageName, Action onClosed) =>
        dialogManager
            .OpenDialogByMasterAsObservable(messageName)
            .Subscribe(_ =>
            {
                onClosed();
                viewManager.ChangeView<TitleTopView>();
            });
}
