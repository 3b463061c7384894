/// <summary>The player's climb of the tower as the client knows it. A blessing's level is how often they hold it.</summary>
public partial class BabylonTowerModel : Singleton<BabylonTowerModel>, IPlayerData
{
    readonly Dictionary<int, MonthLevelPassScore> m_BTLevelPassScoreDict = [];
    readonly Dictionary<int, int> buffLimitDic = [];
    List<int> m_IsPassLevelIds = [];

    /// <summary>0 before the first battle, as are the floor and the score.</summary>
    public int selfRank { get; private set; }

    /// <summary>The highest on which the player has fought.</summary>
    public int curFloor { get; private set; }

    public int curScore { get; private set; }

    /// <summary>The blessings in the order in which they were chosen, one entry for each choice.</summary>
    public List<int> curBuffList { get; set; } = [];

    /// <summary>The floors on which a blessing has been chosen.</summary>
    public List<int> openedBoxList { get; private set; } = [];

    public List<DHumanBabelRankingInfo> mBTRankDataList { get; private set; } = [];

    public List<DRankRewardInfo> mBTRankRewardList { get; private set; } = [];

    public void SCBabelTowerMainInfo(SCBabelTowerMainInfo towerInfo)
    {
        if (!towerInfo.result)
        {
            LogHub.Info($"#BT# The tower's state was refused: {towerInfo.errorCode}");
            return;
        }
        curFloor = towerInfo.currFloor;
        curScore = towerInfo.score;
        selfRank = towerInfo.ranking;
        curBuffList = towerInfo.currBuff;
        openedBoxList = towerInfo.openedBox;
        m_IsPassLevelIds = towerInfo.stageSns;
        m_BTLevelPassScoreDict.Clear();
        towerInfo.floorScore.ForEach(SetBTLevelPassScore);
    }

    public void SCBabelSelectBuff(SCBabelSelectBuff babelSelectBuff)
    {
        if (!babelSelectBuff.result)
        {
            LogHub.Info("SCBabelSelectBuff failed");
            Dialogs.Refused();
            return;
        }
        curBuffList = babelSelectBuff.buffId;
        openedBoxList.Add(babelSelectBuff.floorId);
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateBTBlessList);
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateBTBlessBox);
    }

    public void SCBTRanking(SCBabelRankInfo btRanking)
    {
        mBTRankDataList = btRanking.rankings;
        if (btRanking.ShouldSerializeselfRank())
            selfRank = btRanking.selfRank;
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateBTRank);
    }

    public void SCBTRankReward(SCRankReward rankReward) => mBTRankRewardList = rankReward.rankInfo;

    public void SCSendSettlementUI(SCSendSettlementUI sendSettlementUI) =>
        MessageQueueManager.Instance.AddMessage(MessageQueueType.BabylonTowerEndReward, false, sendSettlementUI);

    public void SCBabylonTowerBattle(SCBabelBattleStart btBattle)
    {
        if (QuestMapModel.NoteStart(btBattle, btBattle.errorCode))
            BattleServerModel.Instance.SCBabylonTowerBattle(btBattle);
    }

    public void SCTowerBuff(SCTowerBuff towerBuff)
    {
        buffLimitDic.Clear();
        towerBuff.towerBuff.ForEach(limit => buffLimitDic[limit.sn] = limit.times);
    }

    public void ClearData() => Clear();

    public bool IsBTPassLevel(int id) => m_IsPassLevelIds.Contains(id);

    public QuestLevelState GetLevelState(QuestLevelInfo questLevelInfo) =>
        IsBTPassLevel(questLevelInfo.Id) ? QuestLevelState.Pass
        : questLevelInfo.ConfActiveInfo.unlock is var below && (below < 1 || IsBTPassLevel(below)) ? QuestLevelState.Unlock
        : QuestLevelState.Lock;

    /// <summary>The last and the best score on a floor; null before the first battle there.</summary>
    public MonthLevelPassScore? GetBTLevelPassScore(int levelId) => m_BTLevelPassScoreDict.GetValueOrDefault(levelId);

    public void SetBTLevelPassScore(DStagePoint stagePoint) => MonthLevelPassScore.Enter(m_BTLevelPassScoreDict, stagePoint);

    public void SetBTLevelPassScore(int levelId, int score) => SetBTLevelPassScore(new() { levelId = levelId, point = score });

    /// <summary>How often a blessing may be chosen.</summary>
    public int GetTowerBuffMax(int sn) => buffLimitDic.GetValueOrDefault(sn);

    /// <summary>A blessing's level; 0 for one that the player doesn't hold.</summary>
    public int GetZhufuSkillCount(int skillId) => curBuffList.Count(held => held == skillId);

    /// <summary>The level at which tips describe a blessing: the first for one that the player doesn't hold.</summary>
    public int GetZhufuSkillCountForTip(int skillId) => Math.Max(1, GetZhufuSkillCount(skillId));

    /// <summary>The blessings as a battle casts them: by their numbers, each once.</summary>
    public List<(int SkillId, int Level)> GetZhufuSkill() => [.. curBuffList.Distinct().Order().Select(id => (id, GetZhufuSkillCount(id)))];
}
