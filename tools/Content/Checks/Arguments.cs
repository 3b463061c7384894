using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Content.Checks;

/// <summary>Reads the code around a call: what puts its arguments in place, and whether its result may be missing.</summary>
public static class Arguments
{
    /// <summary>One instruction for each argument that is only a constant, a variable or a typeof; null for the others.</summary>
    public static Instruction?[] Of(Instruction call, int count)
    {
        var pushes = new Instruction?[count];
        var last = call.Previous;
        for (var i = count - 1; i >= 0 && last != null; i--)
        {
            var first = FirstOf(last);
            if (first == last || first?.OpCode.Code == Code.Ldtoken && first.Next == last)
                pushes[i] = first;
            last = BeforeDelegate(first?.Previous);
        }
        return pushes;
    }

    /// <summary>Whether the result is compared with null before anything else happens to it.</summary>
    public static bool IsTested(Instruction call)
    {
        var at = call.Next;
        while (
            at != null
            && (
                IsComparison(at)
                || at.OpCode.Name.StartsWith("stloc", StringComparison.Ordinal)
                || at.OpCode.Name.StartsWith("ldloc", StringComparison.Ordinal)
            )
        )
            at = at.Next;
        return at is { OpCode.FlowControl: FlowControl.Cond_Branch };
    }

    static bool IsComparison(Instruction at) =>
        at.OpCode.Code is Code.Dup or Code.Ldnull or Code.Ceq or Code.Cgt_Un or Code.Nop
        || at.Operand is MethodReference { Name: "op_Equality" or "op_Inequality" };

    /// <summary>
    /// Goes back until all that the argument takes from the stack has been put there. A choice in an argument has no single start.
    /// </summary>
    static Instruction? FirstOf(Instruction last)
    {
        var missing = 1;
        for (var at = last; at != null && at.OpCode.FlowControl is FlowControl.Next or FlowControl.Call; at = at.Previous)
        {
            missing += Popped(at) - Pushed(at);
            if (missing == 0)
                return at;
        }
        return null;
    }

    /// <summary>
    /// The compiler keeps delegates that capture nothing, and asks first whether the one it needs is there: load, dup, brtrue, pop.
    /// </summary>
    static Instruction? BeforeDelegate(Instruction? at) =>
        at is { OpCode.Code: Code.Pop, Previous: { OpCode.Code: Code.Brtrue or Code.Brtrue_S } branch }
            ? branch.Previous.Previous.Previous
            : at;

    public static int Pushed(Instruction at) =>
        at.OpCode.StackBehaviourPush switch
        {
            StackBehaviour.Push0 => 0,
            StackBehaviour.Push1_push1 => 2,
            StackBehaviour.Varpush => ((IMethodSignature)at.Operand).ReturnType.MetadataType == MetadataType.Void ? 0 : 1,
            _ => 1,
        };

    public static int Popped(Instruction at) =>
        at.OpCode.StackBehaviourPop switch
        {
            StackBehaviour.Pop0 => 0,
            StackBehaviour.Pop1 or StackBehaviour.Popi or StackBehaviour.Popref => 1,
            StackBehaviour.Popi_popi_popi
            or StackBehaviour.Popref_popi_popi
            or StackBehaviour.Popref_popi_popi8
            or StackBehaviour.Popref_popi_popr4
            or StackBehaviour.Popref_popi_popr8
            or StackBehaviour.Popref_popi_popref => 3,
            StackBehaviour.Varpop when at.Operand is IMethodSignature called => called.Parameters.Count
                + (called.HasThis && at.OpCode.Code != Code.Newobj ? 1 : 0),
            _ => 2,
        };
}
