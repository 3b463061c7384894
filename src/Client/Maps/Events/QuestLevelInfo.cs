/// <summary>A level of an event.</summary>
public class QuestLevelInfo(ConfActiveInfo row)
{
    public ConfActiveInfo ConfActiveInfo => row;

    public int Id => row.sn;

    public int Difficult => row.difficult;

    /// <summary>Its number in its row of levels, from 1.</summary>
    public int Index => row.stage;

    /// <summary>The set of levels that it belongs to.</summary>
    public int Type => row.activeType;

    public int Energy => row.energy;

    /// <summary>That of its strongest wave.</summary>
    public int Power => row.enemyPower;

    public int BattleSkill => row.battleSkill;

    /// <summary>The names of its own marker, passed and locked; empty for the usual one.</summary>
    public string[] IconFrame => row.extraIcon;

    public bool IsLast => row.nextSn < 1;

    public string Name => TextOf(row.name);

    public List<int> ItemTypes => [.. row.showType];

    public List<int> ItemIds => [.. row.showID];

    public List<int> ItemNums => [.. row.showNumber];

    /// <summary>The tile of the colour that its enemies throw back; null where they don't.</summary>
    public Sprite? LabelSprite =>
        row.counterElement < 1 ? null : AssetManager.Instance.LoadSpriteItem(IconType.BattleUIMatch, $"{row.counterElement}_1");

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
        questInfo is not { MainType: QuestMainType.ActiveLevel, Level: EventRarity.ClassTrial }
        || PlayerModel.Instance.Level >= row.needLevel;
}
