/// <summary>A level of the campaign, and where the player stands with it.</summary>
public class LevelInfo(ConfLevelInfo row)
{
    public ConfLevelInfo ConfLevelInfo { get; } = row;

    public int Id => ConfLevelInfo.sn;

    public int MapId => ConfLevelInfo.isFormal;

    public int ChapterId => ConfLevelInfo.chapter;

    /// <summary>Its stage number in the chapter, which it shares with its twin.</summary>
    public int Index => ConfLevelInfo.stage;

    public LevelMode LevelMode => ConfLevelInfo.difficult == (int)LevelMode.Nomal ? LevelMode.Nomal : LevelMode.Hard;

    public LevelType LevelType => (LevelType)ConfLevelInfo.type;

    /// <summary>The chapter coins that it is worth.</summary>
    public int Coin => ConfLevelInfo.coinNum;

    /// <summary>Where its button stands in the chapter.</summary>
    public Vector2 Pos => new(ConfLevelInfo.posX, ConfLevelInfo.posY);

    /// <summary>The first of the three dots that lead to it.</summary>
    public Vector2 PointPos1 => Point(ConfLevelInfo.p1xy);

    public Vector2 PointPos2 => Point(ConfLevelInfo.p2xy);

    public Vector2 PointPos3 => Point(ConfLevelInfo.p3xy);

    public LevelState LevelState =>
        IsPassLevel(Id) ? LevelState.Pass
        : ConfLevelInfo.unlock is { Length: <= 2 } needed && needed.All(IsPassLevel) ? LevelState.Unlock
        : LevelState.Lock;

    public bool IsPassLevel(int levelId) => WorldMapModel.Instance.IsPassLevel(levelId);

    static Vector2 Point(int[] cell) => cell is [var x, var y, ..] ? new(x, y) : Vector2.Zero;
}
