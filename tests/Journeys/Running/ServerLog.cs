using Microsoft.Extensions.Logging;
using Level = Microsoft.Extensions.Logging.LogLevel;

namespace Kettlehelm.Journeys;

/// <summary>Hands on every line that the servers would write. They write only warnings and errors.</summary>
sealed class ServerLog(Action<string> write) : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;

    public bool IsEnabled(Level logLevel) => true;

    public void Log<TState>(Level level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format)
    {
        // This one only says that the machine is busy.
        if (id.Name != "HeartbeatSlow")
            write($"{format(state, error)}\n{error}".TrimEnd());
    }

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public void Dispose() { }
}
