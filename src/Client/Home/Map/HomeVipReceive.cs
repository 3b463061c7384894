/// <summary>
/// The landing place on the home map where a VIP's daily gems come by plane. Around the card's end it leads to a new one.
/// </summary>
public class HomeVipReceive : IHomePart
{
    const int FlyingGems = 5;
    const string Landing = "land";
    const string Standing = "stand";
    const string Leaving = "fly";

    static readonly Vector3 CargoOffset = new(0.5f, 1, 0);

    readonly Transform m_Transform;
    readonly SceneObject Rect_Time;
    readonly Text Text_Title;
    readonly Text Text_Time;
    readonly ClipPlayer plane;
    /// <summary>
    /// Lives from OnOpen to OnClose. UpdateView and HarvestGem rely on it without a test, as they
    /// are subscribed only for that time.
    /// </summary>
    BuildingBalloonMgr? m_BalloonMgr;

    /// <param name="place">Its element on the map.</param>
    public HomeVipReceive(Transform place)
    {
        m_Transform = place;
        Text_Title = place.Bind<Text>("Title");
        Text_Time = place.Bind<Text>("TimePanel/Time/CoolTime");
        Rect_Time = place.Bind<SceneObject>("TimePanel/Time");
        plane = place.Bind<ClipPlayer>("Model");
        plane.Completed += OnFlightEnded;
        place.Bind<HomeScreenElement>("Collider").SetClickEvent(static _ => OnModelClick());
    }

    /// <summary>
    /// Two questions give four states: whether the player is a VIP now, and whether the shop
    /// reports the matching end state. None hides the whole place, and the two end states show the
    /// title and make a click open the shop.
    /// </summary>
    static VipState State =>
        PlayerModel.Instance.IsVip
            ? ShopModel.Instance.IsVipInvalid
                ? VipState.VipInvalid
                : VipState.Vip
            : ShopModel.Instance.IsVipInvalided
                ? VipState.VipInvalided
                : VipState.None;

    static bool IsVip => State is VipState.Vip or VipState.VipInvalid;

    static bool IsAtItsEnd => State is VipState.VipInvalid or VipState.VipInvalided;

    public void OnOpen(Subscriptions whileOpen)
    {
        // Must come before UpdateView, which uses it at once.
        m_BalloonMgr = new(m_Transform);
        whileOpen.Add(ApplicationCMD.HARVEST_Gem, HarvestGem);
        whileOpen.Every(Countdown.Step, UpdateView);
        // The day's gems may have come while nobody watched it leave.
        if (!ShopModel.Instance.IsVipReceive())
            plane.SceneObject.SetActive(false);
        // Draws the first state now instead of waiting for the first step of the countdown.
        UpdateView();
    }

    public void OnClose()
    {
        m_BalloonMgr?.Dispose();
        m_BalloonMgr = null;
    }

    static void OnModelClick()
    {
        if (IsAtItsEnd)
            Window_BuyVipScript.OpenInShop();
    }

    void UpdateView()
    {
        var shop = ShopModel.Instance;
        m_BalloonMgr!.CheckVip();
        // A hidden parent also makes ActiveInScene false, so the texts and the plane are left
        // alone while the map itself is hidden.
        m_Transform.SceneObject.SetActive(State != VipState.None);
        if (!m_Transform.SceneObject.ActiveInScene)
            return;
        Text_Title.SceneObject.SetActive(IsAtItsEnd);
        Text_Title.SetI18N(IsVip ? "main_ui_vip_pass_expiring_txt" : "main_ui_vip_pass_expired_txt");
        Rect_Time.SetActive(shop.GetVipReceiveTime() > 0);
        Text_Time.Content = Countdown.Text(shop.GetVipReceiveTime());
        // Landing begins only if the plane's object is off. This method runs again at every
        // countdown step, and without that test it would restart the clip while the plane lands or
        // stands.
        if (!IsVip)
            plane.SceneObject.SetActive(false);
        else if (shop.IsVipReceive() && !plane.SceneObject.ActiveSelf)
        {
            plane.SceneObject.SetActive(true);
            plane.Play(Landing);
        }
    }

    void HarvestGem(object? value)
    {
        // The pattern also fails on null and on a reward without dropInfo, and then nothing is
        // played.
        if (value is not SCObtainVipDailyReward { dropInfo.diamond: var gems })
            return;
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Collect);
        ResourceHarvestManager.Instance.Play(eHarvestTarget.MainGem, gems, m_Transform, CargoOffset, FlyingGems, null);
        m_BalloonMgr!.SetHarvestAnimation(gems);
        // The plane stays active during this clip; OnFlightEnded switches it off afterwards.
        plane.Play(Leaving);
    }

    void OnFlightEnded(string clip)
    {
        // Landing passes into standing. The end of another clip hides the plane, which is what
        // lets UpdateView start the next landing once gems wait again.
        if (clip == Landing)
            plane.Play(Standing);
        else
            plane.SceneObject.SetActive(false);
    }
}
