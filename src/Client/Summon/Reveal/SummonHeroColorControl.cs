/// <summary>Fills a hero's figure with white.</summary>
public class SummonHeroColorControl : ColorFillControl
{
    Material? material;
    Drawable? figureGraphic;

    protected override bool IsFilled => material != null;

    /// <summary>Takes the figure over, all white.</summary>
    public void InitMaterial(Material? mm, Drawable skele)
    {
        material = mm;
        figureGraphic = skele;
        Show(1, 1);
    }

    public void PlayAnimation(Action? action)
    {
        Play(action, null);
        ColorFillPhase = 0;
    }

    /// <summary>The figure is switched on a frame later, when the clip has put it in its place.</summary>
    public void PlayAnimation(Action? action, string animName)
    {
        Play(action, animName);
        ColorFillPhase = 0;
        material.IfAlive()?.SetFloat(FillPhase, 0);
        EngineUtil.DelayFrameCall(1, this, ShowFigure);
    }

    /// <summary>Gives the figure back in its own colours.</summary>
    public void StopAnimation()
    {
        Show(0, 1);
        material = null;
        if (anim != null)
            anim.Stop();
    }

    protected override void OnLateUpdate()
    {
        if (IsFilled)
            Show(ColorFillPhase, ColorAlpha);
    }

    void ShowFigure()
    {
        if (figureGraphic != null)
            figureGraphic.SceneObject.SetActive(true);
    }

    void Show(float phase, float alpha)
    {
        material.IfAlive()?.SetColor("_FillColor", Color.White);
        material.IfAlive()?.SetFloat(FillPhase, phase);
        if (figureGraphic != null)
            figureGraphic.Color = Color.White.WithAlpha(alpha);
    }
}
