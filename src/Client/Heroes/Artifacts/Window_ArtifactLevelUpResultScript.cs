/// <summary>
/// Shows a finished level-up: the preview starts from the artifact's present level and experience,
/// then ShowGained gets the levels won since the former record and the experience worked out from
/// that record and usedUp.
/// </summary>
public class Window_ArtifactLevelUpResultScript : ArtifactResultWindow
{
    LevelPreview level = null!;

    protected override bool CanGrowOn => Needed > 0;

    protected override int GrowthWindow => WindowType.Window_ArtifactLevelUp;

    int Needed => new ArtifactTraining(Artifact, []).NeededNow;

    protected override void bindingData()
    {
        base.bindingData();
        level = Bind<LevelPreview>("Card/Level");
    }

    protected override void initUI()
    {
        base.initUI();
        var (before, _, usedUp) = param;
        level.Begin(Artifact.Level, Artifact.Exp, Needed);
        level.ShowGained(Artifact.Level - before.Level, new ArtifactTraining(before, usedUp).Exp);
    }
}
