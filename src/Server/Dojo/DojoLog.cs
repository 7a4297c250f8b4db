using Orvane.Model;
using Orvane.Model.Api;

namespace Orvane.Server.Dojo;

/// <summary>Training places with those who train, and running expeditions.</summary>
sealed class DojoLog
{
    public int Places = 2,
        Energy = TrainingFormula.MAX_ENERGY,
        LastTrainingAt;
    public List<Training> Trainings = [];

    // What the training has brought since it was last reported.
    public int TrainedSeconds,
        ConsumedEnergy;
    public List<StylePiece> Pieces = [];

    public List<Expedition> Expeditions = [];
    public int Returns,
        ReturnDay;
}
