/// <summary>The costs in a forge or the lodge.</summary>
public class Window_BuildCraftConsume() : WorkshopConsumeWindow(CraftModel.Instance)
{
    /// <summary>The lodge's later formulas are made of what this one makes.</summary>
    const int Harpoons = 101;

    /// <summary>
    /// Harpoons is a formula's sn, so its product has to be looked up before it can be compared
    /// with an item id. The lookup runs only when a hunters' formula lacks an item, and the row
    /// must then exist.
    /// </summary>
    bool IsHunterLodgeSkip =>
        param.Formula.IsHunters && MissingItems.Any(static cost => cost.Id == ConfCraftFormula.Get(Harpoons)!.craftItem);

    protected override void Research() => CraftModel.Instance.CSCraftResearchItem(param.BuildingId, param.Formula.Sn);

    protected override void Produce()
    {
        // With the guide's local data no order is sent; a timer built on the client goes to the
        // handler that takes timers.
        if (GuideDataManager.IsUseLocalData)
            SCBuildingHandler.SCBuildingTimerSucceed(GuideOfflineManager.GetSCCraftBuildingTimer(param.BuildingId, param.Formula.Sn));
        else
            CraftModel.Instance.CSCraftBuildItem(param.BuildingId, param.Formula.Sn);
    }

    protected override void CSExchangeFunc()
    {
        // Only a batch asks the forge's window to mark itself outdated, and it does so before the
        // exchange starts.
        if (!IsResearch)
            NotificationManager.Instance.Notify(ApplicationCMD.CRAFT_RESET_TOKEN_REFRESH);
        Exchange(IsResearch ? ExchangeType.ForgeResearch : ExchangeType.ForgeProduction);
    }

    protected override void TellOfMissingItems()
    {
        // Missing harpoons get their own text, and its callback makes the forge's window scroll to
        // the top of its list.
        if (IsHunterLodgeSkip)
            TellMissing("harpoons_not_enough_txt", static () => NotificationManager.Instance.Notify(ApplicationCMD.CraftScrollRefresh));
        else
            base.TellOfMissingItems();
    }
}
