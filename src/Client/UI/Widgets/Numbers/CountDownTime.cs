using System.Globalization;

/// <summary>Counts the last seconds with a number that pulses; the last three are larger.</summary>
public class CountDownTime : Component
{
    const int LastSeconds = 3;

    static readonly Vector3 pulse = new(1.5f);
    static readonly Vector3 lastPulse = new(3, 3, 1);

    public Text? cdText;

    /// <summary>Seconds left.</summary>
    public int times = 60;

    /// <summary>Size between two pulses, and that of the last seconds.</summary>
    public Vector3 normalFont = Vector3.One;
    public Vector3 bigFont = new(1.8f);
    public float scaleTime = 0.3f;
    public float intervalTime = 0.4f;

    public void SetTime(int time)
    {
        times = time;
        Show();
    }

    protected override void OnEnable()
    {
        CallLater(Tick, 1, 1);
        Tick();
    }

    protected override void OnDisable() => CancelCalls();

    /// <summary>Another second begins. After the last one the object is switched off.</summary>
    protected virtual void Tick()
    {
        Show();
        if (times <= LastSeconds)
            Pulse(bigFont, lastPulse, bigFont);
        else
            Pulse(Vector3.One, pulse, normalFont);
        if (--times >= 0)
            return;
        Enabled = false;
        SceneObject.SetActive(false);
    }

    void Show() => cdText!.Content = times.ToString(CultureInfo.InvariantCulture);

    void Pulse(Vector3 from, Vector3 peak, Vector3 to)
    {
        var text = cdText!.Transform;
        Tween.StopOf(this);
        text.LocalScale = from;
        Tween.Sequence(this).Append(ScaleTo(peak)).AppendPause(intervalTime).Append(ScaleTo(to));

        Tween ScaleTo(Vector3 scale) => Tween.To(() => text.LocalScale, s => text.LocalScale = s, scale, scaleTime);
    }
}
