/// <summary>How far a day's gems have filled the tasks that give keys, one after the other.</summary>
/// <param name="Need">What the task at hand takes; 0 when all are done.</param>
public readonly record struct GemTasks(int Finished, int Remain, int Need)
{
    public static GemTasks After(int gems, IReadOnlyList<int> tasks)
    {
        foreach (var (finished, need) in tasks.Index())
        {
            if (gems < need)
                return new(finished, gems, need);
            gems -= need;
        }
        return new(tasks.Count, 0, 0);
    }

    /// <summary>How long the bar takes from one count to the other: a second for each task that it reaches.</summary>
    public static float Seconds(int from, int to, IReadOnlyList<int> tasks)
    {
        if (tasks is not [>= 1, ..])
            return 0.5f;
        var reached = Math.Min(tasks.Count, After(to - 1, tasks).Finished + 1);
        var newTasks = reached - After(from, tasks).Finished;
        return newTasks > 0 ? newTasks
            : tasks[reached - 1] * 0.5f > Math.Min(to, tasks.Sum()) - from ? 0.75f
            : 1;
    }
}
