/// <summary>A tab of the coast's chain.</summary>
public sealed class S2ChallengeGiftPage(ChainGiftWindow window, SceneObject pageGo, int pageIndex) : GiftPage(window, pageGo, pageIndex)
{
    /// <summary>
    /// Both grounds are set by sprite name, so this tab needs no SpriteHolder in the template,
    /// unlike ChallengeGiftPage.
    /// </summary>
    protected override void ShowBackground(bool isOpen) =>
        pageBg.SetSprite(IconType.Gift, isOpen ? "Ui_Sell_frame_115" : "Ui_Sell_frame_114");
}
