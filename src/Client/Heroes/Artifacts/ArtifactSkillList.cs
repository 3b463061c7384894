/// <summary>The rows of an artifact's skills around an evolution.</summary>
public class ArtifactSkillList : Component
{
    /// <inheritdoc cref="ArtifactEvolveSkillItem2Script.SetData"/>
    public void Show(ArtifactData artifact, int type)
    {
        foreach (var (index, row) in Transform.Children.Index())
            row.GetComponent<ArtifactEvolveSkillItem2Script>()!
                .SetData(index + 1, type, artifact, artifact.ConfArtifacts, artifact.SkillIds.ElementAtOrDefault(index));
    }
}
