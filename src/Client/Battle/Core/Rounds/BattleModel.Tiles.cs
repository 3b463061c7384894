// One step of the board becomes the heroes' strikes. Everything is decided at once; the cards then fly and show it.
public partial class BattleModel
{
    const int EmptyColumnSound = 24;

    /// <summary>By colour, for tiles that no hero of the team has.</summary>
    static readonly string[] PlainCards = ["icon_army_red", "icon_army_green", "icon_army_blue", "icon_army_purple", "icon_army_gold"];

    /// <summary>The combo of the step that is struck.</summary>
    public int curComboNum;

    /// <summary>The combo of the first step that found the wave beaten; 0 before.</summary>
    public int deadComboNum;

    /// <summary>No further step of the board will strike.</summary>
    public bool IsComboEnd = true;

    /// <summary>The seconds that the enemies wait, longer while points of power still fly.</summary>
    public float EnemyRoundTime;

    /// <summary>The cards that have not landed yet.</summary>
    public readonly List<TroopFlight> CurMoveTroopList = [];

    /// <param name="isEnd">It is the move's last step.</param>
    /// <param name="removePreDic">The cleared tiles by column.</param>
    public void commonActtack(List<MatchFightData> tiles, bool isEnd, int comboNum, Dictionary<int, MoveTeam> removePreDic)
    {
        if (deadComboNum == 0 && IsRoundOver())
            deadComboNum = comboNum;
        curComboNum = comboNum;
        foreach (var enemy in getAliveEnemies())
            enemy.ClearTalent70State();
        tiles.Sort(SortFun);
        BattleTrace.Info("执行消除伤害计算。。。。。。。。。。。。。。。。。。111111111111111111");
        // All targets first: an enemy whom one tile kills is still struck by the others of the step.
        var targets = tiles.ConvertAll(tile => enemyMap.getAliveEnemys(tile.Column));
        var strikes = new GridShowAttackObj[tiles.Count];
        for (var i = 0; i < tiles.Count; i++)
            strikes[i] = GridAttack(tiles[i], targets[i]);
        IsComboEnd = isEnd || driver.isBattleEndQuickly();
        BattleTrace.Info("执行消除伤害  表现部分。。。。。。。。。。。。。。。。22222222222222222222");
        var landings = new CommonAttackContext();
        landings.Init(_ => afterCommonAttackDead(landings), this, enemies, IsComboEnd, endRoundNum, null);
        landings.addAmount(tiles.Count + 1);
        var twList = new List<Action>(tiles.Count);
        for (var i = 0; i < tiles.Count; i++)
            twList.Add(gridMoveHandle(FlightOf(tiles, i, targets[i]?[0], strikes[i], removePreDic), strikes[i], landings));
        Match3Manager.isLocked = true;
        driver.CheckHunmanKill();
        Scheduler.After(BattleTimes.CardRest, () => runTw(twList));
        // The step counts for one itself, so that it ends also without tiles.
        landings.doCallBack();
    }

    /// <summary>The heroes of an element, dead or alive.</summary>
    public List<BattleHeroData> getHerosByRelation(int element) => HeroesWho<BattleHeroData>(hero => hero.getRelation() == element);

    /// <summary>The order in which tiles strike: from the top, each row from the left.</summary>
    public static int SortFun(MatchFightData a, MatchFightData b) => a.Row != b.Row ? a.Row - b.Row : a.Column - b.Column;

    public static float PowerOfTile(bool hasTarget) => hasTarget ? 100 : 200;

    GridShowAttackObj GridAttack(MatchFightData tile, List<BattleEnemy>? targets)
    {
        var heroes = getHerosByRelation(tile.type);
        Action? show = null;
        foreach (var target in targets ?? [])
            show += gridAttackTarget(target, tile, heroes);
        var charging = GridAttackPower(tile.type, hasTarget: targets != null);
        EnemyRoundTime = charging.Count == 0 ? 0.6f : 1.3f;
        var card = heroes.Count > 0 ? heroes[0].GetTroopCard() : PlainCards.ElementAtOrDefault(tile.type - 1) ?? PlainCards[0];
        return new(show, charging, card);
    }

