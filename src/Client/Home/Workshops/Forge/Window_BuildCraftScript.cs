/// <summary>A forge or the lodge. The building's class chooses the formulas.</summary>
public class Window_BuildCraftScript() : WorkshopWindow(Model, GameResourceID.FOOD, GameResourceID.IRON)
{
    protected override int MaxLevel => Model.GetCraftMaxLevel(m_BuildingClass);

    protected override int IndexInWork => Model.GetCraftingIndex(param.BuildingID);

    static CraftModel Model => CraftModel.Instance;

    /// <summary>
    /// A building that isn't found, or has no type, counts as class 0 instead of throwing.
    /// </summary>
    int m_BuildingClass => (int?)HomeModel.Instance.GetBuildingByBId(param.BuildingID)?.buildingType ?? 0;

    protected override List<WorkshopFormula> ListFormulas() => Model.GetConfCraftFormulas(param.BuildingLevel, m_BuildingClass);

    protected override void OnCollectOnClick() => Model.CSCraftCollect(param.BuildingID);

    protected override void AddListener()
    {
        WhileOpen.Add(ApplicationCMD.REFRESH_CRAFT_TOKEN, OnRefreshCraftToken);
        // Window_BuildCraftConsume sends this before it exchanges gems for a batch.
        WhileOpen.Add(ApplicationCMD.CRAFT_RESET_TOKEN_REFRESH, MarkOutdated);
        WhileOpen.Add(ApplicationCMD.CraftScrollRefresh, ScrollToTop);
    }

    void OnRefreshCraftToken(object? value)
    {
        // CraftData sends itself with this event after each planned change, so the stock shown is
        // the forecast and not what the player holds. A value of another type is ignored.
        if (value is CraftData plan)
            ShowStock(plan);
    }
}
