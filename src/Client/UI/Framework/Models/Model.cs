namespace Orvex.UI;

/// <summary>Named values that views can follow. They live in the members of the bind source, or of the model itself.</summary>
public class Model
{
    readonly Dictionary<string, ModelProperty> properties = [];
    readonly object? bindSource;
    Binder? binder;

    public Model(object? source = null, object? bindSource = null)
    {
        this.bindSource = bindSource;
        if (source != null)
            Inject(source);
    }

    object Source => bindSource ?? this;

    /// <summary>Takes over the public fields of an object.</summary>
    public void Inject(object data)
    {
        foreach (var field in data.GetType().GetFields(System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public))
            SetProperty(field.Name, field.GetValue(data), false);
    }

    public virtual void Bind(string property, object target, string setter) => Binder.Bind(property, target, setter);

    public virtual void Bind(string property, object target, Action<object?> callback) => Binder.Bind(property, target, callback);

    public void UnBind(object target, string? property = null)
    {
        if (property == null)
            binder?.UnBind(target);
        else
            binder?.UnBind(target, property);
    }

    /// <summary>Writes the value; those who follow it hear of it when it is new or the refresh is forced.</summary>
    public void SetProperty(string property, object? value, bool forceRefresh)
    {
        if (binder?.SetProperty(property, value, forceRefresh) == true)
            return;
        if (!properties.TryGetValue(property, out var unbound))
            properties[property] = unbound = new(Source, property);
        unbound.Set(value);
    }

    public virtual void Dispose()
    {
        binder?.Dispose();
        binder = null;
        properties.Clear();
    }

    Binder Binder => binder ??= new(Source, null);
}

/// <summary>A model that is loaded at its making and saved whenever the game is left.</summary>
public class ModelStoreable : Model, IStoreable
{
    readonly string mPath;

    public ModelStoreable(string path, object? bindSource)
        : base(null, bindSource)
    {
        mPath = path;
        AppManager.AddStoreable(this, autoLoad: true);
    }

    public virtual string Path => mPath;

    public virtual void Load(Dictionary<string, object?> data) { }

    public virtual void Save(Dictionary<string, object?> data) { }

    public override void Dispose()
    {
        base.Dispose();
        AppManager.RemoveStoreable(this);
    }
}
