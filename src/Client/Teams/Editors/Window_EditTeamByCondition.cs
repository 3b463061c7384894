/// <summary>The team of the monthly race, whose stars are limited.</summary>
public class Window_EditTeamByCondition : ModeTeamEditor
{
    Transform conditions = null!;

    protected override string BattleReadyEvent => ApplicationCMD.BATTLE_READY;

    protected override int ItemLimitStar => StarLimit.Of(confSpecialAttack?.par3);

    /// <summary>The most stars by kind. A kind that is named twice keeps its first place and takes its last value.</summary>
    public static OrderedDictionary<EditTeamConditionType, int> ConditionsOf(ConfSpecialAttack row)
    {
        (int Type, int[] Values)[] slots = [(row.type1, row.par1), (row.type2, row.par2), (row.type3, row.par3), (row.type4, row.par4)];
        OrderedDictionary<EditTeamConditionType, int> limits = [];
        foreach (var (type, values) in slots.Where(static slot => slot is (> 0, [_, ..])))
            limits[(EditTeamConditionType)type] = values[0];
        return limits;
    }

    protected override void bindingData()
    {
        base.bindingData();
        conditions = Bind<Transform>("Rect_Condition/ConditionGroup");
    }

    protected override void ShowConditions()
    {
        EngineUtil.ClearChildrenImmediate(conditions);
        fight.GameButton_Fight.Interactable = confSpecialAttack != null;
        if (confSpecialAttack is not { } row)
        {
            LogHub.Warning("编队界面，confSpecialAttack is null ");
            return;
        }
        ShowNames(row.specialTeamTitle, row.specialTeamName);
        foreach (var (type, stars) in ConditionsOf(row))
            EditTeamConditionItem.CreateItem(conditions).SetInfo(type, stars);
    }
}
