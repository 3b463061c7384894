/// <summary>Offers more of what the watchtower holds, for a video.</summary>
public class Window_WatchTowerAd : AdvertWindow
{
    Text foodNum = null!;
    Text ironNum = null!;

    protected override AdType Kind => AdType.WatchTower;

    protected override void bindingData()
    {
        foodNum = Bind<Text>("BuildingInfo/Production/foodNum");
        ironNum = Bind<Text>("BuildingInfo/Production/ironNum");
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Collect", () =>
        {
            // Takes the plain amount without a video, so the window has nothing left to offer and
            // closes.
            HomeModel.Instance.CSCollectBuilding(WatchtowerModel.Instance.WatchtowerBuildingData);
            closeUI();
        });
        BindWatchButton("GameButton_OK");
    }

    protected override void initUI()
    {
        var tower = WatchtowerModel.Instance;
        // The bonus is worked out from the amount held at this moment, so both numbers must be
        // read together.
        foodNum.Content = WithBonus(tower.CurrentCollectFood, AdvertRules.TowerFood(tower.CurrentCollectFood));
        ironNum.Content = WithBonus(tower.CurrentCollectIron, AdvertRules.TowerIron(tower.CurrentCollectIron));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.START_GET_REWARD_VIDEO, Claim);
        // Reads the tower again at each step, so that the amounts on show follow it while the
        // window is open.
        WhileOpen.Every(Countdown.Step, initUI);
        WhileOpen.Add(ApplicationCMD.GET_AD_REWARD_SUCCESS, LeaveWithReward);
    }

    /// <summary>
    /// Storage is checked before the video: when CheckResourceFullTip answers true, the video
    /// counts as not allowed.
    /// </summary>
    protected override bool MayWatch() => !HomeModel.Instance.CheckResourceFullTip(eHarvestType.All, false);

    void Claim(object? closed)
    {
        // The notice doesn't say here which video it concerns, so the current kind is compared;
        // otherwise this window would claim the reward of another one's video.
        if (AdNetManager.Instance.CurrentAdType != Kind)
            return;
        LogHub.Info("AdPlayFinish============Window_WatchTowerAd");
        AdNetManager.Instance.GetAdReward();
    }

    void LeaveWithReward(object? type)
    {
        // Matches only a boxed int of that value; null, another kind or a boxed AdType leaves the
        // window open.
        if (type is (int)AdType.WatchTower)
            closeUI();
    }

    /// <summary>
    /// An amount of 120 with a bonus of 60 gives "120", three spaces and the translated text filled
    /// with 60.
    /// </summary>
    static string WithBonus(int amount, int bonus) => $"{amount}   {TextOf("tower_add_number_txt_001", bonus)}";
}
