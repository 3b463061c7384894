/// <summary>What heroes, troops and artifacts have in common where they are summoned. One of the three rows is set.</summary>
public sealed record SummonPrize(string NameKey, int Star, int Relation)
{
    public ConfHero? Hero { get; private init; }
    public ConfTroops? Troop { get; private init; }
    public ConfArtifacts? Artifact { get; private init; }

    /// <summary>The player had none like it before.</summary>
    public bool IsNew { get; private init; }

    /// <summary>The line above a hero of the month or a secret one; empty for all others.</summary>
    public string Label =>
        Hero == null ? ""
        : SummonModel.Instance.MonthHero?.heroId == Hero.sn ? TextOf("hero_summon_reward_title")
        : SummonModel.Instance.HideHeroList.Contains(Hero.sn) ? TextOf("secret_hero_txt")
        : "";

    bool IsOwned =>
        Hero != null ? HeroModel.Instance.GetGuideHero(Hero.sn) != null
        : Troop != null ? TroopModel.Instance.HasTroopData(Troop.sn)
        : ArtifactModel.Instance.GetArtifactDatas().Exists(artifact => artifact.ConfArtifacts == Artifact);

    /// <summary>What a pull has given, before the player's bags hold it. Of equal ones only the first can be new.</summary>
    public static List<SummonPrize> AllOf(List<DBonus> results)
    {
        List<SummonPrize> prizes = [.. results.Select(Of).OfType<SummonPrize>()];
        return [.. prizes.Select((prize, i) => prize with { IsNew = !prize.IsOwned && prizes.IndexOf(prize) == i })];
    }

    /// <summary>Null for a kind or a key that this game doesn't know.</summary>
    static SummonPrize? Of(DBonus result) =>
        result.type switch
        {
            SummonResult.Hero => OfHero(result.amountType),
            SummonResult.Troop => OfTroop(result.amountType),
            SummonResult.Artifact => OfArtifact(result.amountType),
            _ => null,
        };

    /// <summary>A pool's lists hold bare keys.</summary>
    public static SummonPrize? In(ConfSummonGroups pool, int sn) =>
        (pool.Kind() == SummonTypeEnum.Artifact ? OfArtifact(sn) : OfHero(sn)) ?? OfTroop(sn);

    public static SummonPrize? OfHero(int sn) => ConfHero.Get(sn) is { } row ? new(row.name, row.star, row.relation) { Hero = row } : null;

    public static SummonPrize? OfArtifact(int sn) =>
        ConfArtifacts.Get(sn) is { } row ? new(row.name, row.star, row.relation) { Artifact = row } : null;

    static SummonPrize? OfTroop(int sn) => ConfTroops.Get(sn) is { } row ? new(row.name, row.star, row.relation) { Troop = row } : null;

    /// <summary>Shows it fully trained.</summary>
    public void OpenInfo(OpenHeroInfoType heroFrom = OpenHeroInfoType.FromSummonNormal)
    {
        if (Hero != null)
        {
            var hero = new HeroData();
            hero.InitDataBySn(Hero.sn, Hero.titleLv.LastOrDefault(), Hero.maxTitle);
            Window_HeroInfoScript.Open(hero, heroFrom);
        }
        else if (Troop != null)
        {
            var troop = new TroopData();
            troop.InitDataByListID(Troop.sn, Troop.maxLevel);
            Window_TroopInfoScript.Open(troop, OpenTroopInfoType.FromSummon);
        }
        else
            Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_One, BestArtifact(), IsFromSummon: true));
    }

    public ArtifactData BestArtifact()
    {
        var artifact = new ArtifactData();
        artifact.SetArtifactDataBySn(Artifact!.sn, Artifact.maxLevel, Artifact.maxEvolve);
        return artifact;
    }
}
