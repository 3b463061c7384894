// What plays in a battle.
public partial class ScreenBattle
{
    const int LaterWaveSound = 64;
    const float EndingFade = 1;

    bool isBossHere;
    int musicAfter;

    static Soundtrack Soundtrack => SoundManager.Instance.Soundtrack;

    int Music => Kind.Music(isBossHere);

    /// <summary>A later wave; the first one begins with the board.</summary>
    void EnterWave(bool isBoss)
    {
        isBossHere = isBoss;
        Soundtrack.Enter(Music);
        if (!isBoss && !Kind.IsDuel)
            PlaySound(LaterWaveSound);
    }
}
