namespace Orvex.Engine;

/// <summary>
/// Base of everything the engine owns and can destroy: scene objects, components and assets.
/// A destroyed one equals null through ==; `?.`, `??` and `is null` do not see that.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Unique for the run of the program.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Destroys at the end of the frame, or after the given game seconds. A missing object is ignored.</summary>
    public static void Destroy(EngineObject? obj, float delay = 0)
    {
        if (obj != null)
            Destruction.Schedule(obj, delay);
    }

    /// <summary>Destroys at once. A missing object is ignored.</summary>
    public static void DestroyNow(EngineObject? obj)
    {
        if (obj != null)
            obj.DestroySelf();
    }

    internal virtual void DestroySelf() => IsDestroyed = true;

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (a is null)
            return b is null || b.IsDestroyed;
        return b is null ? a.IsDestroyed : ReferenceEquals(a, b);
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => InstanceId;

    public override string ToString() => IsDestroyed ? $"destroyed {GetType().Name}" : $"{Name} ({GetType().Name})";
}

public static class EngineObjectExtensions
{
    /// <summary>The object, or null if it is destroyed: for `?.`, `??` and patterns, which don't see that.</summary>
    public static T? IfAlive<T>(this T? obj)
        where T : EngineObject => obj == null ? null : obj;
}

/// <summary>Objects that wait for the end of the frame, or for a moment of game time, to be destroyed.</summary>
static class Destruction
{
    static readonly List<(EngineObject Object, double Due)> pending = [];

    public static void Schedule(EngineObject obj, float delay) => pending.Add((obj, Clock.Time + delay));

    public static void Run()
    {
        for (var i = 0; i < pending.Count; i++)
        {
            var (obj, due) = pending[i];
            if (due > Clock.Time)
                continue;
            pending[i] = (obj, double.NegativeInfinity);
            if (!obj.IsDestroyed)
                Guard.Run(obj.DestroySelf);
        }
        pending.RemoveAll(static p => double.IsNegativeInfinity(p.Due));
    }

    public static void Clear() => pending.Clear();
}
