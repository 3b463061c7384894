/// <summary>
/// Works out which step a formula has reached in one workshop and forecasts the player's stock
/// while a batch is resized. The constructor copies the player's amounts of the formula's costs and
/// picks the state from the building level, the record and the model. ChangeUnits then moves the
/// copies, the unit count and the end time together and sends the object to the listeners of the
/// preview event. The limits and the skip price are read from that forecast, and the player's real
/// stock is left alone.
/// </summary>
public enum CraftState
{
    None,

    /// <summary>The building's level is too low.</summary>
    Lock,
    Research,
    Researching,

    /// <summary>Another building researches it.</summary>
    ResearchWaiting,
    ResearchDone,
    Craft,
    Crafting,
    CraftDone,
}

/// <summary>Where a formula stands in one workshop, and what the player would have left after the units that he plans.</summary>
public class CraftData
{
    readonly Dictionary<int, int> items;
    readonly Dictionary<int, int> resources;

    public CraftData(WorkshopModel model, WorkshopRecord record, int buildingLevel, WorkshopFormula formula)
    {
        Model = model;
        Record = record;
        Formula = formula;
        EndTime = record.EndTime;
        // ToDictionary throws on a repeated key, so a formula may list an item only once, and
        // likewise a resource.
        items = formula.Items.ToDictionary(static cost => cost.Id, static cost => ItemModel.Instance.GetItemNumber(cost.Id));
        resources = formula.Resources.ToDictionary(static cost => cost.Id, static cost => PlayerModel.Instance.GetTokForInt(cost.Id));
        // The level is tested before the record, so a formula of level 5 in a building of level 4
        // is locked even if it has been learned.
        CraftState = buildingLevel < formula.Level ? CraftState.Lock : StateOf(formula.Sn);
        // This needs the state from the line above; outside Crafting there is no running batch to
        // count.
        Units = CraftState == CraftState.Crafting ? WorkshopModel.UnitsIn(record.SecondsLeft, formula.UnitSeconds) : 0;
    }

    public WorkshopModel Model { get; }

    public WorkshopRecord Record { get; }

    public WorkshopFormula Formula { get; }

    public CraftState CraftState { get; }

    /// <summary>Those of the batch that aren't finished.</summary>
    public int Units { get; private set; }

    /// <summary>It moves with the planned units.</summary>
    public int EndTime { get; private set; }

    public int SecondsLeft => Math.Max(0, EndTime - PlayerInfoModel.Instance.CurrentTimestamp);

    /// <summary>How many more units the player can pay for.</summary>
    public int CanCraftNum =>
        Formula
            .Items.Where(static cost => cost.Amount > 0)
            .Select(cost => items[cost.Id] / cost.Amount)
            .Concat(Formula.Resources.Select(cost => resources[cost.Id] / cost.Amount))
            .Append(int.MaxValue)
            .Min();

    /// <summary>A store is full, so that what a removed unit gives back would be lost.</summary>
    public bool IsTokenMax => resources.Any(static resource => resource.Value >= RoomFor(resource.Key));

    /// <summary>
    /// A research is priced as one unit over its whole span. A batch is priced by Units and
    /// EndTime, so the price follows the planned changes.
    /// </summary>
    public int SkipCost =>
        CraftState == CraftState.Researching
            ? WorkshopModel.GetBuildingSkipCost(1, Formula.ResearchSkipCost, SecondsLeft, EndTime - Record.StartTime)
            : WorkshopModel.GetBuildingSkipCost(Units, Formula.UnitSkipCost, SecondsLeft, EndTime - Record.StartTime);

    public int GetRemainItemNum(int itemId) => items.TryGetValue(itemId, out var left) ? left : ItemModel.Instance.GetItemNumber(itemId);

    public int GetRemainTokenNum(int resource) =>
        resources.TryGetValue(resource, out var left) ? left : PlayerModel.Instance.GetTokForInt(resource);

    /// <summary>Plans one unit more (1) or less (-1).</summary>
    public void ChangeUnits(int by)
    {
        foreach (var (id, amount) in Formula.Items)
            items[id] -= amount * by;
        // What comes back is cut at the store's room. With 950 of 1000 and a unit cost of 100,
        // removing a unit gives min(1050, 1000) = 1000. A store already at 1200 stays at 1200
        // instead of dropping to its limit.
        foreach (var (id, amount) in Formula.Resources)
            resources[id] = (int)Math.Min(resources[id] - amount * by, Math.Max(resources[id], RoomFor(id)));
        Units += by;
        EndTime += by * Formula.UnitSeconds;
        NotificationManager.Instance.Notify(Model.Kind.Events.Preview, this);
    }

    /// <summary>
    /// Resources without a store limit get long.MaxValue, which no int amount reaches, so they are
    /// neither capped nor reported as full.
    /// </summary>
    static long RoomFor(int resource) =>
        resource switch
        {
            GameResourceID.FOOD => PlayerModel.Instance.Max_Food,
            GameResourceID.IRON => PlayerModel.Instance.Max_Mineral,
            GameResourceID.HUMAN => PlayerModel.Instance.Max_PeopleNum,
            _ => long.MaxValue,
        };

    CraftState StateOf(int sn)
    {
        // The record's own research comes first, so that it shows as running or done here and not
        // as waiting for another building.
        if (Record.ResearchId == sn)
            return Record.IsResearching ? CraftState.Researching : CraftState.ResearchDone;
        if (Model.IsResearching(sn))
            return CraftState.ResearchWaiting;
        if (!Record.UnlockIds.Contains(sn))
            return CraftState.Research;
        // The && binds before the ||. A building busy with a research, or with formula 102 while
        // 101 is asked for, leaves a learned 101 at Craft.
        if (Record.ResearchId > 0 || Record.BuildId > 0 && Record.BuildId != sn)
            return CraftState.Craft;
        // Running production hides units that are already made; they show as CraftDone only once
        // nothing is being produced.
        return Record.IsProducing ? CraftState.Crafting
            : Record.Output.Count > 0 ? CraftState.CraftDone
            : CraftState.Craft;
    }
}
