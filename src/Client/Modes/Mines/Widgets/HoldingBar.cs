/// <summary>For how long a team has been in a mine, and how much of its shift that is. Its style is "holding-bar".</summary>
public class HoldingBar : Component
{
    public Image Fore = null!;
    public Text CoolTime = null!;

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    public static bool IsHeld(DMineInfo mine) => !mine.isNpc && Now < mine.endTime;

    /// <summary>The time since a shift began.</summary>
    public static string Since(long start, long end) => TimeHelper.ToTimeText4((int)(Worked(start, end) / 1000));

    /// <summary>It stands still once the shift is over.</summary>
    public void Show(long start, long end)
    {
        CoolTime.Content = Since(start, end);
        Fore.FillAmount = end > start ? (float)Worked(start, end) / (end - start) : 1;
    }

    /// <summary>Shows only while a player's team is in the mine.</summary>
    public void Show(DMineInfo mine)
    {
        SceneObject.SetActive(IsHeld(mine));
        Show(mine.startTime, mine.endTime);
    }

    static long Worked(long start, long end) => Math.Max(Math.Min(Now, end) - start, 0);
}
