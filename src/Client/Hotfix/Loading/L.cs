/*
 * Passes each log call on to the sink held in one static field, which is the engine's log from the
 * start. Set swaps it for all calls that follow, and null turns logging off. Formats and arguments
 * reach the sink unjoined, so each sink does its own formatting; EngineLog does it with the
 * invariant culture before it writes to LogHub.
 */
using System.Globalization;

namespace Orvex;

/// <summary>The log of the patch runtime. Its lines go to the engine's log unless a patch sets another sink.</summary>
public static class L
{
    static I? active = new EngineLog();

    public interface I
    {
        void Log(object message);
        void LogFormat(string format, params object?[] args);
        void LogWarningFormat(string format, params object?[] args);
        void LogError(object message);
        void LogErrorFormat(string format, params object?[] args);
        void LogException(Exception exception);
    }

    /// <summary>Replaces the sink; without one nothing is logged.</summary>
    public static void Set(I? sink) => active = sink;

    /// <summary>
    /// Without a sink the call does nothing, but the caller has built the message by then.
    /// </summary>
    public static void Log(object message) => active?.Log(message);

    public static void LogFormat(string format, params object?[] args) => active?.LogFormat(format, args);

    public static void LogWarningFormat(string format, params object?[] args) => active?.LogWarningFormat(format, args);

    public static void LogError(object message) => active?.LogError(message);

    public static void LogErrorFormat(string format, params object?[] args) => active?.LogErrorFormat(format, args);

    public static void LogException(Exception exception) => active?.LogException(exception);

    sealed class EngineLog : I
    {
        public void Log(object message) => LogHub.Info(Text(message));

        public void LogFormat(string format, params object?[] args) => LogHub.Info(Text(format, args));

        public void LogWarningFormat(string format, params object?[] args) => LogHub.Warning(Text(format, args));

        public void LogError(object message) => LogHub.Error(Text(message));

        public void LogErrorFormat(string format, params object?[] args) => LogHub.Error(Text(format, args));

        public void LogException(Exception exception) => LogHub.Exception(exception);

        static string Text(object message) => message.ToString() ?? "";

        /// <summary>
        /// The invariant culture writes 1.5 with a point on every device. Each placeholder needs an
        /// argument, or string.Format throws to the caller.
        /// </summary>
        static string Text(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);
    }
}
