public partial class BattleManager
{
    /// <summary>A turn has ended, the enemies' with true: all buffs age, and the talents that wait for this moment act.</summary>
    public void RefreshHumanBuff(bool whichRound)
    {
        // Without a field there is nobody to age, and the call ends with no effect.
        if (battleInfo is not { } model)
            return;
        // Runs before the talents below, so it takes only those who were already dead when the
        // turn ended.
        foreach (var fallen in Side(enemies: false).Concat(Side(enemies: true)).Where(static fighter => fighter.hp <= 0))
            fallen.CountBuff_Dead(whichRound);
        foreach (var hero in model.getAliveHerosHuman())
            EndTurnFor(hero, whichRound);
        // Fetched after the heroes' talents have run, so it reflects what they did to the enemies.
        foreach (var enemy in model.getAliveEnemiesHuman())
            EndTurnFor(enemy, whichRound);
    }

    static void EndTurnFor(BattleHuman fighter, bool wasEnemiesTurn)
    {
        fighter.countBuff(wasEnemiesTurn);
        // After the enemies' turn (true) an enemy has had his own turn and a hero his opponents';
        // after false it is the reverse.
        if (fighter.IsEnemy == wasEnemiesTurn)
            AfterOwnTurn(fighter);
        else
            AfterOpponentsTurn(fighter);
        // Cleared last because AfterOpponentsTurn reads it; a hit therefore counts only at the
        // next turn's end.
        fighter.IsAttcked = false;
    }

    static void AfterOwnTurn(BattleHuman fighter)
    {
        if (fighter.IsNormalAttcked)
            EventHelper.Instance.Do(Impact_102.Instance.Execute(fighter));
        // Count is read on each pass, so the list may grow while talents run; a foreach would
        // throw.
        for (var i = 0; i < fighter.CurAttackList.Count; i++)
        {
            var struck = fighter.CurAttackList[i];
            if (!struck.IsStanding)
                continue;
            EventHelper.Instance.Do(Impact_79.Instance.Execute(struck, fighter));
            EventHelper.Instance.Do(Impact_79_Epm.Instance.Execute(struck, fighter));
        }
        // Drops skipped targets too, so none is handled again after his next turn.
        fighter.CurAttackList.Clear();
    }

    static void AfterOpponentsTurn(BattleHuman fighter)
    {
        EventHelper.Instance.Do(Impact_44.Instance.Execute(fighter));
        if (fighter.IsAttcked)
        {
            EventHelper.Instance.Do(Impact_73.Instance.Execute(fighter));
            EventHelper.Instance.Do(Impact_73_Epm.Instance.Execute(fighter));
            EventHelper.Instance.Do(Impact_72.Instance.Execute(fighter));
            EventHelper.Instance.Do(Impact_72_Epm.Instance.Execute(fighter));
        }
        fighter.PlayGhostToNormal();
    }
}
