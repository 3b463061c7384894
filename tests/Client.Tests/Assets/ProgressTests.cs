/*
 * Tests tasks that report progress while the engine steps: a weighted queue, loading lists of
 * names, a task that is filled again while it runs, and copies made ahead. A task ends as Dispose
 * after Start(true) and as Finished after Start(false).
 */
using Orvex.Engine;

public sealed class ProgressTests : AssetTest
{
    [Fact]
    public void A_queue_counts_its_tasks_by_weight_and_finishes_a_little_later()
    {
        var first = new Steps(0.5f, 1);
        var second = new Steps(0.5f, 1);
        var seen = new List<float>();
        var queue = new ProgressItem_ProgressItemQueueRun();
        queue.SetProgressData([new(1, first), new(3, second)]);
        queue.OnProgressChange += task => seen.Add(task.Progress);
        queue.Start(true);
        for (var i = 0; i < 4; i++)
            EngineLoop.Step(0.001f);
        // The weights 1 and 3 add up to 4. Half of the first gives 0.5 / 4 = 0.125 and all of it
        // 0.25; half of the second gives (1 + 1.5) / 4 = 0.625. At 1 the queue still runs and ends
        // only a little later.
        Assert.Equal([0.125f, 0.25f, 0.625f, 1], seen);
        Assert.Equal(ProgressItemStatus.Run, queue.Status);
        EngineLoop.Run(0.1f);
        Assert.Equal(ProgressItemStatus.Dispose, queue.Status);
    }

    [Fact]
    public void Lists_of_names_are_loaded_by_type_and_failures_counted()
    {
        var items = new[]
        {
            Item(AssetType.GameUI, "A"),
            Item(AssetType.IconObjectDictionary, "ui"),
            Item(AssetType.GameUI, "A", "B", "None"),
        };
        var task = new ProgressItem_LoadAssetsAsync(items, null);
        task.Start(false);
        Frames(12);
        // A failed name counts as done, so progress still reaches 1.
        Assert.Equal((1, ProgressItemStatus.Finished), (task.Progress, task.Status));
        Assert.Equal(["None"], task.failedFileNames);
        Assert.Single(TakeErrors());
        Assert.True(
            AssetManager.Instance.HasAssetItem("B", AssetType.GameUI)
                && AssetManager.Instance.HasAssetItem("ui", AssetType.IconObjectDictionary)
        );
    }

    [Fact]
    public void A_task_that_is_filled_anew_forgets_its_running_loads()
    {
        var task = new ProgressItem_LoadAssetsAsync2();
        task.AddLoadTask("A", AssetType.GameUI);
        task.AddLoadTask("A", AssetType.GameUI);
        task.Start(true);
        // The loads of A are under way here. When they arrive they must not count for the new
        // list, which holds only B.
        task.ReInit();
        task.AddLoadTask("B", AssetType.GameUI);
        task.Start(true);
        Frames(12);
        Assert.Equal(ProgressItemStatus.Dispose, task.Status);
        Assert.True(AssetManager.Instance.HasAssetItem("B", AssetType.GameUI));
    }

    [Fact]
    public void Copies_are_made_ahead_within_a_budget()
    {
        var now = 0.0;
        var copied = new NeedCacheAssetItem
        {
            AssetType = AssetType.GameUI,
            FileName = "A",
            UseCount = 7,
        };
        // The clock moves on by 0.011 at each reading, so the budget of a step is used up after
        // the same number of copies on any machine.
        var task = new ProgressItem_CreateByTemplate([copied]) { Now = () => now += 0.011 };
        task.Start(false);
        var copies = task.CreateSceneObjects[0].SceneObjects;
        EngineLoop.Step(0.02f);
        // The list has its full length from the start, and empty places are null: after one step 2
        // of the 7 are filled.
        Assert.Equal(2, copies.Count(static c => c is not null));
        EngineLoop.Run(0.2f);
        Assert.All(copies, static c => Assert.NotNull(c));
        Assert.Equal(ProgressItemStatus.Finished, task.Status);
    }

    static NeedLoadAssetsItem Item(AssetType type, params string[] names)
    {
        var item = NeedLoadAssetsItem.GetOne();
        item.AssetType = type;
        item.FileNames = [.. names];
        return item;
    }

    /// <summary>
    /// Reports one given value for each call of work. A call after the last value would throw, so a
    /// task must not be worked on once it has reached 1.
    /// </summary>
    sealed class Steps(params float[] values) : ProgressItemBase
    {
        readonly Queue<float> left = new(values);

        protected override void start() { }

        protected override void work() => setProgress(left.Dequeue());

        protected internal override void stop() { }

        protected override void dispose() { }
    }
}
