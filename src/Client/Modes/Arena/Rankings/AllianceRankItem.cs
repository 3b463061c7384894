/// <summary>An alliance in their ranking.</summary>
public class AllianceRankItem : Component
{
    public Image mItemBg = null!;
    public RankSign rank = null!;
    public Image mAllianceIcon = null!;
    public Image mAllianceIconBg = null!;
    public Text mAllianceNameText = null!;
    public Text mAllianceLeaderText = null!;
    public Text mAllianceScoreText = null!;
    public GameButton mViewBtn = null!;

    /// <summary>
    /// Written by SetItemData and read only at the tap, so a row that is filled again opens the
    /// alliance it shows now.
    /// </summary>
    long id;

    public void SetItemData(DLeagueRankingInfo entry)
    {
        id = entry.id;
        // The own alliance is recognised by its name, not by its id.
        RankingRow.SetGround(mItemBg, PlayerLook.Own.Alliance == entry.name);
        rank.Show(entry.ranking);
        CommonUtil.SetAllianceIcon(mAllianceIcon, entry.banner);
        CommonUtil.SetAllianceIconBg(mAllianceIconBg, entry.bannerBackgroud);
        mAllianceNameText.ShowName(entry.name);
        // A name of 15 characters gets size 45, one of 20 gets 40, one of 21 gets 30.
        mAllianceNameText.FontSize = entry.name.Length switch
        {
            < 16 => 45,
            <= 20 => 40,
            _ => 30,
        };
        mAllianceLeaderText.ShowName(TextOf("alliance_leader_name_001", entry.leader));
        // Measures the whole translated line, not the leader's name alone, so the size depends on
        // the language too.
        mAllianceLeaderText.FontSize = TextOf("alliance_leader_name_001", entry.leader).Length switch
        {
            < 21 => 35,
            <= 24 => 30,
            _ => 25,
        };
        mAllianceScoreText.SetI18N("alliance_score_number_001", entry.score);
    }

    protected override void OnCreate() => mViewBtn.onEnableClick.Add(() => Window_AllianceInfoScript.Open(new() { AllianceId = id }));
}
