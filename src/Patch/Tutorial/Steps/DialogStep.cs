namespace Hot_Project;

/// <summary>Somebody says a line. The first tap shows all of it, the next one goes on.</summary>
sealed class DialogStep(ConfGuideClient row) : Step(row)
{
    protected override bool KeepsDialog => true;

    public override bool HearNext() => Listens && !GuideOverlay.Dialog.FinishTyping();

    protected override IEnumerable<Until> Script()
    {
        GuideOverlay.Dialog.SetDialog(Row);
        WhileRunning.AtEnd(GuideOverlay.Dialog.Clear);
        Listens = true;
        yield return Told;
    }
}
