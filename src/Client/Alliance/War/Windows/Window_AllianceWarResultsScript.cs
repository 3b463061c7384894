/// <summary>How a war has ended, each side's best fighter, and the player's reward.</summary>
public class Window_AllianceWarResultsScript : BoundWindow
{
    GameButton effectBg = null!;
    BoxRewardScript box = null!;

    protected override bool IsFullScreen => true;

    static SCLeagueWarReward Result => AllianceModel.Instance.War.Result!;

    protected override void bindingData()
    {
        box = Bind<BoxRewardScript>("Panel/Rect_Rewards");
        effectBg = BindButton("GameButton_EffectBg", ShowAllRewards);
        // The back key claims nothing; the server then offers the result again.
        BindButton("Panel/GameButton_Confirm", () => CloseAndRun(AllianceModel.Instance.CSObtainCountReward));
    }

    protected override void initUI()
    {
        var outcome = Result.winStatus;
        var title = Bind<Text>("Title");
        title.Content = AllianceWarData.OutcomeOf(outcome);
        title.Tint(AllianceWarData.ByOutcome(outcome, "#D8FF50", "#FFF2BF", "#FFFFFF"));
        Bind<SceneObject>("Rays").SetActive(AllianceWarData.ByOutcome(outcome, true, false, false));
        Bind<Text>("Panel/Text_Award").Content = AllianceWarData.ByOutcome(
            outcome,
            TextOf("alliance_war_victory_draw_txt"),
            TextOf("alliance_war_defeat_draw_txt"),
            TextOf("alliance_war_result_draw_txt")
        );
        if (Result.infos is [var own, var enemy, ..])
        {
            Bind<WarTug>("Tug").Show(WarParty.Of(own), WarParty.Of(enemy));
            ShowBest(Bind<Transform>("Panel/Best1"), own);
            ShowBest(Bind<Transform>("Panel/Best2"), enemy);
        }
        StopAllRoutine();
        effectBg.SceneObject.SetActive(true);
        StartRoutine(box.RefreshAllContent(Result.dropInfo ?? new()));
    }

    protected override void OnClose()
    {
        base.OnClose();
        MessageQueueManager.Instance.CheckMessageQueue(Id);
    }

    static void ShowBest(Transform card, DLeagueWarRewardInfo side)
    {
        card.Bind<SceneObject>("Text_NoData").SetActive(side.humanId <= 0);
        card.Bind<SceneObject>("Content").SetActive(side.humanId > 0);
        if (side.humanId <= 0)
            return;
        card.Bind<PlayerBadge>("Content/Badge").Show(new(side.humanName, side.imageId, side.avatarInfo, side.medal, side.level));
        card.Bind<Text>("Content/Name").Content = PlayerText.Plain(side.humanName);
        card.Bind<Text>("Content/Points").SetI18N("alliance_war_player_score_001", side.humanPoint);
    }

    void ShowAllRewards()
    {
        effectBg.SceneObject.SetActive(false);
        StopAllRoutine();
        box.OnClickButtonEffectBg(Result.dropInfo ?? new());
    }
}
