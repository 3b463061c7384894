// Minions strike after their side has, one after the other.
public partial class BattleModel
{
    /// <summary>The heroes' minions strike; then the heroes' round ends and the enemies' begins.</summary>
    public void HeroMinionAttack() => MinionsAttack(GetHeroMinions(), HeroMinionAttackCallBack);

    /// <summary>Casts the skill whose countdown has run out.</summary>
    public void MinionSkillAttack(BattleMinionData minionData, Action? callBackAction) =>
        Cast(minionData, minionData.RealSkillId, 1, () =>
        {
            TraceDone("傀儡附带buff攻击完毕。。。 ");
            callBackAction?.Invoke();
        })
            ?.playEffect();

    /// <summary>
    /// The power is counted first because it sets IsCanAllianceSkill, which the enemies' round
    /// reads when it starts.
    /// </summary>
    void HeroMinionAttackCallBack()
    {
        AddAllianceSkillPower();
        driver.humanRoundEnd();
        driver.enemyRound();
    }

    void EnemyMinionAttack() => MinionsAttack(GetEnemyMinions(), HeroConfusionAttack);

    Queue<BattleMinionData> GetHeroMinions() => MinionsOf(heros);

    Queue<BattleMinionData> GetEnemyMinions() => MinionsOf(enemies);

    /// <summary>
    /// Fixes the strikers and their order, by owner and then by his list, before the first strike;
    /// a minion that joins later waits for another round.
    /// </summary>
    static Queue<BattleMinionData> MinionsOf(IEnumerable<BattleHuman?> owners)
    {
        var minions = new Queue<BattleMinionData>();
        foreach (var owner in owners)
        {
            if (owner == null || !HasHp(owner))
                continue;
            foreach (var minion in owner.GetMinionList())
            {
                // Without a common skill, id 0, there is nothing to strike with.
                if (minion.commonSkillId > 0)
                    minions.Enqueue(minion);
            }
        }
        return minions;
    }

    /// <summary>
    /// Takes one minion per call, and the end of his cast calls it again. A finished battle breaks
    /// the chain without endCallBack; a beaten side or an empty queue still runs it.
    /// </summary>
    void MinionsAttack(Queue<BattleMinionData> minions, Action endCallBack)
    {
        if (driver.battleFinish)
            return;
        if (IsRoundOver() || !IsHaveAliveHero() || !minions.TryDequeue(out var minion))
        {
            BattleTrace.Info("所有傀儡出手完毕。。开始 HeroMinionAttackCallBack");
            endCallBack();
            return;
        }
        // Null means that Next has already run inside Cast: with two minions and no row for the
        // first, the second has had his turn by now, so nothing may be continued here.
        if (Cast(minion, minion.commonSkillId, minion.getSkillLevel(), Next, isCommon: true) is { } skill)
            minion.AttackAction(skill.playEffect);

        void Next()
        {
            TraceDone("傀儡普通攻击完毕。。。 ");
            MinionsAttack(minions, endCallBack);
        }
    }
}
