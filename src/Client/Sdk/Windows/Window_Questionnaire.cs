/// <summary>
/// Invites the player to a survey in the browser. Whoever has the panel decides when it shows. It hides the way to the game masters'
/// window.
/// </summary>
public class Window_Questionnaire
{
    const int TapsToMasters = 5;

    readonly SceneObject mGameObject;
    int clickVersionTimes;

    public Window_Questionnaire(SceneObject panel)
    {
        mGameObject = panel;
        Find<GameButton>("bg/Button").onEnableClick.Add(OnQuestion);
        Find<GameButton>("bg/Button_GM").onEnableClick.Add(ONGM);
        Find<GameButton>("bg").onEnableClick.Add(ONBg);
        Backgrounds.Cover(Find<Image>("bg"));
    }

    public void Show() => SetShown(true);

    public void Close() => SetShown(false);

    void SetShown(bool isShown)
    {
        clickVersionTimes = 0;
        mGameObject.SetActive(isShown);
    }

    static void OnQuestion()
    {
        var player = Uri.EscapeDataString(PlayerModel.Instance.Uid ?? "");
        Dialogs.OpenPage(ConfConstants.Text("ZOMBIE_TEST_QUEST_URL", GlobalConstants.SurveyUrl).Replace("{0}", player));
    }

    void ONGM()
    {
        if (GlobalConstants.IsRelease || ++clickVersionTimes < TapsToMasters)
            return;
        // The panel lies above all windows.
        Close();
        SettingsStore.SetInt($"GuideJumpOver_{PlayerModel.Instance.ID}", 0);
        WindowManager.ShowWindow(WindowType.Window_Gm);
    }

    void ONBg() => clickVersionTimes = 0;

    T Find<T>(string path)
        where T : class =>
        SceneObjectUtil.FindChildComponentByPath<T>(mGameObject, path)
        ?? throw new InvalidOperationException($"The questionnaire's template has no {typeof(T).Name} '{path}'.");
}
