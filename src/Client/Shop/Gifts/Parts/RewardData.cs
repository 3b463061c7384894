/// <param name="rewardType">A <see cref="BonusType"/>.</param>
/// <param name="rewardId">The row in the table of its kind.</param>
public readonly record struct RewardData(int rewardType, int rewardId, int rewardCount);
