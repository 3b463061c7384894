using Kettlehelm.Slots;
using Mono.Cecil;

// Slots COMPILED NOSLOTS REFERENCES WOVEN PUBLIC
//   COMPILED    the assembly as the compiler wrote it
//   NOSLOTS     the list of classes without slots
//   REFERENCES  a file that names the referenced assemblies, one a line
//   WOVEN       where the assembly with its slots goes
//   PUBLIC      where the copy for the patch goes
if (args is not [var compiled, var noSlots, var references, var woven, var publicCopy])
{
    Console.Error.WriteLine(
        "Slots : error SLOT00: five paths are needed: compiled assembly, list of classes without slots, list of references, woven assembly, public copy."
    );
    return 2;
}
try
{
    using var resolver = new References(File.ReadAllLines(references));
    PublicCopy.Write(compiled, publicCopy, resolver);
    var faults = SlotWeaver.Weave(compiled, woven, new NoSlots(noSlots), resolver);
    foreach (var fault in faults)
        Console.Error.WriteLine(fault);
    return faults.Count == 0 ? 0 : 1;
}
catch (Exception e) when (e is IOException or AssemblyResolutionException or BadImageFormatException)
{
    Console.Error.WriteLine($"{compiled} : error SLOT00: the patch slots can't be added: {e.Message}");
    return 1;
}
