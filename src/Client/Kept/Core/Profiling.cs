/// <summary>Marks pieces of code for a profiler. None is attached, so a mark costs and does nothing.</summary>
public static class Profiling
{
    /// <summary>To be disposed at the end of the piece.</summary>
    public static ProfilingData Sample(string name) => default;
}
