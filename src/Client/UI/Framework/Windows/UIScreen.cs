namespace Orvex.UI;

/// <summary>A window that fills its layer and that the back key never closes. The battle alone is a box in the middle.</summary>
public class UIScreen : UIWindow
{
    const float BattleShare = 0.592f;
    const float NarrowestBattle = 0.52f;

    public override bool IsAutoClose => false;

    public override void Show(Transform parent)
    {
        base.Show(parent);
        if (ViewRoot == null)
            return;
        var rect = ViewRoot.Transform;
        if (Id != ScreenType.BATTLE_SCREEN)
        {
            rect.Fill();
            return;
        }
        var half = new Vector2(0.5f, 0.5f);
        rect.AnchorMin = half;
        rect.AnchorMax = half;
        rect.AnchoredPosition = Vector2.Zero;
        var info = LayerManager.Instance.UIAspectRatioInfo;
        var size = info.NowResolution;
        if (info.NowAspectRatioValue < NarrowestBattle)
            size.Y = info.StandardResolution.X / NarrowestBattle;
        rect.SizeDelta = size * BattleShare;
    }

    protected override void OnInit() { }

    public override void OnBack() { }
}
