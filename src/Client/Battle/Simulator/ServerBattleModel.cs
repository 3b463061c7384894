/// <summary>The field of a simulated battle: heroes, waves and the enemies' turn.</summary>
public partial class ServerBattleModel
{
    public readonly List<ServerBattleHeroData> heros = [];
    public readonly int waveAmountTotal;

    /// <summary>The board makes special tiles only while this is 0.</summary>
    public readonly int SuperElement;

    public List<ServerBattleEnemy> enemies = [];

    /// <summary>The current wave, from 1.</summary>
    public int waveAmount;

    readonly ServerBattleManager driver;
    readonly BattleStart start;
    readonly BattleMap enemyMap = new();

    /// <summary>Those who have yet to act in the enemies' turn.</summary>
    readonly List<ServerBattleEnemy> curAtkEnemys = [];

    /// <param name="team">By slot; null where nobody stands.</param>
    public ServerBattleModel(ServerBattleManager driver, BattleStart start, IReadOnlyList<BattleSHero?> team)
    {
        this.driver = driver;
        this.start = start;
        var level = start.GetLevelInfo()!;
        waveAmountTotal = level.LevelData!.battleNum;
        SuperElement = level.SuperElement;
        foreach (var (slot, hero) in team.Index())
        {
            if (hero != null)
                heros.Add(new(hero, slot + 1));
        }

        heros.ForEach(hero => hero.initNear(heros));
    }

    public bool IsRoundOver() => !enemies.Exists(static enemy => enemy.hp > 0);

    public bool IsHaveAliveHero() => heros.Exists(static hero => hero.hp > 0);

    public List<ServerBattleEnemy> getAliveEnemies() => enemies.FindAll(static enemy => enemy.IsStanding);

    /// <summary>The heroes or the wave's enemies, dead or alive.</summary>
    public List<BattleHuman> Side(bool ofEnemies) => ofEnemies ? [.. enemies] : [.. heros];

    public void refreshEnemy()
    {
        var wave = start.Waves[waveAmount - 1];
        var formation = ConfArray.Get(wave.arraySn)!;
        enemies = [];
        enemyMap.clearMap();
        foreach (var monster in wave.monsters.Take(BattleStart.EnemySlots))
            enemies.Add(new(ConfMonster.Get(monster.sn)!, enemies.Count + 1, formation, monster.roundRemain));

        foreach (var enemy in enemies)
        {
            enemyMap.addEnemy(enemy);
            enemy.initNear(enemies, formation);
        }
    }

    public void CheckHunmanKill()
    {
        heros.ForEach(static hero => hero.KillNoMovie());
        enemies.ForEach(static enemy => enemy.KillNoMovie());
    }

    /// <summary>The enemies whose countdown is due or whose power is full act, a tick each.</summary>
    public void enemyAttack()
    {
        curAtkEnemys.Clear();
        curAtkEnemys.AddRange(enemies.Where(static enemy => enemy.hp > 0 && (enemy.isOnRound() || enemy.IsReadyToCast)));
        SortAttackers();
        enemyAttackNext();
    }

    void SortAttackers() => curAtkEnemys.Sort(static (a, b) => (!a.IsReadyToCast, a.position).CompareTo((!b.IsReadyToCast, b.position)));

    void enemyAttackNext()
    {
        // A stunned boss keeps those behind him from acting too.
        if (curAtkEnemys is not [{ IsWeaked: false } attacker, ..] || !IsHaveAliveHero())
        {
            driver.enemyRoundEnd();
            return;
        }

        curAtkEnemys.RemoveAt(0);
        if (attacker.IsReadyToCast && ConfSkill.Get(attacker.RealSkillId) is { } special)
        {
            attacker.clearPower();
            attacker.skillRound = true;
            driver.Cast(attacker, special, attacker.getSkillLevel(), refreshAttackEnemies);
        }
        else if (ConfSkill.Get(attacker.commonSkillId) is { } common)
            driver.Cast(attacker, common, 1, enemyAttackNext);
        else
            driver.finishBattle(SimulatedOutcome.Unplayable);
    }

    /// <summary>Whoever a skill has charged acts in the same turn.</summary>
    void refreshAttackEnemies()
    {
        curAtkEnemys.AddRange(enemies.FindAll(enemy => enemy.IsStanding && enemy.IsReadyToCast && !curAtkEnemys.Contains(enemy)));
        SortAttackers();
        enemyAttackNext();
    }
}
