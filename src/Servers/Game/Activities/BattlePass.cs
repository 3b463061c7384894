/*
 * Runs the battle pass for a player: it answers the client's requests, sells the paid pass and
 * counts quest progress. The class keeps no state of its own. It fetches the player's book through
 * PassState.Of, which first brings it up to today and may begin a new round or swap the daily
 * quests. Changes to experience or to the pass go through Show, which compares the quest keys
 * before and after and sends the new state; Count sends a short message for the one quest instead.
 */
using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// The battle pass: quests give experience, experience gives levels, and a level gives a reward, or two with the pass that is
/// sold. The window reads its model when an answer comes, so the new state always goes before it.
/// </summary>
sealed class BattlePass : Seller
{
    const int Done = 0;
    const int Refused = 1;

    public BattlePass()
    {
        // TakeQuest runs while the answer is being built, so the update that Show sends from
        // inside it reaches the client before the answer does. The two handlers below rely on the
        // same order.
        On<CSActivityBattlepassGainQuestReward>(
            (player, request) =>
                player.Send(new SCActivityBattlepassGainQuestReward { ret = TakeQuest(player, request.questSn) ? Done : Refused })
        );
        On<CSActivityBattlepassGainStoreExp>(
            (player, _) => player.Send(new SCActivityBattlepassGainStoreExp { ret = TakeStore(player) ? Done : Refused })
        );
        On<CSActivityBattlepassBuyLevelExp>(
            (player, _) => player.Send(new SCActivityBattlepassBuyLevelExp { ret = BuyLevel(player) ? Done : Refused })
        );
        On<CSActivityBattlepassGainLevelReward>(TakeLevel);
    }

    public override void Enter(Player player)
    {
        // Without a template, describing the road would divide by a table count of zero.
        if (!PassRoad.Exists)
            return;
        var book = PassState.Of(player);
        var now = player.World.Now;
        var round = PassState.Rounds.At(now);
        player.Send(
            new SCActivityBattlepassInit
            {
                sn = PassState.Rounds.KeyAt(now),
                startTime = round.Start,
                endTime = PassState.EndAt(now),
                battlepass = book.Pass,
                battlepassConf = book.DescribeRoad(player),
            }
        );

        // As a change, because an added offer would pop up at every login.
        if (
            PassState.IsRunning(player)
            && !book.IsBought
            && ConfSell.array.Find(offer => offer.type == (int)GiftType.BattlePassGift) is { } offer
        )
            player.Send(
                new SCGiftUpdate
                {
                    mods =
                    {
                        new DGiftInfo
                        {
                            sn = offer.sn,
                            buyedAmount = 0,
                            dispearTime = PassState.EndAt(now),
                        },
                    },
                }
            );
    }

    public override void NewDay(Player player)
    {
        // Enter has already brought the book up to the new day and described its quests, so Show
        // finds no difference here and sends the state with empty quest lists.
        Enter(player);

        // An open window listens to updates only.
        if (PassRoad.Exists)
            Show(player);
    }

    public override bool Sells(ConfRechargePackage package) => ConfSell.Get(package.sn)?.type == (int)GiftType.BattlePassGift;

