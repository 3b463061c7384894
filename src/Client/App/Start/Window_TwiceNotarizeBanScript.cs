using Orvex.Net;

/// <summary>
/// Tells a banned player why and for how long. Only a new start leads on from here, so every way of closing it begins one.
/// </summary>
public class Window_TwiceNotarizeBanScript : DialogWindow
{
    public struct Param
    {
        public string? reason;

        /// <summary>End of the ban in Unix milliseconds; -1 when it has none.</summary>
        public long lefttime;
    }

    string banReason = "";
    long banTime = BanRules.Forever;
    Text info = null!;

    protected override int? BlockerOrder => 24;

    protected override void bindingData()
    {
        info = Bind<Text>("Image/Text_Info");
        BindButton("GameButton_Notarize", closeUI);
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButtonBlue_Support", onHandleClickSupport);
    }

    protected override void TakeData(object? data)
    {
        if (data is Param param)
        {
            banReason = param.reason ?? "";
            banTime = param.lefttime;
        }
    }

    protected override void initUI()
    {
        var reason = banReason;
        var left = banTime == BanRules.Forever ? 0 : banTime - TimeHelper.GetCurrentUTC();
        if (left > 0)
            reason += TextOf(
                "reconnect_message_server_banned_time_remaining",
                TimeHelper.ToTimeText7((int)Math.Min(left / 1000, int.MaxValue))
            );
        info.SetI18N("reconnect_message_server_banned_001", reason);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.CountDown(initUI);
    }

    protected override void OnClose()
    {
        base.OnClose();
        TipManager.HideDialog();
        LogHub.Info("Window_TwiceNotarizeBanScript=========OnClose");
        EngineUtil.SetFrameOut(1, StartAgain);
    }

    void onHandleClickSupport() => SDKManager.Instance?.ShowConversation();

    /// <summary>Unless the notice was closed by a new start that is under way.</summary>
    static void StartAgain()
    {
        if (!WindowManager.IsActive(WindowType.WINDOW_START))
            NetConnectManager.Instance.ReConnectServer();
    }
}
