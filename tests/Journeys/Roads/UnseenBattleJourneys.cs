/*
 * Fights battles through requests to the servers and the game's rules, without showing them, and
 * checks what the servers book. Open sends a request and begins the battle that is granted,
 * PlayUntil plays it with AutoPlayer up to a given point, and Fight does both, leaves the battle
 * and returns the servers' answer. Journeys that interrupt a battle call Open and PlayUntil
 * themselves, so as to stop in the middle. Teams must be saved through Strongest before a request
 * names them, and events that aren't running are reached by letting days pass.
 */
extern alias servers;

using msg;
using Orvex.Engine;
using Orvex.Net;
using Alliances = servers::Kettlehelm.Servers.Game.Alliances;
using BattleState = servers::Kettlehelm.Servers.Game.BattleState;
using WarRound = servers::Kettlehelm.Servers.Game.WarRound;
using Wars = servers::Kettlehelm.Servers.Game.Wars;

namespace Kettlehelm.Journeys;

/// <summary>Battles between the game's rules and the servers, without the screen: every kind, and results that go astray.</summary>
public sealed class UnseenBattleJourneys : Journey
{
    /// <summary>A veteran cannot yet afford their five strongest heroes in one team.</summary>
    const int LevelForFiveOfTheBest = 45;

    const int LongestWaitDays = 60;
    const int ArtifactFurnace = 12;

    /// <summary>
    /// The fixed seed gives the same sequence of choices on every run, so that a failure can be
    /// repeated.
    /// </summary>
    readonly Random chance = new(1);

    static BattleManager Battle => BattleManager.Instance;

    static int FirstLevel => WorldMapModel.Instance.CurLevelId;

    [Journey]
    public void Levels_of_the_campaign_the_events_the_race_and_the_tower_are_won_and_rewarded()
    {
        Start(Gm.Veteran, Gm.Level(LevelForFiveOfTheBest));
        var quests = QuestMapModel.Instance;
        // The first level that is no plot battle and costs energy.
        var level = ConfLevelInfo.array.Find(static row => row.plotBattle == 0 && row.energy > 0)!;
        // Strongest also saves team 1, on which the requests for the beginners' and the event's
        // levels below rely.
        Assert.NotNull(Win(new CSStageLevelBattleNew { levelId = level.sn, teamId = Strongest(1) }).dropInfo);

        var beginners = quests.GetQuestInfo(quests.NewbieQuestId)!;
        WinIn(beginners, row => new CSBeginnerQuestBattle { sn = row.sn, teamId = 1 });
        var levels = Await(static quest => quest is { MainType: QuestMainType.ActiveLevel, SubType: < EventRarity.Rare });
        WinIn(levels, row => new CSStageLevelActivityBattle
        {
            activitySN = levels.Id,
            levelSN = row.sn,
            difficultType = 1,
            teamId = 1,
        });
        var race = Await(static quest => quest.MainType == QuestMainType.MonthRace);
        Assert.True(WinIn(race, row => new CSMonthBattle { activitySN = race.Id, levelSN = row.sn }).healthBonus > 0);
        var tower = Await(static quest => quest.MainType == QuestMainType.BabylonTower);
        Assert.True(WinIn(tower, row => new CSBabelBattleStart { activitySN = tower.Id, floor = row.sn }).healthBonus > 0);
    }

    [Journey]
    public void Duels_for_medals_and_mines_are_settled()
    {
        Start(Gm.Veteran, Gm.Level(LevelForFiveOfTheBest), Gm.Building(ArtifactFurnace, 1));
        Send(new CSPvpMatch { pvpBattleType = (int)PvpBattleType.Raids });
        var duel = Fight(new CSPvpBattleNew { teamId = Strongest(1), pvpBattleType = (int)PvpBattleType.Raids });
        // Medals must rise exactly when the duel is won; a defeat may bring none.
        Assert.Equal(duel.win, duel.medalChange > 0);

        // Only a mine held by an NPC and not locked will do. First throws if the first page shows
        // none.
        var mine = Ask<SCMineInfos>(new CSMineInfos { level = 1, page = 1 })
            .pages[0]
            .mines.First(static mine => mine is { isNpc: true, isLock: false });
        var attack = new CSMineBattle
        {
            teamId = Strongest(301),
            pvpBattleType = (int)MineBattleType.Mine,
            battleParam = mine.mineId,
            targetId = mine.targetId,
        };
        Assert.Equal(BattleType.MINE_BATTLE, Fight(attack).battleType);
    }

