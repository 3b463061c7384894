/// <summary>How a war has ended, each side's best fighter, and the player's reward.</summary>
public class Window_AllianceWarResultsScript : LootWindow
{
    static AllianceWarResultData Result => AllianceModel.Instance.MyAllianceData.AllinaceWarData.AllianceWarResultData;

    protected override DDropInfo? DropInfo => Result.DropInfo;

    public override void OnBack() => AllianceModel.Instance.CSObtainCountReward();

    protected override void bindingData()
    {
        base.bindingData();
        BindButton("Panel/GameButton_Confirm", () => CloseAndRun(OnBack));
    }

    protected override void initUI()
    {
        var outcome = Result.WinStatus;
        Bind<SceneObject>("Rays").SetActive(outcome == WarOutcome.Victory);
        Bind<OutcomeSign>("Title").Show(outcome == WarOutcome.Victory, outcome.Word());
        Bind<Text>("Panel/Text_Award")
            .SetI18N(
                outcome switch
                {
                    WarOutcome.Victory => "alliance_war_victory_draw_txt",
                    WarOutcome.Defeat => "alliance_war_defeat_draw_txt",
                    _ => "alliance_war_result_draw_txt",
                }
            );
        Bind<SceneObject>("Panel/Text_NoShare").SetActive(DropInfo == null);
        Bind<Text>("Panel/GameButton_Confirm/Text").SetI18N(DropInfo == null ? "UI_Window_HeroLevelUpResult_04" : "reward_box_btn_001");
        if (Result.AllianceWarResultInfos is [var own, var enemy, ..])
        {
            Bind<WarTug>("Rect_Contest").Show(own.Party, enemy.Party);
            ShowBest(Bind<Transform>("Panel/Best1"), own);
            ShowBest(Bind<Transform>("Panel/Best2"), enemy);
        }
        base.initUI();
    }

    static void ShowBest(Transform card, AllianceWarResultInfo side)
    {
        card.Bind<SceneObject>("Text_NoData").SetActive(side.MemberId <= 0);
        card.Bind<SceneObject>("Content").SetActive(side.MemberId > 0);
        if (side.MemberId <= 0)
            return;
        card.Bind<PlayerBadge>("Content/Badge").Show(side.MemberLook);
        card.Bind<Text>("Content/Name").ShowName(side.MemberName);
        card.Bind<Text>("Content/Points").SetI18N("alliance_war_player_score_001", side.MemberPoint);
    }
}
