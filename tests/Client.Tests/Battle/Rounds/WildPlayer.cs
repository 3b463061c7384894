/// <summary>Plays a battle badly and in a hurry: taps anything at any moment, allowed or not, gives up and buys revivals.</summary>
sealed class WildPlayer(Random chance, NotingLine line)
{
    /// <summary>No move with all that follows from it takes as long.</summary>
    const int LongestTurnTicks = 180 * 60;

    /// <summary>By then a clock would have ended a battle that nobody can win.</summary>
    const int LastTick = 40 * 60 * 60;

    static BattleManager Battle => BattleManager.Instance;

    static BattleModel Field => Battle.battleInfo!;

    /// <summary>
    /// Each pass checks that the battle is not stuck, perhaps acts, moves the clock and checks the
    /// hit points. All chances come from the one seeded Random, so adding or removing a draw
    /// changes what every seed plays.
    /// </summary>
    public void PlayToTheEnd()
    {
        var lastFree = 0;
        while (!IsOver())
        {
            var isFree = Battle.canOperate();
            if (isFree)
                lastFree = Battle.Scheduler.Tick;
            if (isFree && chance.Next(6) == 0)
                LookAtTheField();

            // A turn that is not free must have something scheduled, or nothing could ever free
            // it.
            Assert.True(isFree || !Battle.Scheduler.IsIdle, "The turn is frozen.");
            Assert.True(Battle.Scheduler.Tick - lastFree < LongestTurnTicks, "The turn never ends.");
            // One time in eight it also acts while the turn is not free, to try inputs at a
            // forbidden moment.
            if (isFree || chance.Next(8) == 0)
                Act();

            if (Battle.Scheduler.Tick > LastTick)
                Battle.finishBattle(false);

            // Mostly jumps to the next scheduled event. One time in three, or when nothing is
            // scheduled, it goes 0 to 11 ticks on instead, so that taps also fall between events.
            if (chance.Next(3) == 0 || !Battle.Scheduler.AdvanceToNext())
                Battle.Scheduler.AdvanceTo(Battle.Scheduler.Tick + chance.Next(12));

            foreach (var fighter in (BattleHuman[])[.. Field.GetAllHerosData_Unnull(), .. Field.enemies])
                Assert.InRange(fighter.getHp(), 0, fighter.getMaxHp());
        }
        // Waits 600 ticks more, so that a result sent late or twice would still be counted. Each
        // stretch of battle sends one: two revivals make three results.
        Battle.Scheduler.AdvanceTo(Battle.Scheduler.Tick + 600);
        Assert.Equal(Battle.GemReviveNum + 1, line.Results.Count);
    }

    /// <summary>Waits until all is quiet: then every bar must be true, every death shown and nobody left a ghost unseen.</summary>
    static void LookAtTheField()
    {
        while (Battle.Scheduler.AdvanceToNext()) { }
        // Once all is played out the battle may be over or waiting for an answer, and then the
        // bars are not compared.
        if (!Battle.canOperate())
            return;
        foreach (var fighter in (BattleHuman[])[.. Field.GetAllHerosData_Unnull(), .. Field.enemies])
        {
            Assert.True(fighter.dead == (fighter.hp == 0), $"{fighter} has {fighter.hp} hit points, but dead is {fighter.dead}.");
            Assert.True(fighter.IsGhost || !fighter.IsReviveGhost, $"{fighter} is invulnerable and not shown so.");
            Assert.True(
                fighter.IsGhost || fighter.Show.Hp == fighter.hp,
                $"{fighter} shows {fighter.Show.Hp} of his {fighter.hp} hit points."
            );
        }
    }

    /// <summary>
    /// This is more than a question: it may revive the heroes and let the battle go on. As many
    /// results as revivals means that the present stretch is still open. One result more closes it,
    /// and after a loss a coin decides between stopping and reviving, up to two revivals.
    /// </summary>
    bool IsOver()
    {
        if (line.Results.Count <= Battle.GemReviveNum)
            return false;
        if (line.Results[^1] || Battle.Interruption != null || Battle.GemReviveNum == 2 || chance.Next(2) == 0)
            return true;
        Battle.ReviveAllHero();
        return false;
    }

    void Act()
    {
        var tiles = SysModel.Instance.Session!.Rules.Grid.Tiles;
        var hero = chance.Pick(Field.GetAllHerosData_Unnull());
        var enemy = Field.enemies.Count > 0 ? chance.Pick(Field.enemies) : null;
        // The limits are cumulative parts of 10,000: fleeing has 2, and tapping an item 600 (400
        // to 999).
        switch (chance.Next(10_000))
        {
            case < 2:
                Battle.Flee();
                break;
            case < 4:
                Battle.finishBattle(false);
                break;
            case < 100:
                Battle.SkipEnding();
                break;
            case < 400:
                Field.clearTarget();
                break;
            case < 1000:
                Battle.TapItem(chance.Pick(Field.items));
                break;
            // Without an enemy the guard fails and these numbers fall to the next case, which taps
            // a hero.
            case < 2500 when enemy != null:
                Battle.TapEnemy(enemy);
                break;
            case < 5500:
                Battle.TapHero(hero);
                break;
            case < 6500:
                var tile = chance.Pick(tiles);
                SysModel.Instance.Tap(tile);
                // The partner is simply the next tile by index, with the last wrapping round to
                // the first, whether or not the swap makes a match.
                SysModel.Instance.Swap(tile, tiles[(tile.Index + 1) % BoardGrid.Size]);
                break;
            default:
                AutoPlayer.Play(chance);
                break;
        }
    }
}
