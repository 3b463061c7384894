/// <summary>Brings a picker in over its editor and out again: its bar from above, its list from below, and the rest fades.</summary>
public class PickerSlide : Component
{
    const float Seconds = 0.25f;

    public Transform top = null!;
    public Transform bottom = null!;
    public CanvasGroup middle = null!;
    public CanvasGroup whole = null!;

    float shown;
    bool fades;

    /// <param name="fades">Off when nothing lies behind that should be seen.</param>
    public void In(bool fades, Action then)
    {
        this.fades = fades;
        whole.BlocksHits = true;
        Place(0);
        Move(1, then);
    }

    /// <summary>The editor takes the taps from now on.</summary>
    public void Out(Action then)
    {
        fades = true;
        whole.BlocksHits = false;
        Move(0, then);
    }

    protected override void OnDisable() => Tween.StopOf(this);

    void Move(float end, Action then)
    {
        Tween.StopOf(this);
        Tween.To(() => shown, Place, end, Seconds, this).SetEase(Ease.OutCubic).SetUnscaled().OnComplete(then);
    }

    void Place(float share)
    {
        shown = share;
        top.AnchoredPosition = new(0, (1 - share) * top.Size.Y);
        bottom.AnchoredPosition = new(0, (share - 1) * bottom.Size.Y);
        middle.Alpha = fades ? share : 1;
    }
}
