using System.Reflection;

namespace Orvex;

/// <summary>Serialises an agent as a reference to the engine object that it stands for.</summary>
public sealed class NativeAgentSerialize(Type type) : ITypeSerialize
{
    const string EngineField = "engine";

    public byte typeFlag => TypeFlags.nativeAgentType;

    public void WriteTo(object? value, IStream stream) => stream.WriteEngineObject(GetEngineObject(type, value));

    public void MergeFrom(ref object? value, IStream stream) => SetObject(ref value, stream.ReadEngineObject());

    public bool IsEquals(object x, object y) => GetEngineObject(type, x) == GetEngineObject(type, y);

    public static EngineObject? GetEngineObject(Type type, object? value)
    {
        if (value == null)
            return null;
        if (Help.GetField(type, EngineField) is { } field)
            return field.GetValue(value) as EngineObject;
        L.LogErrorFormat("type:{0} has no field engine", value.GetType().FullName);
        return null;
    }

    /// <summary>The patch object of a component host, or none.</summary>
    public static object? GetObject(EngineObject? engineObject)
    {
        if (engineObject == null)
            return null;
        if (Help.GetProperty(engineObject.GetType(), "refType") is not { } property)
            L.LogErrorFormat("type:{0} has no property refType", engineObject.GetType().FullName);
        else if (property.GetValue(engineObject) is RefType handle)
            return handle.Instance;
        else
            L.LogError("refType == null");
        return null;
    }

    /// <summary>Hands the engine object to the agent, which is made if there is none.</summary>
    public void SetObject(ref object? agent, EngineObject? engineObject)
    {
        agent ??= Help.CreateInstaince(type);
        var field = Help.GetField(type, EngineField);
        if (field == null)
            L.LogErrorFormat("the agent class {0} has no field engine", type.Name);
        else
            field.SetValue(agent, engineObject);
    }
}
