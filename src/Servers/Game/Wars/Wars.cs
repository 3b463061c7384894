namespace Kettlehelm.Servers.Game;

/// <summary>Wars between alliances: who takes part, and taking what they have brought.</summary>
sealed class Wars : Domain
{
    readonly AllianceWatch watch = new();

    public Wars()
    {
        On<CSSetJoinWar>(
            (player, request) =>
            {
                // The choice holds for the wars to come; one that was due before it is declared first.
                if (Alliances.Of(player) is { } alliance)
                    Of(alliance);
                var warrior = player.Get<WarriorState>();
                warrior.StaysHome = !request.joinWar;
                warrior.IsReminded &= warrior.StaysHome;
                player.Send(new SCSetJoinWar { result = true });
                player.Send(new SCLeagueWarUpdate { joinWar = request.joinWar });
            }
        );
        On<CSObtainCountReward>((player, _) => player.Send(new SCObtainCountReward { result = WarSpoils.TakeReward(player) }));
        On<CSObtainChestReward>(
            (player, _) =>
            {
                player.Send(WarSpoils.OpenChest(player));
                if (Alliances.Of(player) is { } alliance)
                    WarNews.ShowChest(player, alliance);
            }
        );
    }

    public override void Enter(Player player)
    {
        if (Alliances.Of(player) is not { } alliance)
            return;
        WarNews.Show(player, alliance, Of(alliance));
        if (player.Get<WarriorState>().Result is { } result)
            player.Send(result);
    }

    public override void Tick(Player player)
    {
        if (watch.Due(player) is { } alliance && Of(alliance) is { } war)
            FollowNames(alliance, war);
    }

    /// <summary>
    /// The alliance's war of this round as it is now, or null. An alliance without one gets it as soon as it can fight,
    /// even in the middle of the battle: the servers may have been off when the round began.
    /// </summary>
    public static War? Of(Alliance alliance)
    {
        var world = alliance.World;
        var book = alliance.Get<WarState>();
        var now = world.Now;
        var round = WarRound.At(now);
        var war = book.LastWar(world);
        WarCourse.CatchUp(world, war, now);
        if (book.Round != round.Number)
        {
            war = now >= round.Preparation && now < round.LastDeclaration ? WarPairing.Declare(alliance, now) : null;
            WarCourse.CatchUp(world, war, now);
        }
        if (now >= book.ShownUntil)
        {
            book.ShownUntil = new[] { round.NextChange(now), WarPairing.GathersUntil(alliance) }.Where(time => time > now).Min();
            foreach (var member in alliance.Listeners)
                WarNews.Show(member, alliance, war);
        }
        return war;
    }

    /// <summary>The war shows the alliance and its players as they are now, not as they went to it.</summary>
    static void FollowNames(Alliance alliance, War war)
    {
        var side = war.Side(alliance.Id);
        var info = alliance.Record.Describe(alliance.Id);
        if ((info.name, info.banner, info.bannerBackgroud) != (side.Info.name, side.Info.banner, side.Info.bannerBackgroud))
            WarNews.ShowAnew(alliance.World, war);
        side.Info = info;
        foreach (var fighter in side.Fighters.Where(fighter => !Population.Has(fighter.Id) && alliance.Update(fighter.Member)))
            WarNews.Tell(alliance.World, war, fighter);
    }

    /// <summary>Until the battle begins, a fighter's place shows the defenders chosen last.</summary>
    public static void ShowDefence(Player player)
    {
        if (
            Alliances.Of(player) is not { } alliance
            || Of(alliance) is not { Stage: AllianceWarStage.BattleBefore } war
            || war.Side(alliance.Id).Find(player.Id) is not { } fighter
        )
            return;
        fighter.Post(WarPairing.DefendersOf(player));
        WarNews.Tell(player.World, war, fighter);
    }

    /// <summary>Who leaves before the battle is off the map, unless they are the last; later their defenders stay without them.</summary>
    public static void Leave(Player player, Alliance alliance)
    {
        var war = Of(alliance);
        WarSpoils.TakeReward(player);
        alliance.Get<WarState>().Shares.Remove(player.Id);
        if (war?.Side(alliance.Id) is not { } side || side.Find(player.Id) is not { } fighter)
            return;
        fighter.HasLeft = true;
        if (war.Stage == AllianceWarStage.BattleBefore && side.Fighters.Count > 1)
        {
            side.Fighters.Remove(fighter);
            alliance.Send(new SCDeleteWarGrid { humanId = { player.Id } });
        }
        else
            WarNews.Tell(player.World, war, fighter);
    }
}
