/// <summary>Shuffles to and fro in an area that it holds. A click makes it stop and stare.</summary>
public class HomeZombie : HomeWalker
{
    readonly ConfZombiesPosDic confPath;

    public HomeZombie(Transform stage, ConfZombiesPosDic confPath, int areaId, string zombieName, int index, float scale)
        : base(stage, zombieName, $"HomeZombie_Area_{areaId}_{index}", scale, PointsOf(confPath), confPath.playstartIndex)
    {
        this.confPath = confPath;
        Body.OnClick = Clickzombie;
        SetOff();
    }

    public override float MoveSpeed => confPath.moveSpeed;

    public void Clickzombie() => Pause(HomeFigure.Idle);

    static IEnumerable<Vector2> PointsOf(ConfZombiesPosDic path) =>
        path.pointList.Select(ConfZombiesPos.Get).OfType<ConfZombiesPos>().Select(static point => new Vector2(point.posX, point.posY));
}
