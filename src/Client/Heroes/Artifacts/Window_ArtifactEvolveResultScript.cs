/// <summary>
/// Adds the skill rows to the result of an evolution, with the newly woken one lit, and leads back
/// to evolving while the rank is below the number of skills.
/// </summary>
public class Window_ArtifactEvolveResultScript : ArtifactResultWindow
{
    ArtifactSkillList skills = null!;

    protected override bool CanGrowOn => Artifact.Rank < Artifact.SkillIds.Count;

    protected override int GrowthWindow => WindowType.Window_ArtifactEvolve;

    protected override void bindingData()
    {
        base.bindingData();
        skills = Bind<ArtifactSkillList>("Card/Skills");
    }

    protected override void initUI()
    {
        base.initUI();
        skills.Show(Artifact, ArtifactEvolveSkillItem2Script.AfterEvolution);
    }
}
