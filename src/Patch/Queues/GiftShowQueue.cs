namespace Hot_Project;

/// <summary>Advertises gift packs of types that the game has no pop-up for.</summary>
public static class GiftShowQueue
{
    /// <summary>Such packs are offered in the shop alone.</summary>
    public static void ShowGiftQueue(int type) => LogHub.Info($"Gift packs of type {type} have no pop-up.");
}
