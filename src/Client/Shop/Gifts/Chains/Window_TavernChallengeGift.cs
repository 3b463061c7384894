/// <summary>The chain of the Old Hall.</summary>
public class Window_TavernChallengeGift : Window_ChallengeGift
{
    /// <summary>
    /// Unlike the base, it has a case for two rewards, and the second thing is always as large as
    /// the first.
    /// </summary>
    protected override RowLook LookOf(int rewards) =>
        rewards switch
        {
            1 => new(0, 220, 1.5f, 1.65f, 1.65f),
            2 => new(0, 220, 1.1f, 1.2f, 1.2f),
            3 => new(0, 130, 1.1f, 1.2f, 1.2f),
            _ => new(70, 220, 1.25f, 1.4f, 1.4f),
        };
}
