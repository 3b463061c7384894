namespace Kettlehelm.Servers.Game;

/// <summary>Finds somebody to fight: a player of about the same medals, or a warden of about the same strength.</summary>
static class Opponents
{
    const int Neighbours = 12;
    const double Share = 0.1;
    const int MostLoot = 20_000;

    /// <summary>Wardens bring troops and artifacts that suit them, which a player may lack.</summary>
    const double Handicap = 0.95;

    /// <summary>An outpost bars the road, so its holder is weaker than the player, gear and all. docs/balance.md measures it.</summary>
    const double OutpostHandicap = 0.85;

    /// <summary>Null when there is nobody at all.</summary>
    /// <param name="shunned">The opponent whom the player has just sent away.</param>
    public static Player? Find(Player player, long shunned)
    {
        var world = player.World;
        var near = world.Database.Read(
            "SELECT id FROM player WHERE id > $4 AND id NOT IN ($0, $1) AND ABS(medal - $2) < 400 ORDER BY ABS(medal - $2) LIMIT $3",
            static row => row.GetInt64(0),
            player.Id,
            shunned,
            player.Human.medal,
            Neighbours,
            Population.LastId
        );
        // Wardens take the places of the players who are missing in the neighbourhood.
        return near.Concat(WardensFor(player).Select(warden => warden.Id).Where(id => id != shunned))
            .Take(Neighbours)
            .Shuffled()
            .Select(world.Player)
            .FirstOrDefault(other => Teams.Show(other, other.Human.defendTeamId).Count > 0);
    }

    public static List<Warden> WardensFor(Player player) => Population.Near(Handicap * HeroPower.Of(player), Neighbours);

    public static Player? FindForOutpost(Player player, long shunned) =>
        WardensForOutpost(HeroPower.WithGear(player)).Where(warden => warden.Id != shunned).Shuffled().FirstOrDefault() is { } holder
            ? player.World.Player(holder.Id)
            : Find(player, shunned);

    public static List<Warden> WardensForOutpost(int powerWithGear) =>
        [.. Population.All.OrderBy(warden => Math.Abs(warden.PowerWithGear - OutpostHandicap * powerWithGear)).Take(Neighbours)];

    /// <summary>A player with the team that defends them, and what beating them brings.</summary>
    public static DMatchInfo Show(Player player, Player other)
    {
        var human = other.Human;
        var lead = (human.medal - player.Human.medal) / 20;
        return other.Portray(
            new DMatchInfo
            {
                isRobort = other.Warden != null,
                id = other.Id,
                globalRank = Rankings.PlaceOf(other),
                heros = Teams.Show(other, human.defendTeamId),
                winMedal = Math.Clamp(30 + lead, 5, 60),
                lossMedal = Math.Clamp(20 - lead, 5, 40),
                food = human.food,
                iron = human.iron,
                foodReward = Loot(human.food),
                ironReward = Loot(human.iron),
            }
        );
    }

    static int Loot(long wealth) => (int)Math.Min(MostLoot, wealth * Share);
}
