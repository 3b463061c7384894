/*
 * Runs the world map's levels: it begins their battles, settles the results, sweeps levels already
 * won and opens chapter boxes. The constructor ties three client requests to Start, Sweep and
 * OpenBox, and each of these answers a refused request too. Start hands a battle out with its
 * reward already in it, and Settle later grants that reward and calls Pass. What the player has
 * reached is kept in CampaignState. Its Passed list decides which levels are open, which drop a
 * battle gives and what may be swept, and within this class only Pass adds to it.
 */
using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>The levels of the world map.</summary>
sealed class Campaign : BattleMode
{
    /// <summary>The kind of level that is won against another player's team.</summary>
    public const int Outpost = (int)LevelType.Pvp;

    /// <summary>The difficulty of a level that is no hard twin.</summary>
    public const int Normal = (int)LevelMode.Nomal;

    /// <summary>
    /// Sweep tests this bound, and that the amount is above 0, before it multiplies by the energy.
    /// The product thus stays within 100 times the row's energy, and a negative amount can't add
    /// energy.
    /// </summary>
    const int MostSweeps = 100;

    public Campaign()
    {
        On<CSStageLevelBattleNew>((player, request) => Start(player, request.levelId, request.teamId));
        On<CSSweepStageLevel>(Sweep);
        On<CSObtainChapterBoxReward>(OpenBox);
    }

    public override int[] Types => [BattleType.STAGE_LEVEL];

    public override bool CanGoOnAfterResult => true;

    public override bool CanBreakOff(Player player, BattleState battle) => true;

    public override void Enter(Player player) => SendAll(player);

    public static void SendAll(Player player)
    {
        var campaign = player.Get<CampaignState>();
        player.Send(
            new SCStageLevelInfoInit
            {
                stageLevels = campaign.Passed.ConvertAll(level => new DStageLevel { levelId = level }),
                chapterBoxRewards = campaign.Boxes,
            }
        );
    }

    /// <summary>
    /// A win offers a refund of 0, and a loss without a revival offers the level's energy, or 0 if
    /// the level has no row. A loss after a revival makes no offer.
    /// </summary>
    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        // After a revival the energy may have been given back already.
        if (result.isWin || battle.Revivals == 0)
            Adverts.OfferRefund(player, result.isWin ? 0 : ConfLevelInfo.Get(battle.Level)?.energy ?? 0);
        if (!result.isWin)
            return;
        var loot = battle.Reward!;
        Rewards.GrantOrSend(player, loot, RewardSource.Campaign);
        // Must run before Pass, which puts the level into Passed. After it the test would fail for
        // a first win as well.
        if (!player.Get<CampaignState>().Passed.Contains(battle.Level))
            answer.watchVideoReward = Adverts.OfferExtraLoot(player, battle.Level, loot);

