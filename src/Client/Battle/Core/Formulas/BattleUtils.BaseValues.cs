/// <summary>
/// The battle's formulas. A replay must come out the same, so every step counts: whole numbers cut toward zero,
/// fractions in single precision, in this order.
/// </summary>
public static partial class BattleUtils
{
    public static int getBaseAtk(ConfHero confHero, int rank, int level) =>
        BaseValues.OfHero(confHero.atk, confHero.atkUpLv, confHero.atkUpgrade, confHero.titleLv, rank, level);

    public static int getBaseDef(ConfHero confHero, int rank, int level) =>
        BaseValues.OfHero(confHero.defence, confHero.defUpLv, confHero.defUpgrade, confHero.titleLv, rank, level);

    public static int getBaseHp(ConfHero confHero, int rank, int level) =>
        BaseValues.OfHero(confHero.hp, confHero.hpUpLv, confHero.hpUpgrade, confHero.titleLv, rank, level);

    public static int GetArtifactBaseAtk(ConfArtifacts confArtifacts, int level) =>
        BaseValues.OfArtifact(confArtifacts.atk, confArtifacts.atkUpLv, level);

    public static int GetArtifactBaseDef(ConfArtifacts confArtifacts, int level) =>
        BaseValues.OfArtifact(confArtifacts.defence, confArtifacts.defUpLv, level);

    public static int GetArtifactBaseHp(ConfArtifacts confArtifacts, int level) =>
        BaseValues.OfArtifact(confArtifacts.hp, confArtifacts.hpUpLv, level);
}
