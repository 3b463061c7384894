namespace Hot_Project;

/// <summary>Advertises gift packs of types that the game has no pop-up for.</summary>
public static class GiftShowQueue
{
    /// <summary>The night road's chain pops up like the other chains; the rest is offered in the shop alone.</summary>
    public static void ShowGiftQueue(int type)
    {
        if (type == (int)GiftType.S3ChallengeGift)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.S3ChallengeGift);
        else
            LogHub.Info($"Gift packs of type {type} have no pop-up.");
    }
}
