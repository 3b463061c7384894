namespace Kettlehelm.Servers.Game;

/// <summary>
/// A made-up player. Who they are follows from their row among the default names; they are saved like a player without an account, so
/// that everything which knows players knows them.
/// </summary>
/// <param name="might">From 0 for a beginner to 1 for the strongest of all.</param>
sealed class Warden(long id, string name, double might)
{
    const int LowestLevel = 3;
    const int HighestLevel = 65;

    /// <summary>The best of them lie so far above the beginning of the last league.</summary>
    const double TopMedals = 1.35;

    const int DailySway = 40;

    /// <summary>The most eager gets on like a player who comes every day: in so many days by two thirds of what is left.</summary>
    const double LongRoad = 60;

    int? power;
    int? powerWithGear;

    public long Id => id;

    public string Name => name;

    public double Might => might;

    public int Level => LowestLevel + (int)((HighestLevel - LowestLevel) * might);

    /// <summary>Medals, but for the luck of the day.</summary>
    public double Medals { get; } = TopMedals * (ConfRaidRank.array.LastOrDefault()?.min ?? 0) * Math.Pow(might, 0.8);

    public int Power => power ??= HeroPower.Of(WardenTeams.Of(this));

    public int PowerWithGear => powerWithGear ??= HeroPower.WithGear(WardenTeams.Of(this));

    /// <summary>The same person after so many days. Few are eager, and most take it easy.</summary>
    public Warden After(int days)
    {
        var zeal = Presence.IsActive(id) ? Math.Pow(Fate.Of("zeal", id), 4) : 0;
        return new(id, name, 1 - (1 - might) * Math.Exp(-zeal * days / LongRoad));
    }

    /// <summary>Writes the warden into a player's record, as of that day. What fights have won or cost them is forgotten.</summary>
    public void Describe(DHuman human, long day)
    {
        human.id = id;
        human.name = name;
        human.level = Level;
        human.medal = (int)Math.Abs(Medals + DailySway * (2 * Fate.Of("medals", id, day) - 1));
        human.imageId = Wears(AvatarKind.Portrait);
        human.avatarInfo =
            (long)Wears(AvatarKind.Background) << 32 | (Fate.Of("has a pin", id) < might ? (long)Wears(AvatarKind.Pin) << 48 : 0);
        human.food = (long)(1000 * (Level + 2) * (0.6 + 0.8 * Fate.Of("food", id, day)));
        human.iron = (long)(750 * (Level + 2) * (0.6 + 0.8 * Fate.Of("iron", id, day)));
    }

    /// <summary>What must be bought or won is worn only by those who have come some way.</summary>
    int Wears(AvatarKind part) =>
        Fate.Pick(
            ConfHeadPhoto.array.FindAll(row => row.type == (int)part && (row.ownType == AvatarRules.Everybodys || might > 0.2)),
            "avatar",
            id,
            (int)part
        )?.sn
        ?? 0;
}
