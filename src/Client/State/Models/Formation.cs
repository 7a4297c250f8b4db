/*
 * Pairs a formation's master row with the player's record of it; cloning copies the record and
 * shares the master row.
 */
using Orvane.Model.Api;

namespace Orvane.Model;

/// <summary>A formation that the player owns.</summary>
public sealed class Formation(Master.Formation masterFormation, FormationRef playerFormation)
{
    public Master.Formation MasterFormation => masterFormation;
    public FormationRef PlayerFormation => playerFormation;
    public int FormationId => masterFormation.id;
    public string Name => masterFormation.name;

    public Formation Clone() => new(masterFormation, playerFormation.Clone());
}
