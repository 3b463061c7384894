namespace Hot_Project;

/// <summary>The button of the chapter's tasks pulses while a reward waits behind it.</summary>
sealed class ChapterPulse : HudPart
{
    readonly SceneObject pulse;

    public ChapterPulse(UIView hud)
    {
        pulse = hud.Bind<SceneObject>("Rect_Left/Button_ChapterTask/Plate/Pulse");
        events.Every(1, Refresh);
    }

    public override void Refresh() =>
        pulse.SetActive(!GuideManager.Instance.IsGuide && RedDotManager.Instance.GetPoint(RedDotType.ChapterMission) > 0);
}
