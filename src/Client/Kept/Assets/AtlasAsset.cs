/// <summary>A list of sprites on an atlas object.</summary>
public class AtlasAsset : Component
{
    [Stored]
    List<Sprite> spriteList = [];

    public List<Sprite> sprites => spriteList;

    public void AddSprite(Sprite sprite) => spriteList.Add(sprite);

    public Sprite? GetSpriteByName(string name) => spriteList.Find(s => s.Name == name);
}
