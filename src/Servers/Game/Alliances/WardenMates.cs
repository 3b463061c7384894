using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What wardens do in alliances: they answer letters, greet, talk and promote, and they join those that players found.</summary>
sealed class WardenMates : Domain
{
    const long TimeToAnswer = 30 * Time.Second;
    const long TimeToGreet = 8 * Time.Second;

    /// <summary>
    /// So many come within minutes of a founding, wanted or not, and then one in some hours. The other places stay for players.
    /// </summary>
    const int FirstRecruits = 5;
    const int MostRecruits = 20;
    const int MostOpenLetters = 3;

    /// <summary>A recruit is one of so many loners who are nearest to the leader's level.</summary>
    const int Candidates = 6;

    /// <summary>After how long a member has earned which rank.</summary>
    static readonly (long Service, int Rank)[] Career = [(3 * Time.Day, AllianceState.Deputy), (Time.Day, AllianceState.Elder)];

    readonly AllianceWatch watch = new();

    /// <summary>Somebody has just joined, whom the wardens will greet unless it is one of their own.</summary>
    public static void Expect(Player newcomer)
    {
        var membership = newcomer.Get<MembershipState>();
        membership.GreetingAt = newcomer.Warden == null ? newcomer.World.Now + TimeToGreet : 0;
        membership.EarnedRank = 0;
    }

    public static void TurnAway(Alliance alliance, long player)
    {
        if (Population.Has(player))
            alliance.Record.Unwanted.Add(player);
    }

    public override void Enter(Player player)
    {
        FindOldLetters(player);
        AnswerLetters(player);
        // Who has come meanwhile goes to the war that is declared now.
        if (Alliances.Of(player) is { IsLedByWarden: false } alliance)
            Recruit(alliance, player);
    }

    public override void Tick(Player player)
    {
        AnswerLetters(player);
        Greet(player);
        if (watch.Due(player) is not { } alliance)
            return;
        if (alliance.IsLedByWarden)
            Promote(alliance);
        else
            Recruit(alliance, player);
        Talk(alliance, player);
    }

    /// <summary>The first alliance that has room takes the player; the others drop the letter. Players answer letters themselves.</summary>
    static void AnswerLetters(Player player)
    {
        var applications = player.Get<MembershipState>().Applications;
        foreach (var id in applications.ToList())
        {
            if (player.World.Alliance(id) is not { } alliance || alliance.LetterOf(player.Id) is not { } letter)
            {
                applications.Remove(id);
                continue;
            }
            if (!alliance.IsLedByWarden || player.World.Now < letter.requestTime + TimeToAnswer)
                continue;
            if (Alliances.Of(player) == null && alliance.Record.Members.Count < AllianceRules.MostMembers)
                Alliances.Admit(player, alliance);
            else
                AllianceOffice.Forget(alliance, player.Id);
        }
    }

    /// <summary>Those to players weren't noted once, and the lead may have gone to a warden since.</summary>
    static void FindOldLetters(Player player)
    {
        var applications = player.Get<MembershipState>().Applications;
        var others = player.World.Database.Read("SELECT id FROM alliance", static row => row.GetInt64(0)).Except(applications);
        applications.AddRange(others.Where(id => player.World.Alliance(id)?.LetterOf(player.Id) != null).ToList());
    }

    static void Greet(Player player)
    {
        var membership = player.Get<MembershipState>();
        if (membership.GreetingAt == 0 || membership.GreetingAt > player.World.Now)
            return;
        membership.GreetingAt = 0;
        if (Alliances.Of(player) is { } alliance)
            Say(alliance, WardenLines.Greeting(player));
    }

    static void Talk(Alliance alliance, Player listener)
    {
        if (WardenLines.RemarkDue(alliance.Get<WardenMateState>(), listener, first: alliance.Id) is { } remark)
            Say(alliance, remark);
    }

    /// <summary>By one who is on line, if any is.</summary>
    static void Say(Alliance alliance, string text)
    {
        var world = alliance.World;
        if (alliance.Wardens.Shuffled().MaxBy(member => Presence.IsOnline(world, member.humanId)) is { } speaker)
            AllianceChat.Say(alliance, world.Player(speaker.humanId), text);
    }

    /// <summary>Each rank is given once, so that they don't undo what an officer has decided.</summary>
    static void Promote(Alliance alliance)
    {
        var giver = alliance.Wardens.MinBy(member => member.rank);
        foreach (var player in alliance.Players)
        {
            var member = alliance.Member(player.Id)!;
            var membership = player.Get<MembershipState>();
            var rank = Array.Find(Career, step => alliance.World.Now - member.joinTime >= step.Service && step.Rank > giver?.rank).Rank;
            if (rank == 0 || rank == membership.EarnedRank || rank >= member.rank || !alliance.HasPlaceFor(rank))
                continue;
            membership.EarnedRank = rank;
            AllianceOffice.SetRank(alliance, member, rank);
        }
    }

    static void Recruit(Alliance alliance, Player reader)
    {
        var plans = alliance.Get<WardenMateState>();
        var record = alliance.Record;
        var now = alliance.World.Now;
        if (plans.NextRecruit == 0)
            plans.NextRecruit = now + Time.Minute;
        while (plans.NextRecruit <= now)
        {
            // Those from before an alliance was opened keep nobody out.
            var letters = record.Settings.needRequest ? record.Letters.Count : 0;
            var hasRoom = record.Members.Count + letters < MostRecruits && letters < MostOpenLetters;
            if (!hasRoom || FindLoner(alliance) is not { } recruit)
            {
                plans.NextRecruit = now + Pause();
                return;
            }
            if (record.Settings.needRequest)
                Alliances.Write(recruit, alliance, WardenLines.Letter(reader, recruit.Id));
            else
                Alliances.Admit(recruit, alliance);
            plans.NextRecruit += Pause();
        }

        long Pause() =>
            alliance.Wardens.Count + record.Letters.Count + record.Unwanted.Count < FirstRecruits
                ? Dice.Between(30, 90) * Time.Second
                : Dice.Between(4, 8) * Time.Hour;
    }

    static Player? FindLoner(Alliance alliance)
    {
        var level = alliance.Record.Members.MinBy(member => member.rank)!.level;
        // The first ones can go to war, so that no founder goes alone.
        var needed =
            alliance.Wardens.Count < FirstRecruits
                ? ConfConstants.Int("ALLIANCE_WAR_NEED_HUMAN_LEVEL")
                : ConfGameFunction.Get("alliance")?.needLevel ?? 0;
        return Population
            .All.Where(warden => warden.Level >= needed)
            .Where(warden => Presence.IsActive(warden.Id) && !alliance.Record.Unwanted.Contains(warden.Id))
            .OrderBy(warden => Math.Abs(warden.Level - level))
            .Select(warden => alliance.World.Player(warden.Id))
            .Where(warden => Alliances.WhyNot(warden, alliance) == 0)
            .Take(Candidates)
            .Shuffled()
            .FirstOrDefault();
    }

    [ProtoContract]
    [SavedAs("Plans")]
    sealed class WardenMateState : ISmallTalk
    {
        [ProtoMember(1)]
        public long NextRecruit { get; set; }

        [ProtoMember(2)]
        public long NextLine { get; set; }

        [ProtoMember(3)]
        public int Lines { get; set; }
    }
}
