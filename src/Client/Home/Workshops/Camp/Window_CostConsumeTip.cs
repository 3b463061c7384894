/// <summary>Why the batch of a training yard can't grow.</summary>
public class Window_CostConsumeTip : WorkshopLimitWindow;
