/*
 * Wipes the signed-in player's data from the models that hold it. The models are found once by
 * reflection: the concrete types of this assembly that implement IPlayerData. Clear fetches each
 * one's static Instance, runs its ClearData, and resets the red dots last.
 */
using System.Reflection;

/// <summary>All models that hold a player's data.</summary>
public static class PlayerData
{
    /// <summary>
    /// FlattenHierarchy is needed for an Instance inherited from a base class such as Singleton;
    /// reflection leaves inherited statics out otherwise.
    /// </summary>
    const BindingFlags Statics = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    static readonly Type[] models =
    [
        .. typeof(PlayerData).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(IPlayerData))),
    ];

    public static void Clear()
    {
        foreach (var type in models)
            EventHelper.Instance.Do(InstanceOf(type).ClearData);
        RedDotManager.Instance.ResetPoints();
    }

    /// <summary>
    /// Looks for a property first, then a field. A model with neither throws, which ends Clear
    /// before the models after it are reached.
    /// </summary>
    static IPlayerData InstanceOf(Type type) =>
        (IPlayerData?)(type.GetProperty("Instance", Statics)?.GetValue(null) ?? type.GetField("Instance", Statics)?.GetValue(null))
        ?? throw new InvalidOperationException($"{type.Name} has no Instance.");
}
