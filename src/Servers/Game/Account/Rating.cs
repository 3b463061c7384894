using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Asks players whether they like the game when they come back to it and have seen enough to say. They answer once.</summary>
sealed class Rating : Domain
{
    public Rating() => On<CSGameRate>(Answer);

    public override void Enter(Player player)
    {
        if (player.Get<RatingState>().Answer == RateAnswer.None && KnowsTheGame(player))
            player.Send(new SCGameRate { rateRecord = RateAnswer.None });
    }

    static bool KnowsTheGame(Player player) =>
        player.Get<CampaignState>().Passed.Count >= ConfConstants.Int("GAME_RATE_AFTER_LEVELS")
        || TimeSpan.FromMilliseconds(player.World.Now - player.Human.timeCreate).TotalHours >= ConfConstants.Int("GAME_RATE_AFTER_HOURS");

    static void Answer(Player player, CSGameRate request)
    {
        var opinion = player.Get<RatingState>();
        if (opinion.Answer == RateAnswer.None)
            opinion.Answer = request.rateRecord is >= RateAnswer.Yes and <= RateAnswer.Declined ? request.rateRecord : RateAnswer.Declined;
        // The client waits for a word.
        player.Send(new SCGameRate { rateRecord = opinion.Answer });
    }

    [ProtoContract]
    [SavedAs("Opinion")]
    sealed class RatingState
    {
        [ProtoMember(1)]
        public int Answer { get; set; }
    }
}
