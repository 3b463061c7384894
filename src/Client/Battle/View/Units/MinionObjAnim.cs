/// <summary>Gives a minion's icon the colour that its clips ask for: it comes out of white, and goes in red.</summary>
public class MinionObjAnim : Component
{
    public ClipPlayer animation = null!;
    public Image BodyImage = null!;
    public MinionObj ParentObj = null!;

    // The clips move these.
    public float ColorFillPhase;
    public float ColorAlpha = 1;

    [NotStored]
    public Color FillColor = Color.White;

    ColourFill? fill;

    public void Init()
    {
        fill ??= new(BodyImage);
        ColorFillPhase = 0;
        ColorAlpha = 1;
        FillColor = Color.White;
    }

    /// <summary>The appearance ends with it.</summary>
    public void Cao() => animation.Play("minionAnim");

    /// <summary>The death ends with it.</summary>
    public void DeadAnimEnd() => ParentObj.DeadAnimEnd();

    protected override void OnLateUpdate()
    {
        fill?.Set(FillColor, ColorFillPhase);
        BodyImage.Color = BodyImage.Color.WithAlpha(ColorAlpha);
    }
}
