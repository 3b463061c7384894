/// <summary>A hero of this rank or a higher one.</summary>
public class RankCondition(int value) : Condition(DispatchConditionType.Rank, value);
