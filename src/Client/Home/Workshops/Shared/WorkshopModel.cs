using Orvex.Net;

/// <summary>
/// The player's workshops of one kind. Each researches a formula, which all of them then know, or makes a batch of one.
/// The rules are here; a kind's own model adds its table and its messages.
/// </summary>
public abstract class WorkshopModel(WorkshopKind kind) : IPlayerData
{
    /// <summary>A window lists the formulas up to so many levels above the building's.</summary>
    public const int LookAhead = 2;

    readonly Dictionary<int, IWorkshopState> states = [];
    readonly Dictionary<int, BuildingTimeData> m_BuildingTimeDict = [];
    readonly HashSet<int> m_ResearchIdList = [];

    /// <summary>The formula that each building has been asked to begin. The server's only answer is the building's next record.</summary>
    readonly Dictionary<int, int> ordered = [];

    List<WorkshopFormula> listed = [];

    /// <summary>A record has changed or been replaced.</summary>
    public event Action? Changed;

    public WorkshopKind Kind { get; } = kind;

    static int Now => PlayerInfoModel.Instance.CurrentTimestamp;

    /// <summary>Null for a building that makes nothing.</summary>
    public static WorkshopModel? Of(eBuildingType type) =>
        type switch
        {
            eBuildingType.Forge or eBuildingType.HunterLodge => CraftModel.Instance,
            eBuildingType.TrainingCamp => TrainModel.Instance,
            eBuildingType.ArtifactFurnace => FurnaceModel.Instance,
            _ => null,
        };

    /// <summary>The share of the full price that the time left is of the whole time.</summary>
    public static int GetBuildingSkipCost(int count, int skipCost, int remainTime, int allTime) =>
        GemPrice.OfTime(count * skipCost, remainTime, allTime);

    /// <summary>The units that take so long, the one under way included.</summary>
    public static int UnitsIn(long milliseconds, int unitSeconds) =>
        milliseconds < 1 || unitSeconds < 1 ? 0 : (int)Math.Ceiling(milliseconds / (unitSeconds * 1000.0));

    public abstract WorkshopFormula? Formula(int sn);

    public IWorkshopState? GetState(int buildingId) => states.GetValueOrDefault(buildingId);

    public BuildingTimeData? GetBuildingTimeData(int buildingId) => m_BuildingTimeDict.GetValueOrDefault(buildingId);

    /// <summary>In milliseconds.</summary>
    public long GetBuildingRemianTime(int buildingId) => SecondsLeft(buildingId) * 1000L;

    /// <summary>The units of the running batch that the server hasn't called finished: the clock here may be ahead of its word.</summary>
    public int UnitsLeft(int buildingId) =>
        GetState(buildingId) is { IsProducing: true } state ? UnitsIn(state.leftTime, Formula(state.buildId)?.UnitSeconds ?? 0) : 0;

    /// <summary>In any building of the kind.</summary>
    public bool IsResearching(int sn) => m_ResearchIdList.Contains(sn);

    public bool IsResearchComplete(int buildingId, int sn) => GetState(buildingId)?.unlockIds.Contains(sn) == true;

    /// <summary>Whether the building is busy with another formula than this.</summary>
    public bool IsWorking(int buildingId, int sn = 0) =>
        GetState(buildingId) is { } state && (state.researchId > 0 && state.researchId != sn || state.buildId > 0 && state.buildId != sn);

    /// <summary>The gems that finish whatever runs.</summary>
    public int GetBuildingSkipCost(int buildingId) =>
        GetState(buildingId) switch
        {
            { IsResearching: true } state => GetBuildingResearchSkipCost(state),
            { IsProducing: true } state => GetBuildingCraftSkipCost(state),
            _ => 0,
        };

    public void OpenWindow(int buildingId)
    {
        if (HomeModel.Instance.GetBuildingByBId(buildingId) is { } building)
            WindowManager.ShowWindow(Kind.Window, new WorkshopWindow.Param(buildingId, building.level));
    }

    /// <summary>Every kind hears every timer; it is for the one that has the building.</summary>
    public void SCBuildingTimer(SCBuildingTimer timer) => SetBuildingTimer((int)timer.id, timer.type, timer.leftTime, timer.buildId);

    public void SetBuildingTimer(int buildingId, int type, long leftTime, int buildId)
    {
        if (GetState(buildingId) is not { } state)
            return;
        if (type == WorkshopTimer.Research)
        {
            state.researchId = buildId;
            state.researchLeftTime = leftTime;
        }
        else if (type == WorkshopTimer.Production)
        {
            state.buildId = buildId;
            state.leftTime = leftTime;
            if (GuideManager.Instance.Id == Kind.Steps.Confirm)
                GuideManager.Instance.Next();
        }
        SetBuildingTimer(state);
    }

    public void ClearData()
    {
        states.Clear();
        m_BuildingTimeDict.Clear();
        m_ResearchIdList.Clear();
        ordered.Clear();
    }

    protected static void Post(string name, object? argument) => NotificationManager.Instance.Notify(name, argument);

    /// <summary>What a building of this level lists, and the best formula of all as long as that is far off.</summary>
    protected List<WorkshopFormula> ListFor(int level, IEnumerable<WorkshopFormula> formulas)
    {
        var all = formulas.OrderBy(static formula => formula.Level).ToList();
        listed = all.FindAll(formula => formula.Level <= level + LookAhead);
        if (listed.Count < all.Count)
            listed.Add(all[^1]);
        return listed;
    }

