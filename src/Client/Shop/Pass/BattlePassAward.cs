/// <summary>One of a level's two rewards, stamped once it has been taken.</summary>
public class BattlePassAward : Component
{
    const float Scale = 1.2f;
    const int Layout = 3;

    // The template sets these.
    public AwardItemScript1 AwardItem = null!;
    public SceneObject Rect_AwardItemEffect = null!;
    public GameButton GameButton_Received = null!;
    public ClipPlayer Animator_Received = null!;

    /// <param name="isNew">The stamp comes down now.</param>
    public void SetData(int type, int id, int count, int uiFlag, bool isTaken, bool isNew)
    {
        AwardItem.SetData(type, id, count, 0, Scale, Layout);
        Rect_AwardItemEffect.SetActive(uiFlag == 1);
        GameButton_Received.SceneObject.SetActive(isTaken);
        if (isTaken)
            Animator_Received.Play(isNew ? "stamp" : "rest");
    }

    protected override void OnCreate() => GameButton_Received.onEnableClick.Add(OnReceivedClick);

    void OnReceivedClick() =>
        TipManager.ShowCommonTip(
            TextOf("ui_battlepass_tip_reward_claimed_title"),
            TextOf("ui_battlepass_tip_reward_claimed_desc"),
            this.Beside(Vector2.Zero),
            0.5f
        );
}
