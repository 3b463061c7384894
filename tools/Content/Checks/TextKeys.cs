using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Content.Checks;

/// <summary>Follows the texts that a method writes out to the parameters and fields that take the key of a text.</summary>
public static class TextKeys
{
    /// <summary>Of a choice between keys it finds each.</summary>
    public static IEnumerable<(string Key, string File, int Line)> In(MethodDefinition method)
    {
        // For each value on the stack, the instructions that may have written it out.
        List<Instruction[]>? stack = [];
        var atTargets = new Dictionary<Instruction, List<Instruction[]>>();
        foreach (var at in method.Body.Instructions)
        {
            stack = Join(stack, atTargets.GetValueOrDefault(at)) ?? [];
            var count = Math.Min(at.OpCode.Code == Code.Ret ? 0 : Arguments.Popped(at), stack.Count);
            var taken = stack[^count..];
            stack = stack[..^count];
            foreach (var text in KeysAmong(taken, at))
            {
                var place = method.DebugInformation.SequencePoints.Last(point => !point.IsHidden && point.Offset <= text.Offset);
                yield return ((string)text.Operand, place.Document.Url, place.StartLine);
            }
            stack.AddRange(Enumerable.Repeat<Instruction[]>(at.Operand is string { Length: > 0 } ? [at] : [], Arguments.Pushed(at)));
            foreach (var target in at.Operand as Instruction[] ?? (at.Operand is Instruction one ? [one] : []))
                atTargets[target] = Join(stack, atTargets.GetValueOrDefault(target))!;
            if (at.OpCode.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack = null;
        }
    }

    static List<Instruction[]>? Join(List<Instruction[]>? one, List<Instruction[]>? other) =>
        one == null || other == null ? one ?? other : [.. one.Zip(other, (first, second) => first.Union(second).ToArray())];

    static IEnumerable<Instruction> KeysAmong(List<Instruction[]> taken, Instruction taker)
    {
        if (taken.TrueForAll(value => value.Length == 0))
            return [];
        IEnumerable<ICustomAttributeProvider?> places = taker.Operand switch
        {
            MethodReference called => called.Resolve()?.Parameters ?? [],
            FieldReference field => [field.Resolve()],
            _ => [],
        };
        // From the end, as the object itself comes first where there is one.
        return places.Reverse().Zip(Enumerable.Reverse(taken)).Where(pair => TakesKey(pair.First)).SelectMany(pair => pair.Second);
    }

    static bool TakesKey(ICustomAttributeProvider? place) =>
        place?.CustomAttributes.Any(mark => mark.AttributeType.Name == "TextKeyAttribute") == true;
}
