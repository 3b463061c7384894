/// <summary>A formula in one forge or lodge.</summary>
public class CraftData() : WorkshopData(CraftModel.Instance)
{
    public void SetCraftData(SCBuildingCraft buildingCraft, int buildingLevel, WorkshopFormula formula) =>
        Bind(buildingCraft, buildingLevel, formula);

    /// <inheritdoc cref="WorkshopData.Plan"/>
    public void ChangeCraftData(int state)
    {
        Plan(state);
        RefreshCraftTokenData();
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_CRAFT_TOKEN, this);
    }

    /// <summary>A full store takes back less than a unit cost, so the forge counts anew how many more it can make.</summary>
    void RefreshCraftTokenData() => Recount();
}
