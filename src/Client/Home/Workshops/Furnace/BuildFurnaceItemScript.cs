/*
 * Fills in the hooks of WorkshopRow for the furnace, so that clicks on a row become calls on
 * FurnaceModel. NewData binds the furnace's state to a formula, ChangeBatch plans on that data,
 * and SendCount sends the planned units. A finished research and a finished batch share one call,
 * which looks at the state to tell them apart.
 */
using Orvex.Net;

/// <summary>A formula in the furnace's list.</summary>
public class BuildFurnaceItemScript() : WorkshopRow(Model)
{
    protected override bool IsClockStopped => false;

    static FurnaceModel Model => FurnaceModel.Instance;

    protected override WorkshopData NewData(IWorkshopState state, int buildingLevel, WorkshopFormula formula)
    {
        var data = new ArtifactFurnaceData();
        // The cast throws unless the state is an SCBuildingFurnace.
        data.SetArtifactFurnaceData((SCBuildingFurnace)state, buildingLevel, formula);
        return data;
    }

    protected override void OnResearchingClick() => Model.CSCompleteFurnaceResearch(BuildingId, show: true);

    protected override void OnResearchDoneClick() => Model.CSFurnaceDrawCollect(BuildingId);

    protected override void OnCraftingClick() => Model.CSCompleteFurnaceFurnaceEquipment(BuildingId, show: true);

    /// <summary>
    /// The free finish goes straight to the server and skips FinishForGems, which the click above
    /// passes through.
    /// </summary>
    protected override void OnCraftingFree() => Net.Send(new CSCompleteFurnaceFurnaceEquipment { buildingId = BuildingId }, true);

    protected override void OnCraftDoneClick() => Model.CSFurnaceDrawCollect(BuildingId);

    protected override void ChangeBatch(WorkshopData batch, int state) => ((ArtifactFurnaceData)batch).ChangeCraftData(state);

    protected override void SendCount(WorkshopData batch) => Model.CSFurnaceChangeCount(batch.BuildingId, batch.Units);
}
