/// <summary>
/// Sends a dragon across the sky to the left at intervals taken from the constants; a HomeRoleParam
/// on the container overrides the configured speed.
/// </summary>
public class HomeDragon(Transform container)
    : HomeFlyer(
        container,
        -1,
        ConfConstants.Float("CITY_DRAGON_FIRST_APPEAR_TIME", 30),
        ConfConstants.Float("CITY_DRAGON_INTERVAL_TIME", 10)
    )
{
    readonly float moveSpeed = ConfConstants.Float("CITY_DRAGON_FLYING_SPEED");

    public override float MoveSpeed => homeRoleParam == null ? moveSpeed : homeRoleParam.dragonMoveSpeed;

    protected override Transform Create(Transform container) => UITemplate.Add<Transform>("Home/HomeDragon", container);
}
