using Orvane.Battle;
using Orvane.Manager;
using R3;

namespace Orvane.UI;

/// <summary>A value that can be watched, and the value that stands for a full bar.</summary>
public sealed class GUIReactiveParam<T>
{
    IDisposable? subscription;

    public T DefaultVal { get; private set; } = default!;
    public ReactiveProperty<T> Property { get; } = new(default!);

    /// <summary>The callback replaces the earlier one. It hears the value at once, and every change.</summary>
    public void Set(T defaultVal, T nowVal, Action<T> callback)
    {
        subscription?.Dispose();
        DefaultVal = defaultVal;
        Property.Value = nowVal;
        subscription = Property.Subscribe(callback);
    }
}

/// <summary>A bar with an enemy's letter that follows a value, by its whole length in a second.</summary>
public sealed class GUIProgressBarView : Component
{
    const float STEP = 1f / SystemDefine.FPS;

    public Gauge progressBar = null!;
    public Text? progressText;
    public Image timelineIcon = null!;
    public readonly GUIReactiveParam<int> progress = new();

    bool isMoving;

    /// <param name="enmIndex">Which of the enemies it is; below 0 the icon stays as it is.</param>
    public void Set(int defaltVal, int nowVal, int enmIndex)
    {
        if (enmIndex >= 0)
            timelineIcon.Sprite = ResourceManager.I.LoadAsset<Sprite>(
                BattleConstant.BATTLE_CHARA_ICON_SPRITE_DIR + "ch_enm_" + BattleConstant.TIME_LINE_SUFFIX[enmIndex]
            );
        progress.Set(defaltVal, nowVal, _ => isMoving = true);
        progressBar.Value = Target;
    }

    float Target => progress.DefaultVal > 0 ? Math.Clamp((float)progress.Property.Value / progress.DefaultVal, 0, 1) : 0;

    protected override void OnUpdate()
    {
        if (!isMoving)
            return;
        float left = Target - progressBar.Value;
        isMoving = MathF.Abs(left) > STEP;
        progressBar.Value = isMoving ? progressBar.Value + MathF.CopySign(STEP, left) : Target;
        progressText?.Value = $"{(isMoving ? (int)(progressBar.Value * progress.DefaultVal) : progress.Property.Value)}";
    }
}
