/// <summary>The costs in the furnace. Gems make up only for the iron of a batch.</summary>
public class Window_BuildFurnaceConsumeScript() : WorkshopConsumeWindow(FurnaceModel.Instance)
{
    protected override string NoItemsText => "artifact_research_panel_desc_001";

    protected override void bindingData()
    {
        // The base class binds its own controls first; this adds that a click on the blocker
        // closes the window.
        base.bindingData();
        BindButton("ModalBlocker", closeUI);
    }

    protected override void Research() => FurnaceModel.Instance.CSFurnaceResearchItem(param.BuildingId, param.Formula.Sn);

    protected override void Produce() => FurnaceModel.Instance.CSFurnaceFurnaceEquipment(param.BuildingId, param.Formula.Sn);

    /// <summary>
    /// There is no exchange for research here, as TellOfMissingResource answers its shortages with
    /// a message.
    /// </summary>
    protected override void CSExchangeFunc() => Exchange(ExchangeType.FurnaceProduction);

    protected override bool TellOfMissingResource(Cost[] lacking)
    {
        // Ore is tested first, so a player who lacks both iron and ore is sent to the mines. A
        // research that lacks only other resources gets a plain notice. A batch short of iron
        // alone, or nothing lacking at all, gives false, which tells the caller that no message
        // was shown.
        if (Array.Exists(lacking, static cost => cost.Id == GameResourceID.ORE))
            TellMissing("insufficient_artifact_resources_desc_001", WayToEvents.ToMines);
        else if (IsResearch && lacking.Length > 0)
            Dialogs.Tell("insufficient_resources_title_001", TextOf("insufficient_artifact_iron_desc"));
        else
            return false;
        return true;
    }
}
