/*
 * Checks the player's data on this device: the server's clock, the end of a membership, gem
 * prices, energy and stored settings. The models are driven directly, and their results are read
 * back from properties, from the shared message queue or from the reported errors. The queue is a
 * singleton, so the membership test clears it before and after its own work.
 */
using Orvex.Engine;

public class PlayerTests : ClientTest
{
    [Fact]
    public void The_servers_clock_goes_on_with_real_time()
    {
        var info = PlayerInfoModel.Instance;
        info.LoadServerTime(1700000000000);
        // The server's clock must not depend on the time scale: with the scale at 0, a step of 2.5
        // s still moves it by 2500 ms, which is 2 whole seconds.
        Clock.TimeScale = 0;
        EngineLoop.Step(2.5f);

        Assert.Equal(1700000002, info.CurrentTimestamp);
        Assert.Equal(1700000002500, info.CurrentTimestampMiSecond);
        Assert.Equal(2, info.GetOnLineTime());
        info.LoadServerTime(1700000003000);
        Assert.Equal(0, info.GetOnLineTime());
    }

    [Fact]
    public void An_ended_membership_is_told_once_per_end()
    {
        var queue = MessageQueueManager.Instance;
        queue.Clear();
        PlayerInfoModel.Instance.LoadServerTime(1700000000000);
        var player = new PlayerModel { ID = 4 };
        player.SetVipExpireTime(0);
        Assert.False(queue.IsContainKey(MessageQueueType.VipPast));

        player.SetVipExpireTime(1699999990000);
        Assert.False(player.IsVip);
        Assert.True(queue.IsContainKey(MessageQueueType.VipPast) && queue.IsContainKey(MessageQueueType.VipRenew));

        queue.Clear();
        // The stored key holds the player's id and the exact end, so the same end is not told
        // again.
        SettingsStore.SetInt("VipPastTip_4_1699999990000", 1);
        player.SetVipExpireTime(1699999990000);
        Assert.False(queue.IsContainKey(MessageQueueType.VipPast));
        queue.Clear();
    }

    [Fact]
    public void Missing_food_has_its_price_in_gems()
    {
        List<PlayerModel.DiamondPair> prices = [new(100, 10), new(1000, 50), new(5000, 150)];
        // Between two prices the cost is interpolated and rounded up: 551 gives 10 + 451 * 40 /
        // 900 = 30.04, so 31. Below the first amount its price of 10 holds. Above the last, 12000
        // is split into 2 * 5000 for 300 and 2000 for 75.
        var costs = new[] { -3L, 0, 50, 100, 550, 551, 1000, 10000, 12000 }.Select(amount =>
            new PlayerModel().GetLackTokForGem(amount, prices)
        );
        Assert.Equal([0, 0, 10, 10, 30, 31, 50, 300, 375], costs);
    }

    [Fact]
    public void Energy_never_falls_below_nothing()
    {
        var player = new PlayerModel();
        var changes = 0;
        player.OnTokenChange += () => changes++;
        player.SetPveEnergy(3);
        player.SetRaidEnergy(3);

        // Taking 5 from 3 leaves 0 for both energies, but only the PvE one reports an error.
        player.AddRaidEnergy(-5);
        player.AddPveEnergy(-5);

        Assert.Equal((0, 0, 2), (player.PveEnergy, player.RaidEnergy, changes));
        Assert.Equal(["Exception: PveEnergy值减成负了"], TakeErrors());
    }

    [Fact]
    public void Device_values_have_defaults_and_outlive_the_instance()
    {
        var data = new ClientData();
        Assert.Equal((1f, 1f, 1, 0), (data.MusicVolume, data.SoundVolume, data.GetFightALevelId(), data.GetSummonFreeTime()));

        // A throwing subscriber costs one reported error, and the new volume is stored all the
        // same for the next instance.
        data.OnMusicVolumeChange += () => throw new InvalidOperationException("subscriber");
        data.SetMusicVolume(0.25f);
        Assert.Single(TakeErrors());
        Assert.Equal(0.25f, new ClientData().MusicVolume);
    }
}
