using System.Numerics;

/// <summary>The move that a step wants on the board: from a cell to its neighbour, or for a tap to itself.</summary>
public readonly record struct GuideBattleData(eGuideFingerOperate type, Vector2 start, Vector2 end);
