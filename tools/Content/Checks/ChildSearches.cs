using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Content.Checks;

/// <summary>
/// Tells which calls look for a child by name or path: those of the framework, and of methods that hand such a name on to them.
/// </summary>
public sealed class ChildSearches
{
    static readonly string[] Searchers = ["UIView", "ViewSkin", "SceneObjectUtil", "Transform", "Children"];
    static readonly string[] Names = ["path", "childName", "objName", "objPath"];

    readonly Dictionary<string, bool> known = [];

    /// <summary>
    /// The name or path that the call looks for; null for other calls and for names that are made up while the game runs.
    /// </summary>
    public string? ChildOf(ClientCall call)
    {
        var child = Names.Select(call.Text).FirstOrDefault(text => text != null);
        return child != null && IsSearch(call.Method) ? child : null;
    }

    bool IsSearch(MethodReference method)
    {
        if (Searchers.Contains(method.DeclaringType.Name))
            return true;
        if (!known.TryGetValue(method.FullName, out var isSearch))
        {
            // Answers a method that calls itself.
            known[method.FullName] = false;
            known[method.FullName] = isSearch =
                method.Resolve() is { HasBody: true } own
                && ClientCalls.CallsOf(own).Any(call => HandsNameOn(own, call) && IsSearch(call.Method));
        }
        return isSearch;
    }

    static bool HandsNameOn(MethodDefinition own, ClientCall call)
    {
        for (var i = 0; i < call.Pushes.Length; i++)
        {
            if (ParameterOf(own, call.Pushes[i]) is { } given && Names.Contains(given.Name) && Names.Contains(call.Parameters[i].Name))
                return true;
        }
        return false;
    }

    static ParameterDefinition? ParameterOf(MethodDefinition method, Instruction? push)
    {
        if (push?.Operand is ParameterDefinition parameter)
            return parameter;
        var index = push?.OpCode.Code is >= Code.Ldarg_0 and <= Code.Ldarg_3
            ? push.OpCode.Code - Code.Ldarg_0 - (method.HasThis ? 1 : 0)
            : -1;
        return index >= 0 ? method.Parameters[index] : null;
    }
}
