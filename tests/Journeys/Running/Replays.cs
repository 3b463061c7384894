namespace Kettlehelm.Journeys;

/// <summary>Keeps every battle that a game has fought, to play each again from its record when the game is no longer needed.</summary>
sealed class Replays
{
    readonly List<PlayedBattle> fought = [];

    public Replays() => BattleManager.Closing += Keep;

    /// <summary>Tells where a replay departs from its battle. It takes down a battle that is still open.</summary>
    public List<string> Check()
    {
        BattleManager.Instance.OnDestroy();
        BattleManager.Closing -= Keep;
        // The first lesson lays out the boards of its battles.
        GuideManager.Instance.Id = 0;
        var faults = fought
            .Select(BattleReplay.Check)
            .OfType<string>()
            .Select(static fault => "A battle's replay is another battle. " + fault)
            .ToList();
        fought.Clear();
        return faults;
    }

    void Keep()
    {
        if (BattleServerModel.Instance.Start is { IsTutorial: false } && !GameConfigManager.Instance.FightPveTest)
            fought.Add(PlayedBattle.SoFar());
    }
}
