using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

/// <summary>Stopwatches by name, and calls that are timed.</summary>
[SuppressMessage("Engine", "KH0002", Justification = "It measures the machine.")]
public static class StopwatchHelper
{
    static readonly Dictionary<string, Stopwatch> stopwatchDictionary = [];

    /// <summary>Starts from zero.</summary>
    public static void Start(string stopwatchType)
    {
        if (!stopwatchDictionary.TryGetValue(stopwatchType, out var stopwatch))
            stopwatchDictionary[stopwatchType] = stopwatch = new Stopwatch();
        stopwatch.Restart();
    }

    public static void Stop(string stopwatchType) => stopwatchDictionary.GetValueOrDefault(stopwatchType)?.Stop();

    public static void Reset(string stopwatchType) => stopwatchDictionary.GetValueOrDefault(stopwatchType)?.Reset();

    public static float ElapsedSeconds(string stopwatchType) =>
        (stopwatchDictionary.GetValueOrDefault(stopwatchType)?.ElapsedMilliseconds ?? 0) / 1000f;

    /// <summary>Times an action. One that throws is logged and takes 0.</summary>
    public static void StopwatchFunc(Action? func, out long milliseconds) =>
        StopwatchFunc(
            () =>
            {
                func?.Invoke();
                return null;
            },
            out milliseconds
        );

    /// <summary>Times a function and answers its result. One that throws is logged, answers null and takes 0.</summary>
    public static object? StopwatchFunc(Func<object?>? func, out long milliseconds)
    {
        milliseconds = 0;
        if (func == null)
            return 0;
        try
        {
            var stopwatch = Stopwatch.StartNew();
            var result = func();
            milliseconds = stopwatch.ElapsedMilliseconds;
            return result;
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
            return null;
        }
    }

    /// <summary>Times a call by reflection; the out parameters come back in their order.</summary>
    public static object? StopwatchFunc(
        object? objClass,
        MethodInfo? mi,
        object?[] parameters,
        out object?[] outrefParameters,
        out long milliseconds
    )
    {
        outrefParameters = [];
        milliseconds = 0;
        if (mi == null)
            return null;
        try
        {
            var stopwatch = Stopwatch.StartNew();
            var result = mi.Invoke(objClass, parameters);
            milliseconds = stopwatch.ElapsedMilliseconds;
            outrefParameters = mi.GetParameters()
                .Where(parameter => parameter.IsOut)
                .Select(parameter => parameters[parameter.Position])
                .ToArray();
            return result;
        }
        catch (Exception e)
        {
            LogHub.Info(e.ToString());
            return null;
        }
    }

    /// <summary>Times a call by reflection.</summary>
    public static object? StopwatchFunc(object? objClass, MethodInfo? mi, object?[] parameters, out long milliseconds) =>
        StopwatchFunc(objClass, mi, parameters, out _, out milliseconds);
}
