// What the server tells of alliances.
public partial class AllianceModel
{
    /// <summary>
    /// Replaces all that is known of the own alliance. The flag and the data are set before the
    /// notifications, because listeners such as MembersDialog read the model as soon as they are
    /// called.
    /// </summary>
    public void SCLeagueInit(SCLeagueInit message)
    {
        HasLeague = message.hasLeague;
        if (HasLeague)
        {
            MyAllianceData.Replace(message.leagueInfo, message.members);
            // SetAllianceMemberRequestInfos also serves to add single letters in UpdateOwn, so old
            // ones have to be removed here.
            MyAllianceData.ClearAllianceMemberRequestInfos();
            MyAllianceData.SetAllianceMemberRequestInfos(message.requests);
            Hunt.SetAllianceTitanData(message.bossInfo);
            AllianceNoticeMarks.Follow(MyAllianceInfo);
            // The chat may have let the player in before anybody knew of the alliance.
            ChatNetManager.Instance.RequestGainChatMessage(ChatType.ALLIANCECHAT);
        }
        else
            ForgetOwn();
        SDKManager.Instance?.SubmitData(SDKConstants.EVENT_LOGIN_GAME, "", "", "", "");
        Notify(ApplicationCMD.ALLIANCE_REFRESH, message);
        Notify(ApplicationCMD.ALLIANCE_INIT);
    }

    public void SCLeagueUpdate(SCLeagueUpdate message)
    {
        // Read before the flag is overwritten. Only the step from false to true asks for the chat;
        // a member who stays one doesn't load it again with each update.
        var wasMember = HasLeague;
        HasLeague = message.updateInfo.hasLeague;
        if (HasLeague)
        {
            UpdateOwn(message.updateInfo);
            if (!wasMember)
                ChatNetManager.Instance.RequestGainChatMessage(ChatType.ALLIANCECHAT);
            Notify(ApplicationCMD.ALLIANCE_UPDATE, message);
        }
        else
            ForgetOwn();
        // Sent in both cases, unlike ALLIANCE_UPDATE. It is how open windows learn that the
        // alliance is lost and close.
        Notify(ApplicationCMD.ALLIANCE_REFRESH, message);
    }

    public void SCLeagueSearch(SCLeagueSearch message)
    {
        SearchAllianceInfoList.Clear();
        SearchAllianceInfoList.AddRange(message.leagueInfo.Select(AllianceInfo.Of));
        Notify(ApplicationCMD.ALLIANCE_SEARCH, message);
    }

    public void SCGetLeagueInfo(SCGetLeagueInfo message)
    {
        OtherAllianceData.Replace(message.leagueInfo, message.members);
        Notify(ApplicationCMD.GET_ALLIANCE_INFO, message);
    }

    /// <summary>
    /// Applies only differences. New and changed members take the same path, and removals come
    /// after them, so an id in both lists ends up removed.
    /// </summary>
    void UpdateOwn(DLeagueUpdateInfo update)
    {
        var own = MyAllianceData;
        own.SetAllianceInfo(update.leagueInfo);
        AllianceNoticeMarks.Follow(MyAllianceInfo);
        own.SetAllianceMemberInfos(update.memberAdd);
        own.SetAllianceMemberInfos(update.memberMod);
        own.RemoveAllianceMemberInfos(update.memberDel);
        own.SetAllianceMemberRequestInfos(update.requestAdd);
        own.RemoveAllianceMemberRequestInfos(update.requestDel);
        // Null means no news of the titan; the hunt keeps what it has.
        if (update.bossInfo != null)
            Hunt.SetAllianceTitanData(update.bossInfo);
        // Without the flag the list says nothing, and the members' online state stays as it is.
        if (update.needUpdateOnline)
            own.SetAllianceMemberOnline(update.onlineMember);
    }

    /// <summary>
    /// Callers have set HasLeague to false already and send ALLIANCE_REFRESH afterwards, so
    /// listeners find the data empty.
    /// </summary>
    void ForgetOwn()
    {
        MyAllianceData.Clear();
        NewChatModel.Instance.LeaveAllianceChat();
    }
}
