/// <summary>One of the player's heroes.</summary>
public class BattleHeroData : BattleHuman
{
    public readonly ConfHero confHero;

    readonly List<BattleHuman> nearTargets = [];
    IHeroUnit? battleHero;

    public BattleHeroData(BattleSHero heroData, ConfHero confHero, int position)
    {
        this.confHero = confHero;
        this.position = position;
        relation = confHero.relation;
        maxPower = confHero.manaPool;
        // These three base values must be set before BecomeHero, which adds to them and scales
        // them; set afterwards, they would wipe out the bonuses.
        maxHp = BattleUtils.getBaseHp(confHero, heroData.getRank(), heroData.getLevel());
        atk = BattleUtils.getBaseAtk(confHero, heroData.getRank(), heroData.getLevel());
        def = BattleUtils.getBaseDef(confHero, heroData.getRank(), heroData.getLevel());
        // At least 1 before BecomeHero adds the artifact's extra levels: a stored 0 with 2 extra
        // levels gives 3.
        SkillLevel = Math.Max(heroData.Dhero.skillLevel, 1);
        BecomeHero(confHero, heroData);
        // Copied only after BecomeHero has changed maxHp, so that he starts with full hit points,
        // bonuses included.
        hp = maxHp;
        Show.RefreshHp();
    }

    public BattleSHero DheroData => heroData!;

    public void setUI(IHeroUnit view) => battleHero = view;

    public override IHeroUnit? GetUI() => battleHero;

    /// <summary>His neighbours are the heroes in the slots beside his own.</summary>
    public void initNear(int pos, IReadOnlyList<BattleHeroData?> hs)
    {
        nearTargets.Clear();
        // pos is an index into hs: slot 0 has no left neighbour, the last slot has no right one,
        // and an empty slot is not searched past.
        if (pos > 0 && hs[pos - 1] is { } left)
            nearTargets.Add(left);
        if (pos + 1 < hs.Count && hs[pos + 1] is { } right)
            nearTargets.Add(right);
    }

    public override List<BattleHuman> getNearTarget(bool onlyDead) => Neighbours(nearTargets, onlyDead);

    public override void ResetMaxPowerConf() => maxPower = confHero.manaPool;

    /// <summary>The picture on the cards that he sends from the board.</summary>
    public string GetTroopCard() => DheroData.ConfTroopData?.card ?? "";

    /// <summary>He gathers himself for his special skill, and then releases it.</summary>
    public void skillAttackMovie(Action release)
    {
        var skill = ConfSkill.Get(GetSkillId());
        if (skill != null)
            battleHero?.skillAttackMovie(skill);
        // bulletTime is divided by 1000, so 500 gives a delay of 0.5. Without a skill row the
        // delay is 0, but release still goes through the scheduler.
        CurrentBattle.Scheduler.After((skill?.bulletTime ?? 0) / 1000f, release);
    }

    public void RefreshPowerAnim()
    {
        if (isFullPower())
            battleHero?.fullPower();
        else
            reducePowerMovie();
    }

    public void ResetPowerAnim() => battleHero?.ResetPowerAnim();

    public void RefreshFamilyIcon() => battleHero?.RefreshFamilyIcon();

    public override void DisposeSelf()
    {
        base.DisposeSelf();
        battleHero = null;
    }

    public override void AddPowerM(int amount)
    {
        // Only the view changes here, not power. Full power takes precedence over the amount, and
        // an amount of 0 sets the view to the current power.
        if (isFullPower())
            battleHero?.fullPower();
        else if (amount != 0)
            battleHero?.AddPower(amount);
        else
            battleHero?.setPower(power);
    }
}
