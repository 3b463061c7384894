/// <summary>Fills an artifact's picture with white, just as a troop's.</summary>
public class SummonAirtfactColorControl : SummonTroopColorControl;
