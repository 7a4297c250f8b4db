/*
 * Plays the dojo part of a day: growing styles, training and expeditions. GrowStyles, Train and
 * SendExpeditions are errands that DailyPlayer runs in random order, so they reach their rooms
 * through EnterDojo, which finds its way from the town or from another dojo room. Deeds go into
 * the diary, and a locked room or a lack of candidates ends the work there without failing.
 */
using Orvane.Dojo;
using Orvane.Flux;
using Orvane.Play;
using Orvane.UI;

namespace Orvane.Tests.Month;

partial class DailyPlayer
{
    /// <summary>False while the room is locked.</summary>
    bool EnterDojo<TRoom>(string door)
        where TRoom : Component
    {
        if (Front.View is not DojoView)
            Visit<DojoTopPane>("\"道場\"");
        // The doors are on the top pane, so a room left open by the step before is backed out of
        // first.
        while (Front.Pane is not DojoTopPane)
            hands.Back();
        return Visit<TRoom>(door);
    }

    void GrowStyles()
    {
        const int STYLES_A_DAY = 2;
        // ChooseStyle goes back to the list for each round, because enhancing may change which
        // styles can still grow. The loop ends early when none is marked.
        for (int i = 0; i < STYLES_A_DAY && ChooseStyle("enhanceButton"); i++)
        {
            diary.Count("style enhanced");
            hands.Hold(hands.Await<StyleEnhancePane>().enhanceButton);
            hands.GoOn(() => Front.Dialog == null);
        }
        // The name serves twice: first for the door on the dojo's top pane, then for the button
        // inside the chosen style's pane. If that one can't be used, the next EnterDojo leads out
        // again.
        if (ChooseStyle("limitBreakButton") && Hands.IsUsable(Hands.Named("limitBreakButton")))
        {
            hands.Tap("limitBreakButton");
            Do("limit break", "okButton");
            // Either pane may be in front afterwards, so both end the wait.
            hands.GoOn(() => Hands.Frontmost is DojoStyleLimitBreakPane or DojoStyleListPane);
        }
        if (ChooseStyle("skillAwakeningButton"))
        {
            hands.Tap(Any(Hands.InReach<SelectAwakeningSkillButton>())!);
            Do("awakening", "awakenButton");
            hands.GoOn(() => Hands.Frontmost is DojoSkillAwakeningPane or DojoStyleListPane);
        }
    }

    /// <summary>Opens a style that the list marks as able to grow, party members first.</summary>
    bool ChooseStyle(string door)
    {
        if (!EnterDojo<DojoStyleListPane>(door))
            return false;
        var able = Hands.InReach<StyleThumbnail>().FindAll(cell => cell.PlayerData!.IsPossible);
        // Any gives null for an empty choice, so other styles get their turn when no party member
        // can grow, and the method returns false when nobody can.
        if ((Any(able.Where(cell => cell.PlayerData!.IsOrganized)) ?? Any(able)) is not { } style)
            return false;
        hands.Tap(style);
        return true;
    }

    /// <summary>Fills a free place, and feeds those who train.</summary>
    void Train()
    {
        if (!EnterDojo<TrainingTopPane>("trainingButton"))
            return;
        // Usable here means that a place is free. Otherwise the player goes straight on to the
        // feeding.
        if (Hands.IsUsable(Hands.Named("trainingButton")))
        {
            hands.Tap("trainingButton");
            hands.Await<TrainingStyleListPane>();
            diary.Count("training");
            hands.Confirm(Any(Hands.InReach<StyleThumbnail>().Where(cell => !cell.PlayerData!.IsDisabled))!);
            hands.Await<TrainingTopPane>();
        }
        hands.Tap("supplyButton");
        var food = Any(hands.Await<EnergySupplyTopDialog>().energySupplyFood)!;
        // A food that can't be given is bought first. Do skips the purchase if it can't be
        // confirmed, so the button is asked again below before anything counts as eaten.
        if (!food.foodButton.Interactable)
        {
            hands.Tap(food.addButton);
            Do("food bought", "confirmButton");
            hands.Await<EnergySupplyTopDialog>();
        }
        if (!food.foodButton.Interactable)
            return;
        diary.Count("food eaten");
        hands.Confirm(food.foodButton);
    }

    /// <summary>Collects those who are back, and sends five out again.</summary>
    void SendExpeditions()
    {
        if (!EnterDojo<ExpeditionTopPane>("expeditionButton"))
            return;
        var store = game.Get<ExpeditionStore>();
        // FindAll makes a list of its own, so collecting may change the store's list while the
        // loop runs.
        foreach (var back in store.Expeditions!.FindAll(expedition => expedition.IsCompleted))
        {
            Do("expedition collected", $"Stage{back.ExpeditionId}");
            hands.Await<ExpeditionTopPane>();
        }
        // Read anew after the collecting, so that a place freed just now can be chosen.
        if (Any(store.Expeditions!.Where(expedition => expedition.CanGo)) is not { } place)
            return;
        hands.Tap($"Stage{place.ExpeditionId}");
        hands.Tap("characterSelectionButton");
        var chosen = hands.Await<ExpeditionCharacterSelectionPane>().Argument.CharacterIds;
        // Copied before the taps, so the exclusions stay fixed while the selection grows.
        var taken = store.ExpeditionList!.GetImpossibleCharacterIds(place.ExpeditionId).Concat(chosen).ToList();
        var free = Data.CharacterList.Select(character => character.CharacterId).Except(taken).Select(id => $"Character{id}");
        // Fills up the places that are left: with two already chosen out of five, three cells are
        // tapped. Characters without a cell on the screen are passed over.
        foreach (string cell in free.Where(name => Hands.Named(name) != null).Take(DojoConstant.EXPEDITION_CHARACTER_COUNT - chosen.Count))
            hands.Tap(cell);
        hands.Tap("decideButton");
        Do("expedition sent", "startButton");
    }
}
