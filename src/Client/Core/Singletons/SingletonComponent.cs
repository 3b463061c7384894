/// <summary>Base of a component of which the scene holds one. The one created last counts; nobody else makes it.</summary>
public abstract class SingletonComponent<T> : Component
    where T : Component
{
    static T? _instance;

    public static T? Instance => _instance;

    protected override void OnCreate() => _instance = GetComponent<T>();
}
