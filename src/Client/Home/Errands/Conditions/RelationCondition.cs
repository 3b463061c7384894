/// <summary>A hero of this element.</summary>
public class RelationCondition(int value) : Condition(DispatchConditionType.Relation, value);
