/// <summary>The windows, texts and tutorial steps in which forge, furnace and camp differ.</summary>
public sealed record WorkshopKind
{
    public required int Window { get; init; }

    public required int ConsumeWindow { get; init; }

    public required int ResearchDoneWindow { get; init; }

    /// <summary>Tells why the batch can't grow.</summary>
    public required int LimitWindow { get; init; }

    public required WorkshopTexts Texts { get; init; }

    /// <summary>The tutorial's steps at the buttons that begin a batch, confirm it and finish it for free.</summary>
    public required (int Produce, int Confirm, int Free) Steps { get; init; }

    public sealed record WorkshopTexts(
        [TextKey] string Verb,
        [TextKey] string Batch,
        [TextKey] string UnitTime,
        [TextKey] string WhyResearch,
        [TextKey] string StopTitle,
        [TextKey] string StopQuestion
    );
}
