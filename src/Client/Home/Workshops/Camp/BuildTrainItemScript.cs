/*
 * Fits the shared workshop row to training yards. The base row decides which click or state
 * applies, and the overrides here pass it on to TrainModel with the row's BuildingId. Counts are
 * planned on a TrainData, which NewData makes from the yard's state and the formula, and SendCount
 * then reports them to the server.
 */
using Orvex.Net;

/// <summary>A formula in the list of a training yard.</summary>
public class BuildTrainItemScript() : WorkshopRow(Model)
{
    static TrainModel Model => TrainModel.Instance;

    protected override WorkshopData NewData(IWorkshopState state, int buildingLevel, WorkshopFormula formula)
    {
        var data = new TrainData();
        data.SetTrainData((SCBuildingTrain)state, buildingLevel, formula);
        return data;
    }

    protected override void OnResearchingClick() => Model.CSCompleteTrainResearch(BuildingId, show: true);

    protected override void OnResearchDoneClick() => Model.CSTrainDrawResearchItem(BuildingId);

    protected override void OnCraftingClick() => Model.CSCompleteTrainTrainHero(BuildingId, show: true);

    /// <summary>
    /// Sends the same message as OnCraftingClick, but directly, without passing through
    /// FinishForGems.
    /// </summary>
    protected override void OnCraftingFree() => Net.Send(new CSCompleteTrainTrainHero { buildingId = BuildingId }, true);

    protected override void OnCraftDoneClick() => Model.CSTrainCollect(BuildingId, show: true);

    protected override void CollectForGuide() => Model.CSTrainDrawHero(BuildingId);

    protected override void ChangeBatch(WorkshopData batch, int state) => ((TrainData)batch).ChangeTrainData(state);

    protected override void SendCount(WorkshopData batch) => Model.CSTrainChangeCount(batch.BuildingId, batch.Units);
}
