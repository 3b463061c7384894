/// <summary>An errand: on offer, under way, or over with its reward still to be taken.</summary>
public class DispatchTask(ConfDispatchTask row)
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
        public const int Experience = ErrandRules.Experience;
    }

    public ConfDispatchTask conf { get; } = row;

    public long TaskGUID { get; init; }

    public TaskReward Reward { get; set; }

    /// <summary>In the server's order.</summary>
    public List<Condition> conditions { get; private set; } = [];

    /// <summary>The ids of those who were sent.</summary>
    public List<int> Heroes { get; set; } = [];

    /// <summary>In seconds of the server's clock; 0 until heroes are sent.</summary>
    public long EndTime
    {
        get;
        set
        {
            field = value;
            TaskState =
                value == 0 ? State.CanDispatch
                : IsEnd ? State.CanGetReward
                : State.Doing;
        }
    }

    public State TaskState { get; private set; } = State.CanDispatch;

    public int Sn => conf.sn;

    /// <summary>How hard it is.</summary>
    public int Level => conf.level;

    /// <summary>A text's key.</summary>
    public string Title => conf.name;

    public int Duration => conf.time;

    public string DurationString => TimeHelper.ToTimeText4(Duration);

    public int HeroPosCount => conf.heronum;

    public int LastTime => (int)Math.Clamp(EndTime - PlayerInfoModel.Instance.CurrentTimestamp, 0, Duration);

    public string LastTimeString => IsEnd ? TextOf("completed_txt") : TimeHelper.ToTimeText4(LastTime);

    public bool IsEnd => LastTime == 0;

    public bool CanDispatch => TaskState == State.CanDispatch;

    public bool CanFetch => IsEnd && !CanDispatch;

    /// <summary>False when one of the types is unknown.</summary>
    public bool InitCondition(List<int> taskType, List<int> value)
    {
        conditions = [.. taskType.Zip(value, Condition.Get).OfType<Condition>()];
        return conditions.Count == taskType.Count;
    }
}
