using System.Reflection;
using Orvex.Engine;
using Orvex.UI;

/// <summary>What holds for all windows and templates, also for those that no other test opens.</summary>
public sealed class EveryWindowTests : GameTest
{
    static readonly Assembly game = typeof(WindowList).Assembly;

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

    [Fact]
    public void Every_window_class_is_listed()
    {
        var windows = game.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(UIWindow)) && !type.IsAssignableTo(typeof(UIScreen)) && !type.IsAbstract)
            .ToList();

        var unlisted = windows
            .Where(type => !windows.Exists(other => other.IsSubclassOf(type)))
            .Except([.. WindowList.All.Select(static entry => entry.Class), typeof(HotDownloadScript), typeof(Window_BlackBg)]);

        Assert.Empty(unlisted);
    }
}
