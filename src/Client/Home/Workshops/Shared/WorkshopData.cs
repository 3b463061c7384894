/// <summary>Where a formula stands in one workshop, and what the player would have left after the units that they plan.</summary>
public abstract class WorkshopData(WorkshopModel model)
{
    Dictionary<int, int> items = [];
    Dictionary<int, int> resources = [];
    int plannedUnits;

    /// <summary>How many units were ready when the planning began.</summary>
    int finishedBefore;

    public int BuildingId { get; private set; }

    public WorkshopFormula Formula { get; private set; } = null!;

    public CraftState CraftState { get; private set; }

    /// <summary>Those of the batch that aren't finished. Some may become ready while the player plans.</summary>
    public int Units => Math.Max(0, plannedUnits - Math.Max(0, Finished - finishedBefore));

    /// <summary>How many more units the player can pay for.</summary>
    public int CanCraftNum { get; private set; }

    /// <summary>It moves with the planned units.</summary>
    public int EndTime { get; private set; }

    int Finished => model.GetState(BuildingId)?.Finished ?? 0;

    public int SecondsLeft => Math.Max(0, EndTime - PlayerInfoModel.Instance.CurrentTimestamp);

    /// <summary>A store is full, so that what a removed unit gives back would be lost.</summary>
    public bool IsTokenMax => resources.Any(static resource => resource.Value >= RoomFor(resource.Key));

    public int SkipCost =>
        CraftState == CraftState.Researching
            ? WorkshopModel.GetBuildingSkipCost(1, Formula.ResearchSkipCost, SecondsLeft, Formula.ResearchSeconds)
            : WorkshopModel.GetBuildingSkipCost(Units, Formula.UnitSkipCost, SecondsLeft, Units * Formula.UnitSeconds);

    public int GetRemainItemNum(int itemId) => items.TryGetValue(itemId, out var left) ? left : ItemModel.Instance.GetItemNumber(itemId);

    public int GetRemainTokenNum(int resource) =>
        resources.TryGetValue(resource, out var left) ? left : PlayerModel.Instance.GetTokForInt(resource);

    /// <summary>Begins anew with what the player really has.</summary>
    protected void Bind(IWorkshopState state, int buildingLevel, WorkshopFormula formula)
    {
        BuildingId = state.building.buildingId;
        Formula = formula;
        EndTime = model.GetBuildingTimeData(BuildingId)!.endTime;
        CraftState = buildingLevel < formula.Level ? CraftState.Lock : StateIn(state, formula.Sn);
        plannedUnits = CraftState == CraftState.Crafting ? model.UnitsLeft(BuildingId) : 0;
        finishedBefore = state.Finished;
        items = formula.Items.ToDictionary(static cost => cost.Id, static cost => ItemModel.Instance.GetItemNumber(cost.Id));
        resources = formula.Resources.ToDictionary(static cost => cost.Id, static cost => PlayerModel.Instance.GetTokForInt(cost.Id));
        Recount();
    }

    /// <param name="state">-1 takes the costs of one more unit, 1 gives those of one back.</param>
    protected void Plan(int state)
    {
        foreach (var (id, amount) in Formula.Items)
            items[id] += amount * state;
        foreach (var (id, amount) in Formula.Resources)
            resources[id] = (int)Math.Min(resources[id] + amount * state, Math.Max(resources[id], RoomFor(id)));
        plannedUnits -= state;
        CanCraftNum = (int)Math.Min(int.MaxValue, (long)CanCraftNum + state);
        EndTime -= state * Formula.UnitSeconds;
    }

    /// <summary>Works <see cref="CanCraftNum"/> out from what is left.</summary>
    protected void Recount() =>
        CanCraftNum = Formula
            .Items.Where(static cost => cost.Amount > 0)
            .Select(cost => items[cost.Id] / cost.Amount)
            .Concat(Formula.Resources.Select(cost => resources[cost.Id] / cost.Amount))
            .Append(int.MaxValue)
            .Min();

    static long RoomFor(int resource) =>
        resource switch
        {
            GameResourceID.FOOD => PlayerModel.Instance.Max_Food,
            GameResourceID.IRON => PlayerModel.Instance.Max_Mineral,
            GameResourceID.HUMAN => PlayerModel.Instance.Max_PeopleNum,
            _ => long.MaxValue,
        };

    CraftState StateIn(IWorkshopState state, int sn)
    {
        if (state.researchId == sn)
            return state.IsResearching ? CraftState.Researching : CraftState.ResearchDone;
        if (model.IsResearching(sn))
            return CraftState.ResearchWaiting;
        if (!model.IsResearchComplete(BuildingId, sn))
            return CraftState.Research;
        if (model.IsWorking(BuildingId, sn))
            return CraftState.Craft;
        return state.IsProducing ? CraftState.Crafting
            : state.Finished > 0 ? CraftState.CraftDone
            : CraftState.Craft;
    }
}
