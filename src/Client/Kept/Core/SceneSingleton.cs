/// <summary>Base of a component of which one scene holds one. Once any of them is destroyed there is none.</summary>
public abstract class SceneSingleton<T> : Component
    where T : Component
{
    static T? m_instance;

    public static T? Instance => m_instance;

    protected override void OnCreate() => m_instance = (T)(Component)this;

    protected override void OnDestroy() => m_instance = null;
}
