/// <summary>
/// The rule of one type of impact. Its <c>Execute</c> changes the fighters at once and returns what shows the change, or null if it
/// hasn't acted. <c>t</c> is whom it meets, <c>mine</c> who casts it.
/// </summary>
public abstract class ImpactFunBase<T>
    where T : ImpactFunBase<T>, new()
{
    public static T Instance { get; } = new();
}
