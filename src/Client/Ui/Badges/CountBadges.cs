using Orvane.Flux;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>A number on a button; none when there is nothing to count.</summary>
public sealed class BatchIcon : Component
{
    public const float WIDTH = 34;

    public Text text = null!;
    public int BATCH_MAX = 99;

    public void Setup(int num)
    {
        text.Value = num > BATCH_MAX ? $"+{BATCH_MAX}" : num.ToString();
        this.Wide(num > BATCH_MAX ? 46 : WIDTH);
        GameObject.SetActive(num > 0);
    }
}

/// <summary>The number of missions with unclaimed rewards.</summary>
public sealed class MissionBatch : Component
{
    [Inject]
    NotifyStore store = null!;
    public BatchIcon batchIcon = null!;

    protected override void OnStarted() => store.MissionNotifyCount.Subscribe(batchIcon.Setup).AddTo(this);
}

/// <summary>The number of unclaimed presents.</summary>
public sealed class PresentBatch : Component
{
    [Inject]
    NotifyStore store = null!;
    public BatchIcon batchIcon = null!;

    protected override void OnStarted() => store.PresentNotifyCount.Subscribe(batchIcon.Setup).AddTo(this);
}
