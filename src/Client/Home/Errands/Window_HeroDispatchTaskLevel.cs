/// <summary>How far the errands are on the way to their next level.</summary>
public class Window_HeroDispatchTaskLevel : DispatchLevelWindow
{
    protected override void initUI()
    {
        var needed = ConfTaskRefresh.Get(Model.Level)?.exp ?? 0;
        Bind<Text>("Rect_Top/Title").SetI18N(DispatchTaskKey.task_detail_level_display_level_format, Model.Level);
        Bind<SceneObject>("Experience").SetActive(ShowLevels(Model.Level));
        Bind<Text>("Experience/Bar/Text").Content = $"{Model.Exp}/{needed}";
        Bind<Image>("Experience/Bar/Fill").FillAmount = Model.Exp / (float)Math.Max(1, needed);
    }
}
