/// <summary>A piece of code that <see cref="Profiling"/> marks.</summary>
public readonly struct ProfilingData : IDisposable
{
    public void Dispose() { }
}
