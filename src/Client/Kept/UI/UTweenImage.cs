/// <summary>Fills an image.</summary>
public class UTweenImage : UNumberTweener
{
    public Image? image;

    public UTweenImage()
    {
        from = 1;
        to = 1;
    }

    protected override bool StartsFromBeginning => false;

    public virtual void SetValue(float value)
    {
        // Without an image the value is dropped.
        if (image != null)
            image.FillAmount = value;
    }

    protected override void Set(float value) => SetValue(value);

    protected override void OnCreate()
    {
        // An image that was set beforehand is kept; otherwise the one on this object is taken,
        // ahead of the base's own set-up.
        if (image == null)
            image = GetComponent<Image>();
        base.OnCreate();
        onFinished += ResetToEnd;
    }

    protected override void OnPlayStart() => ResetToBeginning();
}
