/// <summary>A row of the rewards to choose from.</summary>
public class CustomGiftRowItem : Component
{
    // The template sets these.
    public CustomGiftPoolItem[] Items = [];
}
