/// <summary>A row of daily tasks, with the time until the next ones come at midnight UTC.</summary>
public class BattlePassChallengsItem2 : Follower
{
    const long Day = 86_400_000;

    public Text Text_Time = null!;

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(SetEndTime);

    void SetEndTime()
    {
        var left = Day - PlayerInfoModel.Instance.CurrentTimestampMiSecond % Day;
        Text_Time.SetI18N("ui_battlepass_challenges_daily_tasks_time", TimeHelper.ToTimeText4((int)(left / 1000)));
    }
}