    [Journey]
    public void A_titan_and_the_defenders_of_a_war_keep_their_wounds()
    {
        Start(Gm.Veteran, Gm.Level(LevelForFiveOfTheBest));
        Send(new CSCreateLeague { name = "Ada's Own", needRequest = true });
        var hunt = Fight(new CSLeagueBossBattleNew { teamId = Strongest(1) });
        Assert.True(hunt.damge > 0);
        // The damage that the client reckoned must be the damage that the servers booked.
        Assert.Equal(BattleServerModel.Instance.dBattleResult!.bossDamage, hunt.damge);

        Fight(AttackInWar());
    }

    [Journey(EndedBy = Interruption.Sleep | Interruption.Midnight)]
    public void Wounds_count_although_the_game_dies_in_the_middle_of_an_attack()
    {
        Start(Gm.Veteran, Gm.Level(LevelForFiveOfTheBest));
        Send(new CSCreateLeague { name = "Ada's Own", needRequest = true });
        CrashAfterTwoRounds(new CSLeagueBossBattleNew { teamId = Strongest(1, mostStars: 1) });
        // The client never came to the end of this fight, so the damage can only come from what
        // the servers were told before the game died.
        Assert.True(Booked(static player => player.Get<BattleState>().Answer!.damge) > 0);

        var attack = AttackInWar();
        var health = HealthOf(attack.targetId);
        CrashAfterTwoRounds(attack);
        // The warrior must be wounded but not beaten: from 500 points, anything from 1 to 499
        // passes.
        Assert.InRange(HealthOf(attack.targetId), 1, health - 1);
    }

    [Journey]
    public void A_victory_is_paid_once_although_the_game_dies_with_the_last_blow()
    {
        Start(Gm.Level(12));
        TolerateUnseenHud();
        // Remembered here, because CurLevelId may move on once the level is passed.
        var level = FirstLevel;
        Open(new CSStageLevelBattleNew { levelId = level, teamId = 1 });
        PlayUntil(static () => Battle.isBattleEndQuickly());
        // Both are read before the restart, while the reward is still outstanding; afterwards the
        // sum of the two is what the player must have.
        var (before, reward) = (Booked(static player => player.Human.exp), Booked(static player => player.Get<BattleState>().Reward!.exp));

        Restart();
        Assert.True(WorldMapModel.Instance.IsPassLevel(level));
        // The first restart brings the victory home. The second gives the game a chance to bring
        // it again, which the sum below would show.
        Restart();

        Assert.Equal(before + reward, Booked(static player => player.Human.exp));
    }

    [Journey(EndedBy = Interruption.Login)]
    public void A_result_that_finds_no_line_is_brought_after_the_next_login()
    {
        Start(Gm.Level(12));
        TolerateUnseenHud();
        var level = FirstLevel;
        Open(new CSStageLevelBattleNew { levelId = level, teamId = 1 });
        // Only now, as the battle must first be granted by the servers.
        LoseLine();
        PlayUntil(static () => Battle.IsBattleEnd);
        Wait(10);
        Assert.True(Battle.IsInBattle, "The game doesn't wait for the line.");

        // The game still holds on to the battle after ten seconds without a line, and must let go
        // of it within forty more.
        WaitUntil(static () => !Battle.IsInBattle, "the game gives up", seconds: 40);
        RegainLine();
        Restart();

        Assert.True(WorldMapModel.Instance.IsPassLevel(level));
    }

