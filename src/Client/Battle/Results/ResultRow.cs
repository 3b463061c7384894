/// <summary>One reward in a result window. When it is presented it pops up in a flash.</summary>
public abstract class ResultRow : Component
{
    public GameButton GameButton_Bg = null!;
    public Text Text_Name = null!;

    /// <summary>The flash.</summary>
    public SceneObject Image_Flash = null!;

    public void StartAnimation()
    {
        Image_Flash.SetActive(true);
        GameButton_Bg.Transform.SetScale(0);
        _ = new Tween(0.3f, GameButton_Bg.Transform.SetScale, this).SetEase(Ease.OutBack);
    }

    protected static T Make<T>(string template, Transform parent)
        where T : ResultRow => EngineUtil.CreateObject<T>(ResourcePath.GetUITemplatePath($"Window_BattleResult/{template}"), parent)!;

    protected override void OnCreate() => GameButton_Bg.onEnableClick.Add(onHandleClick);

    protected abstract void onHandleClick();
}
