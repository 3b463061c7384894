/// <summary>
/// Names an artifact list's order; saved by name, and an unknown name reads back as Power.
/// </summary>
public enum ArtifactSortType
{
    Power = 0,
    Element = 1,
    Name = 2,
}
