using System.Linq.Expressions;
using System.Reflection;

namespace Orvex;

/// <summary>Finds the game method behind a slot, and calls exactly that method.</summary>
static class GameMethods
{
    /// <summary>The method that the slot guards. The build has noted the slots of overloads.</summary>
    public static MethodInfo? BehindSlot(Type type, string slot)
    {
        var methods = type.GetMethods(hotMgr.bindingFlags | BindingFlags.DeclaredOnly);
        return methods.FirstOrDefault(method => method.GetCustomAttribute<SlotAttribute>()?.Name == slot)
            ?? methods.FirstOrDefault(method =>
                ReplaceFunction.SlotPrefix + method.Name == slot && !method.IsDefined(typeof(SlotAttribute))
            );
    }

    /// <summary>Calls the method itself even when the object's class overrides it.</summary>
    public static object? CallExactly(MethodInfo method, object? instance, object?[] arguments)
    {
        if (method.IsStatic || !method.IsVirtual)
            return method.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        var shape = Expression.GetDelegateType([.. method.GetParameters().Select(parameter => parameter.ParameterType), method.ReturnType]);
        var call = (Delegate)Activator.CreateInstance(shape, instance, method.MethodHandle.GetFunctionPointer())!;
        try
        {
            return call.DynamicInvoke(arguments);
        }
        catch (TargetInvocationException e) when (e.InnerException != null)
        {
            throw e.InnerException;
        }
    }
}
