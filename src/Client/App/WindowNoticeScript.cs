/*
 * Counts down to the end time of a notice, which arrives as window data or through a notification.
 * When the time runs out, the window closes and a routine waits until the end has passed before it
 * clears the remote data and restarts the update check. The close button, going back and the close
 * notification do so at once, while enough taps on the clock send NO_GAME_NOTICE instead. Each way
 * out stops the clock before closing the window. initUI reads the fields that NoticeTimeChange
 * fills, so those must be set first.
 */
using System.Collections;
using Orvex.Net;

/// <summary>
/// Tells during the start why the game is closed and for how long. Closing it asks for the versions and the notice again; only the
/// eighth tap on the clock lets the start go on.
/// </summary>
public partial class WindowNoticeScript : DialogWindow
{
    const int TapsToPass = 7;
    const int LongText = 9;

    Text Text_Title = null!;
    Text Text_Time = null!;
    Text Text_Notarize = null!;
    Text mContent = null!;
    GameButton GameButton_Notarize = null!;
    Param? param;
    long endTime;
    string noticeUrl = "";
    TimerClock? clock;
    int clickClockTime;

    /// <summary>Whole seconds. Operators may end a notice in the year 9999.</summary>
    int LeftTime => (int)Math.Clamp((endTime - TimeHelper.GetCurrentUTC()) / 1000, int.MinValue, int.MaxValue);

    public override void OnBack() => onClickCloseBtn();

    protected override void bindingData()
    {
        Text_Title = Bind<Text>("Text_Title");
        Text_Time = Bind<Text>("time");
        mContent = Bind<Text>("scrollView_notice/Viewport/content");
        GameButton_Notarize = Bind<GameButton>("GameButton_Notarize");
        Text_Notarize = Bind<Text>("GameButton_Notarize/Text_Notarize");
        BindButton("GameButton_Close", onClickCloseBtn);
        BindButton("Bg", onHandleClickCancel);
        BindButton("clock", onClickClock);
    }

    protected override void TakeData(object? data)
    {
        param = data as Param;
        NoticeTimeChange(param);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A value that is no Param changes no field, but the countdown still restarts from the end
        // time already held.
        WhileOpen.Add(ApplicationCMD.GAME_NOTICE_TIME_CHANGE, notice =>
        {
            NoticeTimeChange(notice);
            initUI();
        });
        WhileOpen.Add(ApplicationCMD.GAME_NOTICE_CLOSE, onClickCloseBtn);
    }

    protected override void initUI()
    {
        clickClockTime = 0;
        Text_Title.SetI18N("notice_system_update");
        // The last tick closes the window, so there must be one.
        var seconds = Math.Max(1, LeftTime);
        Text_Time.Content = TimeHelper.ToTimeText6(seconds);
        ResetTextFontSize();
        // initUI runs again on a time change, so the old clock must go before another is added
        // under the same type.
        StopClock();
        clock = TimerManager.Add(ClockType.GameNoticeTimer, seconds, seconds, 1, 1000);
        clock.OnUpdate += OnUpdate;
        Text_Notarize.SetI18N(noticeUrl.Length == 0 ? "UI_Window_HeroLevelUpResult_04" : "mail_main_panel_btn_001");
        // Without clearing, a repeated initUI would stack handlers, and a click could run those of
        // an earlier notice too.
        GameButton_Notarize.onEnableClick.Clear();
        GameButton_Notarize.onEnableClick.Add(noticeUrl.Length == 0 ? onHandleClickCancel : onHandleClickNotarize);
    }

    protected override void OnClose()
    {
        base.OnClose();
        clickClockTime = 0;
    }

    void OnUpdate(float progress) => SetClockTime();

    void SetClockTime()
    {
        // Shows one second less than is left: 5 shows as 4. Below 2 the window closes, which also
        // covers an end time already past.
        var left = LeftTime;
        Text_Time.Content = TimeHelper.ToTimeText6(Math.Max(0, left - 1));
        ResetTextFontSize();
        if (left >= 2)
            return;
        NetConnectManager.Instance.isKickPlayerTip = false;
        StopClock();
        closeUI();
        RunTimer.Instance.StartRoutine(CheckAfter(endTime));
    }

    /// <summary>Asked for any earlier, the same notice would come again.</summary>
    static IEnumerator CheckAfter(long time)
    {
        // Strictly later, because Read still accepts a notice at its exact end time.
        yield return Wait.Until(() => TimeHelper.GetCurrentUTC() > time);
        CheckAgain();
    }

    /// <summary>
    /// Call it after setting the text: 8 characters get size 50, 9 get 36.
    /// </summary>
    void ResetTextFontSize() => Text_Time.FontSize = Text_Time.Content.Length < LongText ? 50 : 36;

    void NoticeTimeChange(object? value)
    {
        if (value is Param notice)
        {
            mContent.Content = notice.content;
            endTime = notice.endTime;
            noticeUrl = notice.url;
        }
    }

    void onHandleClickNotarize()
    {
        if (noticeUrl.Length > 0)
            Dialogs.OpenPage(noticeUrl);
    }

    void onHandleClickCancel() => clickClockTime = 0;

    void onClickClock()
    {
        // Taps 1 to 7 only count. A tap on the background or a new initUI starts the count over.
        if (++clickClockTime <= TapsToPass)
            return;
        StopClock();
        closeUI();
        NotificationManager.Instance.Notify(ApplicationCMD.NO_GAME_NOTICE);
    }

    void onClickCloseBtn()
    {
        clickClockTime = 0;
        OnPreClose();
    }

    void OnPreClose()
    {
        StopClock();
        closeUI();
        CheckAgain();
    }

    static void CheckAgain()
    {
        RemoteResourcesManager.Instance.ClearData();
        GameUpdateManager.StartCheckForceUpdate(1);
    }

    void StopClock()
    {
        // A repeated call does nothing, so callers needn't know whether a clock is running.
        if (clock is null)
            return;
        clock.Stop(false);
        clock.OnUpdate -= OnUpdate;
        TimerManager.Remove(ClockType.GameNoticeTimer);
        clock = null;
    }
}
