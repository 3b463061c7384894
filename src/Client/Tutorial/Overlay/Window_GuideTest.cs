/// <summary>For developers: the tutorial step that runs, a way out of the tutorial, and triple speed.</summary>
public class Window_GuideTest : Component
{
    DebugPanel panel = null!;
    Text step = null!;
    Text speed = null!;

    /// <summary>
    /// Step and speed start blank; OnUpdate fills them.
    /// </summary>
    protected override void OnCreate()
    {
        panel = new DebugPanel(SceneObject);
        step = panel.AddLabel(new Rect(0, 150, 400, 50), "", new Color(0, 1, 0), 40);
        panel.AddButton(new Rect(0, 20, 230, 80), "点击退出新手引导", Quit);
        speed = panel.AddButton(new Rect(230, 20, 200, 80), "", ToggleSpeed);
    }

    protected override void OnUpdate()
    {
        panel.Show(GuideManager.Instance.IsGuide);
        step.Content = $"当前引导Id =={GuideManager.Instance.Id}";
        // The button names the speed a press will give, not the present one: at scale 1 it offers
        // triple speed.
        speed.Content = IsNormalSpeed ? "三倍速" : "正常速度";
    }

    /// <summary>
    /// Any scale not near 1 counts as changed, so from 0.5 or 3 alike ToggleSpeed goes back to 1.
    /// </summary>
    static bool IsNormalSpeed => GameUtility.IsFloatNear(Clock.TimeScale, 1);

    static void ToggleSpeed() => Clock.TimeScale = IsNormalSpeed ? 3 : 1;

    static void Quit()
    {
        var guide = GuideManager.Instance;
        // A battle that belongs to the guide is left for the home screen before the guide is
        // cleared.
        if (guide.IsLocalGuideBattle && ScreenManager.CurrentScreen == ScreenType.BATTLE_SCREEN)
        {
            ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
            JumpManager.Instance.EnterHomeScreen(isMask: false, isHideAllWindow: true);
        }
        // The key carries the player's ID, so the mark holds for this player alone.
        SettingsStore.SetInt($"GuideJumpOver_{PlayerModel.Instance.ID}", 1);
        SDKManager.Instance?.SubmitData(SDKConstants.EVENT_USERGUIDE_COMPLETE, "", "", "", "");
        guide.Clear(isReconnect: false);
        guide.ShowQuestionDialog();
    }
}
