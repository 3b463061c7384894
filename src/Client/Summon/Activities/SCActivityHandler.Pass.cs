public partial class SCActivityHandler
{
    /// <summary>
    /// Register binds this method to the same message type that the cast names. The parameter is a
    /// plain object, so the compiler cannot check that the two agree, and a mismatch would throw an
    /// InvalidCastException.
    /// </summary>
    public void OnSCActivityBattlepassInit(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassInit((SCActivityBattlepassInit)message);

    public void OnSCActivityBattlepassUpdate(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassUpdate((SCActivityBattlepassUpdate)message);

    public void OnSCActivityBattlepassQuestUpdate(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassQuestUpdate((SCActivityBattlepassQuestUpdate)message);

    /// <summary>
    /// No result code is read here, unlike for the tarot's answers: the whole message goes on to
    /// BattlePassModel, which decides what to do with it.
    /// </summary>
    public void OnSCActivityBattlepassGainQuestReward(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassGainQuestReward((SCActivityBattlepassGainQuestReward)message);

    public void OnSCActivityBattlepassGainStoreExp(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassGainStoreExp((SCActivityBattlepassGainStoreExp)message);

    public void OnSCActivityBattlepassGainLevelReward(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassGainLevelReward((SCActivityBattlepassGainLevelReward)message);

    public void OnSCActivityBattlepassBuyLevelExp(object message) =>
        BattlePassModel.Instance.OnSCActivityBattlepassBuyLevelExp((SCActivityBattlepassBuyLevelExp)message);
}
