// What the board asks of its battle, and what skills ask of the board.
public partial class BattleManager
{
    /// <summary>The mine war has no column of its own, and tower and beginners share the events'.</summary>
    public string ComboBRtype =>
        currentBattleType switch
        {
            BattleType.STAGE_LEVEL => nameof(ConfCombos.CombobonusRate),
            BattleType.PVP or BattleType.MINE_BATTLE => nameof(ConfCombos.ComboBRtype2),
            BattleType.ALLIANCE_TITAN => nameof(ConfCombos.ComboBRtype3),
            BattleType.QUEST_MONTH_RACE => nameof(ConfCombos.ComboBRtype5),
            BattleType.ALLIANCE_BATTLE => nameof(ConfCombos.ComboBRtype6),
            _ => nameof(ConfCombos.ComboBRtype4),
        };

    int IBoardHost.BattleType => currentBattleType;

    bool IBoardBattle.IsDecided => isBattleEndQuickly();

    bool IBoardBattle.HasLivingEnemy => !Model.IsRoundOver();

    bool IBoardBattle.AllowsSpecials => Model.SuperElement == 0;

    bool IBoardHost.IsUseMatchItem
    {
        get => Model.IsUseMatchItem;
        set => Model.IsUseMatchItem = value;
    }

    bool IBoardHost.IsFirstMatchAfterUse
    {
        get => Model.IsFirstMatchAfterUse;
        set => Model.IsFirstMatchAfterUse = value;
    }

    bool HasBoard => Match3Manager.Battle == this;

    public Action? ResetMatch3() => HasBoard ? Calculate4.Instance.ResetMatch3() : null;

    public Action? RandomMatchItemColor(int colour) => HasBoard ? Calculate4.Instance.RandomMatchItemColor(colour) : null;

    public IEnumerable<int> HeroElements() => Model.GetAllHerosData_Unnull().Select(static hero => hero.getRelation());

    public List<int> EnemyColumns() => BattleMap.ColumnsOf(Model.enemies);

    public void ResetBossWeak() => Model.ResetBossWeak();

    public void SetBattleResultEvent(int eventType, params int[] values) => Record.SetBattleResultEvent(eventType, values);

    public bool CastReadySkill(Random chance) => getCanSkillHero(chance) is { } hero && heroSkillAttack(hero);

    public bool ChooseTarget(int? position)
    {
        var enemy = position is { } place ? GetAliveEnemyByPos(place) : null;
        if (enemy == null)
            Model.clearTarget();
        else
            Model.chooseTarget(enemy);

        return enemy != null || position == null;
    }

    public void CastSkill(int heroPosition)
    {
        if (HeroAt(heroPosition) is { } hero)
            heroSkillAttack(hero);
    }

    public bool ChooseItemTarget(bool isHero, int position) =>
        (Model.itemTarget = isHero ? HeroAt(position) : GetAliveEnemyByPos(position)) != null;

    public bool UseItem(int id) => Model.items.Find(item => item.sn == id && item.canUse()) is { } item && itemSkillAttack(item);

    BattleEnemy? GetAliveEnemyByPos(int position) => Model.getAliveEnemies().Find(enemy => enemy.GetPosition == position);

    BattleHeroData? HeroAt(int position) => Model.heros.Find(hero => hero?.GetPosition == position);

    void match3Result(object? value)
    {
        var step = (System.Collections.Hashtable)value!;
        var isEnd = !(bool)step["iscombonext"]!;
        if (isEnd)
            BattleTrace.Info("本次为结束攻击，攻击完成后进入下一回合");

        Model.waitingResult = false;
        Model.commonActtack(
            (List<MatchFightData>)step["sl"]!,
            isEnd,
            (int)step["comboNum"]!,
            (Dictionary<int, MoveTeam>)step["removePreDic"]!
        );
    }
}
