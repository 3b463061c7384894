// The messages of forge, camp and furnace.
public partial class SCBuildingHandler
{
    /// <summary>
    /// A timer names only its building, so all three models get it. A model without a record of
    /// that building returns at once, which leaves the timer to the one that owns it.
    /// </summary>
    public static void SCBuildingTimerSucceed(SCBuildingTimer timer)
    {
        TrainModel.Instance.SCBuildingTimer(timer);
        CraftModel.Instance.SCBuildingTimer(timer);
        FurnaceModel.Instance.SCBuildingTimer(timer);
        // Comes last, so that listeners who read a model find the new times there.
        NotificationManager.Instance.Notify(ApplicationCMD.TRAIN_BUILDING_TIMER, timer);
    }

    public void OnSCBuildingTimer(object message) => SCBuildingTimerSucceed((SCBuildingTimer)message);

    public void OnSCBuildingCraft(object message)
    {
        var state = (SCBuildingCraft)message;
        // The home gets the building before the forge gets its record, so that the home's level is
        // up to date when the model works on the message.
        HomeModel.Instance.SetBuilding(state.building);
        CraftModel.Instance.SCBuildingCraft(state);
    }

    public void OnSCCraftResearchComplete(object message) => CraftModel.Instance.SCCraftResearchComplete((SCCraftResearchComplete)message);

    public void OnSCCraftDrawResearchItem(object message)
    {
        // The pattern fails on success false as well as on another type, and both end in the
        // refusal dialog. The model isn't called then, so its record stays as it was.
        if (message is SCCraftDrawResearchItem { success: true } drawn)
            CraftModel.Instance.SCCraftDrawResearchItem(drawn);
        else
            Dialogs.Refused();
    }

    public void OnSCCraftAddItem(object message)
    {
        CraftModel.Instance.SCCraftAddItem((SCCraftAddItem)message);
        // Follows the model's update, so that the check runs with the added items already handled.
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCCraftCancelBuild(object message) => CraftModel.Instance.SCCraftCancelBuild((SCCraftCancelBuild)message);

    public void OnSCCraftDrawItem(object message)
    {
        if (message is SCCraftDrawItem { success: true } drawn)
            CraftModel.Instance.SetCraftDrawItem(drawn);
        else
            Dialogs.Refused();
        // Stands outside the branch, so it runs after a refusal too.
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCBuildingTrain(object message)
    {
        var state = (SCBuildingTrain)message;
        // Same order as for the forge: first the home, then the workshop's record.
        HomeModel.Instance.SetBuilding(state.building);
        TrainModel.Instance.SCBuildingTrain(state);
    }

    public void OnSCTrainResearchComplete(object message) => TrainModel.Instance.SCTrainResearchComplete((SCTrainResearchComplete)message);

    public void OnSCTrainDrawResearchItem(object message)
    {
        // A refused draw only shows the dialog; the camp's model never hears of it.
        if (message is SCTrainDrawResearchItem { success: true } drawn)
            TrainModel.Instance.SCTrainDrawResearchItem(drawn);
        else
            Dialogs.Refused();
    }

    public void OnSCTrainAddHero(object message)
    {
        TrainModel.Instance.SCTrainAddHero((SCTrainAddHero)message);
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCTrainCancelBuild(object message) => TrainModel.Instance.SCTrainCancelBuild((SCTrainCancelBuild)message);

    public void OnSCTrainDrawHero(object message)
    {
        // Success is tested here, before the model is called, so the camp's model is reached only
        // by draws that the server granted.
        if (message is SCTrainDrawHero { success: true } drawn)
            TrainModel.Instance.SCTrainDrawHero(drawn);
        else
            Dialogs.Refused();
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCBuildingFurnace(object message)
    {
        var state = (SCBuildingFurnace)message;
        // Has to come before the furnace's model: storing the record raises Changed at once, and
        // OpenWindow takes the building's level from the home. In the other order a listener could
        // still meet the old building.
        HomeModel.Instance.SetBuilding(state.building);
        FurnaceModel.Instance.SCBuildingFurnace(state);
    }

    /// <summary>
    /// A plain cast, unlike the draw handlers: a message of another type throws here instead of
    /// showing a refusal.
    /// </summary>
    public void OnSCFurnaceResearchComplete(object message) =>
        FurnaceModel.Instance.SCFurnaceResearchComplete((SCFurnaceResearchComplete)message);

    public void OnSCFurnaceDrawResearchItem(object message)
    {
        // Without success the finished research stays in the furnace's record, so it can be asked
        // for again.
        if (message is SCFurnaceDrawResearchItem { success: true } drawn)
            FurnaceModel.Instance.SCFurnaceDrawResearchItem(drawn);
        else
            Dialogs.Refused();
    }

    public void OnSCFurnaceAddEquipment(object message) => FurnaceModel.Instance.SCFurnaceAddEquipment((SCFurnaceAddEquipment)message);

    public void OnSCFurnaceCancelBuild(object message) => FurnaceModel.Instance.SCFurnaceCancelBuild((SCFurnaceCancelBuild)message);

    public void OnSCFurnaceDrawEquipment(object message)
    {
        // The model gets the success flag once more and passes it to OnDrawn, but from here it is
        // always true; refusals end in the dialog.
        if (message is SCFurnaceDrawEquipment { success: true } drawn)
            FurnaceModel.Instance.SCFurnaceDrawEquipment(drawn);
        else
            Dialogs.Refused();
    }

    /// <summary>
    /// Ties each message type to its handler. The handlers take a bare object, so the compiler
    /// can't check the pairs: with a wrong type argument the casting handlers would throw, and the
    /// draw handlers would report a refusal. A new workshop message needs a line here besides its
    /// handler.
    /// </summary>
    void RegisterWorkshops()
    {
        Bind<SCBuildingTimer>(OnSCBuildingTimer);
        Bind<SCBuildingCraft>(OnSCBuildingCraft);
        Bind<SCCraftResearchComplete>(OnSCCraftResearchComplete);
        Bind<SCCraftDrawResearchItem>(OnSCCraftDrawResearchItem);
        Bind<SCCraftAddItem>(OnSCCraftAddItem);
        Bind<SCCraftCancelBuild>(OnSCCraftCancelBuild);
        Bind<SCCraftDrawItem>(OnSCCraftDrawItem);
        Bind<SCBuildingTrain>(OnSCBuildingTrain);
        Bind<SCTrainResearchComplete>(OnSCTrainResearchComplete);
        Bind<SCTrainDrawResearchItem>(OnSCTrainDrawResearchItem);
        Bind<SCTrainAddHero>(OnSCTrainAddHero);
        Bind<SCTrainCancelBuild>(OnSCTrainCancelBuild);
        Bind<SCTrainDrawHero>(OnSCTrainDrawHero);
        Bind<SCBuildingFurnace>(OnSCBuildingFurnace);
        Bind<SCFurnaceResearchComplete>(OnSCFurnaceResearchComplete);
        Bind<SCFurnaceDrawResearchItem>(OnSCFurnaceDrawResearchItem);
        Bind<SCFurnaceAddEquipment>(OnSCFurnaceAddEquipment);
        Bind<SCFurnaceCancelBuild>(OnSCFurnaceCancelBuild);
        Bind<SCFurnaceDrawEquipment>(OnSCFurnaceDrawEquipment);
    }
}
