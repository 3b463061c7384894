using System.Reflection;

namespace Orvex;

/// <summary>
/// The value of a filled patch slot: hands the calls of a game method to a static method of the patch.
/// The build adds one typed call for each signature that patchable methods have.
/// </summary>
public sealed class DelegateBridge
{
    /// <summary>The static method of the patch that takes the calls.</summary>
    public readonly MethodInfo methodInfo;

    readonly MethodInvoker invoker;
    readonly bool[]? byReference;
    List<object?>? paramList;
    object? result;

    public DelegateBridge(MethodInfo method)
    {
        methodInfo = method;
        invoker = MethodInvoker.Create(method);
        var parameters = method.GetParameters();
        if (parameters.Any(parameter => parameter.ParameterType.IsByRef))
            byReference = [.. parameters.Select(parameter => parameter.ParameterType.IsByRef)];
    }

    /// <summary>Calls the patch method and gives the argument list back to the pool.</summary>
    internal object? Call(object?[] arguments)
    {
        try
        {
            return byReference == null ? invoker.Invoke(null, arguments.AsSpan()) : CallByReference(arguments, byReference);
        }
        finally
        {
            ArgumentLists.Give(arguments);
        }
    }

    /// <summary>The same for a game method that gives a value type.</summary>
    internal T CallFor<T>(object?[] arguments) => As<T>(Call(arguments));

    // A patch method may declare a parameter as ref or out, like the game method, instead of taking the holder.
    object? CallByReference(object?[] arguments, bool[] byReference)
    {
        var holders = new RefOutParam?[arguments.Length];
        for (var i = 0; i < arguments.Length && i < byReference.Length; i++)
        {
            if (byReference[i] && arguments[i] is RefOutParam holder)
            {
                holders[i] = holder;
                arguments[i] = holder.Boxed;
            }
        }
        var answer = invoker.Invoke(null, arguments.AsSpan());
        for (var i = 0; i < holders.Length; i++)
        {
            if (holders[i] is { } holder)
                holder.Boxed = arguments[i];
        }
        return answer;
    }

    T As<T>(object? value)
    {
        if (value is T typed)
            return typed;
        if (value == null && default(T) == null)
            return default!;
        throw new InvalidCastException(
            $"{methodInfo.DeclaringType}.{methodInfo.Name} gives {value?.GetType().FullName ?? "nothing"} where {typeof(T).FullName} is expected."
        );
    }

    /// <summary>Begins the call of a generic method, whose arguments go to the patch method as one list.</summary>
    public void InvokeSessionStart() => paramList = [];

    /// <summary>Adds the next argument.</summary>
    public void InParam<T>(T value) => paramList!.Add(value);

    /// <summary>Adds an array as one argument.</summary>
    public void InParams<T>(T[] values) => paramList!.Add(values);

    /// <summary>Calls the patch method with the list of the arguments.</summary>
    public void Invoke(int count)
    {
        var arguments = paramList!;
        var list = ArgumentLists.Take(1);
        list[0] = arguments;
        var answer = Call(list);
        // The patch method may have called the same game method again.
        paramList = arguments;
        result = answer;
    }

    /// <summary>Reads back a by-reference argument.</summary>
    public void OutParam<T>(int index, out T value) => value = ((RefOutParam<T>)paramList![index]!).value;

    /// <summary>Ends the call of a method without result.</summary>
    public void InvokeSessionEnd()
    {
        paramList = null;
        result = null;
    }

    /// <summary>Ends the call and gives its result.</summary>
    public T InvokeSessionEndWithResult<T>()
    {
        var answer = result;
        InvokeSessionEnd();
        return As<T>(answer);
    }
}
