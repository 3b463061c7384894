/// <summary>What differs between forge, furnace and camp, apart from their messages.</summary>
public sealed record WorkshopKind
{
    public required int Window { get; init; }

    public required int ConsumeWindow { get; init; }

    public required int ResearchDoneWindow { get; init; }

    /// <summary>Tells why the batch can't grow.</summary>
    public required int LimitWindow { get; init; }

    public required WorkshopEvents Events { get; init; }

    public required WorkshopTexts Texts { get; init; }

    /// <summary>The tutorial's steps at the buttons that begin a batch, confirm it and finish it for free.</summary>
    public required (int Produce, int Confirm, int Free) Steps { get; init; }

    /// <summary>The exchanges that fill up a short resource with gems; 0 where there is none.</summary>
    public required (int Research, int Produce) Exchanges { get; init; }
}

public sealed record WorkshopEvents(
    string ResearchComplete,
    string ResearchDrawn,
    string Added,
    string Drawn,
    string Cancelled,
    string Preview
);

public sealed record WorkshopTexts(
    [TextKey] string Verb,
    [TextKey] string Batch,
    [TextKey] string UnitTime,
    [TextKey] string StopTitle,
    [TextKey] string StopQuestion
);

/// <summary>What the player can ask of a workshop.</summary>
public enum WorkshopRequest
{
    Research,
    CompleteResearch,
    DrawResearch,
    Produce,
    ChangeCount,
    CompleteProduction,
    DrawOutput,
}

/// <summary>The server's last word about one workshop, and the countdown that follows from it.</summary>
public sealed class WorkshopRecord(int buildingId, List<int> unlockIds, List<int> output)
{
    public int BuildingId { get; } = buildingId;

    /// <summary>The formulas that are researched.</summary>
    public List<int> UnlockIds { get; } = unlockIds;

    /// <summary>A key for each finished unit that waits.</summary>
    public List<int> Output { get; } = output;

    public int ResearchId { get; set; }

    /// <summary>In milliseconds, as <see cref="LeftTime"/>.</summary>
    public long ResearchLeftTime { get; set; }

    /// <summary>The formula in production.</summary>
    public int BuildId { get; set; }

    public long LeftTime { get; set; }

    public int StartTime { get; set; }

    public int EndTime { get; set; }

    public bool IsResearching => ResearchId > 0 && ResearchLeftTime > 0;

    public bool IsProducing => BuildId > 0 && LeftTime > 0;

    public int SecondsLeft => Math.Max(0, EndTime - PlayerInfoModel.Instance.CurrentTimestamp);
}
