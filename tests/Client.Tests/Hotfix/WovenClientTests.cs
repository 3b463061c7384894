/*
 * Searches the client's assembly by reflection and checks what the build has added to it. One test
 * lets the runtime compile the methods of the types that have a static DelegateBridge field. The
 * other wants a game method for each field whose name begins with __Hotfix_.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Orvex;

/// <summary>The slots of the whole client, as the build has put them in.</summary>
public sealed class WovenClientTests
{
    /// <summary>
    /// DeclaredOnly leaves out inherited members, so a method is checked under the type that
    /// declares it.
    /// </summary>
    const BindingFlags Declared = hotMgr.bindingFlags | BindingFlags.DeclaredOnly;

    [Fact]
    public void Every_method_with_a_slot_is_sound_code()
    {
        Type[] patchable =
        [
            .. typeof(hotMgr)
                .Assembly.GetTypes()
                .Where(type => type.GetFields(Declared).Any(field => field.FieldType == typeof(DelegateBridge) && field.IsStatic)),
        ];
        // DelegateBridge is added by name, and constructors are added because GetMethods does not
        // return them.
        var methods = patchable
            .Append(typeof(DelegateBridge))
            .SelectMany(type => type.GetMethods(Declared).Cast<MethodBase>().Concat(type.GetConstructors(Declared)));
        var count = 0;
        // Abstract methods have no body, and open generic ones cannot be compiled without type
        // arguments.
        foreach (var method in methods.Where(method => !method.IsAbstract && !method.ContainsGenericParameters && method.Name != ".cctor"))
        {
            // Compiling a method checks its instructions.
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
            count++;
        }
        // Without this, a filter that finds nothing would let the test pass unnoticed.
        Assert.True(count > 1000);
    }

    [Fact]
    public void The_method_behind_a_slot_is_found_for_every_slot()
    {
        foreach (var type in typeof(hotMgr).Assembly.GetTypes().Where(type => type.Namespace == null))
        {
            foreach (var slot in type.GetFields(Declared).Where(field => field.Name.StartsWith("__Hotfix_")))
                Assert.True(GameMethods.BehindSlot(type, slot.Name) != null, $"{type}.{slot.Name}");
        }
    }
}
