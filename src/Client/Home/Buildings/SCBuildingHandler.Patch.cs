// Messages that the game accepts and leaves to a patch: research that is called off, and the smelter.
public partial class SCBuildingHandler
{
    /// <summary>
    /// The empty body still counts as a handler: RegisterForPatch binds the message type to it, so
    /// the message is taken and changes nothing here.
    /// </summary>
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

    /// <summary>
    /// Register calls this last, after its own binds. Each message type is paired by hand with the
    /// method of the same name, so a handler added above is not bound until it also gets a line
    /// here. A type and method that don't belong together would still compile, since the handlers
    /// all take a plain object.
    /// </summary>
    void RegisterForPatch()
    {
        Bind<SCCancelCraftResearchResult>(OnSCCancelCraftResearchResult);
        Bind<SCCancelTrainResearchResult>(OnSCCancelTrainResearchResult);
        Bind<SCCancelFurnaceResearchResult>(OnSCCancelFurnaceResearchResult);
        Bind<SCBuildingSmelter>(OnSCBuildingSmelter);
        Bind<SCSmlterShardsComp>(OnSCSmlterShardsComp);
        Bind<SCSmelterDrawItem>(OnSCSmelterDrawItem);
        Bind<SCSmlterChangeCount>(OnSCSmlterChangeCount);
        Bind<SCSmlterShardsCompOpt>(OnSCSmlterShardsCompOpt);
        Bind<SCSmelterBuildingTimer>(OnSCSmelterBuildingTimer);
        Bind<SCBuyExtraShards>(OnSCBuyExtraShards);
    }
}
