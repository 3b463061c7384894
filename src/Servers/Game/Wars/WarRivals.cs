namespace Kettlehelm.Servers.Game;

/// <summary>The enemy of an alliance for which there is no other: wardens as strong as its fighters, who attack by a timetable.</summary>
static class WarRivals
{
    /// <summary>The client takes an id below 1 for nobody, so theirs lie above those of all players and alliances.</summary>
    const long FirstWarden = 1L << 50;

    const int FewestWardens = 3;

    /// <summary>For each fighter whom they face. Who uses all of his own attacks has the better of them.</summary>
    const int Raids = 3;

    // what a raid takes from each defender, in percent of his full health
    const int LightestBlow = 20;
    const int HardestBlow = 100;

    const int BannerCloth = 1;
    const int BannerSign = 2;

    public static WarSide MakeUp(World world, WarSide against)
    {
        var side = new WarSide();
        for (var i = 0; i < Math.Max(FewestWardens, against.Fighters.Count); i++)
        {
            var warden = Opponents.MakeUp(world.Player(against.Fighters[i % against.Fighters.Count].Id));
            var fighter = new WarFighter
            {
                Member = new DLeagueMember
                {
                    humanId = FirstWarden + i,
                    name = warden.name,
                    imageId = warden.imageId,
                    medal = warden.medal,
                    level = warden.level,
                    rank = i == 0 ? AllianceRecord.Leader : AllianceRecord.Plain,
                    joinTime = world.Now,
                },
            };
            fighter.Post(warden.heros);
            side.Fighters.Add(fighter);
        }
        var leader = side.Fighters[0].Member.name;
        side.Info = new DLeagueInfo
        {
            leagueId = WarSide.MadeUp,
            name = $"{leader} Watch",
            description = "",
            banner = DrawBanner(BannerSign),
            bannerBackgroud = DrawBanner(BannerCloth),
            needRequest = true,
            language = against.Info.language,
            memberAmount = side.Fighters.Count,
            leaderName = leader,
            totalMedals = side.Fighters.Sum(fighter => (long)fighter.Member.medal),
            warOpen = true,
        };
        return side;
    }

    /// <summary>Makes the raids whose time has come. They are spread evenly over the battle.</summary>
    public static void Raid(World world, War war, long now)
    {
        if (war.Sides.Find(side => side.Id == WarSide.MadeUp) is not { } wardens)
            return;
        var victims = war.Against(wardens).Fighters;
        var start = Math.Max(war.Declared, war.Round.Battle);
        var count = Raids * victims.Count;
        for (var done = wardens.Fighters.Sum(warden => warden.Attacks); done < count; done++)
        {
            var time = start + (war.Round.Over - start) * (done + 1) / (count + 1);
            if (time > now)
                return;
            WarCourse.EndWaits(world, war, time);
            var warden = wardens.Fighters[done % wardens.Fighters.Count];
            warden.Attacks++;
            WarNews.Tell(world, war, warden);
            if (Dice.Pick(victims, victim => victim.Status == WarStatus.Free ? 1 : 0) is not { } target)
                continue;
            WarNews.Send(world, war, new SCAttackTargetMovie { attackerId = warden.Id, defenderId = target.Id });
            WarCourse.Strike(
                world,
                war,
                warden.Id,
                target,
                hero => hero.hp - HeroHealth.Of(hero) * Dice.Between(LightestBlow, HardestBlow) / 100,
                time
            );
        }
    }

    static int DrawBanner(int part) => Dice.Pick(ConfAllianceFlag.array, row => row.type == part && row.value == 0 ? 1 : 0)?.sn ?? 0;
}
