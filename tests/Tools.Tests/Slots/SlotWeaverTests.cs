/*
 * Compiles small sources in memory and runs the build steps on the result: SlotWeaver, which adds
 * the slots, and PublicCopy, which writes the copy that patches are built against. Compile leaves
 * Game.dll and Game.pdb in a temporary folder and hands over the opened references. Weave passes
 * both to the weaver and returns its faults, where an empty list means success. Each compilation
 * overwrites the last one, so a test reads the bytes it wants to compare before it goes on.
 */
using System.Runtime.CompilerServices;
using System.Text;
using Kettlehelm.Slots;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Emit;

namespace Kettlehelm.Tests;

public sealed class SlotWeaverTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("slots");

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>
    /// In the last case the two Open overloads are numbered by parameter count, so Open(int) gets
    /// __Hotfix_Open_1. That is also the name for the slot of the method Open_1, which has no
    /// overloads and so no number.
    /// </summary>
    [Theory]
    [InlineData("int Sum(Span<int> values) => 0;", "Room.Sum can't be patched: its parameter values is a Span")]
    [InlineData("ReadOnlySpan<char> Name => default;", "Room.get_Name can't be patched: it returns a ReadOnlySpan")]
    [InlineData("unsafe void Copy(byte* source) { }", "Room.Copy can't be patched: its parameter source is a pointer")]
    [InlineData("ref int Place(int[] places) => ref places[0];", "Room.Place can't be patched: it returns a reference")]
    [InlineData(
        "void Open() { } void Open(int door) { } void Open_1() { }",
        "can't be patched: its slot __Hotfix_Open_1 has the name of another method's slot"
    )]
    public void What_no_patch_can_replace_is_refused_with_its_place(string member, string message)
    {
        // The member stands on the third line of the source, after the class line and the brace,
        // and the fault must point there.
        var fault = Assert.Single(Weave($"public class Room\n{{\n    {member}\n}}", "woven.dll"));

        Assert.StartsWith("Room.cs(3,", fault);
        Assert.Contains("error SLOT01: ", fault);
        Assert.Contains(message, fault);
    }

    [Fact]
    public void The_same_source_gives_the_same_bytes()
    {
        const string source =
            "public class Room { public int Doors(string name, ref int open) => name.Length; public T Same<T>(T x) => x; }";
        Assert.Empty(Weave(source, "woven.dll"));
        byte[] Read(string name) => File.ReadAllBytes(Path.Combine(folder.FullName, name));
        var assembly = Read("woven.dll");
        var symbols = Read("woven.pdb");

        // The source is compiled anew as well, so this holds only while both the compiler and the
        // weaver are deterministic.
        Assert.Empty(Weave(source, "woven.dll"));
        Assert.Equal(assembly, Read("woven.dll"));
        Assert.Equal(symbols, Read("woven.pdb"));
    }

    [Fact]
    public void A_change_inside_a_method_leaves_the_copy_for_patches_as_it_was()
    {
        byte[] Copy(string source)
        {
            Compile(source, out var references);
            using (references)
                PublicCopy.Write(Path.Combine(folder.FullName, "Game.dll"), Path.Combine(folder.FullName, "public.dll"), references);
            return File.ReadAllBytes(Path.Combine(folder.FullName, "public.dll"));
        }

        // The methods are private on purpose: the copy must change when a private method gets
        // another name, but not when only a body does.
        var before = Copy("public class Room { private int Doors() => 1; }");
        Assert.Equal(before, Copy("public class Room { private int Doors() => 2 + \"x\".Length; }"));
        Assert.NotEqual(before, Copy("public class Room { private int Windows() => 1; }"));
    }

    IReadOnlyList<string> Weave(string source, string woven)
    {
        // The references must stay open until the weaver is done, so they are disposed only after
        // its faults are there.
        var compiled = Compile(source, out var references);
        using (references)
            return SlotWeaver.Weave(compiled, Path.Combine(folder.FullName, woven), new NoSlots([]), references);
    }

    /// <summary>
    /// Returns the path of the compiled assembly; the caller owns the references and must dispose
    /// them. Callers leave out here, which the compiler fills with the path of this source file, so
    /// the tests need the source tree on the machine they run on.
    /// </summary>
    string Compile(string source, out References references, [CallerFilePath] string here = "")
    {
        var runtime = Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Client/Hotfix/Patching");
        // The host lists the assemblies of the running platform in one string. Only those whose
        // names start with System. are kept, for the compiler and for the weaver alike.
        string[] platform =
        [
            .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
                .Split(Path.PathSeparator)
                .Where(path => Path.GetFileName(path).StartsWith("System.")),
        ];
        // The path is what faults later name as their place. The encoding is needed because the
        // compiler refuses to emit symbols for a text without one.
        SyntaxTree Parse(string text, string path) => CSharpSyntaxTree.ParseText(text, path: path, encoding: Encoding.UTF8);
        // The usings are a file of their own, so they don't shift the line numbers of Room.cs. The
        // real runtime sources are compiled in, so that the assembly holds the types that slots
        // rely on.
        var compilation = CSharpCompilation.Create(
            "Game",
            [
                Parse("global using System; global using System.Linq; global using System.Collections.Generic;", "Usings.cs"),
                Parse(source, "Room.cs"),
                .. new[] { "DelegateBridge.cs", "ArgumentLists.cs", "RefOutParam.cs", "SlotAttribute.cs" }.Select(file =>
                    Parse(File.ReadAllText(Path.Combine(runtime, file)), file)
                ),
            ],
            platform.Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(
                OutputKind.DynamicallyLinkedLibrary,
                allowUnsafe: true,
                deterministic: true,
                nullableContextOptions: NullableContextOptions.Enable
            )
        );

        var compiled = Path.Combine(folder.FullName, "Game.dll");
        // Both streams must be closed before the weaver or PublicCopy opens the files.
        using (
            FileStream assembly = File.Create(compiled),
                symbols = File.Create(Path.ChangeExtension(compiled, "pdb"))
        )
        {
            var result = compilation.Emit(
                assembly,
                symbols,
                options: new EmitOptions(debugInformationFormat: DebugInformationFormat.PortablePdb)
            );
            Assert.True(result.Success, string.Join('\n', result.Diagnostics));
        }
        references = new References(platform);
        return compiled;
    }
}
