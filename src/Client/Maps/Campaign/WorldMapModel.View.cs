// Where the player has left the map screens, so that they open there again.
public partial class WorldMapModel
{
    /// <summary>Asks the next map that opens to centre on the current chapter; it takes the request back.</summary>
    public bool IsMapSwitch { get; set; }

    /// <summary>The map that shows.</summary>
    public int CurMapId { get; set; } = (int)Season.S1;

    /// <summary>Whether the whole map shows or the levels of a chapter.</summary>
    public WorldMapState CurWorldMapState { get; private set; } = WorldMapState.WorldMap;

    public Vector2? CurWorldMapPoint { get; private set; }

    public Vector2? CurWorldMapS2Point { get; private set; }

    public Vector2? CurWorldMapS3Point { get; private set; }

    public WorldMapData? CurWorldMapData => GetWorldMapData(CurMapId);

    public List<ChapterInfo> CurChapterInfoList => ChaptersOf(CurMapId);

    public void SetWorldMapState(WorldMapState state) => CurWorldMapState = state;

    public void SetWorldMapPoint(Vector2? point) => CurWorldMapPoint = point;

    public void SetWorldMapS2Point(Vector2? point) => CurWorldMapS2Point = point;

    public void SetWorldMapS3Point(Vector2? point) => CurWorldMapS3Point = point;

    /// <summary>Lets each map open on its current chapter.</summary>
    public void RefreshWorldMapPoint() => CurWorldMapPoint = CurWorldMapS2Point = CurWorldMapS3Point = null;

    void ClearView()
    {
        IsMapSwitch = false;
        CurMapId = (int)Season.S1;
        CurWorldMapState = WorldMapState.WorldMap;
        RefreshWorldMapPoint();
    }
}
