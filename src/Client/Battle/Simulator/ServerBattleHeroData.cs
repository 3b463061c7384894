/// <summary>A simulated hero: his base values and his troop's bonus, without talents, artifact, family or realm.</summary>
public class ServerBattleHeroData : BattleHuman
{
    readonly List<BattleHuman> nearTargets = [];

    public ServerBattleHeroData(BattleSHero hero, int position)
    {
        var (row, troop) = (hero.ConfHeroData, hero.GetTroopBuffUp() ?? new());
        this.position = position;
        confSn = row.sn;
        relation = row.relation;
        maxPower = row.manaPool;
        commonSkillId = row.atkSkill;
        RealSkillId = row.specialSkill;
        SkillLevel = Math.Max(hero.Dhero.skillLevel, 1);
        atk = BattleUtils.getBaseAtk(row, hero.getRank(), hero.getLevel()) * (100 + troop.buff1) / 100;
        def = BattleUtils.getBaseDef(row, hero.getRank(), hero.getLevel()) * (100 + troop.buff2) / 100;
        hp = maxHp = BattleUtils.getBaseHp(row, hero.getRank(), hero.getLevel()) * (100L + troop.buff3) / 100;
        ReviceAdd = troop.buff4;
        CritAdd = troop.buff5;
        PowerAdd = troop.buff6;
    }

    public override IBattleUnit? GetUI() => null;

    /// <summary>For a patch that shows the cast, and then what it does.</summary>
    public void skillAttackMovie(Action show) { }

    public void initNear(IEnumerable<ServerBattleHeroData> team) =>
        nearTargets.AddRange(team.Where(other => Math.Abs(other.position - position) == 1));

    public override List<BattleHuman> getNearTarget(bool onlyDead) => Neighbours(nearTargets, onlyDead);
}
