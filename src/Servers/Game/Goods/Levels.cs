namespace Kettlehelm.Servers.Game;

/// <summary>The player's own level.</summary>
static class Levels
{
    /// <summary>Adds experience; each level left behind gives its gift and its energy.</summary>
    public static void AddExperience(Player player, int amount)
    {
        var human = player.Human;
        human.exp += amount;
        while (ConfHuman.Get(human.level) is { exp: > 0 } row && human.exp >= row.exp && ConfHuman.Get(human.level + 1) != null)
        {
            human.exp -= row.exp;
            human.level++;
            human.diamond += row.sendGem;
            foreach (var energy in (string[])[TokenType.PveEnergy, TokenType.RaidEnergy, TokenType.BossEnergy])
                Energies.Fill(player, energy);
            player.Get<ItemState>().Add(row.sendTokenId, row.sendTokenNum);
        }
    }
}
