/*
 * Resets the singletons of the assembly that holds PlayerModel, using reflection. Two lists of
 * static fields are gathered once, when the class is first used. Forget sets the fields of the
 * first list to null, and for the second it keeps the object and overwrites its contents with
 * those of a newly built one.
 */
using System.Reflection;

/// <summary>Puts the game's models back to how the program begins.</summary>
static class Singletons
{
    const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Type[] types = typeof(PlayerModel).Assembly.GetTypes();

    /// <summary>
    /// The closed base type is what counts here: each closed generic type has a static field of its
    /// own, and a field of an open one can't be set.
    /// </summary>
    static readonly FieldInfo[] replaceable =
    [
        .. types
            .Select(static type => type.BaseType)
            .Where(static parent => parent is { IsConstructedGenericType: true, ContainsGenericParameters: false, Name: "Singleton`1" })
            .Select(static parent => parent!.GetField("_instance", Any | BindingFlags.Static)!),
    ];

    /// <summary>Models whose instance stays the same object for good.</summary>
    static readonly FieldInfo[] lasting =
    [
        .. types
            .Where(static type => type.Name.EndsWith("Model", StringComparison.Ordinal))
            .Select(static type => type.GetField("Instance", Any | BindingFlags.Static))
            .OfType<FieldInfo>(),
    ];

    public static void Forget()
    {
        // Clearing comes first, so a constructor run by the second loop can't find an old instance
        // in these fields.
        foreach (var field in replaceable)
            field.SetValue(null, null);
        foreach (var field in lasting)
            Overwrite(field.GetValue(null)!, Activator.CreateInstance(field.FieldType, nonPublic: true)!);
    }

    /// <summary>
    /// References to the model taken earlier stay valid and see the new state. The copy is shallow,
    /// so the model takes over whatever objects the fresh one held.
    /// </summary>
    static void Overwrite(object model, object fresh)
    {
        // GetFields leaves out the private fields of base classes, hence the walk up the chain,
        // one declaring type at a time.
        for (var type = model.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(Any | BindingFlags.Instance | BindingFlags.DeclaredOnly))
                field.SetValue(model, field.GetValue(fresh));
    }
}
