/// <summary>A tab whose two grounds stand in the template: the locked one, then the open one.</summary>
public sealed class ChallengeGiftPage(ChainGiftWindow window, SceneObject pageGo, int pageIndex) : GiftPage(window, pageGo, pageIndex)
{
    readonly SpriteHolder sprites = pageGo.GetComponent<SpriteHolder>()!;

    protected override void ShowBackground(bool isOpen) => pageBg.Sprite = sprites.sprites[isOpen ? 1 : 0];
}
