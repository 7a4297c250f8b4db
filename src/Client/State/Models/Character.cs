using Orvane.Model.Api;

namespace Orvane.Model;

/// <summary>A character as the player has it: the master values and what it has grown.</summary>
public sealed class Character(Master.Character masterCharacter, CharacterDetail playerCharacter) : IStatus, IStatusPromotion
{
    public Master.Character MasterCharacter => masterCharacter;
    public CharacterDetail PlayerCharacter => playerCharacter;

    public int CharacterId => playerCharacter.CharacterId;
    public int DotId => masterCharacter.dot_id;
    public int Hp => masterCharacter.hp + playerCharacter.GrowedHp;

    // The style supplies these.
    public int Lp => 0;
    public int InitialBp => 0;
    public int MaxBp => 0;
    public int RecoveryBp => 0;

    public int GetStatus(Status status) => Stats.Base(masterCharacter)[(int)status] + Stats.Grown(playerCharacter)[(int)status];

    public int GetPromotion(Status status) => Stats.Promotion(masterCharacter)[(int)status];

    public Character Clone() => new(masterCharacter, playerCharacter.Clone());
}
