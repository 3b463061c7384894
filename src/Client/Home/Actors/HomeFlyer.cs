/// <summary>Something that crosses the sky now and then, from the container's "StartPos" to its "EndPos".</summary>
public abstract class HomeFlyer : IHomePart
{
    const float FirstTimeSpread = 10;

    readonly Transform containerTf;
    readonly Vector3 startPos;
    readonly Vector3 endPos;
    readonly int way;
    readonly float intervalTime;
    readonly ActorClock clock = new();
    Transform? flying;
    double createTime;

    /// <param name="way">1 to the right, -1 to the left.</param>
    protected HomeFlyer(Transform container, int way, float appearTime, float intervalTime)
    {
        containerTf = container;
        startPos = container.Bind<Transform>("StartPos").LocalPosition;
        endPos = container.Bind<Transform>("EndPos").LocalPosition;
        homeRoleParam = container.GetComponent<HomeRoleParam>();
        this.way = way;
        this.intervalTime = intervalTime;
        // Set back so that the first flight is due after appearTime, give or take ten seconds.
        // With 30 it comes between 20 and 40 seconds from now, whatever the interval.
        createTime = Clock.Time - intervalTime + appearTime + (MathUtil.Chance.NextSingle() * 2 - 1) * FirstTimeSpread;
    }

    public abstract float MoveSpeed { get; }

    protected HomeRoleParam? homeRoleParam { get; }

    public void OnOpen(Subscriptions whileOpen)
    {
        // Moves a flyer on at once by the time the screen was closed.
        SetPosition();
        whileOpen.EachFrame(OnUpdate);
    }

    public void OnClose() => clock.Close();

    protected abstract Transform Create(Transform container);

    void OnUpdate()
    {
        // The field isn't cleared at the end of a flight, so a destroyed flyer has to compare
        // equal to null here for the next to come.
        if (flying != null || Clock.Time - createTime <= intervalTime)
        {
            SetPosition();
            return;
        }
        // The interval runs from the start of a flight, so one that lasts longer is followed
        // directly by the next.
        createTime = Clock.Time;
        flying = Create(containerTf);
        flying.LocalPosition = startPos;
    }

    void SetPosition()
    {
        // Taken even when nothing flies, or the time away would later throw a new flyer forward.
        var delta = clock.Take();
        if (flying == null)
            return;
        flying.LocalPosition += new Vector3(way * delta * MoveSpeed, 0, 0);
        // Multiplying by way lets one test serve both directions: leftwards, -510 against an end
        // of -500 gives 10, so it is past.
        if ((flying.LocalPosition.X - endPos.X) * way > 0)
            EngineObject.DestroyNow(flying.SceneObject);
    }
}
