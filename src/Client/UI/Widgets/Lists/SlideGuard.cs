/// <summary>
/// For rows that go when their reward is collected: the next one slides under the resting pointer. A tap that comes before anybody has
/// seen that was meant for one more reward.
/// </summary>
public sealed class SlideGuard
{
    const double SecondsToSee = 0.7;

    Vector2 pointer;
    double slidAt = double.NegativeInfinity;

    /// <summary>The pointer still rests where the row has slid under it a moment ago.</summary>
    public bool IsUnseen =>
        Clock.RealTime - slidAt < SecondsToSee && Vector2.Distance(PointerInput.Position, pointer) < PointerInput.DoubleTapDistance;

    public void NoteSlide() => (pointer, slidAt) = (PointerInput.Position, Clock.RealTime);
}
