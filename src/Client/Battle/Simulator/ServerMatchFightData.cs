/// <summary>A cleared tile as the simulated battle gets it: its cell and colour before the refill.</summary>
public class ServerMatchFightData(ClearedTile tile) : MatchFightData(tile.Column, tile.Row, tile.Type);
