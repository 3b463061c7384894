namespace Orvex.Engine;

/// <summary>Stands in for the engine's component base.</summary>
public class Component;
