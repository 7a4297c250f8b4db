using R3;

namespace Orvane.UI;

/// <summary>
/// Shows one piece of state of the thing that a thumbnail stands for, and follows it until it is destroyed, also while it is
/// hidden. Screens only change their models.
/// </summary>
public abstract class Overlay<TModel> : Component
    where TModel : class
{
    TModel? model;
    IDisposable? following;
    bool isAwake;

    /// <summary>Follows this model in place of an earlier one, from the moment on in which the overlay wakes.</summary>
    public void Initialize(TModel model)
    {
        this.model = model;
        if (isAwake)
            Start();
    }

    protected override void OnCreated()
    {
        isAwake = true;
        if (model != null)
            Start();
    }

    protected override void OnDestroyed() => following?.Dispose();

    void Start()
    {
        following?.Dispose();
        following = Follow(model!);
    }

    protected abstract IDisposable Follow(TModel model);
}

/// <summary>A mark that is there while its model says so.</summary>
public abstract class Mark<TModel>(Func<TModel, bool> isShown) : Overlay<TModel>
    where TModel : class
{
    protected override IDisposable Follow(TModel model) => model.Watch(isShown).Subscribe(GameObject.SetActive);
}
