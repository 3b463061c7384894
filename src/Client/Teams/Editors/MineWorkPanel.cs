/// <summary>The mine that a team is working, with what it has dug so far.</summary>
public class MineWorkPanel : Component
{
    public Text Text_LevelInfo = null!;
    public Text Text_Collected = null!;
    public Image Image_Icon = null!;
    public HoldingBar Countdown = null!;

    public void ShowMine(DMineTeamInfo team)
    {
        if (ConfMineTemplate.Get(team.mineSn) is not { } mine)
            return;
        Text_LevelInfo.Content = MineTexts.PlaceOf(mine);
        Image_Icon.SetSprite(IconType.MineBattle, mine.icon);
    }

    public void ShowWork(DMineTeamInfo team)
    {
        Text_Collected.Content = $"{TextOf("UI_Windows_Minewar_myteam_status_collected")}{MineShift.Dug(team)}";
        Countdown.Show(team.startTime, team.endTime);
    }
}
