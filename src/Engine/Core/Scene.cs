namespace Orvex.Engine;

/// <summary>The scene: everything that has no parent, and the way from one scene to the next.</summary>
public static class Scene
{
    static readonly List<Transform> roots = [];

    public static IReadOnlyList<Transform> Roots => roots;

    public static string Current { get; private set; } = "";

    /// <summary>Grows with every change of what exists, is active or how it is ordered; caches compare it.</summary>
    public static int Version { get; private set; }

    /// <summary>Raised when a scene has been left and its objects are gone, before the next one is built.</summary>
    public static event Action<string>? Left;

    /// <summary>Leaves the current scene (kept objects stay) and builds the next one from templates.</summary>
    public static void Load(string name, params ReadOnlySpan<SceneObject> templates)
    {
        for (var i = roots.Count - 1; i >= 0; i--)
            if (!roots[i].SceneObject.KeepAcrossScenes)
                EngineObject.DestroyNow(roots[i].SceneObject);
        Left?.Invoke(Current);
        Current = name;
        foreach (var template in templates)
            template.Copy().Name = template.Name;
    }

    internal static SceneObject? Find(string nameOrPath)
    {
        var slash = nameOrPath.IndexOf('/');
        if (slash < 0)
            return FindByName(roots, nameOrPath);
        foreach (var root in roots)
            if (
                root.SceneObject.ActiveInScene
                && nameOrPath.AsSpan(0, slash).SequenceEqual(root.Name)
                && root.Find(nameOrPath[(slash + 1)..]) is { } found
                && found.SceneObject.ActiveInScene
            )
                return found.SceneObject;
        return null;
    }

    internal static void Changed() => Version++;

    internal static void AddRoot(Transform transform)
    {
        roots.Add(transform);
        transform.SceneObject.RefreshActive();
        Changed();
    }

    internal static void RemoveRoot(Transform transform)
    {
        roots.Remove(transform);
        Changed();
    }

    internal static void MoveRoot(Transform transform, int index)
    {
        roots.Remove(transform);
        roots.Insert(Math.Clamp(index, 0, roots.Count), transform);
        Changed();
    }

    internal static void DestroyAll()
    {
        for (var i = roots.Count - 1; i >= 0; i--)
            if (i < roots.Count)
                EngineObject.DestroyNow(roots[i].SceneObject);
        roots.Clear();
        Current = "";
        Left = null;
    }

    static SceneObject? FindByName(IReadOnlyList<Transform> level, string name)
    {
        for (var i = 0; i < level.Count; i++)
        {
            var obj = level[i].SceneObject;
            if (!obj.ActiveInScene)
                continue;
            if (obj.Name == name)
                return obj;
            if (FindByName(level[i].Children, name) is { } found)
                return found;
        }
        return null;
    }
}
