/// <summary>A row of the invitations' rewards: how many friends it takes, what there is for them, and whether the player has it.</summary>
public class InviteRewardItem : Component
{
    public Text? levelText;

    /// <summary>Holds the cells.</summary>
    public GridLayout itemScrollView = null!;

    /// <summary>A template for each kind of reward.</summary>
    public SceneObject TroopItem = null!;
    public SceneObject HeroItem = null!;
    public SceneObject MatetialItem = null!;
    public SceneObject TokenItem = null!;
    public SceneObject AvatarItem = null!;

    /// <summary>Lies over a reward that was taken.</summary>
    public SceneObject coverObj = null!;

    /// <param name="index">The row's place in the list, from 0.</param>
    /// <param name="isInvite">A reward for inviting; else for having been invited.</param>
    public void SetItemData(ConfInviteReward? row, int index, bool isInvite)
    {
        if (row == null)
            return;
        var invitations = InviteModel.Instance;
        coverObj.SetActive(isInvite ? index < invitations.inviteRewardIndex : invitations.introducerRewardIndex > 0);
        EngineUtil.ClearChildrenImmediate(itemScrollView.Transform);
        var drop = ConfDrops.Get(row.Dropindex);
        if (levelText != null)
            levelText.Content = drop == null ? "" : TextOf($"Mail.Sub.title.friendsNum{row.inviteNum}");
        if (drop != null)
            AddCells(drop);
    }

    void AddCells(ConfDrops drop)
    {
        foreach (var (token, num) in DropHelper.Resources(drop))
            AddCounted(new TokenUIItem(), TokenItem, token, num);
        foreach (var hero in drop.sureHero)
            Add(new HeroUIItem(), HeroItem, hero, 1);
        AddItems(drop.sureItem, drop.itemNum);
        foreach (var troop in drop.sureTroop)
            Add(new TroopUIItem(), TroopItem, troop, 1);
        AddItems(drop.otherItemId, drop.otherItemNum);
        foreach (var avatar in drop.avatarDrop)
            AddCounted(new AvatarUIItem(), AvatarItem, avatar, 1);
    }

    void AddItems(int[] ids, int[] amounts)
    {
        for (var i = 0; i < ids.Length; i++)
            AddCounted(new MatetialUIItem(), MatetialItem, ids[i], amounts[i]);
    }

    void AddCounted(UIItem cell, SceneObject template, int key, int num)
    {
        Add(cell, template, key, num);
        cell.SetCount(NumHelper.ToBoxNumberString(num));
    }

    void Add(UIItem cell, SceneObject template, int key, int num)
    {
        cell.Init(itemScrollView.SceneObject, template);
        cell.FillData(key, num, isRevealed: false);
    }
}
