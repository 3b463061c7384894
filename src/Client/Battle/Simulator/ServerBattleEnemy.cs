/// <summary>A simulated monster: countdown and weak point like a real one's, but one bar, no talent, no realm and no resistance.</summary>
public class ServerBattleEnemy : BattleEnemy
{
    public ServerBattleEnemy(ConfMonster row, int position, ConfArray formation, int countdown)
        : base(row.model, row.relation, row.hp, row.atk, row.defence, row.manaPool, -1)
    {
        var place = FormationPlace.Of(formation, position)!.Value;
        var plain = new ConfMonster
        {
            sn = row.sn,
            hp = row.hp,
            boss = row.boss,
            atkSkill = row.atkSkill,
            specialSkill = row.specialSkill,
            skillLv = row.skillLv,
            weekPiont = row.weekPiont,
        };
        init(place.Columns, place.Row, countdown, formation.atkPool, plain);
        this.position = position;
        if (ConfImpact.Get(ConfSkill.Get(row.defSkill)?.impactFriend.FirstOrDefault() ?? 0) is { } defence)
            buffsHide.Add(new BattleBuff(defence, 1, null, null, 0));
    }

    public bool IsReadyToCast => isFullPower() && !silence;

    /// <summary>A tile's damage, which nothing softens here.</summary>
    public void commonHurt(int damage) => hp = Math.Max(hp - damage, 0);
}
