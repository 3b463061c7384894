using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Content.Checks;

/// <summary>A call in the compiled game.</summary>
/// <param name="Caller">The class it stands in; for code in a lambda, the class around it.</param>
/// <param name="Pushes">What puts the arguments in place; null for those that are more than a constant or a variable.</param>
/// <param name="IsTested">Whether the code asks next if there was a result.</param>
/// <param name="File">Where the statement was written; empty when the compiler made it.</param>
public sealed record ClientCall(
    TypeDefinition Caller,
    MethodReference Method,
    Instruction?[] Pushes,
    bool IsTested,
    string File,
    int Line,
    int LastLine
)
{
    /// <summary>The arguments that are written there: texts, whole numbers and classes; null for all others.</summary>
    public object?[] Constants { get; } = [.. Pushes.Select(ConstantOf)];

    public IList<ParameterDefinition> Parameters => Method.Resolve()?.Parameters ?? Method.Parameters;

    /// <summary>The text given for the parameter of that name, if it stands there.</summary>
    public string? Text(string parameter)
    {
        for (var i = 0; i < Constants.Length; i++)
        {
            if (Parameters[i].Name == parameter && Constants[i] is string text)
                return text;
        }
        return null;
    }

    /// <summary>The line of a text in a long statement, such as a list.</summary>
    public int LineOf(string text)
    {
        if (LastLine > Line && System.IO.File.Exists(File))
        {
            var line = Line;
            foreach (var source in System.IO.File.ReadLines(File).Take(LastLine).Skip(Line - 1))
            {
                if (source.Contains($"\"{text}\"", StringComparison.Ordinal))
                    return line;
                line++;
            }
        }
        return Line;
    }

    static object? ConstantOf(Instruction? push) =>
        push?.OpCode.Code switch
        {
            Code.Ldstr or Code.Ldc_I4 or Code.Ldtoken => push.Operand,
            Code.Ldc_I4_S => (int)(sbyte)push.Operand,
            Code.Ldc_I4_M1 => -1,
            >= Code.Ldc_I4_0 and <= Code.Ldc_I4_8 => push.OpCode.Code - Code.Ldc_I4_0,
            _ => null,
        };
}
