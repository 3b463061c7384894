/*
 * Keeps each player's side of the mine war up to date outside battles and answers the requests
 * about cart, teams and log. CatchUp is the centre: on entering and on each tick it compares the
 * furnace and the activity with the saved MineState and stores what differs. Enter then sends the
 * whole state, Tick only the news. The cart isn't filled step by step; its content is worked out
 * from a stored amount and the time of that amount, so these two are set together. Ore from the
 * cart and from battles alike passes through Gain.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>
/// The mine war between its battles: what the artifact furnace opens, the teams' care, and the cart that fills by itself.
/// </summary>
sealed class Mines : Domain
{
    const int Refused = (int)MineError.NotAllowed;

    public Mines()
    {
        On<CSObtainCarReward>((player, _) => EmptyCart(player));
        On<CSCallTeamBack>(CallBack);
        On<CSUseRecoverItem>(LightLamp);
        On<CSWatchVideoComplete>(PayVideo);
        On<CSClearNewLog>(
            (player, _) =>
            {
                player.Get<MineLogState>().Unseen = 0;
                player.Send(new SCMineUpdate { newLogAmount = 0 });
                player.Send(new SCClearNewLog { result = true });
            }
        );
    }

    public override void Enter(Player player)
    {
        // Must come before the state is read. Its news can be dropped, as the message below
        // carries the same values in full.
        CatchUp(player);
        var state = player.Get<MineState>();
        var crews = player.Get<MineCrewState>().Records;
        var log = player.Get<MineLogState>();
        // The chosen level is held within what is open: 7 becomes 4 if only 4 levels are open, and
        // 1 if none are.
        player.Send(
            new SCMineInit
            {
                warInfos = crews,
                logs = log.Records,
                newLogAmount = log.Unseen,
                carInfo = state.Cart,
                activity = state.Activity,
                activeLevel = state.OpenLevel,
                maxLevel = ConfMineTemplate.array.Select(kind => kind.level).DefaultIfEmpty(1).Max(),
                lastCurLv = Math.Clamp(state.ChosenLevel, 1, Math.Max(1, state.OpenLevel)),
                sortType = state.SortsByTime ? MineLists.ByTime : MineLists.ByPower,
            }
        );
    }

    public override void Tick(Player player)
    {
        if (CatchUp(player) is { } news)
            player.Send(news);
    }

    /// <summary>Gives a player what they have got out of the mines. Its ore counts for the ranking.</summary>
    public static void Gain(Player player, DDropInfo reward)
    {
        Rewards.GrantOrSend(player, reward, RewardSource.MineWar);
        MineRanking.Count(player, reward.mine);
    }

    /// <returns>What has changed of the player's state, if anything; the teams tell of themselves.</returns>
    static SCMineUpdate? CatchUp(Player player)
    {
        var state = player.Get<MineState>();
        var furnace = FurnaceOf(player);
        var now = player.World.Now;
        // Without a furnace in place the player is allowed 0 teams and, below, level 0.
        MineCrewState.Open(player, furnace?.maxMinWarParty ?? 0);
        MineCrewState.Of(player);

        SCMineUpdate? news = null;
        var level = furnace?.maxMinWarLevel ?? 0;
        if (level != state.OpenLevel)
        {
            // What the cart holds is settled before its speed changes, or the time gone by would
            // be reckoned at the new speed. With level 3 and 120 an hour for each level, the new
            // speed is 6 a minute.
            state.Cart.storeNum = InCart(player);
            state.Cart.storeNumTime = now;
            state.OpenLevel = level;
            state.Cart.speed = level * ConfConstants.Int("MINEWAR_CART_PER_HOUR") / 60.0;
            news = new SCMineUpdate { activeLevel = level, carInfo = state.Cart };
        }
        // no banner for those who can't come
        var activity = level > 0 ? MineActivity.Describe(now) : null;
        // An activity is known by its start. Both sides null means no news; if just one is, an
        // activity has begun or ended, or the mine war has opened or closed for the player. For an
        // end, the flag goes out with a null activity.
        if (activity?.triggerTime != state.Activity?.triggerTime)
        {
            news ??= new SCMineUpdate();
            news.activityUpdate = true;
            news.activity = activity;
            state.Activity = activity;
        }
        return news;
    }

    /// <summary>
    /// The highest one counts if there are several; null if none stands.
    /// </summary>
    static ConfBuilding? FurnaceOf(Player player) => player.Get<HomeState>().RowsOf(eBuildingType.ArtifactFurnace).MaxBy(row => row.level);

    static int InCart(Player player)
    {
        var cart = player.Get<MineState>().Cart;
        // A furnace that was put away keeps what it has.
        var furnace = FurnaceOf(player) ?? ConfBuilding.Get(player.Get<HomeState>().BackupOf(eBuildingType.ArtifactFurnace)?.confId ?? 0);
        // With no furnace to be found even in the backup, the stored amount is its own limit. The
        // cast drops any part of an ore, so a cart with less than one counts as empty.
        return (int)MineRules.InCart(cart, furnace?.maxStoredResource1 ?? cart.storeNum, player.World.Now);
    }

    static void EmptyCart(Player player)
    {
        var cart = player.Get<MineState>().Cart;
        var ore = InCart(player);
        var now = player.World.Now;
        // Refused while there is less than one whole ore or the wait since the last collection
        // isn't over; the cart is left as it was.
        if (ore == 0 || now < cart.nextCollectTime)
        {
            player.Send(new SCObtainCarReward { errorCode = Refused });
            return;
        }
        // Amount and time start afresh together; if only the amount did, the time already paid for
        // would fill the cart again.
        cart.storeNum = 0;
        cart.storeNumTime = now;
        cart.nextCollectTime = now + ConfConstants.Int("MINEWAR_CART_COLLECT_TIME") * Time.Second;
        Gain(player, new DDropInfo { mine = ore });
        player.Send(new SCMineUpdate { carInfo = cart });
        player.Send(new SCObtainCarReward { result = true, collectAmount = ore });
    }

    /// <summary>
    /// The team is named by the mine it is in. If it has left by the time the request comes, the
    /// answer is Gone.
    /// </summary>
    static void CallBack(Player player, CSCallTeamBack request)
    {
        if (MineCrewState.Of(player).In(request.mineId) is not { } crew)
        {
            player.SendAfterUpdates(new SCCallTeamBack { errorCode = (int)MineError.Gone });
            return;
        }
        MineCrewState.CallBack(player, crew);
        player.SendAfterUpdates(new SCCallTeamBack { result = true });
    }

    static void LightLamp(Player player, CSUseRecoverItem request)
    {
        // a lamp that is lit in the bag names no team, and goes to the most tired one
        var crews = MineCrewState.Of(player);
        var crew = request.teamId == 0 ? crews.Records.MinBy(candidate => candidate.energy) : crews.Find(request.teamId);
        // The item is taken last, so a lamp is used up only if there is a team with room for
        // energy. An unknown team fails the comparison, since null is less than nothing.
        var isAllowed =
            request.sn == ItemKey.MineEnergy
            && crew?.energy < MineCrewState.MostEnergy
            && player.Get<ItemState>().Take(ItemKey.MineEnergy, 1);
        if (isAllowed)
            crew!.energy++;
        player.SendAfterUpdates(new SCUseRecoverItem { result = isAllowed, errorCode = isAllowed ? 0 : Refused });
    }

    static void PayVideo(Player player, CSWatchVideoComplete request)
    {
        var crew = MineCrewState.Of(player).Find(request.teamId);
        // As with the lamp, the advert is used up only when the team exists and isn't full.
        var isAllowed = crew?.energy < MineCrewState.MostEnergy && Adverts.Take(player, Adverts.MineEnergy);
        if (isAllowed)
            crew!.energy++;
        player.SendAfterUpdates(new SCWatchVideoComplete { result = isAllowed, errorCode = isAllowed ? 0 : Refused });
    }
}
