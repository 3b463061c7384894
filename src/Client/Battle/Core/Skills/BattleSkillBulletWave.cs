/// <summary>One wave of a skill's bullet on its way to one target. Only a projectile takes time to arrive.</summary>
public class BattleSkillBulletWave(BattleHuman? caster, BattleItemSlot? item, BattleHuman t, ConfImpact bulletImpact, int waveNum)
{
    const int Projectile = 1;
    const int Beam = 2;
    const int OverOwnSide = 3;
    const int OverEitherSide = 4;

    /// <summary>The pixels between the two sides, whatever the window's size.</summary>
    const float Distance = 900;

    readonly ConfBullet? bullet = ConfBullet.Get(bulletImpact.bulletID.ElementAtOrDefault(waveNum));

    /// <summary>It isn't aimed: one of it serves all targets.</summary>
    public bool CoversSide => bullet?.type is OverOwnSide or OverEitherSide;

    public void doFly(Action arriveCallBack)
    {
        var flight = bullet is { type: Projectile, speed: > 0 } ? Distance / bullet.speed : 0;
        if (bullet != null)
        {
            var seconds = bullet.type == Beam ? (bulletImpact.delayEffect + bulletImpact.delayTime) / 1000f : flight;
            CurrentBattle.View?.ShowBullet(new BulletFlight(bullet, caster, item, t, seconds));
        }
        CurrentBattle.Scheduler.SetTimeOut(flight, arriveCallBack);
    }
}
