/// <summary>A chest or a bag that falls from an enemy, lies for a moment and swings up to its counter.</summary>
public class DropItem : Component
{
    public const string Box = "box";

    const float FallSeconds = 0.2f;
    const float FallHeight = 58;
    const float FlightSeconds = 0.8f;

    public SceneObject BoxImage = null!;
    public SceneObject MaterialImage = null!;

    Vector3 p0;
    Vector3 p1;
    Vector3 p2;

    /// <summary>The start, the bend and the end of its way, within its parent.</summary>
    public void Init(Vector3 p0, Vector3 p1, Vector3 p2, string state)
    {
        this.p0 = p0;
        this.p1 = p1;
        this.p2 = p2;
        BoxImage.SetActive(state == Box);
        MaterialImage.SetActive(state != Box);
        Fall(0);
    }

    public void StartCollect(Action arrived) =>
        Tween
            .Sequence(this)
            .Append(new Tween(FallSeconds, Fall).SetEase(Ease.InQuad))
            .AppendPause(MathUtil.Chance.Next(200, 500) / 1000f)
            .Append(new Tween(FlightSeconds, t => Transform.LocalPosition = Motions.Curve(p0, p1, p2, t)).SetEase(Ease.InSine))
            .OnComplete(() =>
            {
                arrived();
                Destroy(SceneObject);
            });

    void Fall(float share)
    {
        Transform.LocalPosition = p0 + new Vector3(0, FallHeight * (1 - share), 0);
        Transform.SetScale(0.4f + 0.6f * share);
    }
}
