/// <summary>What a fighter sets against the element of one blow.</summary>
/// <param name="Counter">The percent of the damage that his counter returns; -1 for none.</param>
/// <param name="Reflect">The percent that a buff against special skills returns; -1 for none.</param>
public readonly record struct Defences(int Counter, bool IsProtected, int Reflect = -1)
{
    public static readonly Defences None = new(-1, false);

    /// <summary>The element itself is useless against him.</summary>
    public bool Ward => Counter >= 0 || IsProtected;

    /// <summary>That, or the skill is reflected.</summary>
    public bool Block => Ward || Reflect >= 0;

    public static Defences Of(BattleHuman t, int element, int passType, bool commonAttack)
    {
        var own = new Defences(
            BattleUtils.GetElementCounterNum(t, element, passType),
            BattleUtils.IsElementProtectBuff(t, element, passType)
        );
        return commonAttack || own.Ward ? own : own with { Reflect = BattleUtils.GetReflectBuffSkill(t, element, passType) };
    }
}