    /// <summary>
    /// The season is asked first, so on its last day a player who owns the pass gets NotOnOffer and
    /// not SoldOut.
    /// </summary>
    public override Stock StockOf(Player player, ConfRechargePackage package) =>
        !PassState.IsRunning(player) ? Stock.NotOnOffer
        : PassState.Of(player).IsBought ? Stock.SoldOut
        : Stock.Available;

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        // Fetched before the season is tested, so a payment that arrives after the next round has
        // begun marks the new round's pass. IsNextPaid is turned into payFlag by PassState when it
        // begins a round.
        var book = PassState.Of(player);
        if (PassState.IsRunning(player))
            book.Pass.payFlag = 1;
        else
        {
            // The season has ended while the checkout was open.
            book.IsNextPaid = true;
            player.Tell("ui_battlepass_buy_paidpass_title", "ui_battlepass_next_paid");
        }
        Show(player);
        player.Send(new SCGiftUpdate { dels = { package.sn } });
        return Rewards.Roll(ConfSell.Get(package.sn)!.dropId);
    }

    public static void Count(Player player, Deeds done)
    {
        if (!PassState.IsRunning(player))
            return;
        // The loop changes the quests but must not add or remove any, as that would break the
        // enumeration. Follow-up quests therefore begin in TakeQuest.
        foreach (var quest in PassState.Of(player).Pass.questInfo)
        {
            // An objective parameter that is not a whole number counts as 0.
            if (
                ConfBattlepassQuest.Get(quest.questSn) is not { } row
                || !done.CountFor(
                    row.objectiveType,
                    int.TryParse(row.objectiveParam1, CultureInfo.InvariantCulture, out var wanted) ? wanted : 0
                )
            )
                continue;
            // What goes beyond its number counts for the quest that follows.
            var most = row.nextQuestId == 0 ? row.objectiveValue : int.MaxValue;
            // A quest that is full sends no more updates.
            if (quest.process >= most)
                continue;
            quest.process = Math.Min(most, quest.process + done.Amount);
            player.Send(new SCActivityBattlepassQuestUpdate { questSn = quest.questSn, process = quest.process });
        }
    }

    static bool TakeQuest(Player player, int key)
    {
        var book = PassState.Of(player);
        // Due answers null for a quest that is unfinished or already taken, so asking twice pays
        // once.
        if (book.Pass.questInfo.Find(candidate => candidate.questSn == key) is not { } quest || PassState.Due(quest) is not { } row)
            return false;
        Show(player, () =>
        {
            // A quest without a successor stays in the list with this flag, which keeps it from
            // being paid again. One with a successor is replaced: with a goal of 10 and a progress
            // of 13, the next starts at 3.
            quest.flag = 1;
            book.AddExperience(row.rewardExpCount);
            if (ConfBattlepassQuest.Get(row.nextQuestId) is not { } next)
                return;
            book.Pass.questInfo.Remove(quest);
            book.Pass.questInfo.Add(new() { questSn = next.sn, process = quest.process - row.objectiveValue });
        });
        return true;
    }

    static bool TakeStore(Player player)
    {
        var book = PassState.Of(player);
        var points = book.Pass.storeExp;
        if (points <= 0)
            return false;
        Show(player, () =>
        {
            // Emptied before the points are added, because AddExperience puts back what goes
            // beyond the top. With 50 points stored and 30 missing to the last level, 20 end up in
            // the store again; the other order would wipe them out.
            book.Pass.storeExp = 0;
            book.AddExperience(points);
        });
        return true;
    }

    static bool BuyLevel(Player player)
    {
        var book = PassState.Of(player);
        if (!PassState.IsRunning(player) || book.Road.Level(book.Pass.level + 1) is not { } next)
            return false;

        // A level's reqExp counts from the level before, since AddExperience subtracts it at each
        // step. With 100 required and 30 gained, 70 points are priced and added, which lifts the
        // player exactly one level and leaves 0.
        var missing = next.reqExp - book.Pass.exp;
        // Paying is the last condition, so a request refused for the season or the top level costs
        // nothing.
        if (!new Bill().Add(GameResourceID.GEM, GemPrice.OfPoints(next.reqGemsPerExp, missing)).Pay(player))
            return false;
        Show(player, () => book.AddExperience(missing));
        return true;
    }

    static void TakeLevel(Player player, CSActivityBattlepassGainLevelReward request)
    {
        // TakeRewards marks the level as taken before anything is granted, so a repeated request
        // gets null and is refused.
        var reward = PassRoad.Exists ? PassState.Of(player).TakeRewards(request.level) : null;
        if (reward != null)
        {
            Rewards.Grant(player, reward, RewardSource.Other);
            Show(player);
        }
        player.Send(
            new SCActivityBattlepassGainLevelReward
            {
                ret = reward != null ? Done : Refused,
                level = request.level,
                dropInfo = reward,
            }
        );
    }

    /// <summary>Tells the client the new state, after a change if there is one, and which quests have gone or come with it.</summary>
    static void Show(Player player, Action? change = null)
    {
        var before = Quests();
        change?.Invoke();
        // Reading the quests again goes through PassState.Of, which ends them all once the change
        // has reached the top level. They then show up as deleted, and their unclaimed experience
        // is in the store before the state is sent.
        var after = Quests();
        var begun = after.Except(before).Select(ConfBattlepassQuest.Get).OfType<ConfBattlepassQuest>();
        player.Send(
            new SCActivityBattlepassUpdate
            {
                battlepass = PassState.Of(player).Pass,
                del = [.. before.Except(after)],
                questConfs = [.. begun.Select(PassRoad.Describe)],
            }
        );

        List<int> Quests() => PassState.Of(player).Pass.questInfo.ConvertAll(quest => quest.questSn);
    }
}
