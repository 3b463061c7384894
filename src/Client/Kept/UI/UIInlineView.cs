/// <summary>
/// A panel of a window with its own code. The window makes it in its OnInit and calls its hooks in step with its own; it also shows and
/// hides it.
/// </summary>
public class UIInlineView(SceneObject viewRoot, int windowId = 0)
{
    protected SceneObject m_ViewRoot { get; } = viewRoot;

    /// <summary>The window around it; 0 if that wasn't told.</summary>
    public int WindowId { get; } = windowId;

    public object? Data { get; private set; }

    /// <summary>Once: look up children here.</summary>
    public virtual void OnInit() { }

    public virtual void OnData(object? data) => Data = data;

    /// <summary>Listen from here on …</summary>
    public virtual void OnOpen() { }

    /// <summary>The window wants everything drawn anew.</summary>
    public virtual void OnUpdateView() { }

    /// <summary>… until here.</summary>
    public virtual void OnClose() { }

    /// <summary>By name, below the panel or another object.</summary>
    public SceneObject? FindChild(string name, SceneObject? from = null) => SceneObjectUtil.FindChild(from ?? m_ViewRoot, name);

    public T? FindChildComponent<T>(string name, SceneObject? from = null)
        where T : class => FindChild(name, from)?.GetComponent<T>();

    public T? FindChildComponentByPath<T>(string path)
        where T : class => SceneObjectUtil.FindChildComponentByPath<T>(m_ViewRoot, path);

    public T? FindComponent<T>()
        where T : class => m_ViewRoot.GetComponent<T>();

    public void SetChildIndex(SceneObject child, int index) => child.Transform.SiblingIndex = index;

    public int GetChildIndex(SceneObject child) => child.Transform.SiblingIndex;
}
