/// <summary>Fades a shadow in at a list's upper edge as its rows slide under it.</summary>
public class SummonViewMask : Component
{
    public Image Image = null!;
    public Transform Content = null!;
    public float ShowDistance = 100;

    protected override void OnUpdate() => Image.Color = Image.Color.WithAlpha(Math.Clamp(Content.AnchoredPosition.Y / ShowDistance, 0, 1));
}
