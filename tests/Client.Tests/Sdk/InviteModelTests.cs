/*
 * Hands the model one invitation message per case and checks which of two entries, reward or
 * greeting, it puts into the message queue.
 */
using msg;
using Orvex.Engine;

public sealed class InviteModelTests : ClientTest
{
    public InviteModelTests() => ConfInviteReward.dic[3] = new ConfInviteReward { sn = 3, inviteNum = 7 };

    /// <summary>
    /// Reward 2 is taken, so row 3 with its 7 friends comes next: 7 suffice, 6 don't. An
    /// introducer's untaken reward is offered at level 6 even without friends, while level 3 brings
    /// only the greeting.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 7, 6, true, false)]
    [InlineData(0, 0, 6, 6, false, false)]
    [InlineData(9, 0, 7, 3, false, true)]
    [InlineData(9, 0, 0, 6, true, false)]
    [InlineData(9, 1, 7, 6, true, false)]
    public void A_reward_that_is_due_is_offered(long introducer, int taken, int friends, int level, bool hasReward, bool isGreeted)
    {
        PlayerModel.Instance.Level = level;
        InviteModel.Instance.SCInviteInfoMsg(
            new SCInviteInfoMsg
            {
                introducer = introducer,
                introducerRewardIndex = taken,
                inviteNum = friends,
                inviteRewardIndex = 2,
            }
        );
        var queue = MessageQueueManager.Instance;
        Assert.Equal((hasReward, isGreeted), (queue.IsContainKey(MessageQueueType.Invite), queue.IsContainKey(MessageQueueType.Invited)));
    }
}
