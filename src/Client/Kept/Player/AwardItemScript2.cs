/// <summary>Lets a reward's light go on and off, each reward in a beat of its own.</summary>
public class AwardItemScript2 : Follower
{
    public SceneObject Rect_Effect = null!;

    int m_Random;

    protected override void Follow(Subscriptions whileShown)
    {
        if (m_Random == 0)
            m_Random = MathUtil.Chance.Next(1, 10);
        ShowEffect();
        whileShown.Every(m_Random, ShowEffect);
    }

    void ShowEffect() => Rect_Effect.SetActive(!Rect_Effect.ActiveSelf);
}
