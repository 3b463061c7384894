using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Asks players whether they like the game when they come back to it and have seen enough to say. They answer once.</summary>
sealed class Rating : Domain
{
    const int Unanswered = 0;
    const int Yes = 1;
    const int Declined = 3;

    public Rating() => On<CSGameRate>(Answer);

    public override void Enter(Player player)
    {
        if (player.Get<RatingState>().Answer == Unanswered && KnowsTheGame(player))
            player.Send(new SCGameRate { rateRecord = Unanswered });
    }

    static bool KnowsTheGame(Player player) =>
        player.Get<CampaignState>().Passed.Count >= ConfConstants.Int("GAME_RATE_AFTER_LEVELS", 10)
        || TimeSpan.FromMilliseconds(player.World.Now - player.Human.timeCreate).TotalHours
            >= ConfConstants.Int("GAME_RATE_AFTER_HOURS", 48);

    static void Answer(Player player, CSGameRate request)
    {
        var opinion = player.Get<RatingState>();
        if (opinion.Answer == Unanswered)
            opinion.Answer = request.rateRecord is >= Yes and <= Declined ? request.rateRecord : Declined;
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
