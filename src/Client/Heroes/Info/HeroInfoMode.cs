using static OpenHeroInfoType;

/// <summary>What a hero's window offers, by where it was opened from.</summary>
/// <param name="HasLock">Also the magnifying glass.</param>
/// <param name="IsPreview">He could be summoned: his skill is shown at its best.</param>
public readonly record struct HeroInfoMode(bool HasLock = false, bool HasOk = false, bool HasTalents = false, bool IsPreview = false)
{
    public static HeroInfoMode Of(OpenHeroInfoType type) =>
        type switch
        {
            None or FromHeroLevelUp => new(HasLock: true, HasOk: true, HasTalents: true),
            FromHeroList => new(HasLock: true, HasTalents: true),
            FromHeroAscend or FromEditTeam or FromChangeTroopTwice or FromHeroBreakUp or FromDispatch or FormEvolution => new(
                HasLock: true
            ),
            FromBattleResult or FromBuildTrain => new(HasOk: true, HasTalents: true),
            FromRaids or FromRaidsReadyToBattle or FromRaidsPlayerInfo or FromAllianceWarEnemy => new(HasOk: true, HasTalents: true),
            FromSummonNormal or FromSummonMonth or FromSummonYear => new(HasOk: true, IsPreview: true),
            _ => default,
        };

    public bool ShowsTalentsOf(HeroData hero) =>
        HasTalents && hero.ConfClass != null && hero.Dhero.rank >= TalentModel.HeroOpenTalentRankLevel && TalentModel.Instance.TalentSwitch;
}
