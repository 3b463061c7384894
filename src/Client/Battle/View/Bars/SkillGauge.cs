/// <summary>The gauge of a skill that no fighter casts. A tap tells what the skill does.</summary>
public abstract class SkillGauge : Component
{
    /// <summary>The steps use only this much of the track, so that a full gauge is plain to see.</summary>
    protected const float Steps = 216 / 285f;

    const float SlideSeconds = 1;

    public GameButton Gauge = null!;
    public Image SliderValueImg = null!;
    public Image SliderValueBlackImg = null!;

    /// <summary>Pulses while the skill is due.</summary>
    public SceneObject SliderValueImgAnim = null!;
    public GaugeTip SkillTip = null!;

    protected void SetBoth(float share)
    {
        Tween.StopOf(this);
        FighterBar.SetShare(SliderValueImg, share);
        FighterBar.SetShare(SliderValueBlackImg, share);
    }

    protected Tween Slide(Image bar, float share)
    {
        var from = FighterBar.ShareOf(bar);
        return new Tween(SlideSeconds, t => FighterBar.SetShare(bar, float.Lerp(from, share, t)), this);
    }
}
