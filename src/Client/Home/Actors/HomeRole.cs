public enum RoleStatus
{
    Idle = 1,
    Walk = 2,
}

/// <summary>A hero on the home map. He stands until he is told to go, walks his path once and stands again.</summary>
public class HomeRole : HomeWalker
{
    const int Down = 5;

    readonly ConfHeroPath confPath;
    RoleStatus roleStatus;
    Vector2 mOriPos;

    /// <param name="dir">Where he looks at first: 1 up, 3 left, 5 down, 7 right.</param>
    public HomeRole(Transform stage, ConfHeroPath confPath, string heroName, int index, float scale, int dir, int groupId)
        : base(stage, heroName, $"HomeRole_Group_{groupId}_{index}", scale, PointsOf(confPath.pointList), confPath.playstartIndex)
    {
        this.confPath = confPath;
        mOriPos = Points[0];
        Body.Face(right: dir > Down);
        StartIdle();
    }

    public override float MoveSpeed => confPath.moveSpeed;

    /// <param name="index">The point to stand at; he keeps his place if there is none of that number.</param>
    public void SetRoleStatue(RoleStatus status, int index)
    {
        if (status == RoleStatus.Walk)
        {
            roleStatus = status;
            StopWave();
            return;
        }
        mOriPos = PointsOf([index]).FirstOrDefault(mOriPos);
        StartIdle();
    }

    public override void OnUpdate(float delta)
    {
        if (roleStatus == RoleStatus.Walk)
            base.OnUpdate(delta);
    }

    protected override void Next() => currentIndex = nextIndex++;

    protected override void StartMove()
    {
        if (nextIndex < Points.Count)
        {
            base.StartMove();
            return;
        }
        mOriPos = Points[^1];
        StartIdle();
    }

    static IEnumerable<Vector2> PointsOf(int[] keys) =>
        keys.Select(ConfHeroPathPoint.Get).OfType<ConfHeroPathPoint>().Select(static point => new Vector2(point.posX, point.posY));

    void StartIdle()
    {
        roleStatus = RoleStatus.Idle;
        Body.StandAt(mOriPos);
        Body.Play(HomeFigure.Idle);
    }
}
