/*
 * Checks helpers of `CommonUtil` that turn versions, medal scores, video limits and saved sort
 * orders into plain values. The tests set the static tables and models first, then call the
 * helper.
 */
using Orvex.Engine;

public class CommonUtilTests : ClientTest
{
    /// <summary>
    /// Each part is added after multiplying the sum so far by 1000: "1.10.25" gives (1 * 1000 + 10)
    /// * 1000 + 25 = 1010025. "2.0" has only two parts and so ends at 2000.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", 1002003)]
    [InlineData("1.10.25", 1010025)]
    [InlineData("2.0", 2000)]
    [InlineData("0.9.9", 9009)]
    public void Versions_compare_as_numbers(string version, long number) => Assert.Equal(number, CommonUtil.GetClientVersion(version));

    [Fact]
    public void Medals_reach_their_highest_tier()
    {
        // With an empty table the tier is 1. With limits 0, 100 and 300 a limit counts as reached
        // when met exactly: 99 is tier 1 and 100 is tier 2.
        Assert.Equal(1, CommonUtil.CalculateMedalLv(5000));
        foreach (var min in new[] { 0, 100, 300 })
            ConfRaidRank.array.Add(new ConfRaidRank { min = min });
        Assert.Equal([1, 1, 2, 3], new[] { 0, 99, 100, 5000 }.Select(CommonUtil.CalculateMedalLv));

        var image = new SceneObject("medal").AddComponent<Image>();
        Assert.Equal(IconType.None, CommonUtil.SetPlayerMedalImg(image, 4));
        Assert.True(image.SceneObject.ActiveSelf);
        Assert.Equal(IconType.None, CommonUtil.SetPlayerMedalImg(image, 1));
        Assert.False(image.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_next_video_waits_for_its_interval_or_for_midnight()
    {
        // This moment is 80000 seconds into its UTC day, so midnight is 6400 seconds away. Server
        // times are in milliseconds, the interval and the result in seconds: 300 - 100 = 200.
        // Reaching the daily limit of 3 switches from the interval to midnight.
        const long now = 1700000000000;
        PlayerInfoModel.Instance.LoadServerTime(now);
        var player = PlayerModel.Instance;
        player.rewardVideoDailyLimit = 3;
        player.rewardVideoIntervalTime = 300;
        player.lastVideoAdverTime = now - 100000;

        player.rewardVideoNumDay = 2;
        Assert.Equal(200, CommonUtil.GetRewardVideoEndTime());
        player.rewardVideoNumDay = 3;
        Assert.Equal(6400, CommonUtil.GetRewardVideoEndTime());
    }

    [Fact]
    public void Sort_orders_are_remembered()
    {
        Assert.Equal(HeroListSortType.Power, CommonUtil.GetHeroListSortType());
        CommonUtil.SetHeroListSortType(HeroListSortType.Name);
        Assert.Equal(HeroListSortType.Name, CommonUtil.GetHeroListSortType());
        // `Class` is not kept for heroes: the stored text and the value read back are both
        // `Power`, replacing the earlier `Name`.
        CommonUtil.SetHeroListSortType(HeroListSortType.Class);
        Assert.Equal(HeroListSortType.Power, CommonUtil.GetHeroListSortType());
        Assert.Equal("Power", SettingsStore.GetText("SaveHeroListType"));
        CommonUtil.SetTroopListSortType(TroopListSortType.Element);
        Assert.Equal(TroopListSortType.Element, CommonUtil.GetTroopListSortType());
    }
}
