namespace Orvex.UI;

/// <summary>Finds what a template must have, and says what it lacks.</summary>
public static class Children
{
    /// <summary>The component of the child at that path. With <see cref="SceneObject"/> as the type, the child itself.</summary>
    public static T Bind<T>(this Transform root, string path)
        where T : class
    {
        var child = root.Find(path)?.SceneObject;
        return child as T
            ?? child?.GetComponent<T>()
            ?? throw new InvalidOperationException($"The template of {root.Name} has no {typeof(T).Name} '{path}'.");
    }

    public static GameButton BindButton(this Transform root, string path, Action onClick)
    {
        var button = root.Bind<GameButton>(path);
        button.onEnableClick.Add(onClick);
        return button;
    }
}
