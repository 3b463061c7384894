/*
 * Offers gifts in table order, at most one per UTC day. The saved count of gifts taken and the
 * time of the next one decide everything. Days turns them into the list that the player sees, and
 * Take picks its gift from that same list.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("SignInState")]
sealed class SignInState
{
    [ProtoMember(1)]
    public int Taken { get; set; }

    /// <summary>When the next day's gift can be taken.</summary>
    [ProtoMember(2)]
    public long Next { get; set; }
}

/// <summary>A gift a day for the first seven days.</summary>
sealed class SignIn : Domain
{
    public SignIn() => On<CSObtainSevenDailyReward>(Take);

    public override void Enter(Player player) => player.Send(new SCSevenDailyInit { infos = Days(player) });

    static List<DSevenDailyInfo> Days(Player player)
    {
        var state = player.Get<SignInState>();
        // A row's place after sorting is compared with the count, not its sn: with Taken at 2, the
        // first two are claimed, the third is open and the rest wait.
        return ConfSignIn7
            .array.OrderBy(day => day.sn)
            .Select(
                (day, i) =>
                    new DSevenDailyInfo
                    {
                        sn = day.sn,
                        droppId = day.dropID,
                        status =
                            i < state.Taken ? SignInDay.Claimed
                            : i == state.Taken ? SignInDay.Open
                            : SignInDay.Later,
                        param = state.Next,
                    }
            )
            .ToList();
    }

    static void Take(Player player, CSObtainSevenDailyReward request)
    {
        var state = player.Get<SignInState>();
        // The next gift shows as open right after a claim, so its time must be checked too.
        var day = Days(player).Find(candidate => candidate.status == SignInDay.Open && candidate.param <= player.World.Now);
        if (day == null)
        {
            player.Send(new SCObtainSevenDailyReward { result = false });
            return;
        }
        state.Taken++;
        // Counted from the claim, so a skipped day delays the later gifts and forfeits none.
        state.Next = Time.NextMidnight(player.World.Now);
        player.Send(
            new SCObtainSevenDailyReward { result = true, dropInfo = Rewards.RollAndGrant(player, day.droppId, RewardSource.Other) }
        );
        player.Send(new SCSevenDailyUpdate { mods = Days(player) });
    }
}
