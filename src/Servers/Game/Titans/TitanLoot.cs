/*
 * Grades the hunters of a finished hunt by damage, rolls their loot and grants it. Share expects
 * the titan's status to be settled already, because that chooses between winning and losing drops.
 * The result is stored with the player before it is sent, so somebody who is away can still see it
 * on entering.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What a finished hunt brings to those who have hurt the titan.</summary>
static class TitanLoot
{
    const int ShownHunters = 5;

    /// <summary>From the lowest on. The best is for an even share of the titan's health.</summary>
    static readonly string[] Grades = ["E", "D", "C", "B", "A"];

    public static void Share(Alliance alliance, TitanHuntState hunt)
    {
        if (hunt.Titan is not { } titan || ConfAllianceBoss.Get(titan.sn) is not { } row)
            return;
        var isWon = titan.status == (int)TitanState.Defeated;
        int[] drops = isWon
            ? [row.winDrop1, row.winDrop2, row.winDrop3, row.winDrop4, row.winDrop5]
            : [row.loseDrop1, row.loseDrop2, row.loseDrop3, row.loseDrop4];
        // Each mark reached adds one roll of the lowest drop: marks of 5, 10 and 20 with 12
        // harpoons used give two.
        var harpoonMarks = titan.harpoonNumConfig.Count(mark => titan.harpoonAttackNum >= mark);
        var hunters = hunt.Hunters();
        // Wardens and those who have left the alliance get nothing, but still count among the
        // hunters in the grading.
        foreach (var hunter in hunters.Where(hunter => alliance.Member(hunter.humanId) != null && !Population.Has(hunter.humanId)))
        {
            // With 1000 health and 4 hunters, 250 damage gives 4 * 250 * 4 / 1000 = 4, an A, and
            // 125 gives 2, a C. An escape has only four drops, so B is the best there. The long
            // factor keeps the product from overflowing an int.
            var grade = (int)Math.Min(drops.Length - 1, (Grades.Length - 1L) * hunter.damage * hunters.Count / TitanLadder.HealthOf(row));
            var loot = Rewards.Roll(drops[grade]);
            for (var i = 0; i < harpoonMarks; i++)
                loot.Join(Rewards.Roll(drops[0]));

            var player = alliance.World.Player(hunter.humanId);
            if (isWon)
            {
                loot.Join(Rewards.Roll(row.specialDrop));
                NoteVictory(player, row);
            }
            Rewards.GrantOrSend(player, loot, RewardSource.TitanHunt);
            var result = player.Get<TitanHunterState>().Result = new SCLeagueBossResultMsg
            {
                bossId = titan.sn,
                bossHp = titan.hp,
                status = titan.status,
                reason = isWon ? TitanEnd.Slain : 0,
                scoreRank = Grades[grade],
                reducedLevel = row.star + harpoonMarks,
                damage = hunt.Damage,
                players = [.. hunters.Take(ShownHunters)],
                drops = loot,
                harpoonAttackNum = titan.harpoonAttackNum,
                harpoonNumConfig = titan.harpoonNumConfig,
            };
            alliance.World.Listener(player.Id)?.Send(result);
        }
    }

    static void NoteVictory(Player player, ConfAllianceBoss titan)
    {
        var record = player.Get<HistoryState>().Record;
        record.titansDefeated++;
        record.strongestTitansDefeated = Math.Max(record.strongestTitansDefeated, titan.star);
    }
}
