/// <summary>A hero of this class.</summary>
public class ProfessionCondition(int value) : Condition(DispatchConditionType.Class, value);
