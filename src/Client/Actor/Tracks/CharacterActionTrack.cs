namespace Orvane.Animation;

/// <summary>Lets a figure of the screen do something.</summary>
public sealed class CharacterActionBehaviour
{
    public ActorAction ActorAction = ActorAction.None;
}

public sealed class CharacterActionClip : InfoClip<CharacterActionBehaviour>;

public sealed class CharacterActionMixerBehaviour : BaseMixerBehaviour<UICharacter, CharacterActionBehaviour>
{
    protected override void Enter(UICharacter character, CharacterActionBehaviour info, float duration) =>
        character.PlayAnimation(info.ActorAction, false);
}

public sealed class CharacterActionTrack : MixerTrack<CharacterActionMixerBehaviour>;
