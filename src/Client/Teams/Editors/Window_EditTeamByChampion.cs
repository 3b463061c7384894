/// <summary>The team of the champions' event, in which every hero fights only once.</summary>
public class Window_EditTeamByChampion : ModeTeamEditor
{
    Text description = null!;

    protected override void bindingData()
    {
        base.bindingData();
        description = Bind<Text>("Rect_Condition/content");
        Bind<GameButton>("Rect_Condition").Explains("quest_mission_summon_func_title", "quest_mission_summon_func_desc", TipAbove);
    }

    protected override void ShowConditions()
    {
        ShowNames("quest_mission_summon_func_title", "alliance_war_attack_team_btn");
        // The number comes from param and not from confSpecialAttack, so these conditions can be
        // shown without a config row.
        description.SetI18N("team_func_summon_rank_txt", param.EnemyPowerNum);
        // Set after the names and the description are filled in, and again each time the
        // conditions are shown.
        GuideManager.Instance.SetAccwiz(GuideId.Guide_1140001);
    }
}
