/// <summary>The end of a hunt or a war: a queued pop-up whose loot appears piece by piece until a tap shows all.</summary>
public abstract class LootWindow : BoundWindow
{
    GameButton GameButton_EffectBg = null!;
    BoxRewardScript RewardScript = null!;

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    protected abstract DDropInfo? DropInfo { get; }

    protected override void bindingData()
    {
        RewardScript = Bind<BoxRewardScript>("Panel/Rect_Rewards");
        GameButton_EffectBg = BindButton("GameButton_EffectBg", OnEffectBgClick);
    }

    protected override void initUI()
    {
        StopAllRoutine();
        GameButton_EffectBg.SceneObject.SetActive(true);
        StartRoutine(RewardScript.RefreshAllContent(DropInfo ?? new()));
    }

    void OnEffectBgClick()
    {
        GameButton_EffectBg.SceneObject.SetActive(false);
        StopAllRoutine();
        RewardScript.OnClickButtonEffectBg(DropInfo ?? new());
    }
}
