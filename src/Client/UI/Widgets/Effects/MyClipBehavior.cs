/// <summary>Tells once that a told scene has come this far, also when it is skipped at high speed.</summary>
public class MyClipBehavior : TimelineAction
{
    const float SkippingSpeed = 2.5f;

    bool isTold;

    protected override void OnEnter() => Tell();

    protected override void OnDisable()
    {
        if (Clock.TimeScale > SkippingSpeed)
            Tell();
        isTold = false;
    }

    void Tell()
    {
        if (!isTold)
            NotificationManager.Instance.Notify(ApplicationCMD.PLAY_TIMELINE_END_EVENT);
        isTold = true;
    }
}
