namespace Kettlehelm.Journeys;

public abstract partial class Journey
{
    /// <summary>Taps something that only explains itself, and closes its tip again.</summary>
    protected void Explain(string part)
    {
        Tap(part);
        See(Target.Of<TipView>());
        Picture($"tip of {part.Split('/')[^1]}");
        CloseTip();
    }

    protected void CloseTip()
    {
        TapAt(new(4, 4));
        SeeNo(Target.Of<TipView>());
    }

    /// <summary>It waits for nobody: after an interruption what comes next may show already.</summary>
    protected void SkipCelebration(Target next) => Step("skip the celebration", () =>
        {
            if (!FramesUntil(() => Sees("celebration_skip") || Sees(next), Patience))
                throw new JourneyFault("There is no celebration.");
            if (!Sees(next))
                Strike(Key.Escape);
        });
}
