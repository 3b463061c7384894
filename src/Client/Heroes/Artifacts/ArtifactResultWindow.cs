/// <summary>What a level-up or an evolution has made of an artifact. OK leads back to more of the same, while there is more.</summary>
public abstract class ArtifactResultWindow : GrowthResultWindow
{
    public readonly record struct Param(ArtifactData OldArtifactData, ArtifactData CurArtifactData, List<ArtifactData> UsedUp);

    ArtifactPicture picture = null!;
    ArtifactGains gains = null!;

    protected Param param => DataAs<Param>();

    protected ArtifactData Artifact => param.CurArtifactData;

    protected abstract bool CanGrowOn { get; }

    protected abstract int GrowthWindow { get; }

    protected override void bindingData()
    {
        base.bindingData();
        picture = Bind<ArtifactPicture>("Stage/Image_Artifact");
        gains = Bind<ArtifactGains>("Card/Gains");
    }

    protected override void initUI()
    {
        ElementPart.Paint(ViewRoot!, Artifact.ConfArtifacts!.relation);
        picture.Show(Artifact);
        gains.Show(param.OldArtifactData, Artifact);
    }

    protected override void GoOn()
    {
        if (CanGrowOn)
            WindowManager.ShowWindow(GrowthWindow, new ArtifactGrowthParam(Artifact));
        else
            Window_ArtifactInfoScript.OpenForGrowth(Artifact);
    }
}
