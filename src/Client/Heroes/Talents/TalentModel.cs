/// <summary>The talents that heroes learn, and what a hero's learned ones add up to.</summary>
public class TalentModel : Singleton<TalentModel>
{
    /// <summary>What a talent raises. Rates are hundredths of a percent.</summary>
    public enum StatType
    {
        AtkNum = 1,
        HpNum = TalentRules.FlatHealth,
        DefNum = 3,
        AtkRate = 4,
        HpRate = TalentRules.HealthRate,
        DefRate = 6,
        ReviceAddRate = 7,
        PowerAddRate = 8,
        CritAddRate = 9,
    }

    /// <summary>Talents wake at this rank.</summary>
    public const int HeroOpenTalentRankLevel = 2;

    const int StrongholdOfStory = 10;
    const int Story = GuideId.Guide_1060001;

    Dictionary<int, TalentTreeData>? talentTreeDict;

    /// <summary>The stronghold's level from which heroes learn talents.</summary>
    public static int talentUnlockCastleLevel => ConfConstants.Int("TALENT_UNLOCK_CASTLE_LEVEL");

    /// <summary>The stronghold is high enough for talents.</summary>
    public bool IsOpen => HomeModel.Instance.StrongholdLevel >= talentUnlockCastleLevel;

    /// <summary>Whether the server has talents switched on.</summary>
    public bool TalentSwitch => ApplicationModel.Instance.GetSwitch(SwitchConstants.TALENT_SYSTEM_CLOSE) == "0";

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

    /// <summary>True, with a window that says so, while the stronghold is too low for talents.</summary>
    public bool TalentLockTip()
    {
        if (!IsOpen && !GuideManager.Instance.IsForceGuide)
            WindowManager.ShowWindow(
                WindowType.Window_FunctionOpenTip,
                new Window_FunctionOpenTip.Param
                {
                    TitleID = "building_name_011",
                    InfoID = TextOf("UI_Window_talent_unlock_reason", talentUnlockCastleLevel),
                    IconType = IconType.BuildingFunction,
                    Icon = "Ui_building_btn_talent",
                }
            );
        return !IsOpen;
    }

    public TalentTreeData? GetTreeData(int treeId) => (talentTreeDict ??= BuildTrees()).GetValueOrDefault(treeId);

    public int GetCollegeBuildingLevel() => HomeModel.Instance.GetBuildings(eBuildingType.College).FirstOrDefault()?.level ?? 1;

    /// <summary>A patch may remember the tab that the player chose for a hero.</summary>
    public void SetHeroInfoTalentTab(int heroId, bool isTalentTab) { }

    public bool IsOpenTalentTab(int heroId, OpenHeroInfoType openHeroInfoType) => false;

    /// <summary>Starts the story about talents when the player is ready for it and idle at home.</summary>
    public bool CheckTalentAccwiz() =>
        TalentSwitch
        && HomeModel.Instance.StrongholdLevel >= StrongholdOfStory
        && !GuideManager.Instance.IsGuide
        && ScreenManager.IsOpen(ScreenType.HOME_SCREEN)
        && WindowManager.CurrentWindow < 0
        && GuideManager.Instance.SetAccwiz(Story);

    /// <summary>The sums of learned talents by what they raise, and the passive skill that they grant (0 for none).</summary>
    public Dictionary<StatType, int> GetTalentAddition(List<int>? talentGrids, out int skillId, out int skillLevel)
    {
        skillId = 0;
        skillLevel = 0;
        var sums = new Dictionary<StatType, int>();
        foreach (var talent in TalentRules.Learned(talentGrids ?? []))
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
    public int GetTalentAddPower(List<int>? talentGrids) => TalentRules.Power(talentGrids ?? []);

    static Dictionary<int, TalentTreeData> BuildTrees()
    {
        Dictionary<int, TalentTreeData> trees = [];
        foreach (var cell in ConfTalentGrid.array)
        {
            if (!trees.TryGetValue(cell.talentGridId, out var tree))
                trees[cell.talentGridId] = tree = new(cell.talentGridId);
            tree.SetNode(cell.row, cell.column);
        }
        return trees;
    }
}
