/// <summary>Why the batch of a furnace can't grow.</summary>
public class Window_BuildFurnaceCostConsumeTip : WorkshopLimitWindow;
