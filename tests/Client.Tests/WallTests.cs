/// <summary>Who may know whom inside the client. Constants leave no trace in it, so they don't count.</summary>
public sealed class WallTests
{
    static readonly string[] foundation = ["Core", "Config", "Assets", "Net", "UI"];

    /// <summary>The game's sums, the patch runtime, the classes of tables, and what the compiler adds.</summary>
    static readonly string[] everybodys = ["../Rules", "Hotfix", "obj", ""];

    static readonly string[] battleRules = ["Battle/Core", "Battle/Board"];

    /// <summary>A battle waits on its own scheduler only.</summary>
    static readonly string[] timers = ["../Engine", "Core/Scene", "UI/Framework/Clocks"];

    /// <summary>Which classes still name what they shouldn't. The list may only get shorter.</summary>
    static readonly Dictionary<string, string> exceptions = new()
    {
        // This table gives each battle its rules.
        ["BattleRules"] = "BattleKinds",
        // The patch's lessons wait for the player's moves.
        ["Calculate4"] = "GuideManager",
        // The team of a battle without servers stands in the player's editor.
        ["BattleTeamModel"] = "EditTeamNewModel",
        // It sums up what a hero's talents raise.
        ["BattleHuman"] = "TalentModel",
        // It moves its scheduler on with every frame, and waits at its end until its record is on the disk.
        ["BattleManager"] = "BattleBackup Clock RunTimer",
    };

    [Fact]
    public void What_features_stand_on_names_none_of_them_and_the_rules_of_battles_name_no_view_and_no_timer()
    {
        var listed = exceptions.SelectMany(static line => line.Value.Split(' '), static (line, used) => (line.Key, used)).ToHashSet();
        var found = NamedClasses
            .Read()
            .Where(static pair => !MayName(pair.Of, pair.Used))
            .ToLookup(static pair => (pair.Of.Class, pair.Used.Class));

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

    static bool MayName(NamedClasses.Place of, NamedClasses.Place used)
    {
        if (IsIn(used, everybodys) || used.Class == nameof(Orvex.Engine.LogHub))
            return true;
        if (IsIn(of, battleRules))
            return IsIn(used, battleRules) || (IsIn(used, foundation) && !IsIn(used, timers));
        return !IsIn(of, foundation) || IsIn(used, [.. foundation, "../Engine"]);
    }

    static bool IsIn(NamedClasses.Place place, string[] folders) =>
        folders.Any(folder => place.Folder == folder || place.Folder.StartsWith(folder + "/", StringComparison.Ordinal));
}
