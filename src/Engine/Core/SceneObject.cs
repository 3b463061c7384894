namespace Orvex.Engine;

/// <summary>
/// A thing in the scene: a name, a place (<see cref="Transform"/>) and components. A template is one that stands in no scene:
/// its components never run, it is only copied.
/// </summary>
public sealed class SceneObject : EngineObject
{
    readonly List<Component> components = [];
    bool activeSelf = true;
    string name = "";

    public SceneObject(string name = "", Transform? parent = null)
        : this(name, isTemplate: false)
    {
        if (parent != null)
            Transform.SetParent(parent, keepWorld: false);
    }

    internal SceneObject(string name, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
        Transform = new Transform { SceneObject = this };
        components.Add(Transform);
        if (!isTemplate)
            Scene.AddRoot(Transform);
    }

    /// <summary>An object that stands in no scene and is only copied.</summary>
    public static SceneObject NewTemplate(string name) => new(name, isTemplate: true);

    public Transform Transform { get; }

    /// <summary>Part of a template, not of the scene.</summary>
    public bool IsTemplate { get; internal set; }

    public override string Name
    {
        get => name;
        set => name = value ?? "";
    }

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    /// <summary>Roots with this mark survive <see cref="Scene.Load"/>.</summary>
    public bool KeepAcrossScenes { get; set; }

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>True when the object and everything above it is switched on.</summary>
    public bool ActiveInScene { get; private set; }

    public IReadOnlyList<Component> Components => components;

    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed)
            return;
        activeSelf = active;
        RefreshActive();
        if (Transform.Parent is { } parent)
            Layout.MarkChildren(parent);
    }

    public T AddComponent<T>()
        where T : Component, new() => (T)Add(new T());

    /// <summary>Adds a component of a type known only at run time. The type needs a constructor without arguments.</summary>
    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type, nonPublic: true)!);

    /// <summary>The first component of that type or interface, also a disabled one; null when there is none.</summary>
    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    public IEnumerable<T> GetComponents<T>()
        where T : class => components.OfType<T>();

    /// <summary>The first such component on this object or below it, in drawing order.</summary>
    public T? GetComponentBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !IsTemplate && !ActiveInScene)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).SceneObject.GetComponentBelow<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All such components on this object and below it, in drawing order.</summary>
    public List<T> GetComponentsBelow<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>The first such component on this object or the nearest one above it.</summary>
    public T? GetComponentAbove<T>()
        where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.SceneObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// A deep copy with the template's placement and fields, named "…(Clone)"; see <see cref="StoredAttribute"/> for what is copied.
    /// </summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false) => Copying.Copy(this, parent, keepWorld);

    /// <summary>
    /// Calls a public operation by its name on the first component that has it, with a text or nothing; false when none has.
    /// </summary>
    public bool Call(string operation, string? argument = null)
    {
        foreach (var component in components)
        {
            var type = component.GetType();
            if (type.GetMethod(operation, [typeof(string)]) is { } withText)
                Guard.Run(withText.CreateDelegate<Action<string?>>(component), argument);
            else if (type.GetMethod(operation, []) is { } plain)
                Guard.Run(plain.CreateDelegate<Action>(component));
            else
                continue;
            return true;
        }
        return false;
    }

    /// <summary>The first active object with this name, or, for a name with slashes, at this path from a root.</summary>
    public static SceneObject? Find(string nameOrPath) => Scene.Find(nameOrPath);

    internal void RefreshActive()
    {
        var parent = Transform.Parent;
        var active = activeSelf && !IsTemplate && !IsDestroyed && (parent is null || parent.SceneObject.ActiveInScene);
        if (ActiveInScene == active)
            return;
        ActiveInScene = active;
        Scene.Changed();
        for (var i = 0; i < components.Count; i++)
            RefreshLife(components[i]);
        if (!active)
            Routines.StopOf(this);
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).SceneObject.RefreshActive();
    }

    internal void RefreshLife(Component component)
    {
        if (ActiveInScene && !component.Created)
        {
            component.Created = true;
            Guard.Run(component.OnCreate);
        }
        if (!component.IsDestroyed)
            SetLive(component, ActiveInScene && component.Enabled);
    }

    internal static void SetLive(Component component, bool live)
    {
        if (component.Live == live)
            return;
        component.Live = live;
        Scene.Changed();
        if (live)
        {
            ComponentCalls.Enter(component);
            Guard.Run(component.OnEnable);
        }
        else
        {
            ComponentCalls.Leave(component);
            Guard.Run(component.OnDisable);
        }
    }

    internal Component Attach(Component component)
    {
        component.SceneObject = this;
        components.Add(component);
        return component;
    }

    internal void Drop(Component component) => components.Remove(component);

    internal override void DestroySelf()
    {
        if (IsDestroyed)
            return;
        activeSelf = false;
        RefreshActive();
        Transform.Detach();
        Tear();
    }

    Component Add(Component component)
    {
        Attach(component);
        if (ActiveInScene)
            RefreshLife(component);
        return component;
    }

    void Collect<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (!includeInactive && !IsTemplate && !ActiveInScene)
            return;
        foreach (var component in components)
            if (component is T match)
                found.Add(match);
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).SceneObject.Collect(found, includeInactive);
    }

    void Tear()
    {
        for (var i = Transform.ChildCount - 1; i >= 0; i--)
            Transform.GetChild(i).SceneObject.Tear();
        for (var i = components.Count - 1; i >= 0; i--)
            components[i].End();
        IsDestroyed = true;
    }
}
