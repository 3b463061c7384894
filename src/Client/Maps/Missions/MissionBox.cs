/*
 * Shows the box that matches this object's place among its siblings, and answers a tap on it.
 * While it is shown, Follow has Show run on box updates and by the countdown. Show and OnClick
 * each look the box up anew instead of keeping it, so both act on what the model holds at that
 * moment. Taps only send requests, and the picture changes when the model does.
 */
using Orvex.Net;

/// <summary>A box that a task opens, or the wait for the next one in its place.</summary>
public class MissionBox : Follower
{
    public Image Icon = null!;
    public Text Title = null!;
    public Text Task = null!;
    public Image Fill = null!;
    public Text Progress = null!;
    public SceneObject Glow = null!;
    public GameButton Button = null!;

    /// <summary>The boxes stand in the order of their types.</summary>
    DBoxMission? Box =>
        MissionModel.Instance.boxMissonDic.Values.OrderBy(static box => box.type).ElementAtOrDefault(Transform.SiblingIndex);

    protected override void OnCreate() => Button.onEnableClick.Add(OnClick);

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.MISSION_BOX_UPDATE, Show);
        whileShown.CountDown(Show);
    }

    void Show()
    {
        var box = Box;
        var row = box == null ? null : ConfBoxTask.Get(box.missionSn);
        Button.SceneObject.SetActive(row != null);
        if (row == null)
            return;
        // The wait lasts until CDTime itself becomes 0; a countdown that has reached zero doesn't
        // end it.
        var isWaiting = box!.CDTime != 0;
        // CDTime is in milliseconds and the clock in seconds: 90000 at second 60 leaves 30. A time
        // already past is held at 0.
        var secondsLeft = (int)Math.Max(0, box.CDTime / 1000 - PlayerInfoModel.Instance.CurrentTimestamp);
        Icon.SetSprite(IconType.MainUI, row.icon);
        Icon.Color = Color.White.WithAlpha(isWaiting ? 0.35f : 1);
        Title.SetI18N(row.rewardsTitle);
        Task.Content = isWaiting ? TextOf("mission_box_next") : TextOf(row.boxTitle, row.targetNum);
        Progress.Content = isWaiting ? TimeHelper.ToTimeText7(secondsLeft) : $"{box.progress}/{row.targetNum}";
        Fill.FillAmount = isWaiting ? 0 : box.progress / (float)row.targetNum;
        Glow.SetActive(MissionModel.IsFull(box));
    }

    /// <summary>
    /// The order decides: a full box is claimed, one that isn't waiting repeats its task, and a
    /// waiting one needs at least one skip. The request to skip goes out only from the tip's
    /// callback, not from this tap.
    /// </summary>
    void OnClick()
    {
        if (Box is not { } box || ConfBoxTask.Get(box.missionSn) is not { } row)
            return;
        var skips = MissionModel.Instance.RefreshAmount;
        if (MissionModel.IsFull(box))
            Net.Send(new CSBoxMissionComplete { boxMissionType = box.type }, true);
        else if (box.CDTime == 0)
            Dialogs.Toast(row.boxTitle, row.targetNum);
        else if (skips < 1)
            Dialogs.Toast("mission_box_no_skips");
        else
            TipManager.ShowMissionBoxTip(
                TextOf("mission_box_skip", skips),
                this.Beside(new(0, -1.4f)),
                () => Net.Send(new CSBoxMissionRefreshNow { boxMissionType = box.type }, true),
                0.5f,
                row.skipCost
            );
    }
}
