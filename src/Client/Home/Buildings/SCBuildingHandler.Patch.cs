// Messages that the game accepts and leaves to a patch: research that is called off, and the smelter.
public partial class SCBuildingHandler
{
    public void OnSCCancelCraftResearchResult(object message) { }

    public void OnSCCancelTrainResearchResult(object message) { }

    public void OnSCCancelFurnaceResearchResult(object message) { }

    public void OnSCBuildingSmelter(object message) { }

    public void OnSCSmlterShardsComp(object message) { }

    public void OnSCSmelterDrawItem(object message) { }

    public void OnSCSmlterChangeCount(object message) { }

    public void OnSCSmlterShardsCompOpt(object message) { }

    public void OnSCSmelterBuildingTimer(object message) { }

    public void OnSCBuyExtraShards(object message) { }

    void RegisterForPatch()
    {
        Bind(MsgDef.SCCancelCraftResearchResult, OnSCCancelCraftResearchResult);
        Bind(MsgDef.SCCancelTrainResearchResult, OnSCCancelTrainResearchResult);
        Bind(MsgDef.SCCancelFurnaceResearchResult, OnSCCancelFurnaceResearchResult);
        Bind(MsgDef.SCBuildingSmelter, OnSCBuildingSmelter);
        Bind(MsgDef.SCSmlterShardsComp, OnSCSmlterShardsComp);
        Bind(MsgDef.SCSmelterDrawItem, OnSCSmelterDrawItem);
        Bind(MsgDef.SCSmlterChangeCount, OnSCSmlterChangeCount);
        Bind(MsgDef.SCSmlterShardsCompOpt, OnSCSmlterShardsCompOpt);
        Bind(MsgDef.SCSmelterBuildingTimer, OnSCSmelterBuildingTimer);
        Bind(MsgDef.SCBuyExtraShards, OnSCBuyExtraShards);
    }
}
