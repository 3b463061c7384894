/// <summary>What the event map shows.</summary>
public class QuestMapModel : Singleton<QuestMapModel>
{
    public QuestMapState State { get; private set; }

    /// <summary>The map opens at the mine war's entry.</summary>
    public bool IsAtMineWar { get; private set; }

    public void SetCurQuestMapState(QuestMapState state) => State = state;

    public void SetMineWarQuestPoint() => IsAtMineWar = true;
}
