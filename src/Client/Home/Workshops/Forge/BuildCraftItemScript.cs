/*
 * Fills in the hooks of WorkshopRow for a forge or the lodge, so that clicks on a row become calls
 * on CraftModel. NewData binds the building's state to a formula, ChangeBatch plans on that data
 * and SendCount sends the planned units. Finishing for free has two paths: a message to the
 * server, or, when the guide uses local data, answers built on the client and fed to the handlers.
 */
using Orvex.Net;

/// <summary>A formula in the list of a forge or of the lodge.</summary>
public class BuildCraftItemScript() : WorkshopRow(Model)
{
    /// <summary>The server can hold the lodge's batches at their size.</summary>
    protected override bool CanChangeBatch => !Formula.IsHunters || ApplicationModel.Instance.HunterHouseSwitch;

    static CraftModel Model => CraftModel.Instance;

    public int GetCraftFormulaSn() => Formula.Sn;

    protected override WorkshopData NewData(IWorkshopState state, int buildingLevel, WorkshopFormula formula)
    {
        // The state must be an SCBuildingCraft; the cast throws for the state of another kind of
        // workshop.
        var data = new CraftData();
        data.SetCraftData((SCBuildingCraft)state, buildingLevel, formula);
        return data;
    }

    protected override void OnResearchingClick() => Model.CSCompleteCraftResearch(BuildingId, show: true);

    protected override void OnResearchDoneClick() => Model.CSCraftDrawResearchItem(BuildingId);

    protected override void OnCraftingClick() => Model.CSCompleteCraftBuildItem(BuildingId, show: true);

    protected override void OnCraftingFree()
    {
        if (!GuideDataManager.IsUseLocalData)
        {
            Net.Send(new CSCompleteCraftBuildItem { buildingId = BuildingId }, true);
            return;
        }
        var forge = BuildingId;
        var timer = GuideOfflineManager.GetSCCraftBuildingTimer(forge, Formula.Sn);
        // The time is cleared before the timer reaches the handler below, so that it arrives with
        // nothing left to wait for.
        timer.leftTime = 0;
        // The units must be added before they are drawn: SetCraftDrawItem clears the count that
        // this call raises, so the other order would leave them in the building.
        Model.SCCraftAddItem(GuideOfflineManager.GetSCCraftAddItem(forge));
        SCBuildingHandler.SCBuildingTimerSucceed(timer);
        Model.SetCraftDrawItem(GuideOfflineManager.GetSCCraftDrawItem(forge));
        GuideManager.Instance.Next();
    }

    protected override void OnCraftDoneClick() => Model.CSCraftDrawItem(BuildingId);

    protected override void ChangeBatch(WorkshopData batch, int state) => ((CraftData)batch).ChangeCraftData(state);

    protected override void SendCount(WorkshopData batch) => Model.CSCraftChangeCount(batch.BuildingId, batch.Units);
}
