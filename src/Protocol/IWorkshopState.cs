namespace msg;

/// <summary>What the records of forge, training camp and furnace have in common.</summary>
public interface IWorkshopState
{
    DCommonBuilding building { get; }

    /// <summary>The formulas that are researched.</summary>
    List<int> unlockIds { get; }

    int researchId { get; set; }

    /// <summary>In milliseconds, as <see cref="leftTime"/>.</summary>
    long researchLeftTime { get; set; }

    /// <summary>The formula in production.</summary>
    int buildId { get; set; }

    long leftTime { get; set; }

    /// <summary>The units that wait to be taken.</summary>
    int Finished { get; }

    bool IsResearching => researchId > 0 && researchLeftTime > 0;

    bool IsProducing => buildId > 0 && leftTime > 0;

    /// <summary>The formula under research, else the one in production.</summary>
    int FormulaInWork => researchId > 0 ? researchId : buildId;
}

public partial class SCBuildingCraft : IWorkshopState
{
    int IWorkshopState.Finished => itemCnt;
}

public partial class SCBuildingTrain : IWorkshopState
{
    int IWorkshopState.Finished => heroIds.Count;
}

public partial class SCBuildingFurnace : IWorkshopState
{
    int IWorkshopState.Finished => equipmentIds.Count;
}
