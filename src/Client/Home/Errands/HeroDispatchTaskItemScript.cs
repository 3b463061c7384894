/*
 * Draws one errand as a row of the board and acts on its two buttons. SetData stores the errand
 * and draws what stays fixed, then UpdateState draws what changes with time; the countdown repeats
 * UpdateState while the row is shown. Sending off opens the detail window with the errand as its
 * data. Fetching only sends a request: the icons fly once the event OnTakeDispatchReward brings
 * this errand's id.
 */
using Orvex.Net;

/// <summary>An errand on the board: to be sent off, under way, or done.</summary>
public class HeroDispatchTaskItemScript : Follower
{
    const int FlyingIcons = 5;

    public HeroDispatchTaskItemIconScript IconItem = null!;
    public GameButton btnDispatch = null!;
    public GameButton btnFetchReward = null!;
    public Text txtTaskDes = null!;
    public Text txtTime = null!;
    public SceneObject goTimeNode = null!;
    public SceneObject goProgressNode = null!;
    public Text txtProgress = null!;
    public Image sldProgress = null!;
    public StarRow diffObjects = null!;

    DispatchTask? task;
    Vector3 targetPos;

    /// <param name="target">Where the reward flies to.</param>
    public void SetData(DispatchTask shown, Vector3 target)
    {
        task = shown;
        targetPos = target;
        txtTaskDes.SetI18N(task.Title);
        txtTime.Content = task.DurationString;
        diffObjects.Show(task.Level);
        IconItem.SetData(task.Reward, animated: false);
        UpdateState();
    }

    protected override void OnCreate()
    {
        btnDispatch.onEnableClick.Add(OnBtnDispatchClick);
        btnFetchReward.onEnableClick.Add(OnBtnFetchRewardClick);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.CountDown(UpdateState);
        whileShown.Add(ApplicationCMD.OnTakeDispatchReward, OnTakeDispatchReward);
    }

    void UpdateState()
    {
        // Before SetData has run, a tick of the countdown has nothing to draw.
        if (task == null)
            return;
        goTimeNode.SetActive(task.CanDispatch);
        goProgressNode.SetActive(!task.CanDispatch);
        btnDispatch.SceneObject.SetActive(task.CanDispatch);
        // CanFetch goes by the clock, so the button appears at the end time even while TaskState
        // is still Doing.
        btnFetchReward.SceneObject.SetActive(task.CanFetch);
        txtProgress.Content = task.LastTimeString;
        // LastTime lies between 0 and Duration: with 900 of 3600 seconds left the bar stands at
        // 0.75. The cast keeps this from being a division of integers.
        sldProgress.FillAmount = 1 - task.LastTime / (float)task.Duration;
    }

    void OnBtnDispatchClick()
    {
        WindowManager.ShowWindow(WindowType.Window_HeroDispatchDetail, task);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    void OnBtnFetchRewardClick() => Net.Send(new CSTakeDispatchReward { taskId = (int)task!.TaskGUID }, true);

    void OnTakeDispatchReward(object? taskId)
    {
        // The event reaches each row that is shown, so a row answers only to its own id. Without
        // an errand the comparison with null counts as unequal and ends here too.
        if (taskId is not int id || id != task?.TaskGUID)
            return;
        var (set, icon) = HeroDispatchTaskItemIconScript.IconOf(task.Reward);
        ResourceHarvestManager.Instance.Play(btnFetchReward.Transform.Position, targetPos, set, icon, FlyingIcons, null, null);
    }
}
