/*
 * Checks the `OutLog` component, which copies log lines to a file and keeps recent ones for the
 * screen. It is added to a scene object, and the loop is stepped once to let it start before lines
 * are logged. A further step writes the lines out, so the file is read only after that.
 */
using Orvex.Engine;

public class OutLogTests : ClientTest
{
    readonly SceneObject host;
    readonly string path;

    public OutLogTests()
    {
        host = new SceneObject("log");
        path = Folders.Data + "/outLog.txt";
    }

    [Fact]
    public void Lines_reach_the_file_once_a_frame()
    {
        var log = host.AddComponent<OutLog>();
        // Set before the first step. The level drops the info line, and an error brings its trace
        // along while a warning does not, so "where" is missing from the file.
        log.m_logLevel = LogLevel.Warning;
        log.m_attachTime = false;
        EngineLoop.Step(0.01f);
        LogHub.Info("harmless");
        LogHub.Write(LogKind.Warning, "odd", "where");
        LogHub.Write(LogKind.Error, "bad", "there");
        // The second component on the same object only logs that it is a duplicate, and the first
        // goes on writing.
        host.AddComponent<OutLog>();
        EngineLoop.Step(0.01f);
        EngineObject.DestroyNow(host);
        LogHub.Warning("after the end");

        Assert.Equal(["odd", "bad", "there", "OutLog instance duplicated on log"], File.ReadAllLines(path));
        Assert.Equal(["bad"], TakeErrors());
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_given_up()
    {
        // A folder in the place of the file makes opening it fail. Logging and stepping afterwards
        // must not throw.
        Directory.CreateDirectory(path);
        host.AddComponent<OutLog>().m_logImmediately = true;
        EngineLoop.Step(0.01f);
        LogHub.Info("lost");
        EngineLoop.Step(0.01f);
        Assert.True(Directory.Exists(path));
    }

    /// <summary>
    /// With 25 new lines the oldest 5 of the 10 old ones go, which leaves 30. With 40 the old ones
    /// all go, but the new entry stays whole even above the limit.
    /// </summary>
    [Theory]
    [InlineData(25, 30)]
    [InlineData(40, 40)]
    public void The_screen_keeps_thirty_lines_or_one_whole_entry(int count, int kept)
    {
        host.AddComponent<OutLog>();
        EngineLoop.Step(0.01f);
        OutLog.Show(Lines("old", 10));
        OutLog.Show(Lines("new", count));

        var shown = OutLog.ScreenText().Split('\n');
        Assert.Equal(kept, shown.Length);
        Assert.Equal(count, shown.Count(line => line.StartsWith("new", StringComparison.Ordinal)));
        Assert.Equal($"new{count}", shown[^1]);
    }

    static string Lines(string text, int count) => string.Join('\n', Enumerable.Range(1, count).Select(i => text + i));
}
