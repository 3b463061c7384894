/*
 * Lets engine time pass over a rewarded video and checks when it is ready, whether it counts and
 * when it stops being shown. The constructor reports the advert SDK as started, which sets off the
 * first loading. The reward that is due is kept as a number in SettingsStore, and the server's
 * answer settles it.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>Rewarded videos: when they are ready, and that only a whole one counts.</summary>
public sealed class AdvertTests : ServiceTest
{
    const string Unit = ApplicationModel.DefaultMopubId;

    public AdvertTests() => Adverts.OnMopubInitSdkSuccess("1");

    static AdManager Adverts => SceneObject.Find("SDKManager")!.GetComponent<AdManager>()!;

    /// <summary>
    /// A stored 0 means that a reward is still to be fetched; with nothing stored the default of 1
    /// means none.
    /// </summary>
    static bool IsRewardOpen => SettingsStore.GetInt(AdNetManager.PaidSetting, 1) == 0;

    [Theory]
    [InlineData(16, true)]
    [InlineData(14, false)]
    public void Only_a_whole_video_is_to_be_paid(int seconds, bool counts)
    {
        // The video is not ready after half a second but is after one and a half.
        Run(0.5f);
        Assert.False(Adverts.IsReady(Unit));
        Run(1);
        Assert.True(Adverts.IsReady(Unit));

        AdNetManager.Instance.CurrentAdType = AdType.OutOfEnergy;
        Adverts.Show(Unit, (int)AdType.OutOfEnergy);
        Run(seconds);
        Assert.True(Shows("RewardVideo"));
        Assert.True(Adverts.IsShowingAd);
        // Escape closes the video after 16 or 14 seconds, and only the longer time opens the
        // reward. The next video isn't ready right after that.
        KeyInput.Press(Key.Escape);
        Run(1);
        Assert.False(Shows("RewardVideo"));
        Assert.Equal(counts, IsRewardOpen);
        Assert.False(Adverts.IsReady(Unit));
        Run(3);
        Assert.False(Adverts.IsShowingAd);
    }

    [Fact]
    public void A_retry_doesnt_leave_the_game_mute()
    {
        // An error for another placement comes before the video, and IsShowingAd must still fall
        // back to false once the video is closed.
        Adverts.onError("""{"placementId":"other"}""");
        Run(4.5f);
        Adverts.Show(Unit, 0);
        KeyInput.Press(Key.Escape);
        Run(1);
        Assert.False(Adverts.IsShowingAd);
    }

    [Fact]
    public void The_servers_answer_pays_a_video_once()
    {
        var handler = new SCAccountHandler();
        handler.Register();
        try
        {
            AdNetManager.Instance.ReadyGetReward();
            // Error 5 leaves the reward open, while -1 is the answer that settles it.
            Orvex.Net.MsgHandler.RealCall(MsgDef.SCWatchVideoAdver, new SCWatchVideoAdver { errorCode = 5 });
            Assert.True(IsRewardOpen);
            Orvex.Net.MsgHandler.RealCall(MsgDef.SCWatchVideoAdver, new SCWatchVideoAdver { errorCode = -1 });
            Assert.False(IsRewardOpen);
        }
        finally
        {
            handler.UnRigester();
        }
    }
}
