/// <summary>The notices that come with buying.</summary>
public static class ShopDialogs
{
    /// <param name="title">As it is shown, for the sources that have none of their own.</param>
    public static void ShowReward(DDropInfo? reward, FromType from = FromType.FROM_GIFT, string? title = null) =>
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param
            {
                FromType = from,
                TitleText = title,
                DDropInfo = reward,
            }
        );

    /// <summary>The server has said no to a purchase or a claim.</summary>
    public static void Refused() => Dialogs.Toast("sell_error_003");
}
