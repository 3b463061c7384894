// A weak point lies above one column of the board. Cards from there strike twice as hard, and three in one move stun.
public partial class BattleEnemy
{
    /// <summary>The turns for which a weak point stays.</summary>
    const int MaxWeakAmount = 3;

    const int HitsToStun = 3;

    int CurWeakAmount;
    int HitWeakPointAmount;

    public bool IsHaveWeakPoint { get; private set; }

    /// <summary>1 to 5; 0 before the first turn.</summary>
    public int CurWeakPointX { get; private set; }

    /// <summary>Stunned.</summary>
    public bool IsWeaked { get; private set; }

    bool ShowsWeakPoint => IsHaveWeakPoint && hp >= 1;

    /// <summary>A turn begins.</summary>
    public void UpdateWeakPoint()
    {
        if (!ShowsWeakPoint || --CurWeakAmount >= 1)
            return;
        CurWeakAmount = MaxWeakAmount;
        var oldColumn = CurWeakPointX;
        while (CurWeakPointX == oldColumn)
            CurWeakPointX = RandomBattle.GetRandomValue(1, 6);
        BattleTrace.Info($"刷新怪物弱点;{CurWeakAmount}=>{CurWeakPointX}");
        enemyItem?.UpdateWeakPoint(CurWeakPointX);
    }

    /// <summary>A card strikes from a column; returns the factor of its damage.</summary>
    public int AddHitWeakPoint(int hitX)
    {
        if (!ShowsWeakPoint || hitX != CurWeakPointX)
            return 1;
        HitWeakPointAmount++;
        BattleTrace.Info($"弱点攻击; hitX:{hitX}, curWeakPointX:{CurWeakPointX}");
        return 2;
    }

    /// <summary>The cards of one step have landed.</summary>
    public void WeakPointAction()
    {
        if (!ShowsWeakPoint || IsWeaked || HitWeakPointAmount < HitsToStun)
            return;
        IsWeaked = true;
        enemyItem?.WeakAnim(true);
        BattleTrace.Info($"boss击晕; hitWeakPointAmount: {HitWeakPointAmount}");
    }

    /// <summary>The move is over. A stun lasts until a move ends that hasn't renewed it.</summary>
    public void WeakPointAttackEnd()
    {
        if (!ShowsWeakPoint)
            return;
        if (HitWeakPointAmount < HitsToStun)
        {
            IsWeaked = false;
            enemyItem?.WeakAnim(false);
            BattleTrace.Info($"boss眩晕恢复; hitWeakPointAmount: {HitWeakPointAmount}");
        }
        HitWeakPointAmount = 0;
    }
}
