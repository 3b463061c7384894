/// <summary>The titan's page in the alliance's camp: the one that is hunted, or the wait for the next above the last one.</summary>
public class AllianceTitansScript : Follower
{
    public AllianceTitanItemScript1 Item1 = null!;
    public AllianceTitanItemScript2 Item2 = null!;

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.ALLIANCE_REFRESH, UpdateData);
        whileShown.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateData);
        UpdateData();
    }

    void UpdateData()
    {
        var hunt = AllianceModel.Instance.Hunt;
        var slots = hunt.GetAllianceTitanInfoList();
        var wait = slots.Find(static slot => slot.Id < 1);
        var titan = slots.Find(static slot => slot.Id > 0);
        Item1.SceneObject.SetActive(wait != null);
        Item2.SceneObject.SetActive(titan != null);
        if (wait != null)
            Item1.SetData(wait);
        if (titan != null)
            Item2.SetData(hunt, titan);
    }
}
