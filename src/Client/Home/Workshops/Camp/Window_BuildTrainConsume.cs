/// <summary>The costs in a training yard.</summary>
public class Window_BuildTrainConsume() : WorkshopConsumeWindow(TrainModel.Instance)
{
    protected override void bindingData()
    {
        base.bindingData();
        BindButton("ModalBlocker", closeUI);
    }

    protected override void Research() => TrainModel.Instance.CSTrainResearch(param.BuildingId, param.Formula.Sn);

    protected override void Produce()
    {
        // While the guide runs on local data no request is sent. A made-up timer message for this
        // yard and formula goes straight to the handler, as if the server had answered.
        if (GuideDataManager.IsUseLocalData)
            SCBuildingHandler.SCBuildingTimerSucceed(GuideOfflineManager.GetSCBuildingTimer(param.BuildingId, param.Formula.Sn));
        else
            TrainModel.Instance.CSTrainTrainHero(param.BuildingId, param.Formula.Sn);
    }

    protected override void CSExchangeFunc() => Exchange(IsResearch ? ExchangeType.CampResearch : ExchangeType.CampTraining);

    /// <summary>
    /// Returns true once the player has been told, and false to leave the shortage to the caller.
    /// Missing recruits come first: if food and HUMAN are both lacking, only the recruits are
    /// mentioned.
    /// </summary>
    protected override bool TellOfMissingResource(Cost[] lacking)
    {
        if (!Array.Exists(lacking, static cost => cost.Id == GameResourceID.HUMAN))
            return false;
        Dialogs.Tell("not_enough_trainee_title_001", TextOf("not_enough_trainee_desc_001"));
        return true;
    }
}
