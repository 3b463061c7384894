namespace Hot_Project;

/// <summary>Nobody is led where they can't go on: a step of the later guides that fails here ends its guide.</summary>
static class GuideConditions
{
    const int FirstPointer = 2_000_000;
    const int LastPointer = 2_999_999;

    static PlayerModel Player => PlayerModel.Instance;

    static bool CanEnterMines =>
        MineBattleModel.Instance.CastleReachLevel && ArtifactModel.Instance.CheckArtifactOpen() && !MineActivity.IsTruce;

    /// <summary>The pointers of the tasks are asked for by the player.</summary>
    public static bool ComesEveryTime(int guide) => guide is >= FirstPointer and <= LastPointer;

    /// <summary>The hero on whom the hero list puts the guides' arrow.</summary>
    static HeroData? Pupil =>
        HeroModel
            .Instance.GetAllValues()
            .Where(static hero => hero.ConfHero.sn == FeatureGuides.Pim)
            .OrderBy(HeroData.TeamSort)
            .ThenByDescending(static hero => hero.FightNum)
            .FirstOrDefault();

    public static bool AllowStep(int step) =>
        step switch
        {
            FeatureGuides.Learning => Pupil is { } pupil
                && pupil.HeroLevel < pupil.LevelCap
                && Player.Food >= (pupil.ConfHeroUpLevel?.cardFood ?? 0)
                && HeroModel.Instance.GetAllValues().Any(IsFreeToTeach),
            FeatureGuides.Ascending => Pupil is { } pupil && pupil.HeroLevel == pupil.LevelCap && CanAscend(pupil),
            GuideId.Guide_1020001 => ItemModel.Instance.GetItemNumber(GuideId.Guide_BattleItemId) > 0
                && CanPay(GuideId.Guide_ChapterLevelInfo2_1),
            GuideId.Guide_1051001 => SummonModel.Instance.Find(PoolKey.Troop) is { } pool && SummonModel.RowOf(pool).TokenPulls() > 0,
            GuideId.Guide_1052005 => CanPay(GuideId.Guide_ChapterLevelInfo2_3),
            GuideId.Guide_1060001 => TalentModel.Instance.IsOpen
                && HomeModel.Instance.GetBuildings(eBuildingType.College).Exists(static college => !college.IsBusy),
            GuideId.Guide_1070001 => ApplicationModel.Instance.GetSwitch(SwitchConstants.INVITE_FUNCTION_CLOSE) == "0",
            GuideId.Guide_1090005 => HomeModel.Instance.GetBuildings(eBuildingType.Forge).Exists(HomeModel.Instance.IsShowConvert),
            GuideId.Guide_1110001 => CanEnterMines,
            GuideId.Guide_1120001 => CanEnterMines && MineBattleModel.Instance is { activeMineLv: >= 2, lastSelectLv: not 2 },
            GuideId.Guide_2000051 or GuideId.ChapterGuideStartId + 1 => HeroModel
                .Instance.GetAllValues()
                .Any(static hero => hero.HasTalents),
            GuideId.Guide_2000052 => TalentModel.Instance.IsOpen,
            _ => true,
        };

    /// <summary>He stands in no team, and nothing else keeps him from being used up.</summary>
    static bool IsFreeToTeach(HeroData hero) => hero.ConfHero.sn == FeatureGuides.Partner && HeroVeils.ForLevelUp(hero) == null;

    static bool CanAscend(HeroData hero) =>
        hero.AscensionRow(hero.Dhero.rank) is { } price
        && Player.Food >= price.upgradeFood
        && price.material.Zip(price.costNum).All(static cost => ItemModel.Instance.GetItemNumber(cost.First) >= cost.Second);

    /// <summary>While a guide runs, the team editor doesn't look at the energy.</summary>
    static bool CanPay(int level) => Player.PveEnergy >= ConfLevelInfo.Get(level)!.energy;
}
