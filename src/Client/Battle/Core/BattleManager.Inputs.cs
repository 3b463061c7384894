// What the player does beside the board: choosing a target, casting a skill, using an item. Whatever isn't allowed is ignored.
public partial class BattleManager
{
    /// <summary>Two casts lie more than a tenth of a second apart.</summary>
    const int TicksBetweenCasts = 6;

    /// <summary>The tick of the last cast or item.</summary>
    int skillTime;

    /// <summary>No hero's cast is being shown.</summary>
    public bool isSkillCom { get; private set; }

    /// <summary>It is the player's turn, and the board is open and quiet.</summary>
    public bool canOperate() => !battleFinish && Model.isWaitingResult() && SysModel.Instance.CanOperate;

    /// <summary>With nobody in reach his power would be spent on nothing.</summary>
    public bool isCanSkill(BattleHeroData hero) =>
        canOperate()
        && Model.HasReachableEnemy()
        && !hero.silence
        && hero.getPower() >= hero.getMaxPower()
        && !hero.isDead()
        && hero.getHp() != 0
        && ConfSkill.Get(hero.confHero.specialSkill) != null;

    /// <summary>Gives the hero the item that waits for one; without an item he casts his skill.</summary>
    public void TapHero(BattleHeroData hero)
    {
        if (Model.itemChoose == null)
            heroSkillAttack(hero);
        else if (canOperate() && !Model.itemChoose.IsForEnemies)
            UseChosenItem(hero);
    }

    /// <summary>Uses the waiting item on the enemy; without an item he becomes the target, unless another one taunts.</summary>
    public void TapEnemy(BattleEnemy enemy)
    {
        if (battleFinish || enemy.getHp() < 1)
            return;
        if (Model.itemChoose != null)
            UseChosenItem(enemy);
        else if (Impact_108.Instance.IsCanSelect(enemy))
            Model.chooseTarget(enemy);
    }

    /// <summary>Lets the item wait for its target; false when it can't be used now.</summary>
    public bool TapItem(BattleItemSlot item)
    {
        if (!item.canUse() || !canOperate())
            return false;
        Model.ChooseItem(item);
        return true;
    }

    /// <summary>Uses the waiting item if it suits the target. The choice ends either way.</summary>
    public void UseChosenItem(BattleHuman target)
    {
        Model.itemTarget = target;
        if (Model.itemChoose is not { } item || !itemSkillAttack(item))
            Model.clearTap();
    }

    /// <summary>The hero whom automatic play lets cast.</summary>
    public BattleHeroData? getCanSkillHero(Random chance) =>
        Model.heros.Find(hero =>
            hero != null
            && isCanSkill(hero)
            && (hero.ManaStack == 1 || hero.ManaStack == 3 && BattleModel.HasBarsEnough(hero, isPatient: chance.Next(100) < 50))
        );

    /// <summary>Casts the hero's special skill; false when he may not.</summary>
    public bool heroSkillAttack(BattleHeroData hero)
    {
        if (!isCanSkill(hero) || !MayCast())
            return false;
        // A target that could not be chosen now is none.
        if (Model.getSelectedTarget() is { } target && (target.IsGhostState() || !Impact_108.Instance.AllowsChoice(target)))
            Model.clearTarget();
        hero.clearPower();
        Model.addSkillAmount();
        UpdateSkillTime();
        isSkillCom = false;
        var round = Model.endRoundNum;
        var skill = Model.heroSkillAttack(hero, () =>
        {
            isSkillCom = true;
            AfterCast(round);
        });
        if (skill == null)
            return true;
        EndRoundsIfBeaten();
        hero.skillAttackMovie(skill.playEffect);
        return true;
    }

    /// <summary>Uses the item on the model's item target; false when that isn't allowed.</summary>
    public bool itemSkillAttack(BattleItemSlot item)
    {
        if (!canOperate() || !item.canUse() || !MayCast() || !Model.TargetsOf(item).Contains(Model.itemTarget!))
            return false;
        UpdateSkillTime();
        var round = Model.endRoundNum;
        var skill = Model.itemSkillAttack(item, () => AfterCast(round));
        Model.clearTap();
        if (skill == null)
            return true;
        item.reduceAmount();
        Model.addSkillAmount();
        EndRoundsIfBeaten();
        skill.playEffect();
        return true;
    }

    void UpdateSkillTime() => skillTime = Scheduler.Tick;

    bool IsSkillTimeOver() => Scheduler.Tick > skillTime + TicksBetweenCasts;

    bool MayCast() => IsSkillTimeOver() && !Model.IsRoundOver();

    /// <summary>A cast that has beaten the wave stands in for the rest of the round.</summary>
    void EndRoundsIfBeaten()
    {
        if (!Model.IsRoundOver())
            return;
        HeroRoundEndLogic();
        EnemyRoundEndLogic();
        Match3Manager.isLocked = true;
        NotificationManager.Instance.Notify(ApplicationCMD.PLAYER_CLOSE_TURN_NOBLACK);
    }

    /// <summary>The last cast that is shown closes a beaten wave, unless tiles are under way that will.</summary>
    void AfterCast(int round)
    {
        Model.reduceSkillAmount();
        if (!Model.isSkillClear())
            return;
        if (!Model.IsRoundOver())
        {
            if (!Model.IsHaveAliveHero())
                endRound();
        }
        else if (!HasTroopMoving() && Model.IsComboEnd && round == Model.endRoundNum)
        {
            BattleTrace.Info($"======================>技能释放完成; num:{round}, endRoundNum:{Model.endRoundNum}");
            Model.endRoundNum++;
            EnemyRundEndShow();
        }
    }
}
