// What the board asks of its battle, and what skills ask of the board.
public partial class BattleManager
{
    public string ComboBRtype => opening.Rules.ComboColumn;

    int IBoardHost.BattleType => currentBattleType;

    /// <summary>
    /// False on the road between waves, even with no enemy left, because isBattleEndQuickly checks
    /// FinalLock first.
    /// </summary>
    bool IBoardBattle.IsDecided => isBattleEndQuickly();

    bool IBoardBattle.HasLivingEnemy => !Model.IsRoundOver();

    bool IBoardBattle.AllowsSpecials => IsCanSpecialElement();

    bool IBoardHost.IsUseMatchItem
    {
        // Kept in the model because the rounds read it there: while it is set, HeroRoundEndLogic
        // does nothing, and TakeFreeTurn clears it and begins a round without an enemy attack.
        get => Model.IsUseMatchItem;
        set => Model.IsUseMatchItem = value;
    }

    bool IBoardHost.IsFirstMatchAfterUse
    {
        get => Model.IsFirstMatchAfterUse;
        set => Model.IsFirstMatchAfterUse = value;
    }

    /// <summary>
    /// Calculate4 is shared by the whole client, so a battle that doesn't own the played board must
    /// not reach it; the two methods below return null then.
    /// </summary>
    bool HasBoard => Match3Manager.Battle == this;

    public bool IsCanSpecialElement() => Model.SuperElement == 0;

    public Action? ResetMatch3() => HasBoard ? Calculate4.Instance.ResetMatch3() : null;

    public Action? RandomMatchItemColor(int colour) => HasBoard ? Calculate4.Instance.RandomMatchItemColor(colour) : null;

    /// <summary>
    /// One entry per hero, so two heroes of the same relation give it twice.
    /// </summary>
    public IEnumerable<int> HeroElements() => Model.GetAllHerosData_Unnull().Select(static hero => hero.getRelation());

    public List<int> EnemyColumns() => BattleMap.ColumnsOf(Model.enemies);

    public void ResetBossWeak() => Model.ResetBossWeak();

    public void SetBattleResultEvent(int eventType, params int[] values) => Record.SetBattleResultEvent(eventType, values);

    /// <summary>
    /// False when no hero is ready or heroSkillAttack refuses. The random source is drawn from only
    /// for ready heroes whose ManaStack is 3, so the number of draws varies.
    /// </summary>
    public bool CastReadySkill(Random chance) => getCanSkillHero(chance) is { } hero && heroSkillAttack(hero);

    /// <summary>
    /// Null clears the target and counts as success. A position without a living enemy clears it
    /// too, but returns false.
    /// </summary>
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
        if (GetHeroDataByIndex(heroPosition) is { } hero)
            heroSkillAttack(hero);
    }

    /// <summary>
    /// The target is overwritten even when nobody is found, so a failed choice leaves null. HeroAt
    /// also finds dead heroes; itemSkillAttack later checks whether the item allows the target.
    /// </summary>
    public bool ChooseItemTarget(bool isHero, int position) =>
        (Model.itemTarget = isHero ? HeroAt(position) : GetAliveEnemyByPos(position)) != null;

    /// <summary>
    /// Needs ChooseItemTarget first, since itemSkillAttack takes its target from the model.
    /// </summary>
    public bool UseItem(int id) => GetBattleItemById(id) is { } item && itemSkillAttack(item);

    public BattleEnemy? GetAliveEnemyByPos(int position) => aliveEnemys.Find(enemy => enemy.GetPosition == position);

    /// <summary>The living hero at a position.</summary>
    public BattleHeroData? GetHeroDataByIndex(int position) => HeroAt(position) is { IsStanding: true } hero ? hero : null;

    /// <summary>The first slot that still holds such an item.</summary>
    public BattleItemSlot? GetBattleItemById(int id) => Model.items.Find(item => item.sn == id && item.canUse());

    /// <summary>
    /// Hero slots may be null, hence the guarded access.
    /// </summary>
    BattleHeroData? HeroAt(int position) => Model.heros.Find(hero => hero?.GetPosition == position);

    /// <summary>
    /// Receives MATCH3_RESULT until Finish removes it. A missing flag or count throws when unboxed,
    /// whereas a missing list or dictionary would pass on as null.
    /// </summary>
    void match3Result(object? value)
    {
        var step = (System.Collections.Hashtable)value!;
        // The sender says whether another run follows; the model wants the opposite, so false
        // there becomes true here.
        var isEnd = !(bool)step["iscombonext"]!;
        if (isEnd)
            BattleTrace.Info("本次为结束攻击，攻击完成后进入下一回合");
        Model.resultEnd();
        Model.commonActtack(
            (List<MatchFightData>)step["sl"]!,
            isEnd,
            (int)step["comboNum"]!,
            (Dictionary<int, MoveTeam>)step["removePreDic"]!
        );
    }
}
