/// <summary>A tab of the tower's chain, which looks like those of the night road.</summary>
public sealed class BabylonTowerGiftPage(ChainGiftWindow window, SceneObject pageGo, int pageIndex)
    : S3ChallengeGiftPage(window, pageGo, pageIndex);
