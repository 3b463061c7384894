using Orvex.Engine;

public class PlayerTests : ClientTest
{
    [Fact]
    public void TheServersClockGoesOnWithRealTime()
    {
        var info = PlayerInfoModel.Instance;
        info.LoadServerTime(1700000000000);
        Clock.TimeScale = 0;
        EngineLoop.Step(2.5f);

        Assert.Equal(1700000002, info.CurrentTimestamp);
        Assert.Equal(1700000002500, info.CurrentTimestampMiSecond);
        Assert.Equal(2, info.GetOnLineTime());
        info.LoadServerTime(1700000003000);
        Assert.Equal(0, info.GetOnLineTime());
    }

    [Fact]
    public void EnergyNeverFallsBelowNothing()
    {
        var player = new PlayerModel();
        var changes = 0;
        player.OnTokenChange += () => changes++;
        player.SetPveEnergy(3);
        player.SetRaidEnergy(3);

        player.AddRaidEnergy(-5);
        player.AddPveEnergy(-5);

        Assert.Equal((0, 0, 2), (player.PveEnergy, player.RaidEnergy, changes));
        Assert.Equal(["Exception: PveEnergy值减成负了"], TakeErrors());
    }

    [Fact]
    public void DeviceValuesHaveDefaultsAndOutliveTheInstance()
    {
        var data = new ClientData();
        Assert.Equal((1f, 1f, 1, 0), (data.MusicVolume, data.SoundVolume, data.GetFightALevelId(), data.GetSummonFreeTime()));

        data.OnMusicVolumeChange += () => throw new InvalidOperationException("subscriber");
        data.SetMusicVolume(0.25f);
        Assert.Single(TakeErrors());
        Assert.Equal(0.25f, new ClientData().MusicVolume);
    }
}
