// Skills that no fighter chooses to cast: those of the level, the tower's blessings, the war's defence and the artifacts' rounds.
public partial class BattleModel
{
    public const int AllianceSkillMaxPower = 100;

    public int curAllianceSkillPower;

    /// <summary>The defenders' skill goes off in the coming round of the enemies.</summary>
    public bool IsCanAllianceSkill;

    /// <summary>The turns that are left of the round skill's countdown.</summary>
    public int _s2CurPower;

    LevelSkills levelSkills;

    public int AllianceSkillId => start.WarSkillId;

    public void InitS2Skill(LevelSkills skills, bool castNow)
    {
        levelSkills = skills;
        _s2CurPower = skills.Turns;
        if (castNow)
            UseS2StartSkill();
    }

    public void InitZhufuSkill(IEnumerable<(int SkillId, int Level)> blessings)
    {
        foreach (var (skillId, level) in blessings)
            CastUnseen(skillId, forEnemies: false, level);
    }

    public void EquipmentRoundSkill_Hero() => EquipmentRoundSkill(heros);

    public void EquipmentRoundSkill_Enemy() => EquipmentRoundSkill(enemies);

    /// <summary>Every living fighter of a side whose artifact acts once a round lets it act.</summary>
    void EquipmentRoundSkill(IReadOnlyList<BattleHuman?> side)
    {
        for (var i = 0; i < side.Count; i++)
        {
            if (side[i] is { } fighter && IsStanding(fighter) && fighter.GetEquipmentSkillPerId() is not 0 and var skillId)
                Cast(fighter, skillId)?.playEffect();
        }
    }

    void UseS2StartSkill()
    {
        CastUnseen(levelSkills.Start, forEnemies: true);
        CastUnseen(levelSkills.Start2, forEnemies: true);
        CastUnseen(levelSkills.Start3, forEnemies: true);
    }

    void UseS2RoundSkill()
    {
        if (levelSkills.Round < 1 || _s2CurPower < 1)
            return;
        _s2CurPower--;
        BattleTrace.Info($"s2战斗场景技能能量降低 cur:{_s2CurPower},add:{levelSkills.Turns}");
        View?.UpdateS2Slider(_s2CurPower, levelSkills.Turns);
        if (_s2CurPower == 1)
            CastUnseen(levelSkills.Round, forEnemies: true);
    }

    /// <summary>A new wave frees the heroes from the last one's round skill and starts its countdown anew.</summary>
    void ResetS2RoundSkill()
    {
        if (waveAmount < 2 || ConfSkill.Get(levelSkills.Round) is not { } skill)
            return;
        if (_s2CurPower <= 1)
        {
            var impacts = skill.impactFriend.Concat(skill.impactEnemy).Select(ConfImpact.Get).OfType<ConfImpact>().ToList();
            foreach (var hero in GetAllHerosData_Unnull())
            {
                impacts.ForEach(impact => hero.ClearBuffWithType(impact.type));
                hero.refreshBuffUI();
            }
        }
        _s2CurPower = levelSkills.Turns;
        View?.ResetS2Slider();
    }

    /// <summary>The skill is ready in the round after the one that has filled it.</summary>
    void AddAllianceSkillPower()
    {
        IsCanAllianceSkill = AllianceSkillId > 0 && IsMaxAllianceSkillPower();
        if (AllianceSkillId <= 0 || IsCanAllianceSkill || ConfAllianceWarEnergy.Get(GetAliveEnemyNum()) is not { recovery: > 0 } row)
            return;
        var gain = (int)(1f / row.recovery * 100);
        curAllianceSkillPower = Math.Min(curAllianceSkillPower + gain, AllianceSkillMaxPower);
        View?.UpdateAllianceBattleSlidder(curAllianceSkillPower, AllianceSkillMaxPower);
        BattleTrace.Info($"联盟战能量恢复 cur:{curAllianceSkillPower},add:{gain}");
    }

    bool IsMaxAllianceSkillPower() => curAllianceSkillPower >= AllianceSkillMaxPower;

    int GetAliveEnemyNum() => enemies.Count(HasHp);

    void ClearAllianceSkillPower()
    {
        BattleTrace.Info("清空盟战技能能量");
        curAllianceSkillPower = 0;
        View?.ClearAllianceBattleSlider();
    }

    void AllinceSkillAttack(Action completion)
    {
        BattleTrace.Info("联盟技能释放。。");
        IsCanAllianceSkill = false;
        ClearAllianceSkillPower();
        if (ConfSkill.Get(AllianceSkillId) is not { } row)
        {
            completion();
            return;
        }
        var skill = new AllianceBattleSkill(row, completion, true, 1);
        skill.doEffect(null);
        skill.playEffect();
    }
}
