// What plays in a battle.
public partial class ScreenBattle
{
    const int LaterWaveSound = 64;
    const float EndingFade = 1;

    bool isBossHere;
    int musicAfter;

    static Soundtrack Soundtrack => SoundManager.Instance.Soundtrack;

    int Music =>
        battleType == BattleType.ALLIANCE_TITAN ? Tune.Titan
        : IsDuel ? Tune.Duel
        : isBossHere ? Tune.Boss
        : battleType is BattleType.QUEST_MONTH_RACE or BattleType.QUEST_BABYLONTOWER ? Tune.Contest
        : Tune.Battle;

    /// <summary>A later wave; the first one begins with the board.</summary>
    void EnterWave(bool isBoss)
    {
        isBossHere = isBoss;
        Soundtrack.Enter(Music);
        if (!isBoss && !IsDuel)
            PlaySound(LaterWaveSound);
    }
}
