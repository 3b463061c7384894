/// <summary>What a forge has learned.</summary>
public class Window_BuildCraftResearchDone() : ResearchDoneWindow(CraftModel.Instance);
