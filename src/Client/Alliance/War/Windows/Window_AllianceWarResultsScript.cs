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
        Bind<Text>("Title/Text").Content = outcome.Word();
        Bind<SceneObject>("Title/Victory").SetActive(outcome == WarOutcome.Victory);
        Bind<SceneObject>("Title/Other").SetActive(outcome != WarOutcome.Victory);
        var (face, top, bottom, edge, words) = outcome switch
        {
            WarOutcome.Victory => ("#FFFFFF", "#65E52E", "#D8FF50", "#0D2E04", TextOf("alliance_war_victory_draw_txt")),
            WarOutcome.Defeat => ("#FFF2BF", "#FFFFFF", "#FFFFFF", "#191430", TextOf("alliance_war_defeat_draw_txt")),
            _ => ("#FFFFFF", "#FFFFFF", "#FFFFFF", "#191430", TextOf("alliance_war_result_draw_txt")),
        };
        Paint(Bind<Text>("Title/Text"), face, top, bottom, edge);
        Bind<Text>("Panel/Text_Award").Content = words;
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

    static void Paint(Text title, string face, string top, string bottom, string edge)
    {
        title.Tint(face);
        title.OutlineColor = Color.Parse(edge);
        title.TopColor = Color.Parse(top);
        title.BottomColor = Color.Parse(bottom);
    }

    static void ShowBest(Transform card, AllianceWarResultInfo side)
    {
        card.Bind<SceneObject>("Text_NoData").SetActive(side.MemberId <= 0);
        card.Bind<SceneObject>("Content").SetActive(side.MemberId > 0);
        if (side.MemberId <= 0)
            return;
        card.Bind<PlayerBadge>("Content/Badge").Show(side.MemberLook);
        card.Bind<Text>("Content/Name").Content = PlayerText.Plain(side.MemberName);
        card.Bind<Text>("Content/Points").SetI18N("alliance_war_player_score_001", side.MemberPoint);
    }
}
