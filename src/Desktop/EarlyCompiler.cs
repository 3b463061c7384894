using System.Reflection;
using System.Runtime.CompilerServices;

namespace Kettlehelm;

/// <summary>
/// The runtime compiles a method when it is first called, which costs the first skill or window several frames. This has it done
/// beforehand, beside the main thread.
/// </summary>
static class EarlyCompiler
{
    const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    public static void Start(params Assembly[] assemblies) => new Thread(() => Compile(assemblies)) { IsBackground = true }.Start();

    static void Compile(Assembly[] assemblies)
    {
        foreach (var method in assemblies.SelectMany(static assembly => assembly.GetTypes()).SelectMany(MethodsOf))
            if (!method.ContainsGenericParameters && method.GetMethodBody() != null)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    static MethodBase[] MethodsOf(Type type) => [.. type.GetMethods(Own), .. type.GetConstructors(Own & ~BindingFlags.Static)];
}
