/// <summary>A level of the track: the free reward on one side, the paid one on the other.</summary>
public class BattlePassRewardsItem2 : Component
{
    /// <summary>
    /// Levels 5, 10, 15 and so on get the extra effect at the bottom of their row.
    /// </summary>
    const int MilestoneEvery = 5;

    // The template sets these.
    public BattlePassAward Paid = null!;
    public BattlePassAward Free = null!;
    public SceneObject Rect_Lock1 = null!;
    public GameButton GameButton_Claim = null!;
    public Text Text_Level = null!;
    public SceneObject Rect_LevelEffect = null!;
    public SceneObject Rect_Progress = null!;
    public SceneObject Rect_BottoEffect = null!;
    public BattlePassBuyBar Rect_Bottom = null!;

    /// <summary>
    /// Kept in a field because the list reuses row objects: OnCreate registers one handler, which
    /// calls whatever action the latest SetData left here.
    /// </summary>
    Action? m_ClaimClick;

    /// <summary>
    /// Sets each part whether on or off, since the object may still carry the look of another
    /// level.
    /// </summary>
    public void SetData(
        BattlePassData pass,
        BattlepassLevelInfo level,
        int receivedLevel,
        Action claimClick,
        Action buyClick,
        bool isLuckEffect
    )
    {
        m_ClaimClick = claimClick;
        var row = level.Conf;
        var isReached = pass.Level >= level.Level;
        var isNew = receivedLevel == level.Level;
        Paid.SetData(
            row.battlePassRewardType,
            row.battlePassRewardId,
            row.battlePassRewardCount,
            row.battlePassUIFlag,
            level.IsPaidTaken,
            isNew
        );
        Free.SetData(row.freePassRewardType, row.freePassRewardId, row.freePassRewardCount, row.freePassUIFlag, level.IsFreeTaken, isNew);
        Text_Level.Content = $"{level.Level}";
        // The lock goes once the pass is bought, or if this level's paid reward has already been
        // taken.
        Rect_Lock1.SetActive(!pass.IsBought && !level.IsPaidTaken);
        GameButton_Claim.SceneObject.SetActive(isReached && level.HoldsReward(pass.IsBought));
        Rect_Progress.SetActive(isReached);
        Rect_LevelEffect.SetActive(isReached);
        Rect_BottoEffect.SetActive(level.Level % MilestoneEvery == 0);

        // The buy bar sits on the row of the level just reached: at level 7 it is on row 7 and
        // sells level 8. At level 0 no level row matches, and the head row shows it instead.
        var sellsNext = pass.Level == level.Level && !pass.IsAtTop;
        Rect_Bottom.SetData(sellsNext, buyClick);
        if (sellsNext && isLuckEffect)
            Rect_Bottom.PlayLuck();
    }

    protected override void OnCreate() => GameButton_Claim.onEnableClick.Add(() => m_ClaimClick?.Invoke());
}
