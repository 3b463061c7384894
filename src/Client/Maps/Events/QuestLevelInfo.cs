/// <summary>A level of an event.</summary>
public class QuestLevelInfo(ConfActiveInfo row)
{
    public ConfActiveInfo ConfActiveInfo => row;

    public int Id => row.sn;

    public int Difficult => row.difficult;

    public bool IsLast => row.nextSn < 1;

    /// <summary>From which second on a level of the beginner quests may be fought.</summary>
    public long ActiveTime { get; set; }

    public QuestLevelState GetLevelState(QuestInfo questInfo)
    {
        if (!isTalentClassQuestLevelCondition(questInfo))
            return QuestLevelState.Lock;
        if (questInfo.IsPassLevel(Id))
            return QuestLevelState.Pass;
        var isDue = !questInfo.IsNewbieQuest || PlayerInfoModel.Instance.CurrentTimestamp >= ActiveTime;
        return row.unlock < 1 || questInfo.IsPassLevel(row.unlock) && isDue ? QuestLevelState.Unlock : QuestLevelState.Lock;
    }

    /// <summary>False when the level belongs to a class trial and the player's own is too low for it.</summary>
    public bool isTalentClassQuestLevelCondition(QuestInfo questInfo) =>
        questInfo is not { MainType: QuestMainType.ActiveLevel, Level: QuestInfo.ClassTrial }
        || PlayerModel.Instance.Level >= row.needLevel;
}
