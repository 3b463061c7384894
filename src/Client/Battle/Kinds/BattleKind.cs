/// <summary>
/// A kind of battle: its rules, and its ties to the game around it. Each lies in its feature's folder, and <see cref="BattleKinds"/>
/// lists them. What most kinds have in common stands here.
/// </summary>
public abstract class BattleKind : BattleRules
{
    /// <summary>Monsters wait for a player who thinks about leaving; other players and clocks that count don't.</summary>
    public virtual bool CanWait => false;

    /// <summary>The screen tells which wave it is.</summary>
    public virtual bool CountsWaves => HasLevel;

    /// <summary>The screen also names the skills that nobody casts. Elsewhere it names only the one that a level repeats.</summary>
    public virtual bool NamesUnseenSkills => false;

    /// <summary>What the player is told that a flight costs.</summary>
    public virtual string PriceOfFlight => TextOf("battle_exit_des");

    /// <summary>Whoever flees sees the result all the same, as soon as it comes.</summary>
    public virtual bool AwaitsResult => false;

    protected static JumpManager Jumps => JumpManager.Instance;

    protected static bool IsFled => BattleManager.Instance.isFledBattle;

    /// <summary>Where it is fought.</summary>
    public abstract ConfBattleMap? Battlefield(int levelId);

    /// <summary>What plays; the last wave often has a boss.</summary>
    public virtual int Music(bool isBoss) => isBoss ? Tune.Boss : Tune.Battle;

    /// <summary>Brings all that the battle shows into memory, and reports as <see cref="BattlePreLoadRes"/> does.</summary>
    public virtual void Load(BattleStart start, Action<float, int> progressed, Action<int, int>? downloaded, Action<bool> finished) =>
        BattlePreLoadRes.preLoadRes(start.TeamId, start.LevelId, progressed, downloaded, finished, checkAsset: false);

    /// <summary>Opens what only this kind has on the screen.</summary>
    public virtual void SetUp(ScreenBattle screen, BattleStart start) { }

    /// <summary>Asks a beaten player whether they want to go on; false where the result comes first.</summary>
    public virtual bool OfferRevival(Action declined) => false;

    /// <summary>Takes a player away who has fled, and doesn't wait for the server's answer.</summary>
    public abstract void FreeBattle(BattleStart start);

    /// <summary>Tells the feature how the battle went. True when a level of the campaign has been won for the first time.</summary>
    public virtual bool Keep(SCBattleResult reply) => false;

    /// <summary>Opens the result's window, or takes the player back to where the battle began.</summary>
    /// <param name="isFirst">What <see cref="Keep"/> has answered.</param>
    public abstract void ShowResult(SCBattleResult reply, bool isFirst);

    // What the analytics hear. Only levels have numbers, and so have the campaign's duels.

    public virtual void EnterBattleCollection(int levelId) => MissionAnalytics.Entered(levelId);

    public virtual void KillWaveCollection(int levelId, int wave) => MissionAnalytics.WaveBeaten(levelId, wave);

    public virtual void BattleEndDataCollection(int levelId, bool win) => MissionAnalytics.Ended(levelId, win);
}
