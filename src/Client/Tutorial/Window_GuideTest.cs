/// <summary>For developers: the tutorial step that runs, a way out of the tutorial, and triple speed.</summary>
public class Window_GuideTest : Component
{
    DebugPanel panel = null!;
    Text step = null!;
    Text speed = null!;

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
        // The caption names the speed that a press leads to, not the current one.
        speed.Content = IsNormalSpeed ? "三倍速" : "正常速度";
    }

    static bool IsNormalSpeed => GameUtility.IsFloatNear(Clock.TimeScale, 1);

    /// <summary>
    /// Any speed that isn't near 1 goes back to 1, so 2 becomes 1 and not 3.
    /// </summary>
    static void ToggleSpeed() => Clock.TimeScale = IsNormalSpeed ? 3 : 1;

    static void Quit()
    {
        // The key holds the player's ID, so the mark counts for this player only and not for
        // others on the same device.
        SettingsStore.SetInt($"GuideJumpOver_{PlayerModel.Instance.ID}", 1);
        GuideManager.Instance.Id = 0;
        GuideManager.Instance.ShowQuestionDialog();
    }
}
