/// <summary>
/// The first window: one bar and one line while the client updates and signs in. Whoever takes the start further sets the start stage;
/// the bar hurries to the mark before it and crawls towards the mark itself.
/// </summary>
public class StartWindow : UIWindow
{
    /// <summary>
    /// The time the crawl needs from one mark to the next. Between 65 and 70 that is 0.05 / 10, or
    /// 0.005 of the bar in a second.
    /// </summary>
    const float SecondsOfAStage = 10;

    /// <summary>
    /// The marks in percent, equal to the numeric values of the stages. They must rise, because
    /// StepOf takes the first one greater than the bar. Each stage above 0 that OnUpdate can meet
    /// must be among them: for a missing one IndexOf gives -1, and reading the mark before it
    /// throws.
    /// </summary>
    static readonly int[] _stepList = [0, 60, 65, 70, 80, 95, 96, 97, 100];

    Slider? Slider_Loading;
    Text? stateText;
    SceneObject? GameButton_Service;
    /// <summary>
    /// The filled part of the bar from 0 to 1. It only grows while the window is open.
    /// CheckHotUpdate moves the slider without changing it, so after the bundles the bar goes on
    /// from the value kept here.
    /// </summary>
    float currentProgress;

    public override bool IsAutoClose => false;

    protected override void OnInit()
    {
        base.OnInit();
        Slider_Loading = FindChildComponent<Slider>("Slider_Loding");
        stateText = FindChildComponent<Text>("Text_State");
        Backgrounds.Cover(FindChildComponent<Image>("BG"));
        GameButton_Service = FindChild("GameButton_Service");
        AddMouseClick(GameButton_Service!, OnClickService);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        currentProgress = 0;
        WhileOpen.EachFrame(OnUpdate);
        GameButton_Service!.SetActive(false);
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    /// <summary>
    /// Runs in each frame while the window is open. The order matters: first the way out to the
    /// login, then the bundle download, which takes the bar over, and only then the ordinary
    /// progress towards the mark of the stage.
    /// </summary>
    void OnUpdate()
    {
        var stage = GlobalConstants.initializeState;
        // Signing in alone isn't enough: the bar must be seen to fill up first. The limit lies
        // just below 1, so the check doesn't depend on an exact float. Login and start window are
        // both on level 1 in WindowList, so by the rule for levels showing the one closes the
        // other.
        if (stage == InitializeState.LobbyLoginSucceed && currentProgress > 0.99f)
        {
            WindowManager.ShowWindow(WindowType.WINDOW_LOGIN);
            return;
        }
        if (CheckHotUpdate())
            return;
        // The number of the stage is its percentage: 65 becomes 0.65.
        var reachProgress = (int)stage * 0.01f;
        // The table download pushes the goal beyond the stage's own mark by up to about 0.15 as it
        // advances. A progress of 0.5 adds about 0.075.
        if (stage == InitializeState.StartUpdateExcelData)
            reachProgress += ExcelDataUpdateManager.Instance.DownloadSizeProgress * 0.14999999f;
        // The bar never runs backwards, and it waits at the goal until the stage changes. For
        // stage 0 the goal is 0, so the method ends here and StepOf never looks for a mark before
        // the first.
        if (currentProgress >= reachProgress)
            return;
        // The minimum keeps a long frame from carrying the bar beyond the goal.
        currentProgress = MathF.Min(reachProgress, currentProgress + StepOf(stage, reachProgress));
        Slider_Loading!.Value = currentProgress;
        // Bytes are shown only once the size of the download is known to be at least 1; until
        // then, and in the other stages, the line shows the percentage.
        stateText!.Content =
            stage == InitializeState.StartUpdateExcelData && ExcelDataUpdateManager.Instance.DownloadSumSize >= 1
                ? DownloadText(ExcelDataUpdateManager.Instance.DownloadedSize, ExcelDataUpdateManager.Instance.DownloadSumSize)
                : string.Create(LanguageManager.Instance.Numbers, $"{TextOf("SDK_Logging in_tips")}    {currentProgress * 100:f2}%");
    }

    /// <summary>How far the bar goes in this frame.</summary>
    float StepOf(InitializeState stage, float reachProgress)
    {
        // Rounded, not cut off: a bar at 64.99999 counts as 65. Otherwise it would stay in the
        // hurrying branch with next to nothing left to go.
        var shown = (int)MathF.Round(currentProgress * 100);
        // The position of the next mark ahead of the bar: 62 gives 2, the mark 65. At 100 no mark
        // is greater, and the -1 becomes 0.
        var segment = Math.Max(Array.FindIndex(_stepList, mark => mark > shown), 0);
        var target = Array.IndexOf(_stepList, (int)stage);
        var previousMark = _stepList[target - 1] * 0.01f;
        // Nothing is left to wait for, so the bar runs at a full length per second; OnUpdate stops
        // it at the goal.
        if (stage == InitializeState.LobbyLoginSucceed)
            return Clock.UnscaledDelta;
        // The bar is still short of the stretch that belongs to this stage, so it hurries at up to
        // a full length per second, but only to the mark before. At 0.62 with stage 70, segment is
        // 2 and target 3, so it may go 0.03 at most, to 0.65. From there segment is 3 as well, and
        // the crawl below begins.
        if (target > segment)
            return MathF.Min(Clock.UnscaledDelta, MathF.Max(previousMark - currentProgress, 0));
        // The speed depends on the whole stretch and not on what is left of it, so the crawl is
        // even. While tables download, reachProgress grows with them and the crawl quickens.
        return (reachProgress - previousMark) * Clock.UnscaledDelta / SecondsOfAStage;
    }

    /// <summary>While bundles download, the bar shows the download itself.</summary>
    bool CheckHotUpdate()
    {
        // A size of 0 means there is no download to show yet; it would also be the divisor below.
        // The ordinary progress then goes on.
        if (GlobalConstants.initializeState != InitializeState.StartUpdateRes || ResourcesUpdateManager.Instance.DownloadSumSize <= 0)
            return false;
        stateText!.Content = DownloadText(ResourcesUpdateManager.Instance.DownloadedSize, ResourcesUpdateManager.Instance.DownloadSumSize);
        // The cast comes before the division, since dividing the whole numbers would give 0 until
        // the very end. The minimum holds the bar at full if more arrives than was announced.
        Slider_Loading!.Value = MathF.Min(
            (float)ResourcesUpdateManager.Instance.DownloadedSize / ResourcesUpdateManager.Instance.DownloadSumSize,
            1
        );
        // Tells OnUpdate to leave the bar and the line alone in this frame.
        return true;
    }

    /// <summary>
    /// The done part is capped, so the line never claims more than the whole. Both sizes get their
    /// unit separately, so 512 of 2048 bytes reads as B against KB.
    /// </summary>
    static string DownloadText(long done, long all) =>
        TextOf("system_download_file_txt", GetSizeShow(Math.Min(done, all)), GetSizeShow(all));

    /// <summary>A number of bytes as the player reads it.</summary>
    public static string GetSizeShow(long size) =>
        size switch
        {
            < 1 << 10 => string.Create(LanguageManager.Instance.Numbers, $"{size}B"),
            < 1 << 20 => string.Create(LanguageManager.Instance.Numbers, $"{size / 1024f:f2}KB"),
            < 1 << 30 => string.Create(LanguageManager.Instance.Numbers, $"{size / 1048576f:f2}MB"),
            _ => string.Create(LanguageManager.Instance.Numbers, $"{size / 1073741824f:f2}GB"),
        };

    internal static void OnClickService()
    {
        // With unread messages the player goes straight to the conversation, otherwise to the
        // questions and answers. Without an SDKManager instance the click does nothing.
        if (PlayerModel.Instance.serviceUnReadMsgCount < 1)
            SDKManager.Instance?.ShowAllFaqs();
        else
            SDKManager.Instance?.ShowConversation();
    }
}
