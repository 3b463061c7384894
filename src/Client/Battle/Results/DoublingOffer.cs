/// <summary>The video that multiplies the food and iron of a level that was won for the first time.</summary>
public class DoublingOffer : Follower
{
    public SceneObject Rect_Ad = null!;
    public GameButton GameButton_AD = null!;
    public Text Text_Num = null!;

    /// <summary>Stands where the offer stood, once it has been taken.</summary>
    public SceneObject Doubled = null!;
    public VictoryRewards Rewards = null!;

    readonly AdvertSteps video = new(AdType.PveResDouble);
    /// <summary>
    /// Whether the offer still stands. Offer sets it and Withdraw clears it; ShowAd reads it each
    /// time.
    /// </summary>
    bool pveAdReward;

    static float adFactor => AdvertRules.LootFactor;

    public void Offer(BattleResultData result)
    {
        var switches = ApplicationModel.Instance;
        // The result, the closing switch and the level's own rule must all agree, but either one
        // of the two advert switches is enough.
        pveAdReward =
            result is { IsCampaign: true, watchVideoReward: true }
            && switches.GetSwitch(SwitchConstants.PVE_REWARD_AD_CLOSE) != "1"
            && (switches.isAdAbTestSeeAd || switches.OpenZephAd)
            && AdvertRules.MultipliesLootOf(result.MissonID);
        Text_Num.Content = $"x{adFactor}";
        SceneObject.SetActive(pveAdReward);
        Doubled.SetActive(false);
        ShowAd();
    }

    protected override void OnCreate() => GameButton_AD.onEnableClick.Add(() => video.Watch());

    protected override void Follow(Subscriptions whileShown)
    {
        video.Follow(whileShown, OnGetAdRewardSuccess);
        // Whether a video is ready can change while the window is open, so the button is checked
        // again at each step.
        whileShown.Every(Countdown.Step, ShowAd);
        whileShown.AtEnd(Withdraw);
    }

    void ShowAd() => Rect_Ad.SetActive(pveAdReward && AdManager.IsReadyFor(AdType.PveResDouble));

    /// <summary>
    /// Clearing the flag matters as much as hiding the button: the repeated ShowAd would otherwise
    /// bring it back at its next step.
    /// </summary>
    void Withdraw()
    {
        pveAdReward = false;
        Rect_Ad.SetActive(false);
    }

    /// <summary>
    /// The offer goes first, so that it can't be taken again while the tokens show their multiplied
    /// amounts. Withdraw hides only the button, so Doubled can appear in its place.
    /// </summary>
    void OnGetAdRewardSuccess()
    {
        Withdraw();
        Doubled.SetActive(true);
        Rewards.closeEffect();
        foreach (var token in Rewards.Tokens)
            token.ShowAdReward(adFactor);
    }
}
