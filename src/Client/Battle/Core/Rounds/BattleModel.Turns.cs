// The state of the round, and the beginning of a wave or a turn.
public partial class BattleModel
{
    /// <summary>The player may act.</summary>
    bool waitingResult;

    /// <summary>Counts the ends of rounds. Tiles and skills both carry it, so that only one of them closes a beaten wave.</summary>
    public int endRoundNum;

    /// <summary>The turns that a duel has lasted.</summary>
    public int roundTimes;

    /// <summary>The percentage to which a long duel has raised all damage.</summary>
    public int pvpIncreaseDmg = 100;

    /// <summary>A skill or an item has changed the board, and the enemies sit out the round that follows from it.</summary>
    public bool IsUseMatchItem;

    public bool IsFirstMatchAfterUse;

    public bool isWaitingResult() => waitingResult;

    /// <summary>The board has struck, and the player must wait for the next turn.</summary>
    public void resultEnd() => waitingResult = false;

    /// <param name="newWave">The heroes walk on to the next wave; else the player gets another turn in this one.</param>
    public void beginRound(bool newWave)
    {
        if (newWave)
        {
            driver.RunRoad();
            nextWave();
            clearTarget();
            clearTap();
            ResetS2RoundSkill();
        }
        else
        {
            waitingResult = true;
            driver.OpenTurn();
            UpdateEnemyWeakPoint();
            UseS2RoundSkill();
        }
        driver.RoundType = false;
    }

    public void ClearRoundData()
    {
        foreach (var hero in heros)
            Clear(hero);
        foreach (var enemy in enemies)
            Clear(enemy);

        static void Clear(BattleHuman? fighter)
        {
            fighter?.SetRoundHitReflectNum(0);
            fighter?.SetTalent75RoundUse(false);
        }
    }

    /// <summary>Counts a turn of a duel, whose damage rises from some turn on so that it comes to an end.</summary>
    /// <param name="turns">The constant with the turns after which it rises.</param>
    /// <param name="rise">That of the part by which it does, each turn.</param>
    public void CountDuelTurn(string turns, string rise)
    {
        var late = ++roundTimes - ConfConstants.Int(turns);
        if (late > 0)
            pvpIncreaseDmg = (int)(Fraction(rise) * late * 100 + 100);
        NotificationManager.Instance.Notify(ApplicationCMD.PVP_BATTLE_ROUND_TIME);
    }

    static float Fraction(string constant)
    {
        if (float.TryParse(ConfConstants.Get(constant)?.value, System.Globalization.CultureInfo.InvariantCulture, out var value))
            return value;
        LogHub.Error($"{constant}  Covert fail");
        return 0;
    }
}
