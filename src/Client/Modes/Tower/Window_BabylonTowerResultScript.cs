/// <summary>The score of a battle in the tower. The way on leads to the floor's box, if it is won and has one.</summary>
public class Window_BabylonTowerResultScript : ContestResultWindow
{
    protected override string LevelName => TextOf("babylon_tower_floor_txt", Math.Max(1, Tower.curFloor));

    protected override MonthLevelPassScore? Score => Tower.GetBTLevelPassScore(m_Param.LevelId);

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    protected override void WindowMonthRaceInfo()
    {
        WindowManager.ShowWindow(WindowType.Window_BabylonTowerInfo);
        if (m_QuestLevelInfo is { ConfActiveInfo.choseBuff: [_, ..] blessings } floor && Tower.IsBTPassLevel(floor.Id))
            Window_BabylonChooseBlessScript.Open(new(blessings, m_Param.QuestInfo.Id, floor.Id));
    }
}
