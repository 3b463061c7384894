/// <summary>The talents that heroes learn, and what a hero's learned ones add up to.</summary>
public class TalentModel : Singleton<TalentModel>
{
    /// <summary>What a talent raises. Rates are hundredths of a percent.</summary>
    public enum StatType
    {
        AtkNum = 1,
        HpNum = 2,
        DefNum = 3,
        AtkRate = 4,
        HpRate = 5,
        DefRate = 6,
        ReviceAddRate = 7,
        PowerAddRate = 8,
        CritAddRate = 9,
    }

    /// <summary>Whether the server has talents switched on.</summary>
    public bool TalentSwitch => ApplicationModel.Instance.GetSwitch("talent_system_close") == "0";

    /// <summary>True, with a dialog that says so, while the server has talents switched off.</summary>
    public bool TalentCloseTip()
    {
        if (!TalentSwitch)
            TipManager.Dialog(
                "Function_close_title",
                "Function_close_text_tips",
                "UI_Window_HeroLevelUpResult_04",
                TipManager.HideDialog,
                true
            );
        return !TalentSwitch;
    }

    /// <summary>The sums of learned talents by what they raise, and the passive skill that they grant (0 for none).</summary>
    public Dictionary<StatType, int> GetTalentAddition(List<int>? talentGrids, out int skillId, out int skillLevel)
    {
        skillId = 0;
        skillLevel = 0;
        var sums = new Dictionary<StatType, int>();
        foreach (var talent in Learned(talentGrids))
        {
            if (talent.passiveSkillId < 1)
            {
                var type = (StatType)talent.statType;
                sums[type] = sums.GetValueOrDefault(type) + talent.statValue;
                continue;
            }

            skillId = talent.passiveSkillId;
            skillLevel = Math.Max(skillLevel, talent.passiveSkillLevel);
        }

        return sums;
    }

    /// <summary>What learned talents add to a hero's power.</summary>
    public int GetTalentAddPower(List<int>? talentGrids) => Learned(talentGrids).Sum(talent => talent.power);

    static IEnumerable<ConfTalent> Learned(List<int>? talentGrids) =>
        (talentGrids ?? []).Select(sn => ConfTalent.Get(ConfTalentGrid.Get(sn)?.relatedTalentId ?? 0)).OfType<ConfTalent>();
}
