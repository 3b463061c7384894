/// <summary>Why the batch of a forge can't grow. It is there at once.</summary>
public class Window_CraftCostConsumeTip : WorkshopLimitWindow
{
    protected override void OnInit()
    {
        base.OnInit();
        Effect = null;
    }
}
