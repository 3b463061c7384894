/// <summary>What the map of the alliance war is opened with.</summary>
/// <param name="ScreenId">Where its way back leads.</param>
/// <param name="IsBattle">The player comes from an attack.</param>
public sealed record WarMapData(int ScreenId, bool IsBattle);
