/// <summary>A rarity. Its children are the stars.</summary>
public class StarRow : Component
{
    public void Show(int stars)
    {
        foreach (var star in Transform.Children)
            star.SceneObject.SetActive(stars-- > 0);
    }
}
