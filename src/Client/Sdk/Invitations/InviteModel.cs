/// <summary>Who has invited the player, and whom they have brought.</summary>
public class InviteModel : Singleton<InviteModel>, IPlayerData
{
    const int RewardLevel = 5;
    const int PointerLevel = 10;
    const int InvitePointer = GuideId.Guide_1070001;

    /// <summary>The player who has invited this one; 0 when nobody has.</summary>
    public long introducer;
    public string introducerName = "";

    /// <summary>Above 0 once the reward for having been invited was taken.</summary>
    public int introducerRewardIndex;

    /// <summary>The friends whom the player has brought, and the rewards taken for them.</summary>
    public int inviteNum;
    public int inviteRewardIndex;

    public void SCInviteInfoMsg(SCInviteInfoMsg? message)
    {
        if (message == null)
        {
            LogHub.Error("SCInviteInfoMsg error null");
            return;
        }
        var before = (introducer, introducerRewardIndex, inviteNum, inviteRewardIndex);
        introducer = message.introducer;
        introducerName = message.introducerName ?? "";
        introducerRewardIndex = message.introducerRewardIndex;
        inviteNum = message.inviteNum;
        inviteRewardIndex = message.inviteRewardIndex;
        if (introducer > 0)
            NotificationManager.Instance.Notify(ApplicationCMD.INVITE_INFO_SUCCESS);
        // Servers that have started anew tell the same once more.
        if (!SCCommonHandler.IsSigningIn && before == (introducer, introducerRewardIndex, inviteNum, inviteRewardIndex))
            return;
        var level = PlayerModel.Instance.Level;
        if (introducer > 0)
        {
            if (
                SettingsStore.GetInt("SHOW_INVITE") == 0
                && level < RewardLevel
                && !MessageQueueManager.Instance.IsContainKey(MessageQueueType.Invited)
            )
                MessageQueueManager.Instance.AddMessage(MessageQueueType.Invited);
            if (introducerRewardIndex == 0)
            {
                OfferInvitedReward();
                return;
            }
        }
        if (ConfInviteReward.Get(inviteRewardIndex + 1) is { } row && inviteNum >= row.inviteNum)
            Offer(InviteReward.ForInviting);
    }

    /// <summary>Offers the reward for having been invited, once the player is grown enough for it.</summary>
    public void OfferInvitedReward()
    {
        if (introducer > 0 && introducerRewardIndex == 0 && PlayerModel.Instance.Level >= RewardLevel)
            Offer(InviteReward.ForBeingInvited);
    }

    /// <summary>
    /// Points at the invitations when the player has time for it: at home, without a window or a tutorial. True when it does.
    /// </summary>
    public bool IsInviteAccwiz() =>
        PlayerModel.Instance.Level >= PointerLevel
        && !GuideManager.Instance.IsGuide
        && ScreenManager.IsOpen(ScreenType.HOME_SCREEN)
        && WindowManager.CurrentWindow < 0
        && GuideManager.Instance.SetLocalAccwiz(InvitePointer);

    static void Offer(int kind)
    {
        if (MessageQueueManager.Instance.IsContainKey(MessageQueueType.Invite))
            LogHub.Info($"MessageQueueType.Invite already exist {kind}");
        else
            MessageQueueManager.Instance.AddMessage(MessageQueueType.Invite, false, kind);
    }

    void IPlayerData.ClearData()
    {
        introducer = 0;
        introducerName = "";
        introducerRewardIndex = inviteNum = inviteRewardIndex = 0;
    }
}
