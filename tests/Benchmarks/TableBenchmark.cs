using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

/// <summary>
/// All tables from the shipped files, as the game loads them before the home screen. The longest time is the first
/// one, which players wait for; the median is that of loading them again.
/// </summary>
[SimpleJob(RunStrategy.ColdStart, iterationCount: 20)]
[MaxColumn]
[MedianColumn]
[MemoryDiagnoser]
public class TableBenchmark
{
    [IterationSetup]
    public void Clear()
    {
        CPathManager.Instance.InitPath(null);
        ConfFact.totalList.ForEach(TableClasses.Clear);
    }

    [Benchmark]
    public int Load()
    {
        ConfFact.Register();
        return ConfHero.array.Count;
    }
}
