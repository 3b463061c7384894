/// <summary>
/// One building of the home base: where it stands, what its builder does and what it has gathered. Times are server seconds.
/// </summary>
public class HomeBuildingData
{
    const float WorthCollecting = 0.1f;
    const float AsGoodAsFull = 0.99f;

    /// <summary>The plot.</summary>
    public int gridId;
    public int buildingId;
    public eBuildingType buildingType;
    public int level;

    /// <summary>The row of its level; null for one that the tables don't know.</summary>
    public ConfBuilding? config;

    /// <summary>The end of the builder's job; -1 without one.</summary>
    public int timerEndTime;
    public int timerTotalTime;

    /// <summary>What it held at <see cref="resReapTime"/>.</summary>
    public int collected;
    public int resReapTime;

    /// <summary>When the player tapped last to collect.</summary>
    public int resClickReapTime;
    public ConfBuildingClass? confBuildingClass;

    /// <summary>The building put aside that a conversion brings back, or 0.</summary>
    public int targetBuildingId;

    public eBuildingState State { get; set; }

    public string name => config == null ? "" : TextOf(config.name);

    public string icon => config?.buildingIcon ?? "";

    public int buildingClass => config?.buildingClass ?? 0;

    public bool IsBusy => State != eBuildingState.Idle;

    /// <summary>It gathers something by itself. The watchtower has rules of its own.</summary>
    public bool IsResBuilding => HomeRules.Gathers(buildingType) && buildingType != eBuildingType.Watchtower;

    public bool IsRelocate => HomeRules.MayMove(buildingType);

    public bool CheckBuildingTypeOpen => confBuildingClass?.close != 1;

    /// <summary>What it has gathered by now; more than it can store when nobody came for long.</summary>
    public int CurrentCollect
    {
        get => collected + (int)HomeRules.Gathered(Output.PerHour, Now - resReapTime);
        set => SetResource(value);
    }

    public int MaxStoredResource => Output.Room;

    /// <summary>Whether the balloon that asks for collecting shows.</summary>
    public bool IsHarvest =>
        State == eBuildingState.Idle
        && (
            IsAdvancedHouse
                ? CurrentCollect > 0
                : Now - resClickReapTime > HomeRules.HarvestPause && CurrentCollect / (float)MaxStoredResource >= WorthCollecting
        );

    public bool IsShowCollectBtn => State == eBuildingState.Idle && CurrentCollect >= 1;

    public bool IsResFull => State == eBuildingState.Idle && CurrentCollect / (float)MaxStoredResource >= AsGoodAsFull;

    /// <summary>Seconds until the store is full.</summary>
    public float ResourceFullRemainTime => HomeRules.TimeToGather(MaxStoredResource - CurrentCollect, Output.PerHour);

    /// <summary>What it costs in gems to end the builder's job at once.</summary>
    public int JumpCDGem
    {
        get
        {
            if (State == eBuildingState.Convert && HomeModel.Instance.GetConversionOf(this) is { } conversion)
                return conversion.skipCost;
            var factor = State is eBuildingState.Construct or eBuildingState.Upgrade ? config?.skipCost ?? 1 : 1;
            return GemPrice.OfJob(factor, timerEndTime - Now, timerTotalTime);
        }
    }

    static int Now => PlayerInfoModel.Instance.CurrentTimestamp;

    bool IsAdvancedHouse => buildingType == eBuildingType.AdvancedHouse;

    (int PerHour, int Room) Output => config == null ? default : HomeRules.Output(config);

    public void SetBuilding(DCommonBuilding building)
    {
        gridId = building.id;
        buildingId = building.buildingId;
        config = ConfBuilding.Get(building.confId);
        if (config != null)
        {
            buildingType = (eBuildingType)config.buildingClass;
            level = config.level;
            confBuildingClass = ConfBuildingClass.Get(config.buildingClass);
        }
        State = (eBuildingState)building.status;
    }

    public void SetResource(int collect)
    {
        collected = collect;
        resReapTime = Now;
    }

    public void SetClickReapTime() => resClickReapTime = Now;
}
