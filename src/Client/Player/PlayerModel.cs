/// <summary>
/// The player's account as the server told it last. The server decides every value; this model stores it, derives a few
/// and tells who asked for it.
/// </summary>
public partial class PlayerModel
{
    public static readonly PlayerModel Instance = new();

    const string ShortIdKey = "PlayerShrotId";
    const int InviteeReachedLevel5 = 430006;
    const int InviteeReachedLevel10 = 430008;

    /// <summary>An amount or a cap of a resource or an energy changed.</summary>
    public event Action? OnTokenChange;

    public event Action? OnLevelup;

    /// <summary>The account's id.</summary>
    public long ID { get; set; }

    /// <summary>The id that the player sees and tells others.</summary>
    public string PlayerShrotId
    {
        get => SettingsStore.GetText(ShortIdKey);
        set => SettingsStore.SetText(ShortIdKey, value);
    }

    public string? Name { get; set; }

    public int ImageId { get; set; }

    /// <summary>The sprite of the player's portrait.</summary>
    public string? HeadName => (ConfHeadPhoto.Get(ImageId) ?? ConfHeadPhoto.Get(AvatarRules.FirstPortrait))?.image;

    /// <summary>When the account was made, in server milliseconds.</summary>
    public long createTime { get; set; }

    public int globalRank { get; set; }

    public string? inviteCode { get; set; }

    /// <summary>Unread messages of the customer service.</summary>
    public int serviceUnReadMsgCount;

    public int Level { get; set; }

    public ConfHuman? ConfHuman { get; set; }

    /// <summary>Experience within the level.</summary>
    public int Exp { get; set; }

    public int MaxExp { get; set; }

    /// <summary>What the next level will need; at the last one, what this one needs.</summary>
    public int NextMaxExp => (ConfHuman.Get(Level + 1) ?? ConfHuman.Get(Level))?.exp ?? 0;

    public bool IsAtTopLevel => ConfHuman.Get(Level + 1) == null;

    /// <summary>How much of the level is done; all of it at the last one.</summary>
    public float LevelShare => IsAtTopLevel ? 1 : Math.Clamp((float)Exp / Math.Max(1, MaxExp), 0, 1);

    /// <summary>A new level waits for its celebration, if need be until the player comes back.</summary>
    public bool IsLevelUp
    {
        get => ToldLevel.Newest < Level;
        set => ToldLevel.Newest = value ? Level - 1 : Level;
    }

    /// <summary>The last level that was celebrated.</summary>
    public static ToldMark ToldLevel { get; } = new("Level");

    /// <summary>This login made the account.</summary>
    public bool IsNewUser { get; set; }

    public int MedalNum { get; set; }

    public int MedalLevel { get; set; }

    public int BuyHeroBagAmount { get; set; }

    public int MaxHeroBagNum { get; set; }

    /// <summary>Renames that cost nothing.</summary>
    public int FreeCnTimes { get; set; }

    public long LastLoginDate { get; set; }

    public long LastLogoutDate { get; set; }

    /// <summary>When the VIP card ends, in server seconds.</summary>
    public long VipExpireTime { get; private set; }

    /// <summary>When the last daily VIP reward was taken, in server seconds.</summary>
    public long LastVipRewardTime { get; private set; }

    public int VipSn { get; private set; }

    public bool IsVip => PlayerInfoModel.Instance.CurrentTimestamp < VipExpireTime;

    public void SetUserID(long value) => ID = value;

    public void SetUserName(string value) => Name = value;

    public void SetUserImage(int value) => ImageId = value == 0 ? AvatarRules.FirstPortrait : value;

    public void SetCreateTime(long value) => createTime = value;

    public void SetGlobalRank(int value) => globalRank = value;

    public void SetInviteCode(string value) => inviteCode = value;

    public void SetExp(int value) => Exp = value;

    public void SetExp1(long value) => SetExp((int)value);

    public void SetMaxExp(int value) => MaxExp = value;

    public void SetConfHuman(ConfHuman? value) => ConfHuman = value;

    public void SetIsNewUser(bool value) => IsNewUser = value;

    public void SetFreeCnTimes(int value) => FreeCnTimes = value;

    public void SetLastLoginDate(long value) => LastLoginDate = value;

    public void SetLastLogoutDate(long value) => LastLogoutDate = value;

    public void SetVipSn(int value) => VipSn = value;

    /// <summary>Takes milliseconds. Each end of a membership is told of once, and once more when it is time to renew it.</summary>
    public void SetVipExpireTime(long value)
    {
        VipExpireTime = value / 1000;
        if (value < 1000)
            return;
        var past = PlayerInfoModel.Instance.CurrentTimestamp - VipExpireTime;
        if (past > 0)
            TellOnce("VipPastTip", MessageQueueType.VipPast);
        if (past > ConfConstants.Long("VIP_PAY_NOTICE_TIME"))
            TellOnce("VipRenewTip", MessageQueueType.VipRenew);

        void TellOnce(string marker, MessageQueueType type)
        {
            if (SettingsStore.GetInt($"{marker}_{ID}_{value}") == 0)
                MessageQueueManager.Instance.AddMessage(type, false, value);
        }
    }

    /// <summary>Takes milliseconds.</summary>
    public void SetLastVipRewardTime(long value) => LastVipRewardTime = value / 1000;

    public void SetLevel(int value)
    {
        Level = value;
        NotificationManager.Instance.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        ConfHuman = ConfHuman.Get(value);
        MaxExp = ConfHuman?.exp ?? 0;
        if (value == 5)
            DataCollectionManager.Instance.LoadInviteCollection(InviteeReachedLevel5, "", "", "");
        else if (value == 10)
            DataCollectionManager.Instance.LoadInviteCollection(InviteeReachedLevel10, "", "", "");
        InviteModel.Instance.OfferInvitedReward();
    }

    /// <summary>Follows a level that <see cref="SetLevel"/> has set.</summary>
    public void LevelUp()
    {
        RefreshPveEnergyMax();
        EventHelper.Instance.Do(OnLevelup);
        if (SDKManager.Instance != null)
            SDKManager.Instance.SendSDKTrackGameEvent("custom_active", "player_levelup", $"{Level - 1}");
    }

    public void SetMedal(int value)
    {
        MedalNum = value;
        MedalLevel = CommonUtil.CalculateMedalLv(value);
    }

    /// <summary>Takes the number of extensions bought.</summary>
    public void SetHeroBagAmount(int value)
    {
        BuyHeroBagAmount = value;
        MaxHeroBagNum = HeroRules.Beds(Level, value);
    }
}
