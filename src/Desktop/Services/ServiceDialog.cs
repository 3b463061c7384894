using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm;

/// <summary>A dialog of the services, above whatever the game shows. Escape leaves it. There is one at a time.</summary>
sealed class ServiceDialog
{
    const int AboveTheGame = 900;

    static ServiceDialog? current;

    readonly SceneObject root;
    readonly Action onLeave;

    ServiceDialog(SceneObject root, Action onLeave)
    {
        this.root = root;
        this.onLeave = onLeave;
    }

    public static bool IsAnyOpen => current is { IsOpen: true };

    public bool IsOpen => root != null;

    /// <param name="onLeave">Runs when the player leaves without an answer, and when another dialog takes the place.</param>
    /// <returns>Null when it can't be shown.</returns>
    public static ServiceDialog? Open(string name, Action onLeave)
    {
        current?.Leave();
        var path = ResourcePath.GetUITemplatePath("Services/" + name);
        if (AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab") is not { } template)
            return null;
        var root = new SceneObject(name) { KeepAcrossScenes = true };
        var canvas = root.AddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = AboveTheGame;
        // They ask for payments, accounts and the date.
        root.AddComponent<CanvasRaycaster>().AsksForCare = true;
        root.AddComponent<FittedCanvas>();
        template.Copy(root.Transform);
        current = new ServiceDialog(root, onLeave);
        KeyInput.Pressed += current.OnKey;
        return current;
    }

    public Transform Child(string path) =>
        root.Transform.Children[0].Find(path) ?? throw new InvalidOperationException($"{root.Name} has no '{path}'.");

    public T Find<T>(string path)
        where T : class =>
        Child(path).GetComponent<T>() ?? throw new InvalidOperationException($"{root.Name}/{path} is no {typeof(T).Name}.");

    public void SetText(string path, string text) => Find<Text>(path).Content = text;

    public void OnClick(string path, Action action) => Find<GameButton>(path).onEnableClick.Add(action);

    public void CallEachFrame(Action<float> action) => root.AddComponent<Ticker>().Action = action;

    /// <summary>Goes without an answer.</summary>
    public void Leave()
    {
        if (!IsOpen)
            return;
        Close();
        onLeave();
    }

    public void Close()
    {
        KeyInput.Pressed -= OnKey;
        if (current == this)
            current = null;
        EngineObject.DestroyNow(root);
    }

    void OnKey(Key key)
    {
        if (key != Key.Escape)
            return;
        KeyInput.Use(key);
        Leave();
    }

    sealed class Ticker : Component
    {
        public Action<float>? Action;

        protected override void OnUpdate() => Action?.Invoke(Clock.UnscaledDelta);
    }
}
