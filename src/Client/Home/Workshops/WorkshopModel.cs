using Orvex.Net;

/// <summary>The player's workshops of one kind. Each researches a formula, which all of them then know, or makes a batch of one.</summary>
public abstract class WorkshopModel(WorkshopKind kind) : IPlayerData
{
    const int ResearchTimer = 1;
    const int ProductionTimer = 2;

    /// <summary>A window lists the formulas up to so many levels above the building's.</summary>
    const int LookAhead = 2;

    readonly Dictionary<int, WorkshopRecord> records = [];
    readonly HashSet<int> m_ResearchIdList = [];

    /// <summary>A record has changed or been replaced.</summary>
    public event Action? Changed;

    public WorkshopKind Kind { get; } = kind;

    protected abstract IEnumerable<WorkshopFormula> Formulas { get; }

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
        remainTime < 1 || allTime < 1 ? 0 : (int)MathF.Ceiling(remainTime / (float)allTime * (count * skipCost));

    /// <summary>The units that take so long, the one under way included.</summary>
    public static int UnitsIn(int seconds, int unitSeconds) =>
        seconds < 1 || unitSeconds < 1 ? 0 : (int)MathF.Ceiling(seconds / (float)unitSeconds);

    public abstract WorkshopFormula? Formula(int sn);

    public WorkshopRecord? GetRecord(int buildingId) => records.GetValueOrDefault(buildingId);

    /// <summary>In any building of the kind.</summary>
    public bool IsResearching(int sn) => m_ResearchIdList.Contains(sn);

    /// <summary>Whether the building is busy with another formula than this.</summary>
    public bool IsWorking(int buildingId, int sn = 0) =>
        GetRecord(buildingId) is { } record
        && (record.ResearchId > 0 && record.ResearchId != sn || record.BuildId > 0 && record.BuildId != sn);

    /// <summary>The formula under research, else the one in production.</summary>
    public WorkshopFormula? FormulaInWork(int buildingId) =>
        GetRecord(buildingId) is { } record ? Formula(record.ResearchId > 0 ? record.ResearchId : record.BuildId) : null;

    /// <summary>What a building of this level lists, and the best formula of all as long as that is far off.</summary>
    public (List<WorkshopFormula> Listed, WorkshopFormula? Preview) GetFormulas(int level, eBuildingType type)
    {
        var own = Formulas
            .Where(formula => formula.Craft == null || formula.Craft.buildingClass == (int)type)
            .OrderBy(static formula => formula.Level)
            .ToList();
        var listed = own.FindAll(formula => formula.Level <= level + LookAhead);
        return (listed, listed.Count < own.Count ? own[^1] : null);
    }

    public int GetBuildingSkipCost(int buildingId)
    {
        if (
            GetRecord(buildingId) is not { } record
            || !(record.IsResearching || record.IsProducing)
            || FormulaInWork(buildingId) is not { } formula
        )
            return 0;
        var (unit, price) = record.IsResearching
            ? (formula.ResearchSeconds, formula.ResearchSkipCost)
            : (formula.UnitSeconds, formula.UnitSkipCost);
        return GetBuildingSkipCost(UnitsIn(record.SecondsLeft, unit), price, record.SecondsLeft, record.EndTime - record.StartTime);
    }

    public void OpenWindow(int buildingId)
    {
        if (HomeModel.Instance.GetBuildingByBId(buildingId) is { } building)
            WindowManager.ShowWindow(Kind.Window, new WorkshopWindow.Param(buildingId, building.level));
    }

    /// <param name="number">The formula, or the size of the batch.</param>
    public void Send(WorkshopRequest request, int buildingId, int number = 0) =>
        Net.Send(Message(request, buildingId, number), request != WorkshopRequest.ChangeCount);

    /// <summary>Takes a finished research, or else what has been made.</summary>
    /// <param name="show">The building's window comes back after a visit to the shop.</param>
    public void Collect(int buildingId, bool show)
    {
        if (GetRecord(buildingId) is { ResearchId: > 0 })
            Send(WorkshopRequest.DrawResearch, buildingId);
        else if (GetRecord(buildingId) is { Output.Count: > 0 })
            CollectOutput(buildingId, show);
    }

    /// <summary>Asks whether to finish for gems whatever runs.</summary>
    /// <inheritdoc cref="Collect" path="/param"/>
    public void Complete(int buildingId, bool show)
    {
        if (GetRecord(buildingId) is not { } record || !(record.IsResearching || record.IsProducing))
            return;
        var request = record.IsResearching ? WorkshopRequest.CompleteResearch : WorkshopRequest.CompleteProduction;
        var price = GetBuildingSkipCost(buildingId);
        var question = new Window_TwiceTokenConfirmScript.Param { NeedGemNum = price, Action_Confirm = () => Send(request, buildingId) };
        Prices.PayGems(price, () => WindowManager.ShowWindow(WindowType.Window_TwiceTokenConfirm, question), WayBack(buildingId, show));
    }