    [Journey(EndedBy = Interruption.Any)]
    public void A_session_that_ends_while_a_result_shows_is_told_at_once()
    {
        Start(Gm.Level(12));
        var level = FirstLevel;
        FightLevel(level);
        PlayToTheEnd();
        LoseLine();
        // Long enough for the session to end while the line is down, so that the client learns of
        // it only when the line is back.
        LetPass(minutes: 20);
        RegainLine();
        See("Connection lost", seconds: 20);
        Tap("OK");
        WaitUntil(static () => ScreenManager.IsOpen(ScreenType.HOME_SCREEN), "the player is back in the game", 60);
        GoHome();
        Assert.True(WorldMapModel.Instance.IsPassLevel(level));
    }

    /// <summary>
    /// Strongest first by FightNum; gives fewer than count if not enough heroes stay within
    /// mostStars.
    /// </summary>
    static IEnumerable<HeroData> StrongHeroes(int count, int mostStars = int.MaxValue) =>
        HeroModel
            .Instance.GetAllValues()
            .Where(hero => hero.ConfHero.star <= mostStars)
            .OrderByDescending(static hero => hero.FightNum)
            .Take(count);

    /// <summary>
    /// Saves the team and returns its number, so that it can stand inside a request: the team is
    /// then saved before the request is sent. Positions count from 1.
    /// </summary>
    int Strongest(int teamId, int mostStars = int.MaxValue)
    {
        var slots = StrongHeroes(5, mostStars).Select(static (hero, slot) => new DTeamItem { heroId = hero.ID, positionId = slot + 1 });
        Send(new CSSaveTeam { teams = [new() { teamType = teamId, items = [.. slots] }] });
        return teamId;
    }

    /// <summary>Waits for the next war's battle.</summary>
    CSLeagueWarBattle AttackInWar()
    {
        SCLeagueWarInit? war = null;
        // Registered before the time passes, or the message that comes when the battle begins
        // would be missed.
        MsgHandler.Reg(MsgDef.SCLeagueWarInit, message => war = (SCLeagueWarInit)message);
        var round = WarRound.At(Now.ToUnixTimeMilliseconds());
        // First to the end of the running round, then to the battle of the round that starts
        // there, so the attack falls into a fresh war even if this round's battle has already
        // begun.
        PassTo(round.End);
        PassTo(WarRound.At(round.End).Battle);
        var heroes = StrongHeroes(5).Select(static (hero, slot) => new DWarBattleHero { id = hero.ID, position = slot + 1 });
        return new() { targetId = war!.warInfos[1].grids[0].humanId, heros = [.. heroes] };
    }

    /// <summary>
    /// The points of all the warrior's heroes together, as the servers have them.
    /// </summary>
    int HealthOf(long warrior) =>
        Booked(player =>
            Wars.Of(Alliances.Of(player)!)!.Fighters.First(fighter => fighter.Id == warrior).Heroes.Sum(static hero => hero.hp)
        );

    void CrashAfterTwoRounds(msg_base request)
    {
        Open(request);
        // Stops after the second round, when the player could move again, so that the game dies
        // between two moves.
        PlayUntil(static () => Battle.battleInfo!.endRoundNum == 2 && Battle.canOperate());
        Restart();
    }

    /// <summary>
    /// The division drops the rest of a second, and the added one makes up for it: 1500
    /// milliseconds become 1 + 1 = 2 seconds, so the clock never stops short of the time.
    /// </summary>
    void PassTo(long time) => LetPass(seconds: (int)((time - Now.ToUnixTimeMilliseconds()) / 1000) + 1);

    QuestInfo Await(Predicate<QuestInfo> isWanted)
    {
        // Looks at the present day first and then lets one day pass after each vain look, up to 60
        // looks. An event counts from its start up to, but not including, its end.
        for (var day = 0; day < LongestWaitDays; day++, LetPass(days: 1))
        {
            var now = Now.ToUnixTimeMilliseconds();
            if (
                QuestMapModel.Instance.GetQuestInfos().Find(quest => isWanted(quest) && quest.StartTime <= now && now < quest.EndTime) is
                { } found
            )
                return found;
        }
        throw new JourneyFault("No such event comes.");
    }

