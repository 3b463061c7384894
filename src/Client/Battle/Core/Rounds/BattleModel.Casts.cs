// The ways to cast a skill. Its rules always apply at once; showing it is a second step that takes time.
public partial class BattleModel
{
    /// <summary>The player's casts and items that are still being shown.</summary>
    public int skillAmount { get; private set; }

    public void addSkillAmount() => skillAmount++;

    public void reduceSkillAmount() => skillAmount--;

    public bool isSkillClear() => skillAmount < 1;

    /// <summary>Casts the hero's special skill at the player's target and records that.</summary>
    public HeroBattleSkill? heroSkillAttack(BattleHeroData hero, Action callBack)
    {
        var target = getSelectedTarget();
        var record = BattleServerModel.Instance;
        record.SetBattleResultLog(BattleLogType.Skill_New, hero.GetPosition, target == null ? -1 : 1, target?.GetPosition ?? -1);
        record.SetBattleResultEvent(
            BattleEventType.Skill_New,
            target == null ? [hero.GetPosition] : [hero.GetPosition, 1, target.GetPosition]
        );
        return Cast(hero, hero.GetSkillId(), hero.getSkillLevel(), callBack, target: target);
    }

    /// <summary>Uses the item on <see cref="itemTarget"/>; null when it has found nobody.</summary>
    public ItemBattleSkill? itemSkillAttack(BattleItemSlot item, Action callBack) =>
        item.Skill == null ? null : new ItemBattleSkill(item.Skill, item, callBack).doEffect(itemTarget);

    /// <summary>Casts the skill that a buff has left to a dying fighter; his death shows it.</summary>
    public HeroBattleSkill? DeadBuffSkillAttack(BattleHuman humanData, Action? callBackAction, int deadSkillId) =>
        CastKept(humanData, deadSkillId, 1, "英雄根据死亡buff触发技能完毕。。。 ", callBackAction);

    static void TraceDone(string what) =>
        BattleTrace.Info(
            $"{what}Match3Manager.isAutoBattle ：{Match3Manager.isAutoBattle}  SysModel.Instance.isMoving：{SysModel.Instance.isMoving}  Match3Manager.isLocked：{Match3Manager.isLocked}"
        );

    /// <summary>
    /// A fighter's cast, to be shown by whoever gets it. Null when there is nothing to show, for lack of a row or of targets:
    /// the completion has then run already.
    /// </summary>
    HeroBattleSkill? Cast(
        BattleHuman caster,
        int skillId,
        int level = 1,
        Action? completion = null,
        bool isCommon = false,
        int hurryMilliseconds = 0,
        BattleHuman? target = null
    )
    {
        if (ConfSkill.Get(skillId) is not { } row)
        {
            completion?.Invoke();
            return null;
        }
        var isOver = false;
        var skill = HeroBattleSkill.GetOne().InitData(this, row, caster, level, Complete, isCommon, hurryMilliseconds).doEffect(target);
        return isOver ? null : skill;

        void Complete()
        {
            isOver = true;
            completion?.Invoke();
        }
    }

    /// <summary>A cast that may be kept for long before it is shown, and therefore isn't from the pool.</summary>
    HeroBattleSkill? CastKept(BattleHuman caster, int skillId, int level, string doneLine, Action? completion)
    {
        if (ConfSkill.Get(skillId) is not { } row)
            return null;
        return HeroBattleSkill.GetNew().InitData(this, row, caster, level, Complete).doEffect(null);

        void Complete()
        {
            TraceDone(doneLine);
            completion?.Invoke();
        }
    }

    /// <summary>A cast of a level, a family or a blessing: nobody casts it, and only its results are shown.</summary>
    void CastUnseen(int skillId, bool forEnemies, int level = 1, BattleHuman? target = null)
    {
        if (ConfSkill.Get(skillId) is { } row)
            new AllianceBattleSkill(row, null, forEnemies, level).doEffect(target);
    }
}
