using static ImpactType;

/// <summary>
/// A simulated cast of a hero or an enemy. It misses every opponent, as its hits are tested against 0: only healing, power,
/// cleansing and reviving of the caster's own side take effect. The draws are made all the same.
/// </summary>
public class ServerHeroBattleSkill(ServerBattleModel battleModel, ConfSkill confSkill, BattleHuman mine, int level)
{
    /// <summary>False when an impact for the opponents has no row.</summary>
    public bool IsPlayable => confSkill.impactEnemy.Take(confSkill.targetEnemy.Length).Count(Exists) == confSkill.targetEnemy.Length;

    public void doEffect()
    {
        var side = battleModel.Side(mine.IsEnemy);
        var friends = side.FindAll(static friend => friend.IsStanding);
        var deadFriends = side.FindAll(static friend => !friend.IsStanding);
        mine.AddAttkBuffNum();
        TestHit();
        MissOpponents();
        foreach (var (kind, id) in confSkill.targetFriend.Zip(confSkill.impactFriend))
        {
            if (ConfImpact.Get(id) is not { } row)
                continue;

            foreach (var friend in BattleUtils.selectFriends(row.type == REVIVE ? deadFriends : friends, mine, kind, row.type == REVIVE))
            {
                if (BattleUtils.isSucces(row.successRate, BattleRandomType.IS_SUCCESS_SKILL_EFFECT_FRIEND))
                    skillEffectFriend(friend, row);
            }
        }

        battleModel.CheckHunmanKill();
    }

    static bool Exists(int impact) => ConfImpact.Get(impact) != null;

    static void TestHit() => BattleUtils.isHit(0, BattleRandomType.IS_HIT_SKILL_EFFECT_ENEMY);

    /// <summary>The first target of each impact is the main one of the next; each opponent is tested once.</summary>
    void MissOpponents()
    {
        var targets = battleModel.Side(!mine.IsEnemy).FindAll(static opponent => opponent.IsStanding);
        var tested = new HashSet<BattleHuman>();
        BattleHuman? main = null;
        foreach (var (kind, id) in confSkill.targetEnemy.Zip(confSkill.impactEnemy))
        {
            var selection = BattleUtils.selectTargets(targets, main, kind, ConfImpact.Get(id)!);
            main = selection.FirstOrDefault() ?? main;
            foreach (var target in selection)
            {
                if (tested.Add(target))
                    TestHit();
            }
        }
    }

    void skillEffectFriend(BattleHuman t, ConfImpact row)
    {
        switch (row.type)
        {
            case RECOVER:
                t.recover(BattleUtils.getCureMax(t, row, level), out _);
                break;
            case POWER:
                ImpactPower.Instance.Execute(Defences.None, t, row, level);
                break;
            case CLEAR_BUFF:
                ImpactClearBuff.Instance.Execute(Defences.None, t, row);
                break;
            case CLEAR_DEBUFF:
                ImpactClearDebuff.Instance.Execute(Defences.None, t, row);
                break;
            case REVIVE:
                t.revive(row.Num(level) + t.getMaxHp() * row.Rate(level) / 100);
                t.reviveMovie();
                break;
        }
    }
}
