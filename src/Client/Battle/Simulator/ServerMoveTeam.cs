/// <summary>The cleared tiles of one column of the simulated board.</summary>
public class ServerMoveTeam : ClearedColumn<ServerMatchItem>;
