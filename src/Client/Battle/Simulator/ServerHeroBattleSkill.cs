using static ImpactType;

/// <summary>
/// A simulated cast of a hero or an enemy. It misses every opponent, as its hits are tested against 0: only healing, power,
/// cleansing and reviving of the caster's own side take effect. The draws are made all the same.
/// </summary>
public class ServerHeroBattleSkill : BattleSkill
{
    readonly ServerBattleModel battleModel;
    readonly BattleHuman mine;

    /// <summary>The opponents whose hit has been tested; once a cast is enough.</summary>
    readonly HashSet<BattleHuman> HitList = [];

    public ServerHeroBattleSkill(ServerBattleModel battleModel, ConfSkill confSkill, BattleHuman mine, int level, Action completeCallBack)
    {
        this.battleModel = battleModel;
        this.confSkill = confSkill;
        this.mine = mine;
        this.level = level;
        this.completeCallBack = completeCallBack;
    }

    /// <summary>False when an impact for the opponents has no row.</summary>
    public static bool IsPlayable(ConfSkill skill) =>
        ConfImpact.All(skill.impactEnemy.Take(skill.targetEnemy.Length).ToArray()).Count() == skill.targetEnemy.Length;

    /// <summary>Resolves the cast, which completes a tick later. Null without a living opponent: then nothing happens at all.</summary>
    public ServerHeroBattleSkill? doEffect(BattleHuman? selectedTarget)
    {
        targets.AddRange(Side(!mine.IsEnemy).Where(static opponent => opponent.IsStanding));
        if (targets.Count == 0)
            return null;
        foreach (var fighter in Side(mine.IsEnemy))
            (fighter.IsStanding ? friends : deadFriends).Add(fighter);
        if (!mine.IsEnemy)
            NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_SKILL_NAME, confSkill.name);
        mine.AddAttkBuffNum();
        TestHit();
        MissOpponents(selectedTarget);
        HelpFriends();
        battleModel.CheckHunmanKill();
        CurrentBattle.Scheduler.AfterTicks(1, skillComplete);
        return this;
    }

    IEnumerable<BattleHuman> Side(bool ofEnemies) => ofEnemies ? battleModel.getAllEnemies() : battleModel.getAllHeros();

    void TestHit() =>
        BattleUtils.isHit(0, BattleRandomType.IS_HIT_SKILL_EFFECT_ENEMY, [mine.confSn, mine.position, confSkill.sn, 0, 0, 0, false, 0]);

    /// <summary>The first target of each impact is the main one of the next.</summary>
    void MissOpponents(BattleHuman? main)
    {
        foreach (var (kind, id) in confSkill.targetEnemy.Zip(confSkill.impactEnemy))
        {
            var selection = BattleUtils.selectTargets(targets, main, kind, ConfImpact.Get(id)!);
            main = selection.FirstOrDefault() ?? main;
            selection.ForEach(skillEffectEnemy);
        }
    }

    void skillEffectEnemy(BattleHuman t)
    {
        if (HitList.Add(t))
            TestHit();
    }

    void HelpFriends()
    {
        foreach (var (kind, id) in confSkill.targetFriend.Zip(confSkill.impactFriend))
        {
            if (ConfImpact.Get(id) is not { } row)
                continue;
            foreach (var (index, friend) in SelectFriends(row, kind, mine).Index())
            {
                object[] details = [mine.confSn, mine.position, confSkill.sn, id, kind, index, false];
                if (BattleUtils.isSucces(row.successRate, BattleRandomType.IS_SUCCESS_SKILL_EFFECT_FRIEND, details))
                    skillEffectFriend(friend, row);
            }
        }
    }

    void skillEffectFriend(BattleHuman t, ConfImpact row)
    {
        switch (row.type)
        {
            case RECOVER:
                EventHelper.Instance.Do(t.recover(BattleUtils.getCureMax(t, row, level), out _));
                break;
            case POWER:
                ImpactPower.Instance.ExecuteNoMovie(t, row, level);
                break;
            case CLEAR_BUFF:
                ImpactClearBuff.Instance.ExecuteNoMovie(t, row);
                break;
            case CLEAR_DEBUFF:
                ImpactClearDebuff.Instance.ExecuteNoMovie(t, row);
                break;
            case REVIVE:
                t.revive(row.Num(level) + t.getMaxHp() * row.Rate(level) / 100);
                effects.Add(t.reviveMovie);
                break;
        }
    }
}
