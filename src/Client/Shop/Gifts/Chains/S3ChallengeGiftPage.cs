/// <summary>A tab of the night road's chain.</summary>
public class S3ChallengeGiftPage(ChainGiftWindow window, SceneObject pageGo, int pageIndex) : GiftPage(window, pageGo, pageIndex)
{
    protected override void ShowBackground(bool isOpen) =>
        pageBg.SetSprite(IconType.Gift, isOpen ? "Ui_Sell_frame_197" : "Ui_Sell_frame_198");
}
