/// <summary>A frame whose material tells the stars of what it holds: tin, copper, silver, gold, aurora.</summary>
public class RarityFrame : Component
{
    public Sprite[] frames = [];

    public void Show(int stars) => GetComponent<Image>()!.Sprite = frames[Math.Clamp(stars, 1, frames.Length) - 1];
}
