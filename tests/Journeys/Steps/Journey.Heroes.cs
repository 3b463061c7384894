namespace Kettlehelm.Journeys;

public abstract partial class Journey
{
    /// <summary>Taps something that only explains itself, and closes its tip again.</summary>
    protected void Explain(string part)
    {
        Tap(part);
        See(Target.Of<TipView>());
        Picture($"tip of {part.Split('/')[^1]}");
        if (!Sees(Target.Of<ReadTip>()))
        {
            CloseTip();
            return;
        }
        Tap(Target.Of<ReadTip>());
        SeeNo(Target.Of<TipView>());
    }

    protected void CloseTip()
    {
        TapAt(new(4, 4));
        SeeNo(Target.Of<TipView>());
    }
}
