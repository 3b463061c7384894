/// <summary>An object that scenes can carry through a component host.</summary>
[Serializable]
public sealed class Guard
{
    public SceneObject? target;
    public int strength;

    [Stored]
    List<Guard> friends = [];

    int awake;

    public ILComponent? nativeObj { get; set; }

    public List<Guard> Friends => friends;

    public void OnCreate() => awake++;

    public override string ToString() => $"{strength} {awake} {target.IfAlive()?.Name} {friends.Count} {nativeObj.IfAlive()?.Name}";
}
