/// <summary>
/// Sends a flock of birds to the right at intervals, built from template 1 or 2 at random; a
/// HomeRoleParam on the container overrides the configured speed.
/// </summary>
public class HomeBirdFlockLogic(Transform container)
    : HomeFlyer(container, 1, ConfConstants.Float("CITY_BIRDS_FIRST_APPEAR_TIME", 30), ConfConstants.Float("CITY_BIRDS_INTERVAL_TIME", 10))
{
    readonly float moveSpeed = ConfConstants.Float("CITY_BIRDS_FLYING_SPEED");

    public override float MoveSpeed => homeRoleParam == null ? moveSpeed : homeRoleParam.birdMoveSpeed;

    protected override Transform Create(Transform container) =>
        UITemplate.Add<Transform>($"Home/HomeBirdFlock{MathUtil.Chance.Next(1, 3)}", container);
}
