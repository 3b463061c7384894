/*
 * Turns a workshop's state, and what came of each request, into messages of one of three families:
 * craft, train or furnace. Workshops picks a dialect with Of, by the type of the building, and
 * then calls the same abstract methods whatever the kind. The dialects only read what they are
 * given: Workshops changes the Workshop, decides whether a request succeeded and sends the message
 * that comes back. So the record must hold the values to report at the moment when a method is
 * called.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>How one of the three kinds of workshop tells the client what it does. They do the same, each in messages of its own.</summary>
abstract class WorkshopDialect
{
    /// <summary>
    /// The dialects keep no state of their own, so a single object of each kind can serve all
    /// players.
    /// </summary>
    static readonly WorkshopDialect Forge = new ForgeDialect();
    static readonly WorkshopDialect Camp = new CampDialect();
    static readonly WorkshopDialect Furnace = new FurnaceDialect();

    /// <summary>
    /// The last arm catches every other kind, not just the artifact furnace, so a request for a
    /// building that is no workshop still gets an answer. A new kind of workshop needs an arm here,
    /// or it would speak as a furnace.
    /// </summary>
    public static WorkshopDialect Of(eBuildingType kind) =>
        kind switch
        {
            eBuildingType.Forge or eBuildingType.HunterLodge => Forge,
            eBuildingType.TrainingCamp => Camp,
            _ => Furnace,
        };

    /// <summary>The kind of reward that its units are.</summary>
    public abstract int Makes { get; }

    /// <summary>The whole state.</summary>
    /// <param name="research">How long the research still takes.</param>
    /// <param name="production">How long all units still take.</param>
    public abstract msg_base State(DCommonBuilding building, Workshop shop, List<int> known, long research, long production);

    /// <summary>
    /// Takes the formula from shop.Research, so it has to be built before TakeResearch sets that to
    /// 0. EndResearch keeps to this by clearing only ResearchEnd.
    /// </summary>
    public abstract msg_base ResearchDone(Workshop shop);

    /// <summary>
    /// The formula is 0 when nothing was under research.
    /// </summary>
    public abstract msg_base ResearchTaken(int formula, bool isTaken);

    /// <summary>
    /// The formula is an argument because ChangeUnits may already have set shop.Formula to 0 when
    /// it calls this.
    /// </summary>
    public abstract msg_base Cancelled(int building, int formula);

    /// <summary>
    /// The units are those just finished, not all that wait in shop.Finished. There must be at
    /// least one, since the forge reads the first.
    /// </summary>
    public abstract msg_base Made(Workshop shop, List<int> units);

    /// <param name="units">Empty when there were none to take.</param>
    public abstract msg_base Taken(int building, List<int> units);

    sealed class ForgeDialect : WorkshopDialect
    {
        public override int Makes => BonusType.Item;

        /// <summary>
        /// One key and a count stand for the whole list: finished keys 7, 7, 7 become itemId 7 and
        /// itemCnt 3. This relies on waiting units sharing their key. With none waiting, both are
        /// 0.
        /// </summary>
        public override msg_base State(DCommonBuilding building, Workshop shop, List<int> known, long research, long production) =>
            new SCBuildingCraft
            {
                building = building,
                unlockIds = known,
                researchId = shop.Research,
                researchLeftTime = research,
                itemId = shop.Finished.FirstOrDefault(),
                itemCnt = shop.Finished.Count,
                leftTime = production,
                buildId = shop.Formula,
            };

        public override msg_base ResearchDone(Workshop shop) =>
            new SCCraftResearchComplete { buildingId = shop.Building, craftSn = shop.Research };

        public override msg_base ResearchTaken(int formula, bool isTaken) =>
            new SCCraftDrawResearchItem { success = isTaken, craftSn = formula };

        public override msg_base Cancelled(int building, int formula) =>
            new SCCraftCancelBuild { buildingId = building, craftSn = formula };

        /// <summary>
        /// The formula can still be read from the shop even after the last unit, because Finish
        /// lowers only Units and leaves Formula for TakeOutput to clear.
        /// </summary>
        public override msg_base Made(Workshop shop, List<int> units) =>
            new SCCraftAddItem
            {
                buildingId = shop.Building,
                itemId = units[0],
                itemCount = units.Count,
                formulaSn = shop.Formula,
            };

        public override msg_base Taken(int building, List<int> units) =>
            new SCCraftDrawItem
            {
                success = units.Count > 0,
                buildingId = building,
                itemId = units.FirstOrDefault(),
                num = units.Count,
            };
    }

    sealed class CampDialect : WorkshopDialect
    {
        /// <summary>
        /// This value also makes TakeOutput ask for a free bed first; items and artifacts are
        /// handed over without that check.
        /// </summary>
        public override int Makes => BonusType.Hero;

        /// <summary>
        /// Finished is copied into the message, which therefore keeps its heroes when TakeOutput
        /// clears the shop's list.
        /// </summary>
        public override msg_base State(DCommonBuilding building, Workshop shop, List<int> known, long research, long production) =>
            new SCBuildingTrain
            {
                building = building,
                unlockIds = known,
                researchId = shop.Research,
                researchLeftTime = research,
                heroIds = [.. shop.Finished],
                leftTime = production,
                buildId = shop.Formula,
            };

        public override msg_base ResearchDone(Workshop shop) =>
            new SCTrainResearchComplete { buildingId = shop.Building, trainSn = shop.Research };

        public override msg_base ResearchTaken(int formula, bool isTaken) =>
            new SCTrainDrawResearchItem { success = isTaken, trainSn = formula };

        public override msg_base Cancelled(int building, int formula) =>
            new SCTrainCancelBuild { buildingId = building, trainSn = formula };

        public override msg_base Made(Workshop shop, List<int> units) => new SCTrainAddHero { buildingId = shop.Building, heroIds = units };

        /// <summary>
        /// The list goes into the message as it is. TakeOutput passes a copy taken before it clears
        /// Finished; Finished itself would be emptied under the message.
        /// </summary>
        public override msg_base Taken(int building, List<int> units) =>
            new SCTrainDrawHero
            {
                success = units.Count > 0,
                buildingId = building,
                heroIds = units,
            };
    }

    sealed class FurnaceDialect : WorkshopDialect
    {
        public override int Makes => BonusType.Artifact;

        /// <summary>
        /// Artifacts are listed key by key, so a batch of different ones is told in full, unlike
        /// the forge's single key and count.
        /// </summary>
        public override msg_base State(DCommonBuilding building, Workshop shop, List<int> known, long research, long production) =>
            new SCBuildingFurnace
            {
                building = building,
                unlockIds = known,
                researchId = shop.Research,
                researchLeftTime = research,
                equipmentIds = [.. shop.Finished],
                leftTime = production,
                buildId = shop.Formula,
            };

        public override msg_base ResearchDone(Workshop shop) =>
            new SCFurnaceResearchComplete { buildingId = shop.Building, furnaceSn = shop.Research };

        public override msg_base ResearchTaken(int formula, bool isTaken) =>
            new SCFurnaceDrawResearchItem { success = isTaken, furnaceSn = formula };

        public override msg_base Cancelled(int building, int formula) =>
            new SCFurnaceCancelBuild { buildingId = building, furnaceSn = formula };

        public override msg_base Made(Workshop shop, List<int> units) =>
            new SCFurnaceAddEquipment { buildingId = shop.Building, equipmentIds = units };

        public override msg_base Taken(int building, List<int> units) =>
            new SCFurnaceDrawEquipment
            {
                success = units.Count > 0,
                buildingId = building,
                equipmentIds = units,
            };
    }
}
