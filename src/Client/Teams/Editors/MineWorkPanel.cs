/// <summary>The mine that a team is working, with what it has dug so far.</summary>
public class MineWorkPanel : Component
{
    const double MillisecondsPerMinute = 60_000;

    public Text Text_LevelInfo = null!;
    public Text Text_Collected = null!;
    public Image Image_Icon = null!;
    public Image Fore = null!;
    public Text CoolTime = null!;

    public void ShowMine(DMineTeamInfo team)
    {
        if (ConfMineTemplate.Get(team.mineSn) is not { } mine)
            return;
        Text_LevelInfo.Content = $"{TextOf("minewar_mining_area_name", mine.level)}  {TextOf(mine.name)}";
        Image_Icon.SetSprite(IconType.MineBattle, mine.icon);
    }

    /// <summary>All of it stands still once the shift is over.</summary>
    public void ShowWork(DMineTeamInfo team)
    {
        var now = Math.Min(PlayerInfoModel.Instance.CurrentTimestampMiSecond, team.endTime);
        var dug = team.storeNum + (int)(Math.Max(now - team.storeNumTime, 0) / MillisecondsPerMinute * team.speed);
        var worked = Math.Max(now - team.startTime, 0);
        Text_Collected.Content = $"{TextOf("UI_Windows_Minewar_myteam_status_collected")}{dug}";
        CoolTime.Content = TimeHelper.ToTimeText4((int)(worked / 1000));
        Fore.FillAmount = (float)worked / Math.Max(team.endTime - team.startTime, 1);
    }
}
