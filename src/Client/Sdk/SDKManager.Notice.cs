public partial class SDKManager
{
    /// <summary>Fetches the version document for the update check by the other way.</summary>
    public void StartGetClientSetting()
    {
        LogHub.Info("checkForceUpdate====UWR=======begin=");
        new WebRequest(GlobalConstants.GetUpdateUrl())
        {
            Limit = (int)GlobalConstants.GetHttpTimeOut(),
            OnAnswer = static request =>
            {
                if (request.State != WebState.Finished)
                    GameUpdateManager.UWRHandleFailed(request.Error?.Message ?? request.State.ToString());
                else if (request.StatusCode != 200)
                    GameUpdateManager.UWRHandleFailed($"request responseCode is ==={request.StatusCode}");
                else
                    GameUpdateManager.UWRHandleSuccess(request.Text);
            },
        }.Send();
    }

    /// <summary>Looks for a notice of the operators. Without a current one the start goes on.</summary>
    public void StartShowGameNotice()
    {
        DataCollectionManager.Instance.LoadDataCollection(8, "");
        new WebRequest(string.Format(GlobalConstants.GetNoticeUrl(), CommonUtil.GetLanguageFromSDK()))
        {
            Limit = GlobalConstants.GetHttpTimeOut(),
            ConnectLimit = GlobalConstants.GetHttpConnectionTimeOut(),
            OnAnswer = NoticeCallBack,
        }.Send();
    }

    static void NoticeCallBack(WebRequest request)
    {
        if (request.State != WebState.Finished)
        {
            LogHub.Info("NoticeCallBack--------------timeout");
            NotificationManager.Instance.Notify(ApplicationCMD.NO_GAME_NOTICE);
            DataCollectionManager.Instance.LoadDataCollection(10, "");
            return;
        }
        LogHub.Info($"NoticeCallBack----------response.StatusCode----{request.StatusCode}");
        var notice = request.StatusCode == 200 ? WindowNoticeScript.Param.Read(request.Text) : null;
        var isOpen = Orvex.UI.WindowManager.IsOpen(WindowType.Window_Notice);
        if (notice is not null && isOpen)
            NotificationManager.Instance.Notify(ApplicationCMD.GAME_NOTICE_TIME_CHANGE, notice);
        else if (notice is not null)
            Orvex.UI.WindowManager.ShowWindow(WindowType.Window_Notice, notice);
        else
        {
            if (isOpen)
                NotificationManager.Instance.Notify(ApplicationCMD.GAME_NOTICE_CLOSE);
            NotificationManager.Instance.Notify(ApplicationCMD.NO_GAME_NOTICE);
        }
        DataCollectionManager.Instance.LoadDataCollection(9, "");
    }
}
