namespace Hot_Project;

/// <summary>Hands the first tutorial's gains to the server. Until it has said yes, the tutorial isn't over.</summary>
sealed class CompletionStep(ConfGuideClient row) : Step(row)
{
    public SCComleteNewGuide? Answer { get; set; }

    protected override IEnumerable<Until> Script()
    {
        TipManager.WaitTips();
        WhileRunning.AtEnd(TipManager.HideWaitTips);
        GuideDataManager.Instance.OnCompleteForceGuide();
        yield return new(() => Answer != null || HasWaited(Patience), "the server answers", Ever);
        if (Answer is { result: true })
            yield break;

        // The next login comes back to the farewell.
        NetConnectManager.Instance.UnConnectTip();
        yield return Told;
    }
}
