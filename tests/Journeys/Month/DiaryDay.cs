namespace Kettlehelm.Journeys;

/// <summary>What the month's player did on a day, and what they had in its evening.</summary>
sealed class DiaryDay
{
    public const string Head =
        "| Day | Level | Stronghold | Built | Harvests | Team's stars | Team's power | Levels passed | Furthest | Won | Lost "
        + "| Duels won | Mines kept | Events passed | Gems | Food | Iron | Ore spent | Artifacts' power | For the first time |\n"
        + "|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|";

    public int Number { get; init; }

    public int Level { get; set; }

    public int Stronghold { get; set; }

    public int Built { get; set; }

    public int Harvests { get; set; }

    public string Stars { get; set; } = "";

    public int Power { get; set; }

    public int Passed { get; set; }

    /// <summary>The chapter and stage on each map.</summary>
    public string Furthest { get; set; } = "";

    public int Won { get; set; }

    public int Lost { get; set; }

    /// <summary>Against opponents whom the player has looked for in the arena.</summary>
    public int Duels { get; set; }

    public int DuelsWon { get; set; }

    /// <summary>What their opponents offered for a victory, and took for a defeat, in all.</summary>
    public int MedalsOffered { get; set; }

    public int MedalsAtStake { get; set; }

    /// <summary>Raids on a mine where the player dug.</summary>
    public int MineRaids { get; set; }

    public int MinesKept { get; set; }

    public int EventsPassed { get; set; }

    /// <summary>The enemies' power on the hardest level of an event that was won.</summary>
    public int HardestEvent { get; set; }

    public long Gems { get; set; }

    public long Food { get; set; }

    public long Iron { get; set; }

    public long OreSpent { get; set; }

    /// <summary>Of the artifacts in the team; a part of the team's.</summary>
    public int ArtifactPower { get; set; }

    public List<Feature> Firsts { get; init; } = [];

    public string Row() =>
        $"| {Number} | {Level} | {Stronghold} | {Built} | {Harvests} | {Stars} | {Power:N0} | {Passed} | {Furthest} | {Won} | {Lost} "
        + $"| {DuelsWon}/{Duels} | {MinesKept}/{MineRaids} | {EventsPassed} | {Gems:N0} | {Food:N0} | {Iron:N0} "
        + $"| {OreSpent:N0} | {ArtifactPower:N0} | {string.Join(", ", Firsts)} |";
}
