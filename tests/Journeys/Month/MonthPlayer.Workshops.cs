/*
 * Keeps the workshops busy. `CollectWork` takes in finished research and goods, and `OrderWork`
 * gives idle workshops the first of their `Wishes` that can be paid for, either by `Research` or
 * by `Produce`. Both walk over `Workshops`, which leaves out buildings that are busy or have no
 * workshop state, and both reach a formula's row through `TapInRow`.
 */
using msg;
using static eBuildingType;

namespace Kettlehelm.Journeys;

// Training yard, forge and furnace.
public sealed partial class MonthPlayer
{
    const int LargestBatch = 20;
    /// <summary>
    /// The limit is checked before ordering, not per unit: with 19 owned, an order of two still
    /// goes out and leads to 21.
    /// </summary>
    const int ItemsInStock = 20;

    static bool HasBeds => HeroModel.Instance.Length < Me.MaxHeroBagNum;

    static IWorkshopState? WorkOf(HomeBuildingData building) => WorkshopModel.Of(building.buildingType)?.GetState(building.buildingId);

    static bool IsAtWork(HomeBuildingData building) => WorkOf(building) is { FormulaInWork: > 0 };

    /// <summary>
    /// The scarcest ingredient decides, in whole units: 250 of something that costs 100 allows 2,
    /// and if another ingredient allows only 1, the answer is 1. A formula must have at least one
    /// cost, as Min fails on an empty sequence.
    /// </summary>
    static int UnitsAffordable(WorkshopFormula formula) =>
        formula
            .Resources.Select(static cost => Me.GetTokForInt(cost.Id) / cost.Amount)
            .Concat(formula.Items.Select(static cost => Count(cost.Id) / cost.Amount))
            .Min();

    /// <summary>What a workshop is to make, the best first.</summary>
    static IEnumerable<WorkshopFormula> Wishes(eBuildingType type) =>
        type switch
        {
            TrainingCamp => ConfTrainningFormula
                .array.Where(static row => row.sn == 1 || ConfHero.Get(row.getHero)?.IsExpCard == true)
                .Select(WorkshopFormula.Of)
                .Reverse(),
            ArtifactFurnace => ConfArtifactFormula
                .array.Where(IsWorthItsOre)
                .OrderBy(IsLesson)
                .ThenByDescending(static row => row.trainLevel)
                .Select(WorkshopFormula.Of),
            _ => ConfCraftFormula
                .array.Select(WorkshopFormula.Of)
                .Where(formula => formula.IsHunters == (type == HunterLodge) && formula.Owned < ItemsInStock)
                .Reverse(),
        };

    static IEnumerable<HomeBuildingData> Workshops =>
        Home.GetBuildings().Where(static building => WorkOf(building) != null && !building.IsBusy);

    void CollectWork()
    {
        foreach (var workshop in Workshops)
        {
            // Finished research goes first and takes the workshop's turn; goods that are ready
            // there as well wait for the next call.
            if (WorkOf(workshop) is { researchId: > 0, IsResearching: false } learned)
            {
                TapInRow(workshop, learned.researchId, "GameButton_ResearchDone");
                // The next workshop is reached from home, so each turn has to end there.
                GoHome();
            }
            else if (WorkOf(workshop)!.Finished > 0 && (workshop.buildingType != TrainingCamp || HasBeds))
            {
                TapOnMap(BalloonOver(workshop));
                GoHome();
                Did(
                    workshop.buildingType switch
                    {
                        TrainingCamp => Feature.Training,
                        ArtifactFurnace => Feature.Furnace,
                        _ => Feature.Forge,
                    }
                );
            }
        }
    }

    /// <summary>The last thing of a visit, as the builder can't have a workshop that is at work.</summary>
    void OrderWork()
    {
        // A workshop that still has a formula in work is passed over, so new orders never mix with
        // running ones.
        foreach (var workshop in Workshops.Where(static workshop => !IsAtWork(workshop)))
        {
            var model = WorkshopModel.Of(workshop.buildingType)!;
            bool IsKnown(WorkshopFormula formula) => model.IsResearchComplete(workshop.buildingId, formula.Sn);
            // The first wish that passes wins, so the order of `Wishes` is the priority. The
            // materials for one unit must be there even if the formula has yet to be researched,
            // and then the price of the research too.
            var wish = Wishes(workshop.buildingType)
                .Where(formula => formula.Level <= workshop.level && UnitsAffordable(formula) > 0 && !model.IsResearching(formula.Sn))
                .FirstOrDefault(formula => IsKnown(formula) || CanPay(formula.Research.Id, formula.Research.Amount));
            if (wish == null)
                continue;
            if (IsKnown(wish))
                Produce(workshop, wish);
            else
                Research(workshop, wish);
            GoHome();
        }
    }

    void Research(HomeBuildingData workshop, WorkshopFormula formula)
    {
        TapInRow(workshop, formula.Sn, "GameButton_Research");
        Tap("GameButton_Confirm");
    }

    void Produce(HomeBuildingData workshop, WorkshopFormula formula)
    {
        // At least 1, since `OrderWork` passes on only what is affordable. The type of workshop
        // sets the upper limit: materials for 50 heroes still make a batch of 20.
        var units = Math.Min(
            UnitsAffordable(formula),
            workshop.buildingType switch
            {
                TrainingCamp => LargestBatch,
                ArtifactFurnace => IsLesson(ConfArtifactFormula.Get(formula.Sn)!) ? LevelWalk.MostCards : 1,
                _ => 2,
            }
        );
        TapInRow(workshop, formula.Sn, "GameButton_Craft");
        Tap("GameButton_Confirm");
        // The order starts at one unit, so the loop taps once less than the units wanted: for 5
        // units, 4 taps.
        for (var unit = 1; unit < units; unit++)
            Tap("GameButton_CraftingAdd");
    }

    /// <summary>
    /// Opens the workshop's own window and taps the button in the row that is named after the
    /// formula's number.
    /// </summary>
    void TapInRow(HomeBuildingData workshop, int formula, string button)
    {
        Operate(
            workshop,
            workshop.buildingType switch
            {
                TrainingCamp => eBuildSelect.Train,
                ArtifactFurnace => eBuildSelect.ArtifactFurnace,
                _ => eBuildSelect.Forge,
            }
        );
        TapOnMap($"{formula}/{button}");
    }
}
