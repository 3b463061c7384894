/// <summary>One thing that is needed or given: how many, its icon, and how many the player has.</summary>
public class ReqBaseData
{
    public int HaveNum;
    public int NeedNum;

    /// <summary>The thing's key in the table of its kind.</summary>
    public int ListID;

    public string IconName;

    /// <summary>The icon's set, which also tells the kind of thing.</summary>
    public IconType IconType;

    public ReqBaseData(int listID, int needNum, IconType type)
    {
        ListID = listID;
        NeedNum = needNum;
        IconType = type;
        IconName = type switch
        {
            IconType.TroopsIcon => ConfTroops.Get(listID)?.card,
            IconType.HeroIcon => ConfHero.Get(listID)?.icon,
            IconType.Token => ConfGameResource.Get(listID)?.resIcon,
            IconType.Item => ConfItem.Get(listID)?.icon,
            IconType.HeroPhoto or IconType.HeadBgIcon or IconType.HeadPinIcon => ConfHeadPhoto.Get(listID)?.image,
            _ => null,
        } ?? "";
        HaveNum = type switch
        {
            IconType.Token => PlayerModel.Instance.GetTokForInt(listID),
            IconType.Item when ItemModel.Instance.IsInit => ItemModel.Instance.GetItemNumber(listID),
            _ => 0,
        };
    }
}