    T Ask<T>(msg_base request)
        where T : msg_base, new()
    {
        T? answer = null;
        // The empty T is made only to learn its message number. The handler must stand before the
        // request is sent, and the answer must have come by the time Send returns.
        MsgHandler.Reg(new T()._msgid(), message => answer = (T)message);
        Send(request);
        return answer ?? throw new JourneyFault($"No {typeof(T).Name} has come.");
    }

    void Open(msg_base request)
    {
        // Compared as an object and not by its contents, since two battles of the same kind could
        // look alike.
        var last = BattleServerModel.Instance.Start;
        Send(request);
        WaitUntil(() => !ReferenceEquals(last, BattleServerModel.Instance.Start), "the battle is granted");
        Step("begin it", static () => EngineLoop.Post(static () => Battle.OpenByHand()));
    }

    void PlayUntil(Func<bool> isSo)
    {
        // Without a screen for it, the game wouldn't know after an interruption that the player fights.
        WhileItRuns(() => Step("play", () => EngineLoop.Post(Play)));
        Assert.True(isSo(), "The battle stands still.");

        void Play()
        {
            // The clock is advanced only when AutoPlayer had no move to make. The loop ends when
            // the goal is reached or when neither can do anything more, and the check above tells
            // the two apart.
            while (!isSo() && (AutoPlayer.Play(chance) || Battle.Scheduler.AdvanceToNext())) { }
        }
    }

    SCBattleResult Fight(msg_base request)
    {
        Open(request);
        // The end alone isn't enough: steps still waiting in the scheduler must run before the
        // battle is left.
        PlayUntil(static () => Battle.isBattleFinish() && Battle.Scheduler.IsIdle);
        WhileItRuns(() => Step("leave it", Battle.OnDestroy));
        var answer = Booked(static player => player.Get<BattleState>().Answer)
            ?? throw new JourneyFault("The servers have taken no result.");
        // The client and the servers must agree on who won.
        Assert.Equal(BattleServerModel.Instance.IsWin(), answer.win);
        return answer;
    }

    SCBattleResult Win(msg_base request)
    {
        var answer = Fight(request);
        Assert.True(answer.win);
        return answer;
    }

    SCBattleResult WinIn(QuestInfo quest, Func<ConfActiveInfo, msg_base> request)
    {
        // The first level whose main type and subtype both fit the event.
        var level = ConfActiveInfo.array.First(row => row.activeMainType == (int)quest.MainType && row.activeType == quest.SubType);
        // Levels with a team number of their own get a team here; the others fight with a team
        // saved earlier.
        if (level.teamId > 0)
        {
            // The first entry of par1 limits the stars, but only for events without a list of
            // levels. With a limit of 3, one hero of exactly 3 stars is granted for each relation,
            // at the highest level and rank. Without a limit the value is int.MaxValue, which no
            // hero's stars equal, so none is granted and Strongest chooses among all.
            var stars = !quest.HasLevelList && ConfSpecialAttack.Get(level.specialAttackId)?.par1 is [var most, ..] ? most : int.MaxValue;
            foreach (var hero in ConfHero.array.Where(row => row.star == stars && !row.IsExpCard).DistinctBy(static row => row.relation))
                Command(Gm.Hero(hero.sn, level: int.MaxValue, rank: int.MaxValue));

            Strongest(level.teamId, stars);
        }
        Command(Gm.FullEnergy);
        QuestMapModel.Instance.SetCurQuestInfo(quest);
        var answer = Win(request(level));
        // The servers' answer may be there before the client's own list of levels has caught up.
        WaitUntil(() => QuestMapModel.Instance.GetQuestInfo(quest.Id)!.IsPassLevel(level.sn), "the level counts as passed");
        return answer;
    }
}
