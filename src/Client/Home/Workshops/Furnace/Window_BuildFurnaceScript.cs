/// <summary>The furnace.</summary>
public class Window_BuildFurnaceScript() : WorkshopWindow(Model, GameResourceID.IRON, GameResourceID.ORE)
{
    /// <summary>
    /// The highest level in the whole table counts, as the furnace's formulas aren't divided by
    /// building class.
    /// </summary>
    protected override int MaxLevel => Model.FurnaceMaxLevel;

    protected override int IndexInWork => Model.GetFurnaceingIndex(param.BuildingID);

    static FurnaceModel Model => FurnaceModel.Instance;

    protected override List<WorkshopFormula> ListFormulas() => Model.GetConfArtifactFormulas(param.BuildingLevel);

    /// <summary>
    /// The model decides whether a research or artifacts are collected, and sends nothing if
    /// neither is there.
    /// </summary>
    protected override void OnCollectOnClick() => Model.CSFurnaceDrawCollect(param.BuildingID);

    protected override void AddListener() => WhileOpen.Add(ApplicationCMD.REFRESH_FURNACE_TOKEN, OnRefreshFurnaceToken);

    void OnRefreshFurnaceToken(object? value)
    {
        // The plan sends itself with the event after each change, so the iron and ore shown are
        // the forecast. Other values are ignored.
        if (value is ArtifactFurnaceData plan)
            ShowStock(plan);
    }
}
