/// <summary>The wait for the next titan, or the word that none is hunted.</summary>
public class AllianceTitanItemScript1 : Component
{
    public SceneObject Rect_NotOpen = null!;
    public TitanClock Rect_Next = null!;

    public void SetData(AllianceTitanInfo slot)
    {
        Rect_NotOpen.SetActive(slot.EndTime < 0);
        Rect_Next.Show(slot);
    }
}
