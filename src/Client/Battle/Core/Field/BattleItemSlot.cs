/// <summary>One of the four kinds of items that the team carries. Its button only shows it.</summary>
public class BattleItemSlot(int position)
{
    public const int HarpoonHitItemSn = ItemKey.Harpoon;

    /// <summary>1 to 4.</summary>
    public int position { get; } = position;

    /// <summary>0 in an empty slot.</summary>
    public int sn { get; private set; }

    public int amount { get; private set; }

    /// <summary>What the item does; null in an empty slot.</summary>
    public ConfSkill? Skill { get; private set; }

    public bool IsForEnemies => Skill is { targetEnemy.Length: > 0 };

    /// <summary>It changes tiles, so it needs no target; it only is shown on one.</summary>
    public bool IsForBoard => Skill is { targetFriend: [SelectTargetType.MATCH3, ..] };

    public void setItem(ConfItem item, int count)
    {
        sn = item.sn;
        amount = Math.Min(count, item.carryNum);
        Skill = ConfSkill.Get(item.skill);
    }

    public bool canUse() => sn != 0 && amount > 0;

    public void reduceAmount()
    {
        amount--;
        CurrentBattle.View?.ShowItemUsed(this);
        if (sn == HarpoonHitItemSn)
            NotificationManager.Instance.Notify(ApplicationCMD.HarpoonUseRefresh);
    }
}
