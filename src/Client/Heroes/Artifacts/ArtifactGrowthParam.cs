/// <summary>What the windows of an artifact's level-up and of its evolution are opened with.</summary>
public readonly record struct ArtifactGrowthParam(ArtifactData ArtifactData);
