/// <summary>Who may know whom inside the client. Constants leave no trace in it, so they don't count.</summary>
public sealed class WallTests
{
    static readonly string[] foundation = ["Core", "Config", "Assets", "Net", "UI"];

    /// <summary>The game's sums, the patch runtime, the classes of tables, and what the compiler adds.</summary>
    static readonly string[] everybodys = ["../Rules", "Hotfix", "obj", ""];
    static readonly string[] battleRules = ["Battle/Core", "Battle/Board"];

    /// <summary>Who still names what he shouldn't. The list may only get shorter.</summary>
    static readonly Dictionary<string, string> exceptions = new()
    {
        // This table gives each battle its rules.
        ["BattleStart"] = "BattleKinds",
        ["CurrentBattle"] = "BattleKinds",
        ["LevelSkills"] = "BattleKinds",
        ["Match3Manager"] = "BattleKinds",
        // The patch's lessons wait for the player's moves.
        ["Calculate4"] = "GuideManager",
        // The team of a battle without servers stands in the player's editor.
        ["BattleTeamModel"] = "EditTeamNewModel HeroData TroopData",
        ["BattleSHero"] = "HeroData TroopData",
        ["BattleHuman"] = "TalentModel",
        ["BattleManager"] = "BattleBackup",
    };

    [Fact]
    public void The_foundation_names_no_feature_and_the_rules_of_battles_name_only_the_foundation()
    {
        var listed = exceptions.SelectMany(static line => line.Value.Split(' '), static (line, used) => (line.Key, used)).ToHashSet();
        var found = NamedClasses.Read().Where(static pair => !MayName(pair.Of.Folder, pair.Used.Folder)).ToLookup(Classes);

        var faults = found
            .Where(pair => !listed.Contains(pair.Key))
            .Select(static pair => pair.First())
            .Select(static pair => $"{pair.Of} names {pair.Used}: let it raise an event or be told, or move what it needs down.")
            .Concat(
                listed.Where(pair => !found.Contains(pair)).Select(static pair => $"{pair} is an exception no more: take it off the list.")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static bool MayName(string folder, string used) =>
        IsIn(used, [.. foundation, .. everybodys]) || (IsIn(folder, battleRules) ? IsIn(used, battleRules) : !IsIn(folder, foundation));

    static bool IsIn(string folder, string[] parents) =>
        parents.Any(parent => folder == parent || folder.StartsWith(parent + "/", StringComparison.Ordinal));

    static (string, string) Classes((NamedClasses.Place Of, NamedClasses.Place Used) pair) => (pair.Of.Class, pair.Used.Class);
}
