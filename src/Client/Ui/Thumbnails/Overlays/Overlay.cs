using R3;

namespace Orvane.UI;

/// <summary>
/// Shows one flag or value of a thumbnail's model, and observes it until it is destroyed, also while it is
/// hidden. Screens only change their models.
/// </summary>
public abstract class Overlay<TModel> : Component
    where TModel : class
{
    TModel? model;
    IDisposable? following;
    bool isAwake;

    /// <summary>Observes this model instead of an earlier one, starting once the overlay has been created.</summary>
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

/// <summary>A mark that is visible while a flag of its model is set.</summary>
public abstract class Mark<TModel>(Func<TModel, bool> isShown) : Overlay<TModel>
    where TModel : class
{
    protected override IDisposable Follow(TModel model) => model.Watch(isShown).Subscribe(GameObject.SetActive);
}
