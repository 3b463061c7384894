/// <summary>Lets the picture of its object pulse, to draw the eye to a button.</summary>
public class VP_GuideMainCity_BtnEff : Component
{
    /// <summary>
    /// About 0.204, so close to LastAlpha that the restart of the pulse shows no jump.
    /// </summary>
    const float FirstAlpha = 52 / 255f;
    const float LastAlpha = 0.2f;
    const float FadeSeconds = 0.3f;
    const float BrightSeconds = 1;

    Image? Image_Target;

    public void ShowEff()
    {
        if (Image_Target == null)
            return;
        // Ends a pulse that still runs, so that two never set the colour at once.
        Tween.StopOf(this);
        Image_Target.Color = Color.White.WithAlpha(FirstAlpha);
        // Each round takes 0.3 + 1 + 0.3 = 1.6 seconds and then calls ShowEff again, until
        // OnDisable stops it.
        Tween.Sequence(this).Append(Fade(FirstAlpha, 1)).AppendPause(BrightSeconds).Append(Fade(1, LastAlpha)).OnComplete(ShowEff);
    }

    protected override void OnCreate() => Image_Target = GetComponent<Image>();

    protected override void OnEnable() => ShowEff();

    protected override void OnDisable() => Tween.StopOf(this);

    Tween Fade(float from, float to) => new(FadeSeconds, share => Image_Target!.Color = Color.White.WithAlpha(float.Lerp(from, to, share)));
}
