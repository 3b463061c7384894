/*
 * Keeps the state of the forges and the lodge and carries orders and answers between the windows
 * and the server. The CS methods send orders; the SC methods and SetCraftDrawItem change the
 * stored state and post events. SCBuildingCraft stores a building's state first, because added and
 * drawn items are dropped for a building without one. A batch starts with one unit, is resized
 * with CSCraftChangeCount, fills up through SCCraftAddItem and is emptied by SetCraftDrawItem.
 */
using Orvex.Net;

/// <summary>The forges and the hunters' lodge, which make things for the battle.</summary>
public class CraftModel() : WorkshopModel(kind)
{
    static readonly WorkshopKind kind = new()
    {
        Window = WindowType.Window_BuildCraft,
        ConsumeWindow = WindowType.Window_BuildCraftConsume,
        ResearchDoneWindow = WindowType.Window_BuildCraftResearchDone,
        LimitWindow = WindowType.Window_CraftCostConsumeTip,
        Texts = new(
            "UI_Window_BagScript_07",
            "blacksmith_craft_panel_desc_003",
            "blacksmith_craft_panel_desc_007",
            "blacksmith_research_panel_desc_004",
            "stop_crafting_title_001",
            "stop_crafting_desc_001"
        ),
        Steps = (GuideId.Guide_400007, GuideId.Guide_400008, GuideId.Guide_400009),
    };

    /// <summary>
    /// This must stay below kind: static fields are set in the order of the text, and the
    /// constructor passes kind to the base class.
    /// </summary>
    public static readonly CraftModel Instance = new();

    public override WorkshopFormula? Formula(int sn) => ConfCraftFormula.Get(sn) is { } row ? WorkshopFormula.Of(row) : null;

    /// <summary>
    /// The cast to int? makes Max return null for a class without rows, which becomes 0; on plain
    /// ints it would throw.
    /// </summary>
    public int GetCraftMaxLevel(int buildingClass) => RowsOf(buildingClass).Max(static row => (int?)row.craftLevel) ?? 0;

    public List<WorkshopFormula> GetConfCraftFormulas(int curLevel, int buildingClass) =>
        ListFor(curLevel, RowsOf(buildingClass).Select(WorkshopFormula.Of));

    /// <summary>
    /// The cast holds because SCBuildingCraft is what this class stores; an unknown building gives
    /// null.
    /// </summary>
    public SCBuildingCraft? GetBuildingCraft(int buildingId) => (SCBuildingCraft?)GetState(buildingId);

    public int GetCraftingIndex(int buildingId) => PlaceInList(GetBuildingCraft(buildingId));

    /// <summary>Of what the building researches or makes; null when it is idle.</summary>
    public string? GetCraftItemIcon(int buildingId) => GetState(buildingId) is { } state ? Formula(state.FormulaInWork)?.Icon.Name : null;

    public void CSCraftResearchItem(int buildingId, int craftId) =>
        Order(buildingId, craftId, new CSCraftResearchItem { buildingId = buildingId, craftSn = craftId });

    public void CSCompleteCraftResearch(int buildingId, bool show) =>
        FinishForGems(buildingId, show, new CSCompleteCraftResearch { buildingId = buildingId });

    public void CSCraftDrawResearchItem(int buildingId) => Net.Send(new CSCraftDrawResearchItem { buildingId = buildingId }, true);

    /// <summary>
    /// Orders a single unit. The player enlarges the batch afterwards, which goes out through
    /// CSCraftChangeCount.
    /// </summary>
    public void CSCraftBuildItem(int buildingId, int craftId) =>
        Order(
            buildingId,
            craftId,
            new CSCraftBuildItem
            {
                buildingId = buildingId,
                craftSn = craftId,
                count = 1,
            }
        );

    /// <summary>
    /// The count is the size of the planned batch, as the row passes its Units, and not a step of 1
    /// or -1.
    /// </summary>
    public void CSCraftChangeCount(int buildingId, int count) =>
        Net.Send(new CSCraftChangeCount { buildingId = buildingId, count = count }, false);

    public void CSCompleteCraftBuildItem(int buildingId, bool show) =>
        FinishForGems(buildingId, show, new CSCompleteCraftBuildItem { buildingId = buildingId });

    public void CSCraftDrawItem(int buildingId) => Net.Send(new CSCraftDrawItem { buildingId = buildingId }, true);

    /// <summary>Takes a finished research, or else what has been made.</summary>
    public void CSCraftCollect(int buildingId)
    {
        if (GetState(buildingId) is not { } state)
            return;
        // A research id decides before any made items, so a building with both gives out the
        // research first.
        if (state.researchId > 0)
            CSCraftDrawResearchItem(buildingId);
        else
            CSCraftDrawItem(buildingId);
    }

    /// <summary>Offers to finish whatever runs.</summary>
    public void CSCompleteCraft(int buildingId)
    {
        // Research is tested before production. An idle or unknown building matches neither
        // pattern, and nothing is offered.
        if (GetState(buildingId) is { IsResearching: true })
            CSCompleteCraftResearch(buildingId, show: false);
        else if (GetState(buildingId) is { IsProducing: true })
            CSCompleteCraftBuildItem(buildingId, show: false);
    }

    public void SCBuildingCraft(SCBuildingCraft state) => Store(state);

    public void SCCraftResearchComplete(SCCraftResearchComplete done)
    {
        // Listeners hear of the end only if EndResearch accepts it for this building and formula.
        if (EndResearch(done.buildingId, done.craftSn))
            Post(ApplicationCMD.CRAFT_RESEARCH_COMPLETE, done);
    }

    public void SCCraftDrawResearchItem(SCCraftDrawResearchItem drawn)
    {
        // The formula is learned before the event goes out, so that listeners who rebuild their
        // lists already find it learned.
        Learn(drawn.craftSn);
        Post(ApplicationCMD.CRAFT_DRAW_RESEARCH, drawn);
    }

    public void SCCraftAddItem(SCCraftAddItem added)
    {
        if (GetBuildingCraft(added.buildingId) is not { } state)
            return;
        // The state has room for one item id and one count, so the id is overwritten while the
        // count grows: 2 stored and 1 added make 3.
        state.itemId = added.itemId;
        state.itemCnt += added.itemCount;
        // OnMade gets the number just added, not the new total in itemCnt.
        OnMade(state, added.itemCount);
        Post(ApplicationCMD.CRAFT_ADD_ITEM, state);
    }

    public void SCCraftCancelBuild(SCCraftCancelBuild stopped)
    {
        // The event carries the stored state, which this method leaves as it is, rather than the
        // message.
        if (GetBuildingCraft(stopped.buildingId) is { } state)
            Post(ApplicationCMD.CRAFT_CANCEL_BUILD, state);
    }

    public void SetCraftDrawItem(SCCraftDrawItem drawn)
    {
        if (GetBuildingCraft(drawn.buildingId) is not { } state)
            return;
        // The building is emptied whatever number the message names. The id and count are
        // therefore gone from the state, and the window below takes them from the message.
        state.itemId = state.itemCnt = 0;
        OnTaken(state);
        Post(ApplicationCMD.CRAFT_DRAW_ITEM, drawn);
        Window_BuildCraftDone.Open(new(drawn.itemId, drawn.num));
    }

    /// <summary>
    /// The query runs when it is enumerated, and a class without formulas gives an empty sequence,
    /// not null.
    /// </summary>
    static IEnumerable<ConfCraftFormula> RowsOf(int buildingClass) =>
        ConfCraftFormula.array.Where(row => row.buildingClass == buildingClass);
}
