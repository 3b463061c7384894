/// <summary>Somebody who lives here. He walks to and fro, and waves when he is clicked.</summary>
public class HomePerson : HomeWalker
{
    readonly ConfPersonPath confPath;
    readonly HomeRoleParam? homeRoleParam;

    public HomePerson(Transform stage, ConfPersonPath confPath)
        : base(stage, "HomePerson", $"HomePerson_{confPath.sn}", 1, PointsOf(confPath), confPath.playstartIndex)
    {
        this.confPath = confPath;
        homeRoleParam = stage.GetComponent<HomeRoleParam>();
        // The look follows from the path's number, so the same person looks the same each time:
        // with three looks, number 7 gets the one at index 1.
        Body.Dress(confPath.sn);
        Body.OnClick = ClickPerson;
        // MoveSpeed reads the fields set above, so he may only set off once they are there.
        SetOff();
    }

    public override float MoveSpeed => homeRoleParam == null ? confPath.moveSpeed : homeRoleParam.personMoveSpeed;

    protected override int Sectors => 16;

    public void ClickPerson() => Pause(HomeFigure.Wave);

    /// <summary>
    /// Numbers without a point are skipped, which shortens the path.
    /// </summary>
    static IEnumerable<Vector2> PointsOf(ConfPersonPath path) =>
        path.pointList.Select(ConfPathPoint.Get).OfType<ConfPathPoint>().Select(static point => new Vector2(point.posX, point.posY));
}
