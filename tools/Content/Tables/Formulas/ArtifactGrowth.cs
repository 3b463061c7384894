/*
 * Fills in the derived columns of each artifact, then builds the tables of level and rank costs
 * from formulas. Both halves share HighestLevel and Ranks, so the limits written on an artifact
 * match the cost rows made for its stars. Stars and power come from HeroGrowth.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>How artifacts grow with levels and ranks, and what that costs.</summary>
public sealed class ArtifactGrowth : IFormula
{
    const int Ranks = 4;

    /// <summary>By stars.</summary>
    static readonly int[] HighestLevel = [0, 10, 20, 30, 40, 50];

    public void Fill(TableSet tables)
    {
        foreach (var artifact in tables["Artifacts"].Rows)
            FillArtifact(artifact);
        // Begins at 1, because entry 0 only fills the place of zero stars.
        for (var star = 1; star < HighestLevel.Length; star++)
        {
            for (var level = 1; level <= HighestLevel[star]; level++)
            {
                // Star 3 at level 12 is row 312. Levels must stay below 100, or they would run
                // into the next star's rows.
                var row = tables["ArtifactsUpLevel"].Add(star * 100 + level);
                row["star"] = star;
                row["level"] = level;
                // Star 2 at level 5 needs 80 + 50 = 130. The highest level leads nowhere and so
                // needs 0.
                row["upgradeExp"] = level == HighestLevel[star] ? 0 : 40 * star + level * level * star;
                row["cardIron"] = 10 * star * star;
                row["supplyExp"] = 50 * star * star + 5 * star * level;
                row["supplyExp2"] = 250 * star * star;
                row["colorAdd"] = 20;
            }
            for (var rank = 1; rank <= Ranks; rank++)
            {
                var row = tables["ArtifactsEvolve"].Add(star * 100 + rank);
                row["star"] = star;
                row["evolve"] = rank;
                // Whole division gives 1, 1, 2, 2 for the four ranks.
                row["artifactsCost"] = (rank + 1) / 2;
                row["needAetherOres"] = 50 * star * star * rank;
            }
        }
    }

    static void FillArtifact(Row artifact)
    {
        var isLesson = artifact.Int("exp") == 1;
        artifact["name"] = $"artifact_name_{artifact.Key}";
        artifact["artifactTitle"] = $"artifact_text_{artifact.Key}";
        artifact["icon"] = artifact["smallIcon"] = artifact["itemIcon"];
        artifact["level"] = 1;
        artifact["maxLevel"] = isLesson ? 1 : HighestLevel[HeroGrowth.Stars(artifact)];
        artifact["maxEvolve"] = isLesson ? 0 : Ranks;
        artifact["use"] = isLesson ? 0 : 1;
        // Must be set before the gains below, which read it back.
        artifact["power"] = HeroGrowth.Power(artifact);
        artifact["powerUpEvolve"] = artifact.Int("power") * 0.1f;
        // Each gain is a share of the starting value: 100 atk gives 4 a level, 200 hp gives 3.
        foreach (var (gain, value) in new[] { ("atkUpLv", "atk"), ("defUpLv", "defence"), ("hpUpLv", "hp"), ("powerUpLv", "power") })
            artifact[gain] = artifact.Int(value) * (value == "hp" ? 0.015f : 0.04f);
        foreach (var scale in new[] { "cardSize", "summonListCardSize", "summonCardSize" })
            artifact[scale] = 1f;
    }
}
