/// <summary>The head of the track, which names its two columns.</summary>
public class BattlePassRewardsItem1 : Component
{
    public BattlePassBuyBar Rect_Bottom = null!;

    public void SetData(BattlePassData? pass, Action buyClick) => Rect_Bottom.SetData(pass is { Level: 0 }, buyClick);
}
