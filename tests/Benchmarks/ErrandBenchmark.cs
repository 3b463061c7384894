using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using static DispatchConditionType;

/// <summary>The automatic choice of four heroes for an errand, out of 300 from the shipped content.</summary>
[MemoryDiagnoser]
public class ErrandBenchmark
{
    const int Heroes = 300;

    DispatchTask usual = null!;
    DispatchTask hopeless = null!;

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        Stage.LoadTables();
        HeroModel.Instance.Load([], []);
        for (var id = 1; id <= Heroes; id++)
            HeroModel.Instance.AddLocalityData(
                new()
                {
                    id = id,
                    confId = (id == 1 ? ConfHero.array.First(kind => kind.star == 5) : ConfHero.array[id % ConfHero.array.Count]).sn,
                    level = 1,
                    rank = id == 1 ? 4 : 1,
                }
            );
        usual = Errand((Star, 4), (Class, 2), (Relation, 3), (Relation, 5), (Relation, 1));
        hopeless = Errand((Rank, 4), (Rank, 4), (Star, 4), (Class, 2), (Relation, 3));
    }

    [Benchmark]
    public int Found() => Choose(usual);

    /// <summary>Every condition is met by somebody, but one hero would have to take two, so the search ends without a group.</summary>
    [Benchmark]
    public int NoneThere() => Choose(hopeless);

    [GlobalCleanup]
    public void End() => EngineLoop.Reset();

    static DispatchTask Errand(params (DispatchConditionType Type, int Value)[] asked)
    {
        var task = new DispatchTask(new() { heronum = 4 });
        task.InitCondition([.. asked.Select(one => (int)one.Type)], [.. asked.Select(one => one.Value)]);
        return task;
    }

    static int Choose(DispatchTask task)
    {
        DispatchModel.Instance.UIModel.CurrentTask = task;
        return DispatchModel.Instance.GetHeroGroup().Count;
    }
}
