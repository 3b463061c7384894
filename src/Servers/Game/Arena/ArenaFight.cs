namespace Kettlehelm.Servers.Game;

/// <summary>A fight in the arena that has ended, and what it leaves in the notes of both sides.</summary>
/// <param name="Terms">The defender as offered to the attacker.</param>
/// <param name="Loot">What the attacker has taken.</param>
sealed record ArenaFight(Player Attacker, DMatchInfo Terms, bool IsRevenge, bool IsWon, DDropInfo Loot, long Time)
{
    /// <returns>The medals that the attacker has won or lost.</returns>
    public int SettleAttacker()
    {
        var medals = IsWon ? Terms.winMedal : -Math.Min(Terms.lossMedal, Attacker.Human.medal);
        Attacker.Human.medal += medals;
        var note = NoteOn(Attacker.World.Player(Terms.id), medals, gain: 1);
        note.isAttacker = true;
        note.isWin = IsWon;
        ArenaState.Note(Attacker, note);
        return medals;
    }

    /// <summary>What was offered, as far as it is still there.</summary>
    public static DDropInfo LootOf(Player defender, DMatchInfo offer) =>
        new() { food = (int)Math.Min(offer.foodReward, defender.Human.food), iron = (int)Math.Min(offer.ironReward, defender.Human.iron) };

    /// <summary>Only a raid that the defender has lost can be avenged, or two players could go on for ever.</summary>
    public void SettleDefender()
    {
        var defender = Attacker.World.Player(Terms.id);
        var human = defender.Human;
        var medals = IsWon ? -Math.Min(Terms.lossMedal, human.medal) : Terms.lossMedal;
        human.medal += medals;
        human.food = Math.Max(0, human.food - Loot.food);
        human.iron = Math.Max(0, human.iron - Loot.iron);
        if (defender.Warden != null)
            return;
        var record = defender.Get<HistoryState>().Record;
        record.highestTrophies = Math.Max(record.highestTrophies, human.medal);
        var note = NoteOn(Attacker, medals, gain: -1);
        note.isWin = !IsWon;
        note.revengeAmount = IsWon && !IsRevenge ? 1 : 0;
        ArenaState.Note(defender, note);
    }

    DBattleLog NoteOn(Player other, int medals, int gain) =>
        new()
        {
            type = IsRevenge ? ArenaReport.Revenge : ArenaReport.Raid,
            createTime = Time,
            targetId = other.Id,
            targetName = other.Human.name,
            imageId = other.Human.imageId,
            avatarInfo = other.Human.avatarInfo,
            targetMedal = other.Human.medal,
            isRobot = other.Warden != null,
            medalChange = medals,
            foodChange = gain * Loot.food,
            ironChange = gain * Loot.iron,
        };
}
