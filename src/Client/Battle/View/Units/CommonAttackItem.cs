/// <summary>The card into which a cleared tile turns. It climbs its column in the time that its flight is given.</summary>
public class CommonAttackItem : Component
{
    const float AppearSeconds = 0.14f;

    /// <summary>In an empty column it flies this high, and fades on the last part of its way.</summary>
    const float Sky = 620;
    const float FadeFrom = 160;

    public Image Plate = null!;
    public Sprite[] Plates = [];
    public Image troopImage1 = null!;
    public CanvasGroup Whole = null!;

    [NotStored]
    public string imageRes = "";

    /// <summary>It has landed.</summary>
    public bool IsHide => !SceneObject.ActiveSelf;

    public void updateImg() => troopImage1.SetSprite(IconType.TroopsIcon, imageRes);

    public void ShowAnim(int element, Vector2 place)
    {
        Plate.Sprite = Plates[element - 1];
        Transform.AnchoredPosition = place;
        Appear(0);
        _ = new Tween(AppearSeconds, Appear, this).SetEase(Ease.Linear);
    }

    /// <param name="endY">Null in a column without enemies.</param>
    public void PlayMove(TroopFlight flight, float? endY)
    {
        var start = Transform.AnchoredPosition;
        _ = new Tween(flight.Seconds, Climb, this).SetEase(Ease.Linear).SetDelay(BattleTimes.CardRest);

        void Climb(float time)
        {
            var y = float.Lerp(start.Y, endY ?? Sky, flight.WayAt(time));
            Transform.AnchoredPosition = start with { Y = y };
            if (endY == null && y > FadeFrom)
                Whole.Alpha = 1 - 0.85f * (y - FadeFrom) / (Sky - FadeFrom);
        }
    }

    void Appear(float share)
    {
        Whole.Alpha = share;
        Transform.SetScale(0.5f + share / 2);
    }
}
