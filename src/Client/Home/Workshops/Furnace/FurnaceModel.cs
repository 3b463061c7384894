/*
 * Keeps the furnaces' state and carries orders and answers between the windows and the server. The
 * CS methods send orders; the SC methods change the stored state and post events for the windows.
 * SCBuildingFurnace must have stored a building's state before artifacts are added or drawn, since
 * those answers are dropped without it. Unlike the forge, which counts one kind of item, the
 * furnace keeps a list with an id for each finished artifact.
 */
using Orvex.Net;

/// <summary>The furnace, which makes artifacts.</summary>
public class FurnaceModel() : WorkshopModel(kind)
{
    static readonly WorkshopKind kind = new()
    {
        Window = WindowType.Window_BuildFurnace,
        ConsumeWindow = WindowType.Window_BuildFurnaceConsume,
        ResearchDoneWindow = WindowType.Window_BuildFurnaceResearchDone,
        LimitWindow = WindowType.Window_BuildFurnaceCostConsumeTip,
        Texts = new(
            "UI_Artifact_Window_BagScript_07",
            "artifact_craft_panel_desc_001",
            "artifact_craft_panel_desc_003",
            "blacksmith_research_panel_desc_004",
            "stop_training_artifact_title_001",
            "stop_training_artifact_desc_001"
        ),
        Steps = (GuideId.Guide_270007, GuideId.Guide_270008, GuideId.Guide_270009),
    };

    /// <summary>
    /// This must stay below kind, which the constructor passes to the base class; static fields are
    /// set in the order of the text.
    /// </summary>
    public static readonly FurnaceModel Instance = new();

    /// <summary>
    /// The cast to int? lets an empty table give 0, where Max on plain ints would throw.
    /// </summary>
    public int FurnaceMaxLevel => ConfArtifactFormula.array.Max(static row => (int?)row.trainLevel) ?? 0;

    public override WorkshopFormula? Formula(int sn) => ConfArtifactFormula.Get(sn) is { } row ? WorkshopFormula.Of(row) : null;

    public List<WorkshopFormula> GetConfArtifactFormulas(int curLevel) =>
        ListFor(curLevel, ConfArtifactFormula.array.Select(WorkshopFormula.Of));

    /// <summary>
    /// An unknown building gives null, which callers here take as a reason to stop.
    /// </summary>
    public SCBuildingFurnace? GetBuildingFurnace(int buildingId) => (SCBuildingFurnace?)GetState(buildingId);

    public int GetFurnaceingIndex(int buildingId) => PlaceInList(GetBuildingFurnace(buildingId));

    public void CSFurnaceResearchItem(int buildingId, int artifactSn) =>
        Order(buildingId, artifactSn, new CSFurnaceResearchItem { buildingId = buildingId, furnaceSn = artifactSn });

    public void CSCompleteFurnaceResearch(int buildingId, bool show) =>
        FinishForGems(buildingId, show, new CSCompleteFurnaceResearch { buildingId = buildingId });

    public void CSFurnaceDrawResearchItem(int buildingId) => Net.Send(new CSFurnaceDrawResearchItem { buildingId = buildingId }, true);

    /// <summary>
    /// Starts with one artifact; CSFurnaceChangeCount then sets the size of the batch.
    /// </summary>
    public void CSFurnaceFurnaceEquipment(int buildingId, int artifactSn) =>
        Order(
            buildingId,
            artifactSn,
            new CSFurnaceFurnaceEquipment
            {
                buildingId = buildingId,
                furnaceSn = artifactSn,
                count = 1,
            }
        );

    public void CSFurnaceChangeCount(int buildingId, int count) =>
        Net.Send(new CSFurnaceChangeCount { buildingId = buildingId, count = count }, false);

    public void CSCompleteFurnaceFurnaceEquipment(int buildingId, bool show) =>
        FinishForGems(buildingId, show, new CSCompleteFurnaceFurnaceEquipment { buildingId = buildingId });

    public void CSFurnaceDrawEquipment(int buildingId) => Net.Send(new CSFurnaceDrawEquipment { buildingId = buildingId }, true);

    /// <summary>Takes a finished research, or else what has been made.</summary>
    public void CSFurnaceDrawCollect(int buildingId)
    {
        // A research id decides first, even if artifacts lie ready as well.
        if (GetState(buildingId) is { researchId: > 0 })
            CSFurnaceDrawResearchItem(buildingId);
        else if (GetState(buildingId) is { Finished: > 0 })
            CSFurnaceDrawEquipment(buildingId);
    }

    /// <summary>Offers to finish whatever runs.</summary>
    public void CSCompleteFurnace(int buildingId)
    {
        // Research is tested before production; an idle or unknown furnace matches neither and
        // nothing is offered.
        if (GetState(buildingId) is { IsResearching: true })
            CSCompleteFurnaceResearch(buildingId, show: false);
        else if (GetState(buildingId) is { IsProducing: true })
            CSCompleteFurnaceFurnaceEquipment(buildingId, show: false);
    }

    public void SCBuildingFurnace(SCBuildingFurnace state) => Store(state);

    public void SCFurnaceResearchComplete(SCFurnaceResearchComplete done)
    {
        // The event is posted only if EndResearch accepts the building and the formula.
        if (EndResearch(done.buildingId, done.furnaceSn))
            Post(ApplicationCMD.SCFurnaceResearchComplete, done);
    }

    public void SCFurnaceDrawResearchItem(SCFurnaceDrawResearchItem drawn)
    {
        // Learning comes before the event, so that listeners already find the formula learned.
        Learn(drawn.furnaceSn);
        Post(ApplicationCMD.SCFurnaceDrawResearchItem, drawn);
    }

    public void SCFurnaceAddEquipment(SCFurnaceAddEquipment added)
    {
        if (GetBuildingFurnace(added.buildingId) is not { } state)
            return;
        // The ids are added to those still waiting, and OnMade then gets only the number of new
        // ones: with 2 waiting and 3 added the list holds 5, and OnMade is told 3.
        state.equipmentIds.AddRange(added.equipmentIds);
        OnMade(state, added.equipmentIds.Count);
        Post(ApplicationCMD.SCFurnaceAddEquipment, added);
    }

    public void SCFurnaceCancelBuild(SCFurnaceCancelBuild stopped)
    {
        // The stored state is passed on unchanged; a furnace without one raises no event.
        if (GetBuildingFurnace(stopped.buildingId) is { } state)
            Post(ApplicationCMD.SCFurnaceCancelBuild, state);
    }

    public void SCFurnaceDrawEquipment(SCFurnaceDrawEquipment drawn)
    {
        if (GetBuildingFurnace(drawn.buildingId) is not { } state)
            return;
        // Remove takes out one match at a time, so copies of the same artifact are kept apart:
        // drawing [5, 8] from [5, 5, 8] leaves [5]. An id that isn't in the list is skipped.
        foreach (var key in drawn.equipmentIds)
            state.equipmentIds.Remove(key);
        OnTaken(state);
        Post(ApplicationCMD.SCFurnaceDrawEquipment, drawn);
        // The window gets the ids from the message, because they have just been removed from the
        // state.
        Window_BuildFurnaceArtifacts.Open(new(drawn.equipmentIds));
    }
}
