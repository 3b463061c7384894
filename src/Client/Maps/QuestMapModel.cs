/// <summary>What the event map shows.</summary>
public class QuestMapModel : Singleton<QuestMapModel>
{
    public QuestMapState State { get; private set; }

    /// <summary>The map opens at the mine war's entry.</summary>
    public bool IsAtMineWar { get; private set; }

    /// <summary>The tower and the month race that run now; null without one.</summary>
    public QuestInfo? CurBabylonTowerInfo { get; set; }

    public QuestInfo? CurMonthRaceQuestInfo { get; set; }

    public void SetCurQuestMapState(QuestMapState state) => State = state;

    public void SetMineWarQuestPoint() => IsAtMineWar = true;
}
