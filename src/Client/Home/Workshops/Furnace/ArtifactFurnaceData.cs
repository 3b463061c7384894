/// <summary>A formula in the furnace.</summary>
public class ArtifactFurnaceData() : WorkshopData(FurnaceModel.Instance)
{
    public void SetArtifactFurnaceData(SCBuildingFurnace buildingFurnace, int buildingLevel, WorkshopFormula formula) =>
        Bind(buildingFurnace, buildingLevel, formula);

    /// <inheritdoc cref="WorkshopData.Plan"/>
    public void ChangeCraftData(int state)
    {
        // The plan changes before the event goes out, because listeners read the new amounts from
        // this object. Unlike the forge's CraftData, it asks for no recount in between.
        Plan(state);
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_FURNACE_TOKEN, this);
    }
}
