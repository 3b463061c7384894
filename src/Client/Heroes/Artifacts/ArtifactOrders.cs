/// <summary>The orders of lists of artifacts.</summary>
public static class ArtifactOrders
{
    /// <summary>Those that stand in a team come first.</summary>
    public static List<ArtifactData> Sort(IEnumerable<ArtifactData> artifacts, ArtifactSortType order)
    {
        // The first key, which the later ones never override; they only settle ties within the
        // same TeamSort value.
        var byTeam = artifacts.OrderBy(ArtifactData.TeamSort);
        // Sorting happens as the new list is filled; the sequence passed in keeps its order.
        return
        [
            .. order switch
            {
                ArtifactSortType.Element => byTeam.ThenBy(Element).ThenByDescending(Power).ThenBy(Name),
                ArtifactSortType.Name => byTeam.ThenBy(Name).ThenByDescending(Power),
                _ => byTeam.ThenByDescending(Power).ThenBy(Element).ThenBy(Name),
            },
        ];
    }

    /// <summary>Those of the kind come first, the cheapest at their head.</summary>
    public static List<ArtifactData> ForEvolution(IEnumerable<ArtifactData> artifacts, int sn) =>
        [
            .. artifacts
                .OrderByDescending(artifact => artifact.Sn == sn)
                .ThenByDescending(static artifact => artifact.Sn)
                .ThenBy(static artifact => artifact.Rank)
                .ThenBy(static artifact => artifact.Level)
                .ThenBy(static artifact => artifact.Locked),
        ];

    static int Power(ArtifactData artifact) => artifact.Power;

    /// <summary>
    /// One without a table row counts as element 0, and so stands before those with a higher
    /// number.
    /// </summary>
    static int Element(ArtifactData artifact) => artifact.ConfArtifacts?.relation ?? 0;

    /// <summary>
    /// Strings are compared by the rules of the current culture, so the order by name can differ
    /// between languages.
    /// </summary>
    static string Name(ArtifactData artifact) => artifact.Name;
}
