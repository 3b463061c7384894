namespace Kettlehelm.Servers.Game;

/// <summary>Finds somebody to fight: a player of about the same medals, or a warden whom the arena makes up.</summary>
static class Opponents
{
    const int Neighbours = 12;
    const int Places = 5;
    const double Share = 0.1;
    const int MostLoot = 20_000;

    /// <param name="shunned">The opponent whom the player has just sent away.</param>
    public static DMatchInfo Find(Player player, long shunned)
    {
        var near = player.World.Database.Read(
            "SELECT id FROM player WHERE id NOT IN ($0, $1) AND ABS(medal - $2) < 400 ORDER BY ABS(medal - $2) LIMIT $3",
            static row => row.GetInt64(0),
            player.Id,
            shunned,
            player.Human.medal,
            Neighbours
        );
        // as many made-up wardens as players are missing in the neighbourhood
        var choice = Dice.Between(0, Neighbours - 1);
        return choice < near.Count && Show(player, player.World.Player(near[choice])) is { heros.Count: > 0 } other
            ? other
            : MakeUp(player);
    }

    /// <summary>A player with the team that defends him, and what beating him brings.</summary>
    public static DMatchInfo Show(Player player, Player other)
    {
        var human = other.Human;
        var shown = Opponent(player, human.medal, human.food, human.iron);
        shown.id = other.Id;
        shown.name = human.name;
        shown.level = human.level;
        shown.imageId = human.imageId;
        shown.avatarInfo = human.avatarInfo;
        shown.food = human.food;
        shown.iron = human.iron;
        shown.heros.AddRange(Teams.Show(other, human.defendTeamId));
        return shown;
    }

    /// <summary>A warden who is about as strong as the player.</summary>
    public static DMatchInfo MakeUp(Player player)
    {
        var medal = Math.Max(0, player.Human.medal + Dice.Between(-60, 60));
        var wealth = 1000L * (player.Human.level + 2);
        var shown = Opponent(player, medal, wealth * 4, wealth * 3);
        shown.isRobort = true;
        shown.id = -Dice.Between(1, int.MaxValue);
        shown.name = ConfDefaultName.array is [_, ..] names ? names[Dice.Between(0, names.Count - 1)].name : "Warden";
        shown.level = Math.Max(1, player.Human.level + Dice.Between(-2, 2));
        shown.imageId = 201;

        // as strong as the player's own best heroes, or a little weaker
        var own = player.Get<HeroBag>().Records.OrderByDescending(HeroPower.Of).Take(Places).ToList();
        var stars = own.Count == 0 ? 1 : own.Max(hero => ConfHero.Get(hero.confId)?.star ?? 1);
        var kinds = ConfHero
            .array.Where(kind => kind.exp == 0 && kind.star <= stars)
            .OrderBy(_ => Dice.Source.Next())
            .Take(Math.Max(3, own.Count))
            .ToList();
        for (var i = 0; i < kinds.Count; i++)
        {
            var pattern = own.ElementAtOrDefault(i);
            var hero = new DHero
            {
                id = i + 1,
                confId = kinds[i].sn,
                level = Math.Max(1, (pattern?.level ?? 1) - Dice.Between(0, 2)),
                rank = Math.Max(1, kinds[i].title),
                skillLevel = Math.Max(1, (pattern?.skillLevel ?? 1) - 1),
            };
            shown.heros.Add(new DMatchHero { hero = hero, position = i + 1 });
        }
        return shown;
    }

    static DMatchInfo Opponent(Player player, int medal, long food, long iron) =>
        new()
        {
            medal = medal,
            winMedal = Math.Clamp(30 + (medal - player.Human.medal) / 20, 5, 60),
            lossMedal = Math.Clamp(20 - (medal - player.Human.medal) / 20, 5, 40),
            foodReward = Loot(food),
            ironReward = Loot(iron),
        };

    static int Loot(long wealth) => (int)Math.Min(MostLoot, wealth * Share);
}
