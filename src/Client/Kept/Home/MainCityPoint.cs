/// <summary>One point of a row that shows progress: passed, current or still ahead.</summary>
public class MainCityPoint : Component
{
    public Transform miniPoint = null!;
    public Transform closeBtn = null!;
    public Transform openBtn = null!;

    public void onUpdate(int index, int curLevel, int maxLevel)
    {
        openBtn.LocalScale = new(index == curLevel ? 1.25f : 1);
        openBtn.SceneObject.SetActive(index <= curLevel);
        closeBtn.SceneObject.SetActive(index > curLevel);
        foreach (var dot in miniPoint.SceneObject.GetComponentsBelow<Image>())
            dot.SetSprite(IconType.WorldMap, index < curLevel ? "UI_mission_005" : "UI_mission_004");
    }
}
