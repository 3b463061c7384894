/// <summary>Base of a component of which the scene holds one. The one created last counts; nobody else makes it.</summary>
public abstract class ComponentSingleton<T> : Component
    where T : Component
{
    static T? _inst;

    public static T? Inst => _inst;

    protected override void OnCreate() => _inst = GetComponent<T>();
}
