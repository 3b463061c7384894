/// <summary>A league's box with what it holds; the player's own league stands out.</summary>
public class RaidBoxRewardItem : Component
{
    public Image box = null!;
    public Text levelText = null!;
    public Text tipText = null!;
    public DropPreview contents = null!;
    public SceneObject goldBg = null!;
    public SceneObject animObj = null!;
    public SceneObject particleObj = null!;

    /// <summary>
    /// Sets each part on or off anew, so a row filled before with another league keeps nothing of
    /// it.
    /// </summary>
    public void SetItemData(ConfRaidRank league)
    {
        var isOwn = league.sn == PlayerModel.Instance.MedalLevel;
        goldBg.SetActive(isOwn);
        animObj.SetActive(isOwn);
        // Comes from the league's own setting, so boxes of other leagues can have particles too.
        particleObj.SetActive(league.boxEffect == 1);
        box.SetSprite(IconType.MainUI, league.boxImage);
        levelText.SetI18N(league.nameColor);
        tipText.SetI18N("raid_box_from_medals", league.min);
        contents.Show(league.rewardId, static amount => NumHelper.ToBoxNumberString(amount));
    }
}
