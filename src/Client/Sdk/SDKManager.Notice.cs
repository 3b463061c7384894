using System.Globalization;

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

    /// <summary>
    /// Looks for a notice of the operators. Without a current one the start goes on. A notice that the player is reading is only renewed
    /// or taken down: closing its window asks for the versions first, and then for the notice again.
    /// </summary>
    public void StartShowGameNotice()
    {
        DataCollectionManager.Instance.LoadDataCollection(8, "");
        var language = CommonUtil.GetLanguageFromSDK();
        LogHub.Info($"sdkLanguage======={GetLanguage()}, serLanguage===2===={language}");
        var address = GlobalConstants.GetNoticeUrl().Replace("{0}", language);
        LogHub.Info($"sdk----------NoticeUrl----{address}");
        var isRead = Orvex.UI.WindowManager.IsOpen(WindowType.Window_Notice);
        new WebRequest(address)
        {
            Limit = GlobalConstants.GetHttpTimeOut(),
            ConnectLimit = GlobalConstants.GetHttpConnectionTimeOut(),
            OnAnswer = request => NoticeCallBack(request, isRead),
        }.Send();
    }

    static void NoticeCallBack(WebRequest request, bool isRead)
    {
        var hasAnswer = request.State == WebState.Finished;
        LogHub.Info(string.Create(CultureInfo.InvariantCulture, $"time collect=====showNotice======={Clock.RealTime:0.000}"));
        LogHub.Info(
            hasAnswer ? $"NoticeCallBack----------response.StatusCode----{request.StatusCode}" : "NoticeCallBack--------------timeout"
        );
        var notice = hasAnswer && request.StatusCode == 200 ? WindowNoticeScript.Param.Read(request.Text) : null;
        if (isRead && notice != null)
            NotificationManager.Instance.Notify(ApplicationCMD.GAME_NOTICE_TIME_CHANGE, notice);
        else if (notice != null)
            Orvex.UI.WindowManager.ShowWindow(WindowType.Window_Notice, notice);
        else if (!isRead)
            NotificationManager.Instance.Notify(ApplicationCMD.NO_GAME_NOTICE);
        // While the question fails, nobody knows whether the game is open again.
        else if (hasAnswer && request.StatusCode is (200 or 404))
            NotificationManager.Instance.Notify(ApplicationCMD.GAME_NOTICE_CLOSE);
        DataCollectionManager.Instance.LoadDataCollection(hasAnswer ? 9 : 10, "");
    }
}
