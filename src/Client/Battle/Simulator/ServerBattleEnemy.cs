/// <summary>A simulated monster: countdown and weak point like a real one's, but one bar, no talent, no realm and no resistance.</summary>
public class ServerBattleEnemy : BattleEnemy
{
    public ServerBattleEnemy(ConfMonster row, int position, ConfArray formation, int countdown)
        : base(row.model, row.relation, row.hp, row.atk, row.defence, row.manaPool, -1)
    {
        var place = FormationPlace.Of(formation, position)!.Value;
        init(place.Columns, place.Row, countdown, formation.atkPool, row);
        this.position = position;
    }

    /// <summary>A tile's damage, which nothing softens here.</summary>
    public void commonHurt(int damage) => hp = Math.Max(hp - damage, 0);

    /// <summary>What he gains from a round, and from a strike that has missed his weak point.</summary>
    public void GainPower() => addPower(BattleUtils.getAddPower(this, BattleConstants.DEFAULT_POWER_ADD_VALUE));

    /// <summary>His death takes no time, so it reports at once.</summary>
    public void kill(CallBackContext context)
    {
        kill();
        context.doCallBack();
    }

    /// <summary>Whatever his defence begins with is a hidden buff.</summary>
    protected override void InitGifts(ConfMonster row)
    {
        if (ConfImpact.Get(ConfSkill.Get(row.defSkill)?.impactFriend.FirstOrDefault() ?? 0) is { } defence)
            buffsHide.Add(new BattleBuff(defence, 1, null, null, 0));
    }
}