    public void OnResearchComplete(int buildingId, int sn, object message)
    {
        if (GetRecord(buildingId) is not { ResearchId: > 0 } record || record.ResearchId != sn)
            return;
        record.ResearchLeftTime = 0;
        SetBuildingTimer(record);
        Post(Kind.Events.ResearchComplete, message);
    }

    public void OnResearchDrawn(bool success, int sn, object message)
    {
        if (!success)
        {
            Dialogs.Refused();
            return;
        }
        m_ResearchIdList.Remove(sn);
        foreach (var record in records.Values)
        {
            if (!record.UnlockIds.Contains(sn))
                record.UnlockIds.Add(sn);
            // What the others have left is minutes old by now; their countdowns run on.
            if (record.ResearchId != sn)
                continue;
            record.ResearchId = 0;
            record.ResearchLeftTime = 0;
            SetBuildingTimer(record);
        }
        WindowManager.ShowWindow(Kind.ResearchDoneWindow, sn);
        Post(Kind.Events.ResearchDrawn, message);
    }

    public void OnAdded(int buildingId, IEnumerable<int> units, object message)
    {
        if (GetRecord(buildingId) is not { } record)
            return;
        record.Output.AddRange(units);
        record.LeftTime = record.SecondsLeft * 1000L;
        SetBuildingTimer(record);
        Post(Kind.Events.Added, message);
    }

    public void OnCancelled(int buildingId, object message)
    {
        if (GetRecord(buildingId) != null)
            Post(Kind.Events.Cancelled, message);
    }

    /// <summary>Every kind hears every timer; it is for the one that has the building.</summary>
    public void SCBuildingTimer(SCBuildingTimer timer)
    {
        if (GetRecord((int)timer.id) is not { } record)
            return;
        if (timer.type == ResearchTimer)
            (record.ResearchId, record.ResearchLeftTime) = (timer.buildId, timer.leftTime);
        else if (timer.type == ProductionTimer)
            (record.BuildId, record.LeftTime) = (timer.buildId, timer.leftTime);
        if (timer.type == ProductionTimer && GuideManager.Instance.Id == Kind.Steps.Confirm)
            GuideManager.Instance.Next();
        SetBuildingTimer(record);
    }

    public void ClearData()
    {
        records.Clear();
        m_ResearchIdList.Clear();
    }

    protected abstract msg_base Message(WorkshopRequest request, int buildingId, int number);

    protected virtual void CollectOutput(int buildingId, bool show) => Send(WorkshopRequest.DrawOutput, buildingId);

    protected Action? WayBack(int buildingId, bool show) => show ? () => OpenWindow(buildingId) : null;

    protected void Store(WorkshopRecord record)
    {
        records[record.BuildingId] = record;
        SetBuildingTimer(record);
    }

    /// <summary>Takes the units out of the record. False when there is nothing to show.</summary>
    protected bool OnDrawn(bool success, int buildingId, IEnumerable<int> units, object message)
    {
        if (!success)
            Dialogs.Refused();
        if (!success || GetRecord(buildingId) is not { } record)
            return false;
        foreach (var unit in units.ToList())
            record.Output.Remove(unit);
        record.LeftTime = record.SecondsLeft * 1000L;
        if (record is { LeftTime: 0, Output: [] })
            record.BuildId = 0;
        SetBuildingTimer(record);
        Post(Kind.Events.Drawn, message);
        return true;
    }

    static void Post(string name, object message) => NotificationManager.Instance.Notify(name, message);

    void SetBuildingTimer(WorkshopRecord record)
    {
        var remain = 0;
        var allTime = 0;
        var single = 0;
        if (record.IsResearching && Formula(record.ResearchId) is { } research)
        {
            single = remain = (int)(record.ResearchLeftTime / 1000);
            allTime = research.ResearchSeconds;
            m_ResearchIdList.Add(research.Sn);
        }
        else if (record.IsProducing && Formula(record.BuildId) is { UnitSeconds: > 0 and var unit })
        {
            remain = (int)(record.LeftTime / 1000);
            single = remain % unit == 0 ? unit : remain % unit;
            allTime = unit * Math.Max(1, UnitsIn(remain, unit));
        }
        record.EndTime = PlayerInfoModel.Instance.CurrentTimestamp + remain;
        record.StartTime = record.EndTime - allTime;
        var tips = BuildingTipModel.Instance;
        tips.SetFunctionTime(record.BuildingId, single, remain, allTime, "", null);
        tips.SetFunctionBalloon(
            record.BuildingId,
            record is { ResearchId: > 0, ResearchLeftTime: 0 } or { BuildId: > 0, LeftTime: 0 } or { Output.Count: > 0 }
        );
        Changed?.Invoke();
    }
}
