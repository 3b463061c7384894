/// <summary>The player's climb of the tower as the client knows it.</summary>
public class BabylonTowerModel : Singleton<BabylonTowerModel>, IPlayerData
{
    /// <summary>The blessings he holds, one entry for each time he chose one: the count is the blessing's level.</summary>
    public List<int> curBuffList = [];

    readonly Dictionary<int, MonthLevelPassScore> m_BTLevelPassScoreDict = [];

    public void SCBabelTowerMainInfo(SCBabelTowerMainInfo towerInfo)
    {
        if (!towerInfo.result)
        {
            LogHub.Info($"#BT# The tower's state was refused: {towerInfo.errorCode}");
            return;
        }

        curBuffList = towerInfo.currBuff;
        m_BTLevelPassScoreDict.Clear();
        foreach (var floor in towerInfo.floorScore)
            SetBTLevelPassScore(floor.levelId, floor.point);
    }

    public void SCBabylonTowerBattle(SCBabelBattleStart btBattle)
    {
        if (QuestMapModel.NoteStart(btBattle, btBattle.errorCode))
            BattleServerModel.Instance.SCBabylonTowerBattle(btBattle);
    }

    /// <summary>The last and the best score on a floor; null before the first battle there.</summary>
    public MonthLevelPassScore? GetBTLevelPassScore(int levelId) => m_BTLevelPassScoreDict.GetValueOrDefault(levelId);

    public void SetBTLevelPassScore(int levelId, int score) =>
        MonthLevelPassScore.Enter(m_BTLevelPassScoreDict, new() { levelId = levelId, point = score });

    /// <summary>The blessings as a battle casts them: by their numbers, each once.</summary>
    public List<(int SkillId, int Level)> GetZhufuSkill() =>
        [.. curBuffList.CountBy(static id => id).OrderBy(static held => held.Key).Select(static held => (held.Key, held.Value))];

    public void SCBabelSelectBuff(SCBabelSelectBuff babelSelectBuff)
    {
        if (!babelSelectBuff.result)
        {
            LogHub.Info("SCBabelSelectBuff failed");
            return;
        }
        curBuffList = babelSelectBuff.buffId;
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateBTBlessList);
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateBTBlessBox);
    }

    public void ClearData() => Clear();

    /// <summary>The level at which tips describe a blessing: the first for one that he doesn't hold.</summary>
    public int GetZhufuSkillCountForTip(int skillId) => Math.Max(1, curBuffList.Count(held => held == skillId));

    /// <summary>What a blessing does at a level, from 1 on. Empty, and without an icon, when the tables don't tell.</summary>
    public string GetSkillBuffTip(int skillId, int level, out Sprite? iconSprite)
    {
        iconSprite = null;
        if (
            ConfSkill.Get(skillId)?.impactFriend.Select(ConfImpact.Get).FirstOrDefault(static row => row != null)
            is not { impactDes.Length: > 0 } impact
        )
            return "";
        iconSprite = AssetManager.Instance.LoadSpriteItem(IconType.Buff, impact.buffIcon);
        var amount = impact.num.ElementAtOrDefault(level - 1);
        var value = Math.Abs(amount != 0 ? amount : impact.rate.ElementAtOrDefault(level - 1));
        return TextOf(impact.buffTip, value != 0 ? [value] : []);
    }
}
