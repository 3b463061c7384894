/*
 * Carries a lambda to another process as a metadata token and a flat table of JSON values. Of
 * walks the closure and the closures nested in it; RunFor finds the method by its token, builds
 * the closures anew from the table and calls it. The lambda works on copies there, so only its
 * return value comes back.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Kettlehelm.Journeys;

/// <summary>A lambda on its way to the friend's process, with copies of the numbers and texts among the variables around it.</summary>
/// <param name="Method">Both processes run the same program, so its token names it.</param>
sealed record Errand(int Method, Dictionary<string, JsonElement> Variables)
{
    public static Errand Of(Delegate steps) => new(steps.Method.MetadataToken, new(VariablesOf(steps.Target)));

    public object? RunFor(Journey journey)
    {
        var method = typeof(Errand).Module.ResolveMethod(Method)!;
        // Without wrapping, a failing step throws its own exception here, not a
        // TargetInvocationException around it.
        return method.Invoke(
            method.IsStatic ? null : Rebuild(method.DeclaringType!, journey),
            BindingFlags.DoNotWrapExceptions,
            null,
            [],
            null
        );
    }

    /// <summary>
    /// Value types and strings are copied, nested closures are searched in turn, and other objects
    /// add nothing to the table.
    /// </summary>
    static IEnumerable<KeyValuePair<string, JsonElement>> VariablesOf(object? closure) =>
        closure is null || !IsClosure(closure.GetType())
            ? []
            : FieldsOf(closure.GetType())
                .SelectMany(field =>
                    IsPlain(field.FieldType)
                        ? [new(NameOf(field), JsonSerializer.SerializeToElement(field.GetValue(closure), Partner.Json))]
                        : VariablesOf(field.GetValue(closure))
                );

    static FieldInfo[] FieldsOf(Type closure) => closure.GetFields(BindingFlags.Instance | BindingFlags.Public);

    /// <summary>
    /// The closure's type is part of the key, so variables of the same name in different closures
    /// stay apart.
    /// </summary>
    static string NameOf(FieldInfo variable) => $"{variable.DeclaringType!.Name}.{variable.Name}";

    static bool IsClosure(Type type) => type.IsDefined(typeof(CompilerGeneratedAttribute));

    static bool IsPlain(Type type) => type.IsValueType || type == typeof(string);

    /// <summary>
    /// The reverse of VariablesOf: a captured journey becomes the one given here, and other objects
    /// that weren't copied become null, so a lambda mustn't rely on them.
    /// </summary>
    object? Rebuild(Type type, Journey journey)
    {
        if (!IsClosure(type))
            return type.IsInstanceOfType(journey) ? journey : null;
        var closure = Activator.CreateInstance(type);
        foreach (var field in FieldsOf(type))
        {
            field.SetValue(
                closure,
                Variables.TryGetValue(NameOf(field), out var value)
                    ? value.Deserialize(field.FieldType, Partner.Json)
                    : Rebuild(field.FieldType, journey)
            );
        }
        return closure;
    }
}
