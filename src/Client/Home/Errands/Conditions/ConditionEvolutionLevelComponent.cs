/// <summary>An empty plate, for a condition that a patch brings.</summary>
public class ConditionEvolutionLevelComponent(Transform root) : BaseConditionComponent(root);
