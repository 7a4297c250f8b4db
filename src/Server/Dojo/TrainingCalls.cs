/*
 * Turns elapsed time into training steps that use energy and yield style pieces. No timer runs:
 * Settle works out what happened since LastTrainingAt, so handlers that show or change places,
 * energy or trainings call it first. Pieces go into the player's bag as soon as they are settled,
 * while the Dojo log also gathers them, with seconds and energy, until Report hands over the
 * totals and clears them. Badge forecasts the same arithmetic without changing anything.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Shops;

namespace Orvane.Server.Dojo;

/// <summary>Styles that train for pieces of themselves while there is energy.</summary>
static class TrainingCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.DOJO_TRAINING_RESULT, Report);
        endpoints.Do(ApiPath.DOJO_TRAINING_ASSIGN, Assign);
        endpoints.Change(ApiPath.DOJO_TRAINING_MOKUJIN_PURCHASE, BuyPlace);
        endpoints.Change(ApiPath.DOJO_TRAINING_SUPPLY, Feed);
        endpoints.Do(ApiPath.DOJO_TRAINING_FOOD_PURCHASE, BuyFood);
        // Saved, so that the pieces it hands out are in the bag from then on.
        endpoints.Change(ApiPath.DOJO_TRAINING_NOTIFY, Notify);
    }

    static NotifyResult Notify(Call call)
    {
        // After this fewer seconds than one step are unsettled, so Badge sees only waiting pieces
        // or energy too low for another step.
        Settle(call);
        return Badge(call);
    }

    /// <summary>
    /// Whether pieces wait, or the energy has run dry by now. Hands out no pieces: outside the dojo the client would not learn of them.
    /// </summary>
    public static NotifyResult Badge(Call call)
    {
        // Pieces already settled but not yet reported are reason enough for the badge.
        var dojo = call.Player.Dojo;
        bool isDue = dojo.Pieces.Count > 0;
        if (dojo.Trainings.Count > 0)
        {
            // With energy 50 and a drain of 5, 10 steps are left. If 12 have passed, only 10
            // count, which equals what was left: the energy has run dry.
            int stepsLeft = dojo.Energy / TrainingFormula.Drain(dojo.Trainings.Count),
                steps = Math.Min(UnsettledSteps(call), stepsLeft);
            // A training is due when its remaining seconds fit into the steps that could really be
            // taken, the same point at which Settle would count a piece.
            isDue |= steps == stepsLeft || dojo.Trainings.Exists(one => one.RemainingSeconds <= steps * TrainingFormula.STEP_SECONDS);
        }
        return new NotifyResult { Count = isDue ? 1 : 0 };
    }

    /// <summary>
    /// Whole steps only: with steps of 60 seconds, 150 seconds make 2. A clock behind
    /// LastTrainingAt gives 0 and not a negative count.
    /// </summary>
    static int UnsettledSteps(Call call) => Math.Max(0, call.Now - call.Player.Dojo.LastTrainingAt) / TrainingFormula.STEP_SECONDS;

    /// <summary>Brings the training up to date; comes first in every call. Seconds short of a whole step count the next time.</summary>
    static void Settle(Call call)
    {
        // The restart below has to come before the steps are counted; otherwise hours without
        // trainings or energy would be credited once training resumes.
        var dojo = call.Player.Dojo;
        // Where nothing goes on, the next step begins when something does.
        if (dojo.LastTrainingAt == 0 || TrainingFormula.IsEmpty(dojo.Energy, dojo.Trainings.Count) || dojo.Trainings.Count == 0)
            dojo.LastTrainingAt = call.Now;
        int passed = UnsettledSteps(call);
        // Moves on by all passed steps, even those the energy does not cover, so that food given
        // later cannot make up for them.
        dojo.LastTrainingAt += passed * TrainingFormula.STEP_SECONDS;
        if (passed == 0 || dojo.Trainings.Count == 0)
            return;

        // The drain depends on how many train, and steps beyond the energy are lost. Dividing by
        // it is sound because an empty list has returned above.
        int drain = TrainingFormula.Drain(dojo.Trainings.Count),
            steps = Math.Min(passed, dojo.Energy / drain);
        dojo.Energy -= steps * drain;
        dojo.ConsumedEnergy += steps * drain;
        dojo.TrainedSeconds += steps * TrainingFormula.STEP_SECONDS;
        foreach (var training in dojo.Trainings)
        {
            // May fall far below zero after a long absence; the loop below brings it back above.
            training.RemainingSeconds -= steps * TrainingFormula.STEP_SECONDS;
            int period = PieceSeconds(call, training.StyleId),
                pieces = 0;
            // Each turn is one piece. With -500 left and a period of 200 it goes to -300, -100 and
            // 100: 3 pieces, and 100 seconds remain. Exactly 0 counts as a finished piece.
            for (; training.RemainingSeconds <= 0; training.RemainingSeconds += period)
                pieces++;
            if (pieces > 0)
                Gain(call, training.StyleId, pieces);
        }
    }

    static void Gain(Call call, int styleId, int quantity)
    {
        // This list serves the report, with one entry per style; the pieces themselves reach the
        // player through Rewards.Give below.
        var pieces = call.Player.Dojo.Pieces;
        var piece = pieces.Find(p => p.StyleId == styleId);
        if (piece == null)
            pieces.Add(piece = new Model.Api.StylePiece { StyleId = styleId });
        piece.Quantity += quantity;
        Rewards.Give(call, new Reward(RewardType.StylePiece, styleId, quantity));
    }

    static int PieceSeconds(Call call, int styleId) => TrainingFormula.PieceSeconds(call.World.Row<Style>(styleId).rarity);

    static TrainingResult Report(Call call)
    {
        Settle(call);
        var dojo = call.Player.Dojo;
        // The result holds the very list of pieces from the log. The reset below therefore puts a
        // new list in its place, since clearing the old one would empty the result.
        var result = new TrainingResult
        {
            TrainingTime = dojo.TrainedSeconds,
            ConsumedEnergy = dojo.ConsumedEnergy,
            Trainings = dojo.Trainings,
            TrainingState = State(dojo),
            AcquiredStylePieces = dojo.Pieces,
        };
        // Reports without new pieces do not count as a deed, and this has to be asked before the
        // list is replaced.
        if (dojo.Pieces.Count > 0)
            call.Did(Deed.Training);
        (dojo.TrainedSeconds, dojo.ConsumedEnergy, dojo.Pieces) = (0, 0, []);
        return result;
    }

    static TrainingState State(DojoLog dojo) =>
        new()
        {
            MokujinCount = dojo.Places,
            CurrentEnergy = dojo.Energy,
            LastTrainingAt = dojo.LastTrainingAt,
        };

    // Takes the place of all trainings; a style that stays goes on where it was.
    static void Assign(Call call, TrainingAssignRequest request)
    {
        // The time until now belongs to the old trainings and their drain, so it is settled before
        // they change.
        Settle(call);
        var dojo = call.Player.Dojo;
        var wanted = request.Trainings;
        // Places are numbered from 1 up to those opened. An empty request passes both checks and
        // ends all training.
        Refusal.Unless(
            wanted.TrueForAll(t => t.Position >= 1 && t.Position <= dojo.Places && call.Player.Style(t.StyleId) != null),
            "This cannot train there."
        );
        // Compared by character, so two different styles of one character cannot train side by
        // side.
        Refusal.Unless(
            wanted.Select(t => t.Position).Distinct().Count() == wanted.Count
                && wanted.Select(t => call.World.Row<Style>(t.StyleId).character_id).Distinct().Count() == wanted.Count,
            "Each character trains in one place."
        );
        // The old list stays readable until the new one is complete. A style that is left out
        // loses its progress and starts with a full period when it returns.
        dojo.Trainings = wanted.ConvertAll(t => new Training
        {
            StyleId = t.StyleId,
            Position = t.Position,
            RemainingSeconds = dojo.Trainings.Find(old => old.StyleId == t.StyleId)?.RemainingSeconds ?? PieceSeconds(call, t.StyleId),
        });
    }

    static TrainingStateResult BuyPlace(Call call)
    {
        Settle(call);
        // Checked before the payment, so jewels are not spent once the last place is open.
        Refusal.Unless(call.Player.Dojo.Places < TrainingFormula.PLACES, "All places are open.");
        Wallet.Pay(call, Currency.Jewel, TrainingFormula.PLACE_JEWELS);
        call.Player.Dojo.Places++;
        return new TrainingStateResult { TrainingState = State(call.Player.Dojo) };
    }

    // What is more than the pool holds is eaten all the same.
    static TrainingStateResult Feed(Call call, TrainingSupplyRequest request)
    {
        // Time that passed on low energy is settled first, so the new food feeds only what comes
        // after.
        Settle(call);
        var dojo = call.Player.Dojo;
        foreach (var supply in request.SupplyItems)
        {
            var food = call.World.Get<Food>(supply.ItemId);
            Refusal.Unless(food != null && supply.Quantity >= 1, "This is no food.");
            Wallet.Pay(call, RewardType.Food, food!.id, supply.Quantity);
            // Multiplied and added as long, because a large quantity could overflow int before the
            // cap is applied; the capped value fits again.
            dojo.Energy = (int)Math.Min(dojo.Energy + (long)food.value * supply.Quantity, TrainingFormula.MAX_ENERGY);
        }
        return new TrainingStateResult { TrainingState = State(dojo) };
    }

    /// <summary>
    /// Needs no Settle, since food in the bag touches neither energy nor trainings until it is fed.
    /// </summary>
    static void BuyFood(Call call, ItemAmountRequest request)
    {
        var food = call.World.Get<Food>(request.ItemId);
        Refusal.Unless(food != null && request.Quantity is >= 1 and <= RewardConstant.MAX_STACK, "This is no food.");
        var reward = new Reward(RewardType.Food, food!.id, request.Quantity);
        // Asked before paying, so that Aurum is not taken for food the player cannot hold.
        Refusal.Unless(Rewards.HasRoom(call, [reward]), "There is no room for so much.");
        Wallet.Pay(call, Currency.Aurum, food.required_aurum * request.Quantity);
        Rewards.Give(call, reward);
    }
}
