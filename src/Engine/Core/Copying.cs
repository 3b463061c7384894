using System.Collections;
using System.Reflection;

namespace Orvex.Engine;

/// <summary>
/// A private field that a copy of its component takes over. Public fields always are. References to objects and components
/// inside the copied tree point into the copy; arrays and lists are copied, and so are records whose class has this mark; assets and
/// all else are shared.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class StoredAttribute : Attribute;

/// <summary>A public field that belongs to one object only and starts fresh in a copy.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStoredAttribute : Attribute;

/// <summary>Deep copies of scene objects and templates.</summary>
static class Copying
{
    static readonly Dictionary<Type, FieldInfo[]> fieldsByType = [];
    static readonly Dictionary<Type, bool> sharedTypes = [];

    public static SceneObject Copy(SceneObject original, Transform? parent, bool keepWorld)
    {
        var copies = new Dictionary<EngineObject, EngineObject>(ReferenceEqualityComparer.Instance);
        // The copy is built outside the scene, so that no component runs before its fields are set.
        var copy = CopyTree(original, copies);
        copy.Name = original.Name + "(Clone)";
        foreach (var (from, to) in copies)
            if (from is Component component and not Transform)
                CopyFields(component, (Component)to, copies);
        foreach (var (_, to) in copies)
            if (to is SceneObject obj)
                obj.IsTemplate = false;
        if (parent == null)
            Scene.AddRoot(copy.Transform);
        else
            copy.Transform.SetParent(parent, keepWorld);
        return copy;
    }

    /// <summary>The fields a component keeps in templates and copies, by the rules of <see cref="StoredAttribute"/>.</summary>
    public static FieldInfo[] StoredFields(Type type)
    {
        if (fieldsByType.TryGetValue(type, out var fields))
            return fields;
        var found = new List<FieldInfo>();
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            found.AddRange(
                at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Where(IsStored)
            );
        return fieldsByType[type] = [.. found];
    }

    static bool IsStored(FieldInfo field) =>
        !field.IsInitOnly
        && !typeof(Delegate).IsAssignableFrom(field.FieldType)
        && (field.IsPublic ? !field.IsDefined(typeof(NotStoredAttribute)) : field.IsDefined(typeof(StoredAttribute)));

    static SceneObject CopyTree(SceneObject original, Dictionary<EngineObject, EngineObject> copies)
    {
        var copy = new SceneObject(original.Name, isTemplate: true) { Tag = original.Tag, Layer = original.Layer };
        copy.SetActive(original.ActiveSelf);
        copy.Transform.CopyFrom(original.Transform);
        copies[original] = copy;
        copies[original.Transform] = copy.Transform;
        foreach (var component in original.Components)
            if (component is not Transform)
            {
                var twin = copy.Attach((Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!);
                twin.Enabled = component.Enabled;
                copies[component] = twin;
            }
        foreach (var child in original.Transform.Children)
            CopyTree(child.SceneObject, copies).Transform.SetParent(copy.Transform, keepWorld: false);
        return copy;
    }

    static void CopyFields(Component from, Component to, Dictionary<EngineObject, EngineObject> copies)
    {
        foreach (var field in StoredFields(from.GetType()))
            field.SetValue(to, Own(field.GetValue(from), copies));
        Guard.Run(to.OnRestored);
    }

    /// <summary>Whether values of this type can't lead into the copied tree.</summary>
    static bool IsShared(Type type)
    {
        if (sharedTypes.TryGetValue(type, out var isShared))
            return isShared;
        isShared =
            typeof(Asset).IsAssignableFrom(type)
            || !(typeof(EngineObject).IsAssignableFrom(type) || IsCopiedList(type) || type.IsDefined(typeof(StoredAttribute)));
        return sharedTypes[type] = isShared;
    }

    static bool IsCopiedList(Type type) => type.IsArray || (type.IsGenericType && typeof(IList).IsAssignableFrom(type));

    static object? Own(object? value, Dictionary<EngineObject, EngineObject> copies)
    {
        if (value is null || IsShared(value.GetType()))
            return value;
        switch (value)
        {
            case EngineObject referred:
                return copies.GetValueOrDefault(referred, referred);
            case Array array:
                var newArray = (Array)array.Clone();
                if (!array.GetType().GetElementType()!.IsPrimitive)
                    for (var i = 0; i < newArray.Length; i++)
                        newArray.SetValue(Own(newArray.GetValue(i), copies), i);
                return newArray;
            case IList list:
                var newList = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    newList.Add(Own(item, copies));
                return newList;
            default:
                var newRecord = Activator.CreateInstance(value.GetType(), nonPublic: true)!;
                foreach (var field in value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                    field.SetValue(newRecord, Own(field.GetValue(value), copies));
                return newRecord;
        }
    }
}