        // No other window tells what a main mission gives.
        answer.dropInfo = new();
        // Joined into a fresh DDropInfo, so that the mission's reward is shown with the loot but
        // not mixed into the battle's own reward, which has been granted above.
        answer.dropInfo.Join(loot);
        answer.dropInfo.Join(Pass(player, battle.Level));
    }

    /// <summary>
    /// A level without a row doesn't match the pattern and so counts as not hard.
    /// </summary>
    public static bool IsHard(int level) => ConfLevelInfo.Get(level) is { difficult: > Normal };

    /// <param name="withRewards">A main mission that ends with it gives its reward.</param>
    /// <returns>That reward.</returns>
    public static DDropInfo Pass(Player player, int level, bool withRewards = true)
    {
        var campaign = player.Get<CampaignState>();
        // Keeps Passed free of duplicates, and counts a hard level only the first time it is won.
        if (!campaign.Passed.Contains(level))
        {
            campaign.Passed.Add(level);
            if (IsHard(level))
                Progress.Count(player, Deed.HardLevelPassed);
        }
        // Counted for repeated wins too, unlike the hard level above. The level is in Passed by
        // now, so whatever the calls below read there includes it.
        Progress.Count(player, Deed.LevelPassed, level);
        var reward = Missions.FollowRoad(player, withRewards);
        HomeAreas.OnLevelPassed(player, level);
        return reward;
    }

    /// <summary>The level's monsters, wave by wave.</summary>
    public static DStageLevelBattle Describe(ConfLevelInfo row) =>
        new() { levelId = row.sn, roundInfo = Battles.WavesOf(row.battleData > 0 ? row.battleData : row.sn) };

    static void Start(Player player, int level, int team)
    {
        var row = ConfLevelInfo.Get(level);
        var line = Teams.Line(player, team);
        // The null test stands first because the later ones read the row. Energy is only compared
        // here; the amount goes to Battles.Begin with the battle.
        if (row is null or { type: Outpost } || !IsOpen(player, row) || player.Human.pveEnergy < row.energy || line.battleHero.Count == 0)
        {
            player.Send(new SCStageLevelBattle { result = false });
            return;
        }
        // A lost battle leaves the level out of Passed, so the next try is still a first one. A
        // first try takes firstDropID, or dropID where firstDropID is 0.
        var isFirst = !player.Get<CampaignState>().Passed.Contains(level);
        var battle = Battles.Begin(
            player,
            BattleType.STAGE_LEVEL,
            line,
            level,
            isFirst && row.firstDropID > 0 ? row.firstDropID : row.dropID,
            row.energy
        );
        Teams.NoteUse(player, last => last.lastStageBattleTeam = team);
        var info = Describe(row);
        var reward = battle.Reward!;
        // Comes before the amounts are read below, so that the client is told the reward as it
        // stands after the boost.
        player.Get<BoostState>().Raise(reward, row.isFormal, player.World.Now);
        info.itemAmount = reward.Count(BonusType.Item);
        info.heroAmount = reward.Count(BonusType.Hero);
        info.troopAmount = reward.Count(BonusType.Troop);
        info.foodReward = reward.food;
        info.ironReward = reward.iron;
        info.recruitReward = reward.farmer;
        info.diamondReward = reward.diamond;
        info.expReward = reward.exp;
        player.Send(
            new SCStageLevelBattle
            {
                result = true,
                battleToken = battle.Token,
                teamId = team,
                seed = Battles.NewSeed(),
                serverSeed = Battles.NewSeed(),
                isFirst = isFirst,
                battleTeam = line,
                hasFamily = true,
                info = info,
            }
        );
    }

    /// <summary>Whether everything that the level and its chapter wait for is won, and the chapter's date has come.</summary>
    public static bool IsOpen(Player player, ConfLevelInfo row)
    {
        // A level whose chapter has no row has no date to wait for, and the chapter adds no
        // condition of its own.
        var chapter = ConfChapterList.Get(row.chapter);
        var isDue =
            player.World.IgnoresDates
            || string.IsNullOrEmpty(chapter?.chapterOpen)
            || DateTimeOffset
                .Parse(chapter.chapterOpen, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal)
                .ToUnixTimeMilliseconds() <= player.World.Now;
        // Numbers of 0 or less stand for no condition. With unlock [0, 12] and a chapter that
        // waits for 7, levels 12 and 7 must both be passed.
        return isDue
            && row.unlock.Append(chapter?.unlock ?? 0).All(level => level <= 0 || player.Get<CampaignState>().Passed.Contains(level));
    }

    static void Sweep(Player player, CSSweepStageLevel request)
    {
        var row = ConfLevelInfo.Get(request.levelId);
        // The order matters: Pay is the last test, so tickets are asked for only when all else
        // holds. Five sweeps of a level that costs 6 energy need 30 energy and 5 tickets.
        var isAllowed =
            row is { type: not Outpost }
            && request.amount is > 0 and <= MostSweeps
            && player.Get<CampaignState>().Passed.Contains(request.levelId)
            && player.Human.pveEnergy >= row.energy * request.amount
            && new Bill().AddItem(ItemKey.LootTicket, request.amount).Pay(player);
        var reward = new DDropInfo();
        if (isAllowed)
        {
            Battles.DropUnpaid(player);
            player.Human.pveEnergy -= row!.energy * request.amount;
            // Each sweep is a roll of its own, from dropID since the level has been won before.
            // The boost is then applied once to the joined total.
            for (var i = 0; i < request.amount; i++)
                reward.Join(Rewards.Roll(row.dropID));
            player.Get<BoostState>().Raise(reward, row.isFormal, player.World.Now);
            Rewards.Grant(player, reward, RewardSource.Campaign);
            // Counts all the sweeps as won battles in one call. Pass isn't called, so they don't
            // count as Deed.LevelPassed.
            Progress.Count(player, Deed.BattleWon, BattleType.STAGE_LEVEL, request.amount);
        }
        player.Send(
            new SCSweepStageLevel
            {
                result = isAllowed,
                levelId = request.levelId,
                dropInfo = reward,
            }
        );
    }

    static void OpenBox(Player player, CSObtainChapterBoxReward request)
    {
        var campaign = player.Get<CampaignState>();
        // A box needs a chapter with a drop, the level that unlocks it in Passed, and no earlier
        // opening.
        var isAllowed =
            ConfChapterList.Get(request.chapterId) is { chapterBoxDropID: > 0 } row
            && campaign.Passed.Contains(row.chapterBoxUnlock)
            && !campaign.Boxes.Contains(request.chapterId);
        if (isAllowed)
            campaign.Boxes.Add(request.chapterId);
        // The reward is rolled and granted while this answer is being built, so before it is sent,
        // and after the chapter has been noted in Boxes.
        player.Send(
            new SCObtainChapterBoxReward
            {
                result = isAllowed,
                chapterId = request.chapterId,
                dropInfo = isAllowed
                    ? Rewards.RollAndGrant(player, ConfChapterList.Get(request.chapterId)!.chapterBoxDropID, RewardSource.Campaign)
                    : null,
            }
        );
    }
}
