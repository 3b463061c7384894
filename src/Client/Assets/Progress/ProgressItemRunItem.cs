/// <summary>A task in a queue, and its share of the whole.</summary>
public class ProgressItemRunItem(uint weights, ProgressItemBase progressItem)
{
    public uint Weights { get; set; } = weights;

    public ProgressItemBase ProgressItem { get; set; } = progressItem;
}
