/// <summary>An amount of a resource or an item.</summary>
public readonly record struct Cost(int Id, int Amount);
