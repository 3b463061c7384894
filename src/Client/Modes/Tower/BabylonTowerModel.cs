/// <summary>The player's climb of the tower as the client knows it.</summary>
public class BabylonTowerModel : Singleton<BabylonTowerModel>, IPlayerData
{
    /// <summary>The blessings he holds, one entry for each time he chose one: the count is the blessing's level.</summary>
    public List<int> curBuffList = [];

    public void SCBabelTowerMainInfo(SCBabelTowerMainInfo towerInfo)
    {
        if (towerInfo.result)
            curBuffList = towerInfo.currBuff;
        else
            LogHub.Info($"#BT# The tower's state was refused: {towerInfo.errorCode}");
    }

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

    public void ClearData() => curBuffList = [];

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
