/// <summary>Celebrates an artifact's level-up or evolution. The result that follows should be a <see cref="GrowthResultWindow"/>.</summary>
public class Window_ArtifactAnimationScript : CelebrationWindow
{
    /// <param name="ArtifactDatas">Those that were used up.</param>
    public readonly record struct Param(ArtifactData ArtifactData, List<ArtifactData> ArtifactDatas, Action? CallBack);

    SummonTroopColorControl summonTroopColorControl = null!;
    ArtifactPicture ArtifactImage = null!;

    protected override IEnumerable<Sprite?> Tokens => param.ArtifactDatas.Select(static artifact => artifact.SmallIconSprite);

    /// <summary>
    /// The base class asks for this before ShowGrown can report a missing configuration, so null
    /// has to be bearable here and becomes 0.
    /// </summary>
    protected override int Relation => param.ArtifactData.ConfArtifacts?.relation ?? 0;

    protected override Action? CallBack => param.CallBack;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_ArtifactAnimation, param);

    protected override void bindingData()
    {
        base.bindingData();
        // Sits on the same object as the ColorFillControl that the base class binds and stops.
        summonTroopColorControl = Bind<SummonTroopColorControl>("RectPos/PosObj");
        ArtifactImage = Bind<ArtifactPicture>("RectPos/PosObj/Picture");
    }

    protected override bool ShowGrown()
    {
        ArtifactImage.Show(param.ArtifactData);
        // False makes the base class skip the flight and close at once, which still runs the
        // callback.
        return param.ArtifactData.ConfArtifacts != null;
    }

    /// <summary>
    /// The endings "_start", "1" and "2" give clips such as "TroopAscendAnim_start". The show moves
    /// on only through the step passed as then, so it has to reach PlayAnimation.
    /// </summary>
    protected override void PlayClip(string ending, Action then) => summonTroopColorControl.PlayAnimation(then, "TroopAscendAnim" + ending);
}
