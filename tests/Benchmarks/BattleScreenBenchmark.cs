using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using Orvex.UI;

/// <summary>
/// Battles of all types on their real screen, played without a pause: rules, views and the engine's part of the drawing. The worst
/// frames matter more than the mean, so they are printed at the end, and so is what the battles have left in memory.
/// </summary>
[MemoryDiagnoser]
[WarmupCount(0), IterationCount(100), InvocationCount(1, 1)]
public class BattleScreenBenchmark
{
    const int Frames = 1200;
    const int Kinds = 9;

    /// <summary>The same battles come again and again; a frame's best time is free of what else the machine was doing.</summary>
    readonly double[] frames = [.. Enumerable.Repeat(double.MaxValue, Kinds * Frames)];
    readonly List<long> memory = [];
    int battles;

    [GlobalSetup]
    public void Start()
    {
        NullScreen.Open();
        LogHub.OnLine += static line => Console.Write(line.Kind is LogKind.Error or LogKind.Exception ? line.Text + "\n" : "");
        EventHelper.OnException = LogHub.Exception;
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Frame()
    {
        var kind = battles++ % Kinds;
        var chance = new Random(kind);
        var start = Starts.OfType(kind + 1, chance);
        // There is no content server to fetch the rarer battlefields from.
        while (Battlefields.OfLevel(start.LevelId)?.groundMap[..4] is "bm_p" or "bm_r")
            start = Starts.OfType(kind + 1, chance);

        BattleServerModel.Instance.Take(start);
        var entered = Stopwatch.GetTimestamp();
        var entry = 0;
        BattleEntrance.Enter(null, static () => { });
        for (; entry < Frames && !BattleManager.Instance.IsInBattle; entry++)
            Step();

        if (battles <= Kinds)
            Console.WriteLine($"// Entry: {entry} frames, {Stopwatch.GetElapsedTime(entered).TotalMilliseconds:0} ms of work");

        for (var i = 0; i < Frames; i++)
        {
            var begin = Stopwatch.GetTimestamp();
            AutoPlayer.Play(chance);
            Step();
            frames[kind * Frames + i] = Math.Min(frames[kind * Frames + i], Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        }
        if (!BattleManager.Instance.IsInBattle)
            throw new InvalidOperationException("The battle has not opened.");
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        Step();
    }

    [IterationCleanup]
    public void Weigh() => memory.Add(GC.GetTotalMemory(forceFullCollection: true) / 1024);

    [GlobalCleanup]
    public void Report()
    {
        var warm = frames.Where(static time => time < double.MaxValue).Order().ToList();
        Console.WriteLine($"// Frames: median {At(0.5):0.00} ms, 99% {At(0.99):0.00} ms, the longest {warm[^1]:0.00} ms");
        Console.WriteLine(
            $"// Memory: {memory[memory.Count / 4]} kB after {memory.Count / 4} battles, {memory[^1]} kB after {memory.Count}"
        );

        double At(double share) => warm[(int)(share * warm.Count)];
    }

    static void Step()
    {
        EngineLoop.Step(1 / 60f);
        NotificationManager.Instance.Update();
        ResourcesManager.instance.OnUpdate();
    }
}
