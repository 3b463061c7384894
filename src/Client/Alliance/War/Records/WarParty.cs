/// <summary>An alliance at its end of the rope, in a war that runs or that is over.</summary>
/// <param name="Energy">The attacks that its fighters have left.</param>
public sealed record WarParty(long Id, string Name, Sprite? Cloth, Sprite? Symbol, int Point, int Energy);
