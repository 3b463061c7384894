/// <summary>When a realm's skill is cast: the values of <see cref="ConfRealm.active"/>.</summary>
public static class RealmKind
{
    public const int AtDeath = 1;
    public const int WhenLow = 2;

    /// <summary>The dead fighter stays as a ghost until he has cast it.</summary>
    public const int AsGhost = 3;
}
