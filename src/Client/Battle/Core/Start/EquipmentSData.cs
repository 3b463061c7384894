/*
 * Turns an artifact's number, level and rank into the totals that its bearer has in battle. Init
 * takes the base values from the level, then hands the skill of each rank reached to Add, which
 * sums the numbers and replaces the skill ids. Nothing is reset between calls, so Init must run
 * once on a fresh object, before the fields and getters are read. GetDesc needs no object: it
 * words a single skill from its row, and shares with Add only the search for a skill's first
 * impact.
 */
namespace BattleServerTeamData;

/// <summary>What an artifact gives its bearer in battle: its base values and the skills of all its ranks.</summary>
public class EquipmentSData
{
    public ConfArtifacts ConfArtifacts = null!;

    /// <summary>The skill of the lowest rank that has one.</summary>
    public ConfArtifactSkill? ConfArtifactSkill;

    public int Rank;
    public int SpecialSkillAddLevel;

    /// <summary>Per mille, by element - 1.</summary>
    public readonly int[] ElementalDamage = new int[5];

    public int SkillDamageValue;
    public int AttackDamageValue;
    public int MagicRecoverValue;
    public int CritValue;
    public int TreatmentValue;
    public int CritDamageValue;
    public int SkillPer;
    public int SkillResisit;
    public int SkillTalent;
    public ConfImpact? SkillConfImpact;
    public string SkillTalentEffect = "";

    int _atk_equipment;
    int _defence_equipment;
    int _hp_equipment;

    /// <summary>The line that tells what one skill of an artifact does.</summary>
    public static string GetDesc(ConfArtifactSkill skill)
    {
        if (skill.specialSkillAddLevel >= 1)
            return TextOf(skill.buffDes, skill.specialSkillAddLevel);
        // The order decides: a skill with several of these values is described by the first that
        // is not 0.
        int[] values =
        [
            skill.skillDamageValue,
            skill.attackDameageValue,
            skill.magicRecoveryValue,
            skill.critValue,
            skill.treatmentValue,
            skill.critDamage,
        ];
        // An elemental bonus goes before the list. Per mille becomes whole percent, so 150 gives
        // 15, while 5 gives 0 and falls through to the skill ids below. A negative value passes
        // and is shown without its sign.
        var percent = (skill.elementalDamage > 0 ? skill.elementalDamageValue : Array.Find(values, value => value != 0)) / 10;
        if (percent != 0)
            return TextOf(skill.buffDes, Math.Abs(percent));
        var skillId = Array.Find([skill.skillPer, skill.skillResist, skill.skillTalent], id => id != 0);
        // A skillPer is worded with its impact's rate, the other two with the talentRate; an empty
        // array gives 0, and no impact an empty text.
        return FirstImpactOf(skillId) is { } impact
            ? TextOf(impact.impactDes, (skill.skillPer != 0 ? impact.rate : impact.talentRate).FirstOrDefault())
            : "";
    }

    public void Init(int sn, int level, int rank)
    {
        Rank = rank;
        ConfArtifacts = ConfArtifacts.Get(sn) ?? throw new KeyNotFoundException($"There is no artifact {sn}.");
        _atk_equipment = BattleUtils.GetArtifactBaseAtk(ConfArtifacts, level - 1);
        _defence_equipment = BattleUtils.GetArtifactBaseDef(ConfArtifacts, level - 1);
        _hp_equipment = BattleUtils.GetArtifactBaseHp(ConfArtifacts, level - 1);
        int[] skills = [ConfArtifacts.skill1, ConfArtifacts.skill2, ConfArtifacts.skill3, ConfArtifacts.skill4];
        // From the top down, so that of two skills that exclude each other the lower rank's holds.
        for (var r = Math.Min(rank, skills.Length); r >= 1; r--)
        {
            // Rank 3 adds the third, second and first skill in turn. A rank above 4 counts as 4,
            // one below 1 adds none, and a skill without a row is skipped.
            if (ConfArtifactSkill.Get(skills[r - 1]) is { } skill)
                Add(skill);
        }
    }

    public int GetAtkEquipment() => _atk_equipment;

    public int GetDefEquipment() => _defence_equipment;

    public int GetHpEquipment() => _hp_equipment;

    /// <summary>
    /// The first impact on friends; those on enemies count only if the skill has none on friends.
    /// </summary>
    static ConfImpact? FirstImpactOf(int skillId) =>
        ConfSkill.Get(skillId) is { } skill
            ? ConfImpact.Get((skill.impactFriend.Length > 0 ? skill.impactFriend : skill.impactEnemy).FirstOrDefault())
            : null;

    void Add(ConfArtifactSkill skill)
    {
        ConfArtifactSkill = skill;
        SpecialSkillAddLevel += Math.Max(skill.specialSkillAddLevel, 0);
        // Elements count from 1, so element 2 adds to index 1; 0 means no element, and a number
        // above 5 would fall outside the array.
        if (skill.elementalDamage > 0)
            ElementalDamage[skill.elementalDamage - 1] += skill.elementalDamageValue;
        SkillDamageValue += skill.skillDamageValue;
        AttackDamageValue += skill.attackDameageValue;
        MagicRecoverValue += skill.magicRecoveryValue;
        CritValue += skill.critValue;
        TreatmentValue += skill.treatmentValue;
        CritDamageValue += skill.critDamage;
        // Ids cannot be summed: the skill added last wins, and a 0 leaves the earlier id standing.
        if (skill.skillPer != 0)
            SkillPer = skill.skillPer;
        if (skill.skillResist != 0)
            SkillResisit = skill.skillResist;
        // Only the talent's fields may follow this return, since a skill without a talent never
        // gets past it. The three are set together, so id, impact and effect come from the same
        // skill.
        if (skill.skillTalent == 0)
            return;
        SkillTalent = skill.skillTalent;
        SkillConfImpact = FirstImpactOf(SkillTalent);
        SkillTalentEffect = skill.skillTalentEffect;
    }
}
