/*
 * Feeds spare troops to one troop of the main team, one lesson per call. `TrainTroops` finds a
 * pupil below its cap with spares of its own element, checks that the hall is free and the food
 * suffices, and then does the lesson by taps.
 */
namespace Kettlehelm.Journeys;

// Levels for the troops of the team.
public sealed partial class MonthPlayer
{
    const int TroopsALesson = 3;

    static Target CardOf(TroopData troop) =>
        Target.Of<TroopsItem_New>(card => card.troopID == troop.ID && card.Transform.Parent!.Name == "Content");

    void TrainTroops()
    {
        var troops = TroopModel.Instance.GetAllValues().Where(static troop => !troop.IsBasic).ToList();
        var kept = troops.OrderByDescending(static troop => troop.Star).DistinctBy(static troop => troop.ConfTroops.relation);
        // The troop with the most stars of each element is held back, and so is whatever stands in
        // a team; the rest may be used up.
        var spares = troops
            .Except(kept)
            .Where(static troop => EditTeamNewModel.Instance.GetTroopInTeamList(troop.ID, true) is null or [])
            .ToLookup(static troop => troop.ConfTroops.relation);
        var pupil = troops.Find(troop =>
            MainTeam.troopDict.ContainsValue(troop.ID)
            && troop.Level < TroopTraining.CapOf(troop)
            && spares.Contains(troop.ConfTroops.relation)
        );
        if (pupil == null || Home.GetMaxLevelBuilding(eBuildingType.Magic) is not { IsBusy: false } hall)
            return;
        // Asks for the food of three cards even when fewer spares are at hand.
        if (Me.Food < TroopsALesson * pupil.ConfTroopsUpLevel!.cardFood)
            return;
        Operate(hall, eBuildSelect.Troops);
        TapOnMap(CardOf(pupil));
        foreach (var card in spares[pupil.ConfTroops.relation].OrderBy(static troop => troop.Star).Take(TroopsALesson))
            TapOnMap(CardOf(card));
        Tap("GameButton_LevelUp");
        Agree();
        // The cards used up vanish from the model, so its count falls below that of the list taken
        // before the lesson.
        WaitUntil(() => TroopModel.Instance.GetAllValues().Count(static troop => !troop.IsBasic) < troops.Count, "the troop has learned");
        Did(Feature.Troops);
    }
}
