using System.Reflection;

namespace Orvex;

/// <summary>
/// Lets a patch method run the game method that it replaces. A patch class gets one in a static field that is named like
/// the slot, for example <c>static Hotfix __Hotfix_OnOpen</c>.
/// </summary>
public sealed class Hotfix
{
    readonly FieldInfo? field;
    readonly MethodInfo? method;
    readonly DelegateBridge? bridge;
    readonly PatchDomain? patch = hotMgr.appdomain;

    public Hotfix(FieldInfo field, MethodInfo method, DelegateBridge bridge)
    {
        this.field = field;
        this.method = method;
        this.bridge = bridge;
    }

    /// <summary>Replaces a game method with the static patch method of the same name.</summary>
    public Hotfix(Type type, string methodName, Type patchType)
        : this(type, ReplaceFunction.SlotPrefix + methodName, methodName, patchType, methodName) { }

    /// <summary>Replaces a game method; when a part is missing, nothing happens.</summary>
    public Hotfix(Type type, string slotName, string methodName, Type patchType, string patchMethodName)
    {
        field = type.GetField(slotName, hotMgr.bindingFlags);
        if (field == null)
            return;
        method = GameMethods.BehindSlot(type, slotName) ?? Help.GetMethod(type, methodName);
        var replacement = Help.GetMethod(patchType, patchMethodName);
        if (method == null || replacement is not { IsStatic: true })
            return;
        bridge = new DelegateBridge(replacement);
        field.SetValue(null, bridge);
    }

    /// <summary>Runs the action while the game method is unpatched. An error is logged.</summary>
    public void Run(Action action) =>
        Run(() =>
        {
            action();
            return null;
        });

    /// <summary>The same with a result, which is none after an error.</summary>
    public object? Run(Func<object?> function)
    {
        field!.SetValue(null, null);
        try
        {
            return function();
        }
        catch (Exception e)
        {
            L.LogException(e);
            return null;
        }
        finally
        {
            // The game method may have loaded another patch, whose slots are its own.
            if (hotMgr.appdomain == patch)
                field.SetValue(null, bridge);
        }
    }

    /// <summary>Calls the game method itself; a static one takes no object.</summary>
    public object? Invoke(object? instance, params object?[] arguments) => Run(() => GameMethods.CallExactly(method!, instance, arguments));

    /// <summary>Switches the patch of this method off.</summary>
    public void Release() => field?.SetValue(null, null);
}
