/// <summary>One impact of a cast on one of its targets.</summary>
/// <param name="kind">The <see cref="SelectTargetType"/> that found him.</param>
/// <param name="position">His index among the impact's <paramref name="count"/> targets.</param>
public sealed class ImpactUse(ConfImpact row, BattleHuman target, int kind, int position, int count)
{
    public readonly ConfImpact Row = row;
    public readonly BattleHuman Target = target;
    public readonly int Kind = kind;
    public readonly int Position = position;
    public readonly int Count = count;

    public Defences Defences = Defences.None;

    /// <summary>The groups of the target's defences that it pierces.</summary>
    public int PassType;

    public Action? ShowPierce;

    /// <summary>Milliseconds by which it is shown later than its row says.</summary>
    public int Delay;

    /// <summary>Milliseconds by which its bullet starts late.</summary>
    public int BulletDelay;

    public bool IsMain => Position == BattleConstants.MAIN_TARGET_POSITION;

    public bool IsLast => Position == Count - 1;
}
