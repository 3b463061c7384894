/// <summary>A reward of a mission or a task. A tap tells what it is.</summary>
public class AwardForMission : Component
{
    public Image Image_Icon = null!;
    public Text Text_Nums = null!;
    public GameButton GameButton_Tips = null!;

    /// <summary>
    /// Set by Init and read at the tap, so a cell that is reused for another reward explains the
    /// new one.
    /// </summary>
    ReqBaseData reqBaseData = null!;

    public static AwardForMission GetAwardForMission(Transform list) => UITemplate.Add<AwardForMission>(GameUINames.AwardForMission, list);

    /// <summary>Uses the cells that are there, and makes more as they are needed.</summary>
    public static void ShowAll(Transform list, List<ReqBaseData> rewards, Func<Transform, AwardForMission>? addCell = null)
    {
        // The loop ends only because each call adds a child to the list, so a custom addCell must
        // put its cell there. Its return value isn't used.
        while (list.ChildCount < rewards.Count)
            (addCell ?? GetAwardForMission)(list);
        // Surplus cells are hidden, not removed: with five cells and three rewards, cells 0 to 2
        // are filled and 3 and 4 are switched off until a longer list needs them.
        foreach (var (index, cell) in list.Children.Index())
        {
            cell.SceneObject.SetActive(index < rewards.Count);
            if (index < rewards.Count)
                cell.GetComponent<AwardForMission>()!.Init(rewards[index]);
        }
    }

    public void Init(ReqBaseData reward)
    {
        reqBaseData = reward;
        // An avatar is drawn with one common item icon instead of its own picture, and without a
        // count.
        var isAvatar = reward.IconType == IconType.HeroPhoto;
        Image_Icon.SetSprite(isAvatar ? IconType.Item : reward.IconType, isAvatar ? "icon_item_avatar" : reward.IconName);
        Text_Nums.Content = isAvatar ? "" : Times(reward.NeedNum);
    }

    protected virtual string Times(int count) => $"<color=#bbd7ee>x</color>{count}";

    protected override void OnCreate() => GameButton_Tips.onEnableClick.Add(ShowTip);

    void ShowTip()
    {
        // Experience is a token too, so its arm must stand before the general one. Other icon
        // types give null, and the tap then does nothing.
        int? kind = reqBaseData.IconType switch
        {
            IconType.Token when reqBaseData.ListID == GameResourceID.EXP => GameResourceID.EXP,
            IconType.Token => BonusType.Resource,
            IconType.Item => BonusType.Item,
            IconType.HeroPhoto => BonusType.Avatar,
            _ => null,
        };
        if (kind != null)
            RewardTips.Show(kind.Value, reqBaseData.ListID, reqBaseData.HaveNum, Transform.Position);
    }
}
