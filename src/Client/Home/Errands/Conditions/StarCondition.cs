/// <summary>A hero of so many stars or more.</summary>
public class StarCondition(int value) : Condition(DispatchConditionType.Star, value);
