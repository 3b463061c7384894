/// <summary>An errand: on offer, under way, or over with its reward still to be taken.</summary>
public class DispatchTask(ConfDispatchTask conf, long taskGUID, DispatchTask.TaskReward reward, List<Condition> conditions)
{
    /// <summary>It is what the server told last: a task stays <see cref="Doing"/> after its end.</summary>
    public enum State
    {
        None,
        CanDispatch,
        Doing,
        CanGetReward,
    }

    /// <param name="Type">A <see cref="BonusType"/>, or <see cref="Experience"/>.</param>
    public readonly record struct TaskReward(int Type, int ItemId, int Count)
    {
        public const int Experience = 3;
    }

    public ConfDispatchTask Conf { get; } = conf;

    public long TaskGUID { get; } = taskGUID;

    public TaskReward Reward { get; } = reward;

    /// <summary>Rank before stars before class before element.</summary>
    public List<Condition> Conditions { get; } = [.. conditions.OrderByDescending(static condition => condition.Type)];

    /// <summary>The ids of those who were sent.</summary>
    public List<int> Heroes { get; private set; } = [];

    /// <summary>In seconds of the server's clock; 0 until heroes are sent.</summary>
    public long EndTime { get; private set; }

    public State TaskState { get; private set; } = State.CanDispatch;

    public int HeroPosCount => Conf.heronum;

    public int LastTime => (int)Math.Max(0, EndTime - PlayerInfoModel.Instance.CurrentTimestamp);

    public bool CanDispatch => TaskState == State.CanDispatch;

    public bool CanFetch => !CanDispatch && LastTime == 0;

    /// <summary>A bit for each condition.</summary>
    public int AllConditions => (1 << Conditions.Count) - 1;

    public void Begin(DDispatchTaskInfo info)
    {
        Heroes = info.heroId;
        EndTime = info.finishTime / 1000;
        TaskState =
            EndTime == 0 ? State.CanDispatch
            : LastTime == 0 ? State.CanGetReward
            : State.Doing;
    }
}
