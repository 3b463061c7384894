using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Slots;

/// <summary>
/// Writes the copy of the client that the patch is compiled against: every member is public and no method has a
/// body. The game itself never loads it.
/// </summary>
static class PublicCopy
{
    public static void Write(string compiled, string copy, IAssemblyResolver resolver)
    {
        using var assembly = AssemblyDefinition.ReadAssembly(
            compiled,
            new ReaderParameters { AssemblyResolver = resolver, InMemory = true }
        );
        var module = assembly.MainModule;
        foreach (var type in module.GetTypes())
        {
            if (type.Name[0] != '<')
                Publish(type);
        }
        module.Resources.Clear();

        using var image = new MemoryStream();
        // The compiler's own stamp follows every change, also inside a method.
        assembly.Write(image, new WriterParameters { DeterministicMvid = true, Timestamp = 0 });
        // An unchanged copy keeps its date, so the patch need not be built again.
        var bytes = image.ToArray();
        if (File.Exists(copy) && File.ReadAllBytes(copy).AsSpan().SequenceEqual(bytes))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(copy))!);
        File.WriteAllBytes(copy, bytes);
    }

    static void Publish(TypeDefinition type)
    {
        if (type.IsNested)
            type.IsNestedPublic = true;
        else
            type.IsPublic = true;

        // A field-like event has a field of its own name, which would hide the event.
        HashSet<string> events = [.. type.Events.Select(e => e.Name)];
        foreach (var field in type.Fields)
        {
            if (field.Name[0] != '<' && !events.Contains(field.Name))
                field.IsPublic = true;
        }
        foreach (var method in type.Methods)
        {
            // A protected virtual method stays as it is: patch classes override it just as the game's own do.
            var overridable = method.IsVirtual && (method.IsFamily || method.IsFamilyOrAssembly);
            var explicitlyImplemented = method.IsPrivate && method.IsVirtual;
            if (!overridable && !explicitlyImplemented)
                method.IsPublic = true;
            if (method.HasBody)
            {
                method.Body = new MethodBody(method);
                method.Body.Instructions.Add(Instruction.Create(OpCodes.Ldnull));
                method.Body.Instructions.Add(Instruction.Create(OpCodes.Throw));
            }
        }
    }
}
