/// <summary>The mark and name of the activity that runs; a tap tells what it changes. Its style is "mine-sign".</summary>
public class MineSign : Component
{
    public GameButton GameButton_Sign = null!;
    public Image Image_Sign = null!;
    public Text Text_Sign = null!;

    /// <summary>Shows it if an activity holds for that kind of battle.</summary>
    public void SetMineActive(MineBattleType kind)
    {
        SceneObject.SetActive(MineActivity.HoldsFor(kind));
        if (MineActivity.Row is not { } row)
            return;
        Image_Sign.SetSprite(IconType.MineBattle, row.buffIcon);
        Text_Sign.SetI18N(row.tipsTitle);
    }

    protected override void OnCreate() => GameButton_Sign.onEnableClick.Add(onClickMineActive);

    void onClickMineActive() => MineActivity.ShowTip(this.Beside(new(0, -0.9f)));
}
