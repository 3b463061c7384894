/// <summary>One wave of a skill's bullet. It starts at the caster, else at the item's button, else above the enemies.</summary>
/// <param name="Seconds">How long a projectile flies or a beam stands; 0 for the other kinds.</param>
public record BulletFlight(ConfBullet Bullet, BattleHuman? Caster, BattleItemSlot? Item, BattleHuman Target, float Seconds);
