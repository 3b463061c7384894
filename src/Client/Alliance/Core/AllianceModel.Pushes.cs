// What the server tells of alliances.
public partial class AllianceModel
{
    public void SCLeagueInit(SCLeagueInit message)
    {
        HasLeague = message.hasLeague;
        if (HasLeague)
            MyAllianceData.Init(message);
        else
            ForgetOwn();
        SDKManager.Instance?.SubmitData(SDKConstants.EVENT_LOGIN_GAME, "", "", "", "");
        NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_REFRESH, message);
        NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_INIT);
    }

    public void SCLeagueUpdate(SCLeagueUpdate message)
    {
        var wasMember = HasLeague;
        HasLeague = message.updateInfo.hasLeague;
        if (HasLeague)
        {
            MyAllianceData.Update(message.updateInfo);
            if (!wasMember)
                ChatNetManager.Instance.RequestGainChatMessage(ChatType.ALLIANCECHAT);
            NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_UPDATE, message);
        }
        else
            ForgetOwn();
        NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_REFRESH, message);
    }

    public void SCLeagueSearch(SCLeagueSearch message)
    {
        SearchAllianceInfoList.Clear();
        SearchAllianceInfoList.AddRange(message.leagueInfo.Select(AllianceInfo.Of));
        NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_SEARCH, message);
    }

    public void SCGetLeagueInfo(SCGetLeagueInfo message)
    {
        OtherAllianceData.Replace(message.leagueInfo, message.members);
        NotificationManager.Instance.Notify(ApplicationCMD.GET_ALLIANCE_INFO, message);
    }

    void ForgetOwn()
    {
        MyAllianceData.Clear();
        NewChatModel.Instance.LeaveAllianceChat();
    }
}
