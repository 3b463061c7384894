/*
 * Carries a value from one named member of a source object to whoever follows it. Binder keeps a
 * BindProperty per followed name, made at the first Bind and dropped when its last follower
 * leaves. SetProperty passes the value to that BindProperty, which writes the source and then runs
 * each BindTarget, and each target sets a member of its own object or calls a callback. The false
 * that SetProperty returns for an unfollowed name lets Model write the value itself.
 */
namespace Orvex.UI;

/// <summary>One object that follows a property, by one of its own members or by a callback.</summary>
public sealed class BindTarget
{
    ModelProperty? targetProperty;
    public object? source;
    public string? setter;
    public Action<object?>? callback;

    public BindTarget(object source, string setter)
    {
        this.source = source;
        this.setter = setter;
        targetProperty = new(source, setter);
    }

    public BindTarget(object source, Action<object?> callback)
    {
        this.source = source;
        this.callback = callback;
    }

    public void Execute(object? value)
    {
        // After Dispose both routes are null, so a target that is unbound while a change is being
        // handed round does nothing when its turn comes.
        if (targetProperty != null)
            targetProperty.Set(value);
        else
            callback?.Invoke(value);
    }

    public void Dispose()
    {
        targetProperty = null;
        source = null;
        setter = null;
        callback = null;
    }
}

/// <summary>A property that tells its followers when it is set to something new.</summary>
public sealed class BindProperty(object? source, string proptertyName) : ModelProperty(source, proptertyName)
{
    readonly Dictionary<object, BindTarget> mTargets = [];
    /// <summary>
    /// Last value assigned through Value, not what the source holds. It starts as null, so the
    /// first assignment counts as a change even if the source already has that value.
    /// </summary>
    object? mOldValue;

    /// <summary>Write and tell even when the value is the old one.</summary>
    public bool ForceReFresh;

    public object? Value
    {
        get => mOldValue;
        set
        {
            if (!IsChange(value))
                return;
            // The source is written first, so a callback that reads it finds the new value.
            // Followers get the value as passed: for a text member, 5 is stored as "5" but handed
            // on as 5.
            Set(value);
            mOldValue = value;
            // Works on a copy because a follower may bind or unbind during the walk.
            foreach (var target in mTargets.Values.ToArray())
                target.Execute(value);
        }
    }

    public bool IsChange(object? value) => ForceReFresh || mOldValue == null || !mOldValue.Equals(value);

    /// <summary>The target gets the current value at once. A second bind of the same target keeps the first.</summary>
    public void Bind(object target, string setter) => Bind(target, () => new(target, setter));

    public void Bind(object target, Action<object?> callback) => Bind(target, () => new(target, callback));

    /// <summary>True while others still follow.</summary>
    public bool UnBind(object target)
    {
        if (mTargets.Remove(target, out var entry))
            entry.Dispose();
        return mTargets.Count > 0;
    }

    public bool Follows(object target) => mTargets.ContainsKey(target);

    public void Dispose()
    {
        foreach (var target in mTargets.Values)
            target.Dispose();
        mTargets.Clear();
    }

    void Bind(object target, Func<BindTarget> make)
    {
        if (!mTargets.TryGetValue(target, out var entry))
            mTargets[target] = entry = make();
        // Reads the source, since Value stays null until something is assigned through it. A
        // repeated bind also delivers again, through the first entry.
        entry.Execute(Get());
    }
}

/// <summary>The followed properties of one object.</summary>
public class Binder(object? source, Action? onChange)
{
    readonly Dictionary<string, BindProperty> propertys = [];

    public virtual void Bind(string proptertyName, object target, string setter) => Property(proptertyName).Bind(target, setter);

    public void Bind(string proptertyName, object target, Action<object?> callback) => Property(proptertyName).Bind(target, callback);

    public virtual void UnBind(object target, string property)
    {
        if (propertys.TryGetValue(property, out var bound) && !bound.UnBind(target))
            propertys.Remove(property);
    }

    public virtual void UnBind(object target)
    {
        foreach (var (name, property) in propertys.ToArray())
            if (property.Follows(target))
                UnBind(target, name);
    }

    /// <summary>False when nobody follows the property.</summary>
    public bool SetProperty(string propertyName, object? value, bool forceRefresh)
    {
        if (!propertys.TryGetValue(propertyName, out var property))
            return false;
        // Set on each call, so a forced refresh doesn't carry over to the next one.
        property.ForceReFresh = forceRefresh;
        // An unchanged value still returns true: the name is followed, and the caller needn't
        // write it.
        if (!property.IsChange(value))
            return true;
        property.Value = value;
        onChange?.Invoke();
        return true;
    }

    public void Dispose()
    {
        foreach (var property in propertys.Values)
            property.Dispose();
        propertys.Clear();
        source = null;
        onChange = null;
    }

    BindProperty Property(string name) => propertys.TryGetValue(name, out var property) ? property : propertys[name] = new(source, name);
}
