/// <summary>Keeps a picture of the usual screen's size a little larger than the screen.</summary>
public sealed class CoversScreen : Component
{
    const float Margin = 1.03f;

    protected override void OnEnable()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisable() => Screen.Resized -= Fit;

    void Fit() => Transform.LocalScale = new(LayerManager.Instance.UIAspectRatioInfo.EnlargeMultiple * Margin);
}
