/// <summary>A card that lies face down and turns over at its time.</summary>
public class TurningCard : Component
{
    const float Seconds = 0.24f;

    public Transform Front = null!;
    public Transform Back = null!;

    /// <summary>Flashes up when a rare card has turned.</summary>
    public SceneObject Light = null!;

    /// <param name="at">On the game's clock. A card whose time has passed lies open.</param>
    public void TurnOver(double at, bool isRare)
    {
        Tween.StopOf(this);
        Light.SetActive(false);
        var delay = (float)(at - Clock.Time);
        Show(delay > 0 ? 0 : 1);
        if (delay > 0)
            new Tween(Seconds, Show, this).SetEase(Ease.Linear).SetDelay(delay).OnComplete(() => Light.SetActive(isRare));
    }

    /// <summary>The back narrows to a line, then the front widens from it.</summary>
    void Show(float share)
    {
        Back.LocalScale = new(MathF.Max(1 - 2 * share, 0), 1, 1);
        Front.LocalScale = new(MathF.Max(2 * share - 1, 0), 1, 1);
    }
}
