/// <summary>A window that finds its children by their paths, and says which one its template lacks.</summary>
public abstract class BoundWindow : UIWindow
{
    protected void closeUI() => WindowManager.HideWindow(Id);

    protected GameButton BindButton(string path, Action onClick)
    {
        var button = Bind<GameButton>(path);
        button.onEnableClick.Add(onClick);
        return button;
    }

    protected T Bind<T>(string path)
        where T : class =>
        FindChildComponentByPath<T>(path)
        ?? throw new InvalidOperationException($"The template of {GetType().Name} has no {typeof(T).Name} '{path}'.");

    protected static string TextOf(string? key) => LanguageManager.Instance.GetLanguageText(key) ?? "";
}
