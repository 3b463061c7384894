/// <summary>What an errand brings: a resource, an item or experience.</summary>
public class HeroDispatchTaskItemIconScript : Component
{
    /// <summary>
    /// Long enough to watch experience count up, in seconds.
    /// </summary>
    const float CountSeconds = 0.5f;

    public Image imgIcon = null!;
    public GameButton btnTips = null!;
    public Text txtCount = null!;
    public StarRow imgStars = null!;

    DispatchTask.TaskReward reward;

    /// <summary>
    /// A reward whose row is missing from its table gets the picture "default"; experience, like
    /// each type that is neither resource nor item, gets the frame.
    /// </summary>
    public static (IconType Set, string Name) IconOf(DispatchTask.TaskReward reward) =>
        reward.Type switch
        {
            BonusType.Resource => (IconType.Token, ConfGameResource.Get(reward.ItemId)?.resIcon ?? "default"),
            BonusType.Item => (IconType.Item, ConfItem.Get(reward.ItemId)?.icon ?? "default"),
            _ => (IconType.Public, "Ui_send_frame_001"),
        };

    /// <param name="animated">Experience counts up.</param>
    public void SetData(DispatchTask.TaskReward shown, bool animated)
    {
        // Kept for ShowTip, which reads it at a later click.
        reward = shown;
        var (set, icon) = IconOf(reward);
        imgIcon.SetSprite(set, icon);
        // Zero stars for a resource, for experience and for an item without a row.
        imgStars.Show(reward.Type == BonusType.Item ? ConfItem.Get(reward.ItemId)?.star ?? 0 : 0);
        txtCount.Content = reward.Type == DispatchTask.TaskReward.Experience ? $"{reward.Count}" : $"x{reward.Count}";
        // A count still running from an earlier call would write over the text just set.
        Tween.StopOf(txtCount);
        // Writes the bare number without "x", so it suits experience: a count of 40 reads 20 at
        // half time.
        if (animated)
            _ = new Tween(CountSeconds, share => txtCount.Content = $"{(int)(shown.Count * share)}", txtCount);
    }

    protected override void OnCreate() => btnTips.onEnableClick.Add(ShowTip);

    void ShowTip()
    {
        if (reward.Type == DispatchTask.TaskReward.Experience)
            TipManager.ShowCommonTip("", TextOf(DispatchTaskKey.task_detail_exp_tips), this.Beside(new(0, 1)));
        else
            RewardTips.Show(reward.Type, reward.ItemId, reward.Count, Transform.Position);
    }
}
