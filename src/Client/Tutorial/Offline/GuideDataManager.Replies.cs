// The answers that the server would have sent.
public partial class GuideDataManager
{
    /// <summary>Rows know no ore, and name the experience by its number.</summary>
    const int Experience = 5;
    /// <summary>
    /// Progress reported for a mission that has no task row.
    /// </summary>
    const int UnknownTarget = 2;

    /// <summary>The amounts of that step's row.</summary>
    public static SCHumanUpdate GetSCHumanUpdate(int guideId)
    {
        var row = ConfGuidePlayerData.Get(guideId)!;
        var human = new DHuman();
        // Zip pairs each kind with the amount at the same index and stops at the shorter array.
        // Amounts are set, not added: FOOD with 100 makes food 100, and a kind named twice keeps
        // its last amount.
        foreach (var (kind, amount) in row.getResType.Zip(row.getResNumber))
        {
            // Other kinds are skipped; a field that no pair names keeps the default of a new
            // DHuman.
            switch (kind)
            {
                case GameResourceID.GEM:
                    human.diamond = amount;
                    break;
                case GameResourceID.FOOD:
                    human.food = amount;
                    break;
                case GameResourceID.IRON:
                    human.iron = amount;
                    break;
                case GameResourceID.HUMAN:
                    human.recruit = amount;
                    break;
                case Experience:
                    human.exp = amount;
                    break;
            }
        }
        return new() { human = human };
    }

    /// <summary>The mission is done.</summary>
    public static SCMissionUpdate GetSCMissionUpdate(int missionSn) =>
        new() { mod = [new() { missionSn = missionSn, progress = ConfTask.Get(missionSn)?.targetNum ?? UnknownTarget }] };

    /// <summary>
    /// Fills the given record in place and puts that same object into the reply, so the caller's
    /// record changes too.
    /// </summary>
    public static SCBuildingTrain GetSCBuildingTrain(
        int buildingId,
        int gridId,
        int confID,
        eBuildingState status,
        DCommonBuilding commonBuilding
    ) => new() { building = Describe(commonBuilding, buildingId, gridId, confID, status), unlockIds = [LessonRules.FirstFormula] };

    /// <summary>
    /// Works as the training reply does, with the record changed in place.
    /// </summary>
    public static SCBuildingCraft GetSCBuildingCraft(
        int buildingId,
        int gridId,
        int confID,
        eBuildingState status,
        DCommonBuilding commonBuilding
    ) => new() { building = Describe(commonBuilding, buildingId, gridId, confID, status), unlockIds = [LessonRules.FirstFormula] };

    /// <summary>
    /// The formula's row must exist: its production time, say 40 seconds, becomes a leftTime of
    /// 40000.
    /// </summary>
    public static SCBuildingTimer GetSCBuildingTimer(int buildingId, int trainId) =>
        Timer(buildingId, trainId, ConfTrainningFormula.Get(trainId)!.produceCostTime);

    public static SCTrainAddHero GetSCTrainAddHero(int buildingId, int heroId) => new() { buildingId = buildingId, heroIds = [heroId] };

    public static SCTrainDrawHero GetSCTrainDrawHero(int buildingId, int heroId) =>
        new()
        {
            success = true,
            buildingId = buildingId,
            heroIds = [heroId],
        };

    /// <summary>
    /// For a hero the result's amountType carries the hero's sn, not an amount.
    /// </summary>
    public static SCSummonHero GetSCSummonHero(int heroSn) => new() { result = [new() { type = SummonResult.Hero, amountType = heroSn }] };

    /// <summary>Changes the record.</summary>
    public static SCHeroUpgradeRank GetSCHeroUpgradeRank(DHero dHero)
    {
        // Rank and skill level rise together by one: 1 and 1 become 2 and 2. The reply holds the
        // same object, so a caller that must keep the old values passes a copy.
        dHero.rank++;
        dHero.skillLevel++;
        return new() { result = true, upgradeHero = dHero };
    }

    /// <summary>
    /// Nothing is stored here; AddHero hands the record to the model.
    /// </summary>
    public static DHero CreateDHero(int heroInstanceId, int confId) =>
        new()
        {
            confId = confId,
            id = heroInstanceId,
            isNew = true,
            level = 1,
            rank = 1,
            skillLevel = 1,
        };

    /// <summary>
    /// Only builds a record, in spite of the name; storing it is up to the caller, through
    /// HomeModel's SetBuilding.
    /// </summary>
    public static DCommonBuilding AddCommonBuildingData(int buildingId, int confid, int gridID, eBuildingState state) =>
        Describe(new(), buildingId, gridID, confid, state);

    /// <summary>
    /// The long factor keeps the product from overflowing: 3,000,000 seconds are 3,000,000,000
    /// milliseconds, beyond an int.
    /// </summary>
    internal static SCBuildingTimer Timer(int buildingId, int formula, int seconds) =>
        new()
        {
            id = buildingId,
            type = WorkshopTimer.Production,
            buildId = formula,
            leftTime = seconds * 1000L,
        };

    /// <summary>As much of a hero as the tutorial can have changed.</summary>
    internal static DHero CopyOf(DHero hero) =>
        new()
        {
            confId = hero.confId,
            id = hero.id,
            level = hero.level,
            exp = hero.exp,
            rank = hero.rank,
            skillLevel = hero.skillLevel,
        };

    static DCommonBuilding Describe(DCommonBuilding record, int buildingId, int gridId, int confId, eBuildingState status)
    {
        // The record's id is the plot on the grid, while buildingId is the instance; they are
        // easily swapped.
        record.id = gridId;
        record.buildingId = buildingId;
        record.confId = confId;
        record.status = (int)status;
        // Without a table row the type falls back to 0.
        record.typeId = ConfBuilding.Get(confId)?.buildingClass ?? 0;
        return record;
    }
}
