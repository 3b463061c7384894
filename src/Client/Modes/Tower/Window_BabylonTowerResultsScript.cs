/// <summary>The player's floor, score, rank and prize in a round of the tower that is decided.</summary>
public class Window_BabylonTowerResultsScript : ContestSettlementWindow
{
    protected override int ActivitySN => Result.activitySN;

    protected override msg_base Claim => new CSCollectBabelReward();

    protected override string PlainTitle => TextOf("tower_name");

    SCSendSettlementUI Result => DataAs<SCSendSettlementUI>() ?? new();

    protected override void initUI()
    {
        base.initUI();
        Bind<Text>("Rect_Top/Rect_Score/Floor/Value").Content = ScoreText.Place(Result.floor);
        SetRewardContent(Result.score, Result.ranking, Result.reward, isEffect: true);
    }
}
