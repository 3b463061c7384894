using Mono.Cecil;

namespace Kettlehelm.Slots;

/// <summary>Names the slots of a class. Patches find a slot by this name, so the rules never change.</summary>
static class SlotNames
{
    public static IEnumerable<(MethodDefinition Method, string Slot, bool Numbered)> Of(IEnumerable<MethodDefinition> methods)
    {
        foreach (var overloads in methods.GroupBy(method => method.Name))
        {
            var slot = overloads.Key == ".ctor" ? "_c__Hotfix_ctor" : "__Hotfix_" + overloads.Key;
            if (overloads.Count() == 1)
            {
                yield return (overloads.First(), slot, false);
                continue;
            }
            var number = 0;
            // As in a dictionary, but the same on every machine, whatever it knows of languages.
            IEnumerable<MethodDefinition> ordered = overloads
                .OrderBy(method => method.Parameters.Count)
                .ThenBy(method => Key(method).ToLowerInvariant(), StringComparer.Ordinal);
            foreach (var method in ordered)
                yield return (method, $"{slot}_{number++}", true);
        }
    }

    static string Key(MethodDefinition method) =>
        $"{method.ReturnType.OrderName()}({string.Join(',', method.Parameters.Select(parameter => parameter.ParameterType.OrderName()))})";
}
