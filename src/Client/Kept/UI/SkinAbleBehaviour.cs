/*
 * Wraps an object's active flag, its place among its siblings and the component searches for
 * subclasses to use.
 */
namespace Orvex.UI;

/// <summary>A component with short ways to its object's state and children.</summary>
public abstract class SkinAbleBehaviour : Component
{
    public bool IsActive
    {
        get => SceneObject.ActiveSelf;
        set => SceneObject.SetActive(value);
    }

    public virtual int Depth
    {
        get => Transform.SiblingIndex;
        set => Transform.SiblingIndex = value;
    }

    public T? SearchChildComponent<T>(string childName)
        where T : class => SceneObjectUtil.FindChildComponent<T>(SceneObject, childName);

    public T? SearchComponent<T>()
        where T : class => GetComponent<T>();

    protected virtual void OnInit() { }

    /// <summary>
    /// A subclass that overrides OnCreate must call this one, or its OnInit is not run from here.
    /// </summary>
    protected override void OnCreate() => OnInit();
}
