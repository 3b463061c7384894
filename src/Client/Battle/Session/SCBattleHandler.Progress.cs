// What battles leave behind: the campaign's passed levels, and the arena's opponent, logs and box.
public partial class SCBattleHandler
{
    /// <summary>
    /// Runs as the last step of Register. Each type bound here must be the one its method casts to:
    /// the methods take object, so a mismatch compiles and fails only when the message arrives.
    /// </summary>
    void RegisterProgress()
    {
        Bind<SCStageLevelInfoInit>(OnSCStageLevelInfoInit);
        Bind<SCObtainChapterBoxReward>(OnSCObtainChapterBoxReward);
        Bind<SCPvpMatchResult>(OnSCPvpMatchResult);
        Bind<SCBattleLogInit>(OnSCBattleLogInit);
        Bind<SCBattleLogUpdate>(OnSCBattleLogUpdate);
        Bind<SCPvpBattleBoxUpdate>(OnSCPvpBattleBoxUpdate);
    }

    /// <summary>
    /// The cast throws on a message of another type but lets null through to the model, as do the
    /// other handlers here.
    /// </summary>
    public void OnSCStageLevelInfoInit(object message) => WorldMapModel.Instance.SCStageLevelInfoInit((SCStageLevelInfoInit)message);

    public void OnSCObtainChapterBoxReward(object message) =>
        WorldMapModel.Instance.SCObtainChapterBoxReward((SCObtainChapterBoxReward)message);

    public void OnSCPvpMatchResult(object message) => RaidsModel.Instance.SCPvpMatchResult((SCPvpMatchResult)message);

    public void OnSCBattleLogInit(object message) => BattleLogModel.Instance.OnSCBattleLogInit((SCBattleLogInit)message);

    public void OnSCBattleLogUpdate(object message) => BattleLogModel.Instance.OnSCBattleLogUpdate((SCBattleLogUpdate)message);

    public void OnSCPvpBattleBoxUpdate(object message) => PvpBoxModel.Instance.SCPvpBattleBoxUpdate((SCPvpBattleBoxUpdate)message);
}
