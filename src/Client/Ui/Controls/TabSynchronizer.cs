using R3;

namespace Orvane.UI;

/// <summary>Keeps several tab rows on the same index: all that share a subject.</summary>
public sealed class TabSynchronizer : Component
{
    public Tab[] tabs = [];

    readonly CompositeDisposable disposables = [];

    /// <summary>The subject carries the number of the tab that is on.</summary>
    public void Initialize(ISubject<int> subject)
    {
        if (tabs.Length == 0)
            return;
        disposables.Clear();
        disposables.Add(
            ((Observable<int>)subject).Subscribe(chosen =>
            {
                for (int i = 0; i < tabs.Length; i++)
                    tabs[i].SetEnable(i == chosen);
            })
        );
        for (int i = 0; i < tabs.Length; i++)
        {
            int index = i;
            disposables.Add(tabs[i].OnEnableAsObservable().Subscribe(_ => subject.OnNext(index)));
        }
    }

    protected override void OnDestroyed() => disposables.Dispose();
}
