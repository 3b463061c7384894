/// <summary>The cleared tiles of one column of the played board.</summary>
public class MoveTeam : ClearedColumn<BoardTile>;
