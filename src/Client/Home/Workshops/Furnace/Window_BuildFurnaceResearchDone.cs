/// <summary>What a furnace has learned.</summary>
public class Window_BuildFurnaceResearchDone() : ResearchDoneWindow(FurnaceModel.Instance);
