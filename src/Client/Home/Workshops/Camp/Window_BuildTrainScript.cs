/// <summary>A training yard.</summary>
public class Window_BuildTrainScript() : WorkshopWindow(Model, GameResourceID.FOOD, GameResourceID.HUMAN)
{
    protected override int MaxLevel => Model.TrainMaxLevel;

    protected override int IndexInWork => Model.GetTrainingIndex(param.BuildingID);

    static TrainModel Model => TrainModel.Instance;

    protected override List<WorkshopFormula> ListFormulas() => Model.GetConfTrainningFormulas(param.BuildingLevel);

    /// <summary>
    /// With false, a visit to the shop for more beds doesn't bring this window back, unlike a click
    /// on a finished row, which passes true.
    /// </summary>
    protected override void OnCollectOnClick() => Model.CSTrainCollect(param.BuildingID, show: false);

    protected override void AddListener() => WhileOpen.Add(ApplicationCMD.REFRESH_TRAIN_TOKEN, OnRefreshTrainToken);

    void OnRefreshTrainToken(object? value)
    {
        // The notice carries the TrainData whose count was just changed, and the stock is shown
        // for that plan; any other value is ignored.
        if (value is TrainData plan)
            ShowStock(plan);
    }
}
