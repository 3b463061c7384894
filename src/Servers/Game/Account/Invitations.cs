/*
 * Links an invited player to the one whose code they used, and pays both for it. Use stores the
 * introducer in the invited player's InvitationState; Tick later adds one to Friends in the
 * introducer's state, once the invited player has grown enough. Pay gives out the rewards of
 * either side on request. Tell sends the client the whole standing after each of these changes and
 * on entering.
 */
using System.Text.RegularExpressions;
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// Holds both roles of one player: Introducer, IsCounted and HasReward belong to the one who was
/// invited, Friends and Rewards to the one who invites.
/// </summary>
[ProtoContract]
[SavedAs("InvitationState")]
sealed class InvitationState
{
    /// <summary>Who has invited the player; 0 when nobody has.</summary>
    [ProtoMember(1)]
    public long Introducer { get; set; }

    /// <summary>The introducer has been told that this friend stays.</summary>
    [ProtoMember(2)]
    public bool IsCounted { get; set; }

    [ProtoMember(3)]
    public bool HasReward { get; set; }

    /// <summary>The friends whom the player has brought, and the rewards taken for them.</summary>
    [ProtoMember(4)]
    public int Friends { get; set; }

    [ProtoMember(5)]
    public int Rewards { get; set; }
}

/// <summary>Players bring their friends. Friends count once they have grown.</summary>
sealed class Invitations : Domain
{
    const int Given = 1;
    const int NotDue = 0;

    public Invitations() => On<CSGetInviteReward>(Pay);

    /// <summary>Notes who has invited the player. Answers 0, or the number of what is wrong.</summary>
    public static int Use(Player player, string code)
    {
        var state = player.Get<InvitationState>();
        // Friends get an invitation that ends in the code, and may paste all of it.
        var lastWord = Regex.Match(code, @"\w+", RegexOptions.RightToLeft).Value;
        // IdOf knows capitals only, hence ToUpperInvariant. A pasted "Join me: te7mwu" gives the
        // last word te7mwu, then TE7MWU, then id 1.
        var introducer = Profile.IdOf(lastWord.ToUpperInvariant());
        if (introducer == player.Id || !player.World.Exists(introducer))
            return InviteReward.WrongCode;
        if (state.Introducer != 0)
            return InviteReward.AlreadyInvited;
        // Pay asks for at least this same level, so a friend has to accept below it and reach it
        // afterwards to be paid.
        if (player.Human.level >= ConfConstants.Int("BE_INVITED_LEVEL_LIMIT"))
            return InviteReward.LevelTooHigh;
        state.Introducer = introducer;
        player.Send(new SCInvitePushMsg { ret = 0 });
        Tell(player);
        return 0;
    }

    public override void Enter(Player player) => Tell(player);

    public override void Tick(Player player)
    {
        var state = player.Get<InvitationState>();
        if (state.Introducer == 0 || state.IsCounted || player.Human.level < ConfConstants.Int("INVITE_REWARD_LEVEL_REQUEST"))
            return;
        // This flag is saved and makes later ticks return early, so each friend counts once.
        state.IsCounted = true;
        var introducer = player.World.Player(state.Introducer);
        introducer.Get<InvitationState>().Friends++;
        Tell(introducer);
    }

    static void Pay(Player player, CSGetInviteReward request)
    {
        var state = player.Get<InvitationState>();
        // Inviters take their rows in order: with two rewards taken, row 3 is looked up and falls
        // due at its inviteNum. Friends is a running total that paying does not lower. Without
        // such a row nothing is due.
        var row = ConfInviteReward.Get(request.rtype == InviteReward.ForBeingInvited ? InviteReward.InvitedRow : state.Rewards + 1);
        var isDue =
            row != null
            && request.rtype switch
            {
                InviteReward.ForInviting => state.Friends >= row.inviteNum,
                InviteReward.ForBeingInvited => state.Introducer != 0
                    && !state.HasReward
                    && player.Human.level >= ConfConstants.Int("BE_INVITED_LEVEL_LIMIT"),
                _ => false,
            };
        if (isDue && request.rtype == InviteReward.ForInviting)
            state.Rewards++;
        else if (isDue)
            state.HasReward = true;
        player.Send(
            new SCGetInviteReward
            {
                ret = isDue ? Given : NotDue,
                dropInfo = isDue ? Game.Rewards.RollAndGrant(player, row!.Dropindex, RewardSource.Other) : null,
            }
        );
        if (isDue)
            Tell(player);
    }

    static void Tell(Player player)
    {
        var state = player.Get<InvitationState>();
        player.Send(
            new SCInviteInfoMsg
            {
                introducer = state.Introducer,
                introducerName = state.Introducer == 0 ? "" : player.World.Player(state.Introducer).Human.name,
                introducerRewardIndex = state.HasReward ? 1 : 0,
                inviteNum = state.Friends,
                inviteRewardIndex = state.Rewards,
            }
        );
    }
}
