/// <summary>The button of one item that the team carries. A tap lets the item wait for its target.</summary>
public class BattleItem : Component, SkillPoint
{
    const float UsedUp = 0.45f;

    public GameButton Bg = null!;
    public CanvasGroup Contents = null!;
    public Image itemIcon = null!;
    public Text itemAmountLabel = null!;
    public SceneObject Chosen = null!;

    /// <summary>
    /// A tap on a usable item that can't be chosen yet is kept here; OnUpdate retries it until
    /// TryChoose succeeds or it no longer counts.
    /// </summary>
    readonly EarlyTap earlyTap = new();
    BattleItemSlot? slot;

    /// <summary>0 on an empty button.</summary>
    public int sn => slot?.sn ?? 0;

    public void setItem(BattleItemSlot slot)
    {
        // Stored before anything else, because sn reads it: a slot whose sn is 0 hides the button.
        this.slot = slot;
        Contents.SceneObject.SetActive(sn != 0);
        Bg.SceneObject.SetActive(sn != 0);
        if (ConfItem.Get(sn) is not { } item)
            return;
        itemIcon.SetSprite(IconType.Item, item.icon);
        refreshAmount();
        if (sn == ScreenBattle.GuideItem)
            GuideManager.Instance.Add(ScreenBattle.ItemGuide, Bg.Transform);
    }

    public void refreshAmount()
    {
        // Needs a slot, so setItem must have run.
        itemAmountLabel.Content = $"×{slot!.amount}";
        Contents.Alpha = slot.canUse() ? 1 : UsedUp;
        itemIcon.Transform.Pop(1.4f);
    }

    /// <summary>
    /// The null check matters on an empty button, where null would equal null and light the mark.
    /// </summary>
    public void ShowChosen(BattleItemSlot? waiting) => Chosen.SetActive(waiting != null && waiting == slot);

    public Vector3 getSkillStartPoint() => itemIcon.Transform.Position;

    protected override void OnCreate() => Bg.onEnableClick.Add(onClick);

    protected override void OnUpdate()
    {
        if (earlyTap.StillCounts())
            TryChoose();
    }

    void onClick()
    {
        if (slot == null || AutoButton.Refuses())
            return;
        if (TryChoose())
            return;
        // Reached when the choice was turned down: a usable item grows and its tap is remembered,
        // a used-up one just shrinks.
        itemIcon.Transform.Pop(slot.canUse() ? 1.4f : 0.7f);
        if (slot.canUse())
            earlyTap.Remember();
    }

    bool TryChoose()
    {
        // The slot can't be null here: onClick checks it first, and a tap is remembered after that
        // check.
        if (!BattleManager.Instance.TapItem(slot!))
            return false;
        earlyTap.Forget();
        if (!slot!.IsForEnemies && GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
        return true;
    }
}