    Action gridAttackTarget(BattleEnemy target, MatchFightData tile, List<BattleHeroData> heroes) =>
        new TileStrike(this, target, tile, heroes).Resolve();

    /// <summary>Charges the heroes of a tile's colour, and answers those who have gained from it.</summary>
    List<BattleHeroData> GridAttackPower(int element, bool hasTarget)
    {
        var charging = getAddPointHero(element);
        foreach (var hero in charging)
            hero.AddPowerNoCheckBuff(BattleUtils.getAddPower(hero, PowerOfTile(hasTarget)));
        return charging;
    }

    List<BattleHeroData> getAddPointHero(int element) =>
        HeroesWho<BattleHeroData>(hero => hero.getRelation() == element && IsStanding(hero) && !hero.IsFullPowerMax());

    TroopFlight FlightOf(
        List<MatchFightData> tiles,
        int index,
        BattleEnemy? target,
        GridShowAttackObj strike,
        Dictionary<int, MoveTeam> columns
    )
    {
        var tile = tiles[index];
        var drawsTrail = tiles.Count > 1 && columns.GetValueOrDefault(tile.Column)?.minY == tile.Row;
        return new(tile, target, tiles.Count, curComboNum)
        {
            Card = strike.Card,
            PowerHeroes = strike.AddHeroPowerList,
            TrailRows = drawsTrail ? columns[tile.Column].maxY - tile.Row : null,
        };
    }

    /// <summary>The tile becomes a card; the action lets it fly.</summary>
    Action gridMoveHandle(TroopFlight flight, GridShowAttackObj strike, CallBackContext landings)
    {
        CurMoveTroopList.Add(flight);
        View?.ShowTroop(flight);
        return () => Scheduler.AfterTicks(flight.Ticks, Land);

        void Land()
        {
            CurMoveTroopList.Remove(flight);
            EventHelper.Instance.Do(strike.AtkHitShow);
            landings.doCallBack();
            View?.LandTroop(flight);
            generatePowerPoint(flight);
        }
    }

    static void runTw(List<Action> twList)
    {
        BattleTrace.Info("执行消除士兵表现。。。");
        twList.ForEach(static fly => fly());
    }

    /// <summary>Points of power fly from the landed card to its heroes.</summary>
    void generatePowerPoint(TroopFlight flight)
    {
        if (flight.Target == null)
            View?.PlaySound(EmptyColumnSound);
        if (flight.PowerHeroes.Count > 0)
            Scheduler.After(BattleTimes.PowerPoint, () => ShowPowerGain(flight));
    }

    static void ShowPowerGain(TroopFlight flight)
    {
        foreach (var hero in flight.PowerHeroes)
        {
            var gain = BattleUtils.getAddPower(hero, PowerOfTile(flight.Target != null));
            hero.addPowerMovie(Impact_105.Instance.GetStealPower(hero, gain));
        }
    }

    /// <summary>The last card of a step has landed: the fallen die, and after the move's last step the heroes' round ends.</summary>
    void afterCommonAttackDead(CommonAttackContext step)
    {
        var dying = new List<BattleEnemy>();
        var isBeaten = true;
        foreach (var enemy in step.enemys)
        {
            if (enemy.hasPlayedDead || enemy.isDead())
                continue;
            if (HasHp(enemy))
            {
                isBeaten = false;
                AfterStrikes(enemy, step.isEnd);
            }
            else
                dying.Add(enemy);
        }
        BattleTrace.Info($"收尾攻击，完事后进入下一回合: {step.isEnd}");
        if (step.isEnd && step.num == endRoundNum)
        {
            endRoundNum++;
            if (isBeaten && dying.Count > 0)
            {
                driver.humanRoundEnd();
                driver.enemyRound();
            }
            else
                HeroMinionAttack();
        }
        foreach (var enemy in dying.FindAll(static enemy => !enemy.hasPlayedDead && !HasHp(enemy)))
            enemy.kill();
    }

    static void AfterStrikes(BattleEnemy enemy, bool isEnd)
    {
        enemy.WeakPointAction();
        if (isEnd)
            enemy.WeakPointAttackEnd();
        enemy.PlayGhost();
        if (enemy.IsNormalAttcked)
            Impact_102.Instance.Execute(enemy)?.Invoke();
    }
}
