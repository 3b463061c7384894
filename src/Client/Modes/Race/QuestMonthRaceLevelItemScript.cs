/// <summary>A level of the race with the player's best score on it. A level that is won can be fought again.</summary>
public class QuestMonthRaceLevelItemScript : ContestLevelRow
{
    public Text Text_Name = null!;
    public Image Image_Boss = null!;
    public SceneObject Rect_Label = null!;
    public GameButton GameButton_ConsumeItem = null!;
    public Text Text_ConsumeItemNum = null!;

    public void SetData(QuestInfo questInfo, QuestLevelInfo questLevelInfo, Action callback)
    {
        // Show has to come first: the lock test below and ShowPrice read m_QuestLevelState and
        // m_QuestLevelInfo, which this class doesn't set itself.
        Show(questLevelInfo, questLevelInfo.GetLevelState(questInfo), questInfo.GetMonthLevelTopScore(questLevelInfo.Id), callback);
        var isLocked = m_QuestLevelState == QuestLevelState.Lock;
        ShowPrice();
        Text_Name.Content = questLevelInfo.Name;
        // Only the first boss is pictured; a monster without a row passes a null icon on.
        Image_Boss.ShowSprite(IconType.MonsterIcon, ConfMonster.Get(questLevelInfo.ConfActiveInfo.bossList.FirstOrDefault())?.icon);
        Rect_Label.SetActive(!isLocked);
        ShaderManager.SetEffect(GameButton_ConsumeItem.SceneObject, isLocked ? ShaderType.ImageGray : ShaderType.None);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GameButton_ConsumeItem.Explains("ui_tips_title_WorldEnergy", "ui_tips_content_WorldEnergy", TipAbove);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        base.Follow(whileShown);
        // The player's energy can change while the row is in view, so the price is coloured again
        // without a new SetData.
        whileShown.Add(ApplicationCMD.REFRESH_TOKEN, ShowPrice);
    }

    void ShowPrice()
    {
        var energy = m_QuestLevelInfo.Energy;
        // The lock is tested first, so a locked level keeps its own colour whatever the energy.
        // For a price of 6, an energy of 5 takes the second colour and exactly 6 the third.
        var color =
            m_QuestLevelState == QuestLevelState.Lock ? "F1F1F1"
            : PlayerModel.Instance.PveEnergy < energy ? "F65356"
            : "ADFF31";
        Text_ConsumeItemNum.Content = $"<color=#{color}>{energy}</color>";
    }
}
