namespace Hot_Project;

/// <summary>A box with a button explains something; a hole shows what it speaks of, if there is such a thing.</summary>
sealed class TextStep(ConfGuideClient row) : TargetStep(row)
{
    /// <summary>The window or the move that it speaks of is seen first.</summary>
    const float Delay = 0.5f;

    /// <summary>Below the middle, so that the enemies and the heads of windows stay in sight.</summary>
    const float FreePlace = -260;

    protected override IEnumerable<Until> Script()
    {
        yield return Pause(Delay);
        if (!Row.isNotHole && (TargetRow != null || Manager.Contains(Row.sn)))
        {
            foreach (var wait in Find())
                yield return wait;
        }
        if (IsShown)
            CutHole(letsThrough: false);
        Mask.SetText2(Words, WordsPlace ?? (IsShown ? GuideOverlay.TextPlace() : FreePlace), isBlack: Row.blaskMask == 1);
        WhileRunning.EachFrame(Mask.UpdatePos);
        Listens = true;
        yield return Told;
    }
}
