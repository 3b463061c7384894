/// <summary>The player's way through the campaign.</summary>
public class WorldMapModel : Singleton<WorldMapModel>
{
    /// <summary>The chapter that the player is in; 0 without one.</summary>
    public int CurChapterId { get; set; }

    /// <summary>Whether the whole map shows or the levels of a chapter.</summary>
    public WorldMapState State { get; private set; }

    /// <summary>The levels that have been passed.</summary>
    public List<int> PassNomalLevelIds { get; } = [];

    public void SetWorldMapState(WorldMapState state) => State = state;
}
