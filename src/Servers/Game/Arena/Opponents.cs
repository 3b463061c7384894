namespace Kettlehelm.Servers.Game;

/// <summary>Finds somebody to fight: a player of about the same medals, or a warden.</summary>
static class Opponents
{
    const int Neighbours = 12;
    const double Share = 0.1;
    const int MostLoot = 20_000;

    /// <summary>Wardens bring troops and artifacts that suit them, which a player may lack.</summary>
    const double Handicap = 0.95;

    /// <summary>An outpost bars the road, so its holder is weaker than the player, gear and all. docs/balance.md measures it.</summary>
    const double OutpostHandicap = 0.82;

    /// <summary>With so many medals less somebody is a match that a player wins two times out of three. See docs/balance.md.</summary>
    const int Lead = 220;

    // whatever the medals, no opponent is a walk-over or out of reach
    const double Weakest = 0.8;
    const double Strongest = 1.25;

    /// <summary>Null when there is nobody at all.</summary>
    /// <param name="shunned">Whom the player has met lately, and their allies.</param>
    public static Player? Find(Player player, List<long> shunned)
    {
        var world = player.World;
        var near = world.Database.Read(
            "SELECT id FROM player WHERE id > $3 AND id != $0 AND ABS(medal - $1) < 400 ORDER BY ABS(medal - $1) LIMIT $2",
            static row => row.GetInt64(0),
            player.Id,
            player.Human.medal,
            Neighbours,
            Population.LastId
        );
        // Wardens take the places of the players who are missing in the neighbourhood.
        return near.Concat(Rivals(Population.Of(world), HeroPower.Of(player), player.Human.medal).Select(warden => warden.Id))
            .Except(shunned)
            .Take(Neighbours)
            .Shuffled()
            .Select(world.Player)
            .FirstOrDefault(other => Teams.Show(other, other.Human.defendTeamId).Count > 0);
    }

    /// <summary>The best matches first. They follow the medals, so that fights get harder for whoever wins.</summary>
    public static IEnumerable<Warden> Rivals(IReadOnlyList<Warden> wardens, int power, int medals) =>
        wardens
            .OrderBy(warden => Math.Abs(warden.Power - Math.Clamp(warden.Power, Weakest * power, Strongest * power)))
            .ThenBy(warden => Math.Abs(warden.Medals - (medals - Lead)));

    /// <summary>Those who may raid the player: wardens of their strength, but none of their allies.</summary>
    public static List<Warden> EqualsOf(Player player) =>
        [
            .. Population
                .Near(player.World, Handicap * HeroPower.Of(player))
                .Where(warden => !Alliances.AreAllies(player, warden.Id))
                .Take(Neighbours),
        ];

    public static Player? FindForOutpost(Player player, List<long> shunned) =>
        WardensForOutpost(Population.Of(player.World), HeroPower.WithGear(player))
            .Where(warden => !shunned.Contains(warden.Id))
            .Take(Neighbours)
            .Shuffled()
            .FirstOrDefault()
            is { } holder
            ? player.World.Player(holder.Id)
            : Find(player, shunned);

    /// <summary>The best matches first.</summary>
    public static IEnumerable<Warden> WardensForOutpost(IReadOnlyList<Warden> wardens, int powerWithGear) =>
        wardens.OrderBy(warden => Math.Abs(warden.PowerWithGear - OutpostHandicap * powerWithGear));

    /// <summary>A player with the team that defends them, and what beating them brings.</summary>
    public static DMatchInfo Show(Player player, Player other)
    {
        var human = other.Human;
        var (gain, loss) = Stakes(player.Human.medal, human.medal);
        return other.Portray(
            new DMatchInfo
            {
                isRobort = other.Warden != null,
                id = other.Id,
                globalRank = Rankings.PlaceOf(other),
                heros = Teams.Show(other, human.defendTeamId),
                winMedal = gain,
                lossMedal = loss,
                food = human.food,
                iron = human.iron,
                foodReward = Loot(human.food),
                ironReward = Loot(human.iron),
            }
        );
    }

    /// <summary>The medals that a fight brings or costs, by those of both sides.</summary>
    public static (int Gain, int Loss) Stakes(int own, int theirs)
    {
        var lead = (theirs - own) / 20;
        return (Math.Clamp(30 + lead, 5, 60), Math.Clamp(20 - lead, 5, 40));
    }

    static int Loot(long wealth) => (int)Math.Min(MostLoot, wealth * Share);
}
