/*
 * Checks each row of SummonGroups against the tables its columns lead to, and asks for the sprites
 * it shows. Run turns every sentence that FaultsOf yields into a problem on that row, so one pool
 * can be reported several times. The column mutex holds the kind, which decides whether the keys
 * mean heroes or artifacts and which groups, counts and prices are needed.
 */
namespace Kettlehelm.Content.Tables.Checks;

/// <summary>What a pool's windows rely on. What its columns name depends on its kind, so the list of links can't say it.</summary>
public static class SummonCheck
{
    const int Free = 1;
    const int Troops = 2;
    const int Heroes = 3;
    const int Atlan = 5;
    const int Artifacts = 6;
    const int Tavern = 7;

    public static void Run(ContentBuild build, TableSet tables)
    {
        foreach (var pool in tables["SummonGroups"].Rows)
        {
            foreach (var fault in FaultsOf(pool, tables))
                build.Problems.Add(pool.Wrong(fault));
            // Empty names are skipped, as a pool may do without either picture.
            foreach (var name in new[] { pool.Text("cardBg"), pool.Text("bgImage") }.Where(name => name != ""))
                build.Names.Ask(NameKind.Sprite, $"{SetOf(name)}/{name}", pool.File, pool.Line);
        }
    }

    /// <summary>
    /// The last three characters must read as a number, and leading zeros are lost: a name ending
    /// in _event_012 belongs to SummonMonthAddEvent_12. Anything else falls back to Summon.
    /// </summary>
    static string SetOf(string background) =>
        background.Contains("_event_") && int.TryParse(background[^3..], out var number) ? $"SummonMonthAddEvent_{number}" : "Summon";

    static IEnumerable<string> FaultsOf(Row pool, TableSet tables)
    {
        var kind = pool.Int("mutex");
        var others = pool.Ints("otherFeatureHeroId");
        var prizes = kind == Artifacts ? "Artifacts" : "Hero";
        // Zeros may stand in these columns for nobody, so both checks below look at positive keys
        // only.
        int[] named = [.. pool.Ints("featureHeroId"), .. others, .. pool.Ints("hideHeroId"), pool.Int("recommendHero")];
        foreach (var key in named.Where(key => key > 0 && tables[prizes].Find(key) == null))
            yield return $"it names {prizes} {key}, which doesn't exist";
        var given =
            kind == Artifacts
                ? Prizes("DropArtifactGroups", "artifactGroupId", "DropArtifacts", "artifactId")
                : Prizes("DropGroups", "groupId", "DropHeros", "heroId");
        // Hidden heroes must exist but needn't be among the prizes. Except also removes repeats,
        // so a key named twice is reported once here.
        foreach (var key in named.Where(key => key > 0).Except(given).Except(pool.Ints("hideHeroId")))
            yield return $"it shows {prizes} {key}, which it never gives";
        if (kind is not (Troops or Artifacts) && Lacks("DropGroups", "groupId"))
            yield return "its group of heroes has no rows";
        if (kind is Free or Troops && Lacks("DropTroopGroups", "troopGroupId"))
            yield return "its group of troops has no rows";
        if (kind == Artifacts && Lacks("DropArtifactGroups", "artifactGroupId"))
            yield return "its group of artifacts has no rows";
        if (kind > Heroes && kind != Artifacts && pool.Ints("featureHeroId").Length == 0)
            yield return "its carousel needs a featured hero to begin at";
        // Kinds other than these two need none, and a length is never below 0, so they pass.
        if (
            pool.Text("atlantisTitleBg") != ""
            && others.Length
                < (
                    kind == Atlan ? 2
                    : kind == Tavern ? 1
                    : 0
                )
        )
            yield return "its title card needs more heroes in otherFeatureHeroId";
        if (pool.Int("diamondCost") <= 0 || pool.Int("diamond10Cost") <= 0)
            yield return "one pull and ten need a price";
        if (kind >= Atlan && kind != Artifacts && (pool.Int("tokenSn") <= 0 || pool.Int("diamond30Cost") <= 0))
            yield return "its window needs a token, and a price for thirty pulls";
        if (pool.Text("startTime") != "" && !RuleCheck.RecursAfterItsEnd(pool))
            yield return "startTime must read like 2/7, and endTime be a later day, at most a whole cycle after it";

        // Follows the pool's group to its types, and each type to its prizes. The two tables are
        // joined by typeId.
        int[] Prizes(string types, string sort, string prizes, string prize) =>
            [
                .. from type in tables[types].Rows
                where type.Int("groupId") == pool.Int(sort)
                from row in tables[prizes].Rows
                where row.Int("typeId") == type.Int("typeId")
                select row.Int(prize),
            ];

        // An empty table lacks every group too, since All holds when there are no rows.
        bool Lacks(string table, string group) => tables[table].Rows.All(row => row.Int("groupId") != pool.Int(group));
    }
}
