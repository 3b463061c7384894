using Orvex.Engine;
using Orvex.UI;

/// <summary>What holds for all windows and templates, also for those that no other test opens.</summary>
public sealed class EveryWindowTests : GameTest
{
    [Fact]
    public void Every_window_finds_its_children()
    {
        foreach (var entry in WindowList.All)
        {
            var window = WindowManager.GetWindow(entry.Id)!;
            window.Load(entry.Template, entry.Template, null, null, isAsync: false);

            Assert.Empty(TakeErrors());
            Assert.True(window.IsLoaded, entry.Class.Name);
            window.Dispose();
        }
    }
}
