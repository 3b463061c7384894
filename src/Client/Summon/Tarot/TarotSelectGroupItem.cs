/// <summary>A group of rewards, of which the player picks so many.</summary>
public class TarotSelectGroupItem : Component
{
    public Image groupIconImage = null!;
    public Text groupNameText = null!;
    public Text selectNumText = null!;
    public Transform rewardGrid = null!;

    /// <summary>
    /// Cells by the reward's sn. The keys also tell which picks belong to this group, as the model
    /// keeps the picks of all groups in one list.
    /// </summary>
    readonly Dictionary<int, TarotSelectItem> selectItemDict = [];
    DActivityTarotRewardPoolConf pool = null!;
    Action selectCallback = null!;

    static ActivityModel Model => ActivityModel.Instance;

    int PickedCount => selectItemDict.Keys.Count(IsPicked);

    /// <param name="changed">Runs after each pick.</param>
    public void InitData(DActivityTarotRewardPoolConf rewards, Action changed)
    {
        pool = rewards;
        selectCallback = changed;
        // Cells are added and none removed, so this runs once for each item. Window_TarotSelect
        // clears its list and makes new groups instead of filling old ones again.
        foreach (var reward in pool.items)
        {
            var cell = UITemplate.Add<TarotSelectItem>("Window_Tarot/TarotSelectItem", rewardGrid);
            cell.InitData(reward, () => SelectRewardCallback(reward));
            selectItemDict[reward.sn] = cell;
        }
        groupIconImage.ShowSprite(IconType.Tarot, Model.GetGroupCountConfig(pool.group)?.icon);
        selectNumText.SetI18N("tarot_suit_title_txt", pool.selectCount);
        ShowPicks();
    }

    static bool IsPicked(int rewardSn) => Model.GetSelectRewardList().Contains(rewardSn);

    /// <summary>
    /// Only food and iron are checked against the player's storage. Null means that no limit
    /// applies and the reward can be picked straight away.
    /// </summary>
    static ResourcesItem.ResourceType? StoreFor(DActivityTarotRewardPoolItemConf reward) =>
        (reward.bonusType, reward.bonusSn) switch
        {
            (BonusType.Resource, GameResourceID.FOOD) => ResourcesItem.ResourceType.Food,
            (BonusType.Resource, GameResourceID.IRON) => ResourcesItem.ResourceType.Iron,
            _ => null,
        };

    void SelectRewardCallback(DActivityTarotRewardPoolItemConf reward)
    {
        const string goOn = "commander_information_btn_001";
        var player = PlayerModel.Instance;
        // Comes first, so that a pick can be taken back even when the group is full or the storage
        // is short.
        if (IsPicked(reward.sn))
            SetSelectReward(reward.sn, false);
        else if (PickedCount >= pool.selectCount)
            Dialogs.Toast("tarot_suit_over_selected_msg", pool.selectCount);
        else if (StoreFor(reward) is not { } store || player.AmountOf(store) + reward.bonusAmount <= player.LimitOf(store))
            Pick();
        else if (player.LimitOf(store) < reward.bonusAmount)
            Dialogs.Ask(
                "out_or_storage_title_001",
                TextOf("tarot_resource_overmax_msg2"),
                "UI_Window_TwiceNotarize_04",
                static () => { },
                goOn,
                Pick
            );
        else
            Dialogs.Tell("tarot_storage_title", TextOf("tarot_resource_overmax_msg"), Pick, okKey: goOn);

        void Pick() => SetSelectReward(reward.sn, true);
    }

    void SetSelectReward(int rewardSn, bool isSelect)
    {
        // The model changes first, since both ShowPicks and the window's callback read the picks
        // back from it.
        Model.SetSelectRewardList(isSelect ? 1 : 0, rewardSn);
        ShowPicks();
        selectCallback();
    }

    void ShowPicks()
    {
        foreach (var (rewardSn, cell) in selectItemDict)
            cell.SetSelect(IsPicked(rewardSn));
        // The colour changes once the group has its full number, so 2/3 and 3/3 differ at a
        // glance.
        var color = PickedCount < pool.selectCount ? "#F65356" : "#ADFF31";
        groupNameText.Content =
            $"{TextOf(Model.GetGroupCountConfig(pool.group)?.name)}  <color={color}>{PickedCount}/{pool.selectCount}</color>";
    }
}
