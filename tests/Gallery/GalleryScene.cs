using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>Something that the gallery can show. Every class derived from this one is listed under its name.</summary>
abstract class GalleryScene
{
    static readonly Type[] types =
    [
        .. typeof(GalleryScene)
            .Assembly.GetTypes()
            .Where(static t => t.IsSubclassOf(typeof(GalleryScene)) && !t.IsAbstract)
            .OrderBy(static t => t.Name),
    ];

    public static IEnumerable<string> Names => types.Select(static t => t.Name);

    /// <summary>What stood behind the scene's name in the command.</summary>
    public string[] Arguments { get; init; } = [];

    /// <summary>Null when there is none of that name.</summary>
    public static GalleryScene? Make(string name, string[] arguments)
    {
        if (Array.Find(types, t => t.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } type)
            return null;
        var scene = (GalleryScene)Activator.CreateInstance(type)!;
        type.GetProperty(nameof(Arguments))!.SetValue(scene, arguments);
        return scene;
    }

    /// <summary>Builds the scene on a canvas of the screen's size, 1080 wide or more.</summary>
    public abstract void Build(Transform canvas);

    /// <summary>Adds an object with one component, placed by its middle, seen from the parent's upper left corner; y counts down.</summary>
    protected static T Add<T>(Transform parent, float x, float y, float width, float height)
        where T : Component, new()
    {
        var transform = new SceneObject(typeof(T).Name, parent).Transform;
        transform.AnchorMin = Vector2.UnitY;
        transform.AnchorMax = Vector2.UnitY;
        transform.SizeDelta = new(width, height);
        transform.AnchoredPosition = new(x, -y);
        return transform.SceneObject.AddComponent<T>();
    }
}
