/// <summary>A formula in one training yard.</summary>
public class TrainData() : WorkshopData(TrainModel.Instance)
{
    public void SetTrainData(SCBuildingTrain buildingTrain, int buildingLevel, WorkshopFormula formula) =>
        Bind(buildingTrain, buildingLevel, formula);

    /// <inheritdoc cref="WorkshopData.Plan"/>
    public void ChangeTrainData(int state)
    {
        // The plan has to change before the notice goes out, because Window_BuildTrainScript reads
        // the stock from this very object when it hears it.
        Plan(state);
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_TRAIN_TOKEN, this);
    }
}
