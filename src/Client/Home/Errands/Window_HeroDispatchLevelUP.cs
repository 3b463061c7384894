/// <summary>The errands have reached a new level.</summary>
public class Window_HeroDispatchLevelUP : DispatchLevelWindow
{
    protected override void initUI() => ShowLevels(Model.Level - 1);
}
