namespace Hot_Project;

/// <summary>The player watches: the camera moves, a show plays, or the step acts. A time ends it if the game doesn't.</summary>
sealed class AwaitStep : Step
{
    /// <summary>The camera may have arrived before the script begins.</summary>
    public AwaitStep(ConfGuideClient row)
        : base(row) => Listens = true;

    protected override IEnumerable<Until> Script()
    {
        // A target that is a building is no hole: the search takes the camera there.
        if (Row.guideTargetId > 0)
            GuideOverlay.Finder.FindT(Row.guideTargetId, null);
        yield return Row.transparentCoverTime > 0 ? Pause(Row.transparentCoverTime) : new(static () => false, "the game goes on");
    }
}
