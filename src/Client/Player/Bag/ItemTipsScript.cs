/// <summary>The tip of an item. Some tips of only a title and a text use it too.</summary>
public class ItemTipsScript : TipView
{
    const float Widest = 200;

    /// <summary>From the middle of an item's card in the bag to beyond its edge.</summary>
    const float HalfCard = 210;

    public Text Text_Name = null!;
    public Text Text_Info = null!;
    public Text Text_DropOut = null!;
    public Text Text_Get = null!;
    public Text Text_Relic = null!;

    // The space between the texts.
    public SceneObject Text_Null1 = null!;
    public SceneObject Text_Null2 = null!;
    public SceneObject Text_Null3 = null!;
    public SceneObject Rect_StarsObj = null!;
    public Image[] Rect_Stars = [];

    /// <param name="itemData">Null for an item that the player doesn't own; then the key tells it.</param>
    /// <param name="istask">The tip opens from a list of tasks, whose rows leave the room above them.</param>
    public void InitItemTipUI(ItemData? itemData, Vector2 position, int itemsn, bool istask, PageTipType type)
    {
        if ((itemData?.ConfItem ?? ConfItem.Get(itemsn)) is not { } item)
        {
            SceneObject.SetActive(false);
            return;
        }
        PopUp();
        ShowUnlessEmpty(Text_Name, TextOf(item.name));
        Text_Info.SetI18N(item.des);
        ShowUnlessEmpty(Text_Relic, TextOf(item.relicDes));
        ShowUnlessEmpty(Text_Get, TextOf(item.increaseDes));
        Text_Null3.SetActive(!string.IsNullOrEmpty(item.increaseDes));
        Rect_StarsObj.SetActive(item.star != 0);
        for (var i = 0; i < Rect_Stars.Length; i++)
            Rect_Stars[i].SceneObject.SetActive(i < item.star);
        FillFor(type, item);
        Place(position, Widest);
        if (type == PageTipType.Inventory)
            StepTowardsMiddle(Transform.Size.Y / 2 + HalfCard);
        else
            Transform.AnchoredPosition += new Vector2(0, Shift(Transform.AnchoredPosition.Y, istask));
    }

    /// <param name="title">A text's key, as is the other; "" for none.</param>
    public void InitCommonTipUI(string title, string info, Vector2 position)
    {
        PopUp();
        foreach (
            var part in new[]
            {
                Text_Null1,
                Text_Null2,
                Text_Null3,
                Text_DropOut.SceneObject,
                Text_Get.SceneObject,
                Text_Relic.SceneObject,
                Rect_StarsObj,
            }
        )
            part.SetActive(false);
        Text_Info.SceneObject.SetActive(true);
        ShowUnlessEmpty(Text_Name, TextOf(title));
        Text_Info.SetI18N(info);
        Transform.AnchoredPosition = position;
        Layout.Rebuild(Transform);
    }

    void FillFor(PageTipType type, ConfItem item)
    {
        var usable =
            item.type is ItemType.Sack or ItemType.Buff or ItemType.Boost
            || item
                is {
                    type: ItemType.Energy,
                    useType: ItemEffect.WorldEnergy or ItemEffect.RaidEnergy or ItemEffect.TitanEnergy or ItemEffect.TowerEnergy
                };
        var skill = ConfSkill.Get(item.skill);
        var tells = type != PageTipType.Inventory || usable || skill != null;
        var isTeam = type == PageTipType.EditTeam;
        var use = item.useType == ItemEffect.WorldEnergy ? TextOf(item.tips, PlayerModel.Instance.Max_PveEnergy) : TextOf(item.tips);
        Text_DropOut.Content = skill == null ? use : $"{use}\n{S2SkillSlider.GetSkillTip(skill)}";
        Text_DropOut.SceneObject.SetActive(tells);
        Text_Null1.SetActive(tells);
        Text_Null2.SetActive(!isTeam);
        Text_Info.SceneObject.SetActive(!isTeam);
        if (!isTeam)
            return;
        Text_Get.SceneObject.SetActive(false);
        Text_Null3.SetActive(false);
    }

    static float Shift(float height, bool istask) =>
        istask
            ? height < -245
                ? 711
                : 395
            : height > 0
                ? -64
                : 400;
}
