using System.Numerics;
using Orvane.Manager;
using R3;

namespace Orvane;

/// <summary>A dot figure on a screen. Hidden and shown again, it goes on with what it did.</summary>
public sealed class UICharacter : Component
{
    public enum Size
    {
        Small = 0,
        Large = 1,
    }

    public CharacterActor actor = null!;

    ActorAction animationType = ActorAction.StopLeft;
    bool isPlaying,
        canResume;
    int asked;

    /// <param name="id">Of the dot sheet; 0 for none.</param>
    public void Setup(int id, ActorAction type)
    {
        if (id == 0)
            return;
        asked = id;
        AssetBundleManager.I.Take(this, string.Format(AssetConstant.CHARACTER_ASSET_BUNDLE, id), handle =>
        {
            // Another figure may have been asked for meanwhile.
            if (asked != id)
                return;
            actor.Setup(handle);
            PlayAnimation(type, false);
        });
    }

    public void PlayAnimation(ActorAction type, bool isForce)
    {
        if (!GameObject.IsActive)
        {
            (animationType, canResume) = (type, true);
            return;
        }
        if (!isForce && isPlaying && type == animationType)
            return;
        animationType = type;
        // The last action may have been cut off in the air.
        actor.Transform.LocalPosition = Vector3.Zero;
        actor.Play(type, "", null);
        isPlaying = true;
    }

    public void SetColor(Color color)
    {
        if (actor.IsLoaded)
            actor.SetColor(color);
        else
            Observable.EveryUpdate().Where(_ => actor.IsLoaded).Take(1).Subscribe(_ => actor.SetColor(color)).AddTo(this);
    }

    public void ResumeAnimation()
    {
        if (!canResume)
            return;
        canResume = false;
        PlayAnimation(animationType, false);
    }

    /// <summary>Not in OnEnabled: the inner actor is enabled later.</summary>
    protected override void OnUpdate() => ResumeAnimation();

    protected override void OnDisabled() => (isPlaying, canResume) = (false, true);

    /// <summary>Makes the figures of all screens.</summary>
    public sealed class Factory(Context container)
    {
        readonly GameObject prefabSmall = Templates.Get(ActorTemplates.SMALL)!,
            prefabLarge = Templates.Get(ActorTemplates.LARGE)!;

        public UICharacter Create(Size size) => container.Instantiate(size == Size.Large ? prefabLarge : prefabSmall).Need<UICharacter>();
    }
}
