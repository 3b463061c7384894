using BenchmarkDotNet.Attributes;

/// <summary>All tables from the shipped files, as the game loads them before the home screen.</summary>
[MemoryDiagnoser]
public class TableBenchmark
{
    [GlobalSetup]
    public void Start() => CPathManager.Instance.InitPath("");

    [IterationSetup]
    public void Clear() => ConfFact.totalList.ForEach(TableClasses.Clear);

    [Benchmark]
    public int Load()
    {
        ConfFact.Register();
        return ConfHero.array.Count;
    }
}