    /// <summary>Where the formula in work stands in the list that was made last.</summary>
    protected int PlaceInList(IWorkshopState? state) => Math.Max(0, listed.FindIndex(formula => formula.Sn == state?.FormulaInWork));

    /// <summary>Asks for a research or the first unit of a batch.</summary>
    protected void Order(int buildingId, int sn, msg_base request)
    {
        ordered[buildingId] = sn;
        Net.Send(request, true);
    }

    /// <summary>Asks whether to pay the gems for the finish.</summary>
    /// <param name="show">The building's window comes back after a visit to the shop.</param>
    protected void FinishForGems(int buildingId, bool show, msg_base request) =>
        Prices.AskGems(GetBuildingSkipCost(buildingId), () => Net.Send(request, true), ComeBack(buildingId, show));

    /// <inheritdoc cref="FinishForGems" path="/param"/>
    protected void GoShop(int buildingId, bool show) => Window_ShopScript.Open(OpenShopType.Gems, ComeBack(buildingId, show));

    protected void Store(IWorkshopState state)
    {
        var buildingId = state.building.buildingId;
        states[buildingId] = state;
        SetBuildingTimer(state);
        if (ordered.Remove(buildingId, out var sn) && state.FormulaInWork != sn)
            Dialogs.Refused();
    }

    /// <summary>False when the building doesn't research that.</summary>
    protected bool EndResearch(int buildingId, int sn)
    {
        if (GetState(buildingId) is not { researchId: > 0 } state || state.researchId != sn)
            return false;
        state.researchLeftTime = 0;
        SetBuildingTimer(state);
        return true;
    }

    /// <summary>From now on every building of the kind knows the formula.</summary>
    protected void Learn(int sn)
    {
        m_ResearchIdList.Remove(sn);
        foreach (var state in states.Values)
        {
            if (!state.unlockIds.Contains(sn))
                state.unlockIds.Add(sn);
            // What the others have left is minutes old by now; their countdowns run on.
            if (state.researchId != sn)
                continue;
            state.researchId = 0;
            state.researchLeftTime = 0;
            SetBuildingTimer(state);
        }
        Changed?.Invoke();
        WindowManager.ShowWindow(Kind.ResearchDoneWindow, sn);
    }

    /// <summary>The server has called units finished. How long the others take, it says next.</summary>
    protected void OnMade(IWorkshopState state, int units)
    {
        state.leftTime = Math.Max(0, state.leftTime - units * 1000L * (Formula(state.buildId)?.UnitSeconds ?? 0));
        ShowOutput(state);
    }

    /// <summary>What was finished has been taken. The batch is over if no other unit is to come.</summary>
    protected void OnTaken(IWorkshopState state)
    {
        if (state is { leftTime: 0, Finished: 0 })
            state.buildId = 0;
        ShowOutput(state);
    }

    Action? ComeBack(int buildingId, bool show) => show ? () => OpenWindow(buildingId) : null;

    int SecondsLeft(int buildingId) => GetBuildingTimeData(buildingId) is { } times ? Math.Max(0, times.endTime - Now) : 0;

    int GetBuildingResearchSkipCost(IWorkshopState state) =>
        Formula(state.researchId) is { } formula ? SkipCostOf(state, 1, formula.ResearchSeconds, formula.ResearchSkipCost) : 0;

    int GetBuildingCraftSkipCost(IWorkshopState state) =>
        Formula(state.buildId) is { } formula
            ? SkipCostOf(state, UnitsLeft(state.building.buildingId), formula.UnitSeconds, formula.UnitSkipCost)
            : 0;

    int SkipCostOf(IWorkshopState state, int units, int unitSeconds, int unitPrice) =>
        GetBuildingSkipCost(units, unitPrice, SecondsLeft(state.building.buildingId), units * unitSeconds);

    void SetBuildingTimer(IWorkshopState state)
    {
        var remain = 0;
        var allTime = 0;
        var single = 0;
        // Nobody else can begin it before it is taken.
        if (state.researchId > 0)
            m_ResearchIdList.Add(state.researchId);
        if (state.IsResearching && Formula(state.researchId) is { } research)
        {
            single = remain = (int)(state.researchLeftTime / 1000);
            allTime = research.ResearchSeconds;
        }
        else if (state.IsProducing && Formula(state.buildId) is { UnitSeconds: > 0 and var unit })
        {
            remain = (int)(state.leftTime / 1000);
            single = remain % unit == 0 ? unit : remain % unit;
            allTime = unit * Math.Max(1, UnitsIn(remain * 1000L, unit));
        }
        var buildingId = state.building.buildingId;
        m_BuildingTimeDict[buildingId] = new() { startTime = Now + remain - allTime, endTime = Now + remain };
        BuildingTipModel.Instance.SetFunctionTime(buildingId, single, remain, allTime, "", null);
        ShowOutput(state);
    }

    void ShowOutput(IWorkshopState state)
    {
        BuildingTipModel.Instance.SetFunctionBalloon(
            state.building.buildingId,
            state is { researchId: > 0, researchLeftTime: 0 } or { buildId: > 0, leftTime: 0 } or { Finished: > 0 }
        );
        Changed?.Invoke();
    }
}
