using Orvex.Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Kettlehelm.Engine.Tests;

/// <summary>A fresh engine for each test. An error line that the test didn't expect fails it.</summary>
public abstract class EngineTest : IDisposable
{
    readonly List<string> errors = [];

    protected EngineTest()
    {
        EngineLoop.Reset();
        Background.RunInline = true;
        LogHub.OnLine += Note;
    }

    public void Dispose()
    {
        LogHub.OnLine -= Note;
        EngineLoop.Reset();
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }

    /// <summary>Takes back the error lines so far; the test expected them.</summary>
    protected List<string> TakeErrors()
    {
        var taken = errors.ToList();
        errors.Clear();
        return taken;
    }

    void Note(LogLine line)
    {
        if (line.Kind >= LogKind.Error)
            errors.Add(line.Text);
    }
}
