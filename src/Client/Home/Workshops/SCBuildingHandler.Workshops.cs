// The messages of forge, camp and furnace.
public partial class SCBuildingHandler
{
    public static void SCBuildingTimerSucceed(SCBuildingTimer timer)
    {
        TrainModel.Instance.SCBuildingTimer(timer);
        CraftModel.Instance.SCBuildingTimer(timer);
        FurnaceModel.Instance.SCBuildingTimer(timer);
        NotificationManager.Instance.Notify(ApplicationCMD.TRAIN_BUILDING_TIMER, timer);
    }

    void RegisterWorkshops()
    {
        On<SCBuildingTimer>(MsgDef.SCBuildingTimer, SCBuildingTimerSucceed);

        var craft = CraftModel.Instance;
        On<SCBuildingCraft>(MsgDef.SCBuildingCraft, state =>
        {
            HomeModel.Instance.SetBuilding(state.building);
            craft.SCBuildingCraft(state);
        });
        On<SCCraftResearchComplete>(MsgDef.SCCraftResearchComplete, done => craft.OnResearchComplete(done.buildingId, done.craftSn, done));
        On<SCCraftDrawResearchItem>(MsgDef.SCCraftDrawResearchItem, drawn => craft.OnResearchDrawn(drawn.success, drawn.craftSn, drawn));
        On<SCCraftCancelBuild>(MsgDef.SCCraftCancelBuild, stopped => craft.OnCancelled(stopped.buildingId, stopped));
        On<SCCraftAddItem>(MsgDef.SCCraftAddItem, craft.SCCraftAddItem);
        On<SCCraftDrawItem>(MsgDef.SCCraftDrawItem, craft.SetCraftDrawItem);

        var train = TrainModel.Instance;
        On<SCBuildingTrain>(MsgDef.SCBuildingTrain, state =>
        {
            HomeModel.Instance.SetBuilding(state.building);
            train.SCBuildingTrain(state);
        });
        On<SCTrainResearchComplete>(MsgDef.SCTrainResearchComplete, done => train.OnResearchComplete(done.buildingId, done.trainSn, done));
        On<SCTrainDrawResearchItem>(MsgDef.SCTrainDrawResearchItem, drawn => train.OnResearchDrawn(drawn.success, drawn.trainSn, drawn));
        On<SCTrainCancelBuild>(MsgDef.SCTrainCancelBuild, stopped => train.OnCancelled(stopped.buildingId, stopped));
        On<SCTrainAddHero>(MsgDef.SCTrainAddHero, train.SCTrainAddHero);
        On<SCTrainDrawHero>(MsgDef.SCTrainDrawHero, train.SCTrainDrawHero);

        var furnace = FurnaceModel.Instance;
        On<SCBuildingFurnace>(MsgDef.SCBuildingFurnace, state =>
        {
            HomeModel.Instance.SetBuilding(state.building);
            furnace.SCBuildingFurnace(state);
        });
        On<SCFurnaceResearchComplete>(MsgDef.SCFurnaceResearchComplete, done =>
            furnace.OnResearchComplete(done.buildingId, done.furnaceSn, done)
        );
        On<SCFurnaceDrawResearchItem>(MsgDef.SCFurnaceDrawResearchItem, drawn =>
            furnace.OnResearchDrawn(drawn.success, drawn.furnaceSn, drawn)
        );
        On<SCFurnaceCancelBuild>(MsgDef.SCFurnaceCancelBuild, stopped => furnace.OnCancelled(stopped.buildingId, stopped));
        On<SCFurnaceAddEquipment>(MsgDef.SCFurnaceAddEquipment, furnace.SCFurnaceAddEquipment);
        On<SCFurnaceDrawEquipment>(MsgDef.SCFurnaceDrawEquipment, furnace.SCFurnaceDrawEquipment);

        void On<T>(int id, Action<T> handle) => Bind(id, message => handle((T)message));
    }
}
