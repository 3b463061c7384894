/// <summary>
/// The battle's formulas. A replay must come out the same, so every step counts: whole numbers cut toward zero,
/// fractions in single precision, in this order.
/// </summary>
public static partial class BattleUtils
{
    public static int getBaseAtk(ConfHero confHero, int rank, int level) =>
        BaseValue(confHero.atk, confHero.atkUpLv, confHero.atkUpgrade, confHero.titleLv, rank, level);

    public static int getBaseDef(ConfHero confHero, int rank, int level) =>
        BaseValue(confHero.defence, confHero.defUpLv, confHero.defUpgrade, confHero.titleLv, rank, level);

    public static int getBaseHp(ConfHero confHero, int rank, int level) =>
        BaseValue(confHero.hp, confHero.hpUpLv, confHero.hpUpgrade, confHero.titleLv, rank, level);

    public static int GetArtifactBaseAtk(ConfArtifacts confArtifacts, int level) =>
        confArtifacts.atk + (int)(confArtifacts.atkUpLv * level);

    public static int GetArtifactBaseDef(ConfArtifacts confArtifacts, int level) =>
        confArtifacts.defence + (int)(confArtifacts.defUpLv * level);

    public static int GetArtifactBaseHp(ConfArtifacts confArtifacts, int level) => confArtifacts.hp + (int)(confArtifacts.hpUpLv * level);

    static int BaseValue(int start, float perLevel, float perRank, int[] levelsOfRanks, int rank, int level)
    {
        var passedRanks = 0f;
        for (var i = 0; i <= rank - 2; i++)
            passedRanks += perLevel * levelsOfRanks[i];

        var value = perLevel * (level - 1) + start;
        value += perRank * (rank - 1);
        return (int)(passedRanks + value);
    }
}
