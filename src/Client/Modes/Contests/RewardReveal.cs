/// <summary>A drop that shows cell after cell until a tap skips the rest, or the note that there is none.</summary>
public class RewardReveal : Component
{
    public BoxRewardScript RewardScript = null!;
    public Transform Rect_RewardsContent = null!;
    public GameButton GameButton_EffectBg = null!;
    public SceneObject Rect_NoReward = null!;

    DDropInfo? m_DropInfo;

    /// <param name="isEffect">Without it all cells are there at once.</param>
    public void RefreshRewardContent(DDropInfo? drop, bool isEffect)
    {
        m_DropInfo = drop;
        Rect_NoReward.SetActive(drop == null);
        EngineUtil.ClearChildrenImmediate(Rect_RewardsContent);
        if (drop == null || !isEffect)
        {
            OnAwardEffectClick();
            return;
        }
        StopAllRoutines();
        GameButton_EffectBg.SceneObject.SetActive(true);
        StartRoutine(RewardScript.RefreshAllContent(drop));
    }

    protected override void OnCreate() => GameButton_EffectBg.onEnableClick.Add(OnAwardEffectClick);

    void OnAwardEffectClick()
    {
        StopAllRoutines();
        GameButton_EffectBg.SceneObject.SetActive(false);
        if (m_DropInfo != null)
            RewardScript.OnClickButtonEffectBg(m_DropInfo);
    }
}
