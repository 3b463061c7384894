/*
 * Sells packages whose contents the player picks from pools, in stages that follow each other
 * within a type. The player's choices and purchase counts are kept in CustomPackageState, and
 * StateOf resets the counts when a new week begins. Offered derives the current stage of each type
 * from those counts, so no stage number is stored. Choose fills the places of an offered package,
 * StockOf lets it be bought once they are filled, and HandOver counts the purchase and pays out
 * the choices.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>
/// Packages that the player fills. When one is sold out the next stage takes its place; each week they are all back.
/// </summary>
sealed class CustomPackages : Seller
{
    /// <summary>
    /// In a request it means that the place stays as it is; in the stored package, that nothing has
    /// been chosen yet.
    /// </summary>
    const int Empty = 0;

    static readonly Activity Rounds = new(FirstKey: 400_000, Time.Week);

    public CustomPackages() =>
        On<CSChoosePackage>((player, request) => player.Send(new SCChoosePackage { result = Choose(player, request) }));

    public override void Enter(Player player)
    {
        var now = player.World.Now;
        if (ConfCustomPackageStage.array.Count > 0)
            player.Send(
                new SCCustomPackageInit
                {
                    sn = Rounds.KeyAt(now),
                    endTime = Rounds.At(now).End,
                    infos = Offered(player),
                }
            );
    }

    /// <summary>
    /// Sent daily, though the key and the counts change just once a week.
    /// </summary>
    public override void NewDay(Player player) => Enter(player);

    public override bool Sells(ConfRechargePackage package) => StageOf(package) != null;

    public override Stock StockOf(Player player, ConfRechargePackage package)
    {
        var stage = StageOf(package)!;
        var filled = StateOf(player).Open(stage.sn);
        // Sold out is asked first, because a stage that has given way to the next is no longer
        // among those offered and would otherwise be NotOnOffer. Contains can find the package
        // since Open hands out the stored object itself. A stage with a selectNum of 1 has no
        // places to fill and can be bought at once.
        return filled.buyAmount >= stage.limitNum ? Stock.SoldOut
            : Offered(player).Contains(filled) && !Choices(stage, filled).Contains(Empty) ? Stock.Available
            : Stock.NotOnOffer;
    }

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        var stage = StageOf(package)!;
        var filled = StateOf(player).Open(stage.sn);
        // Counted before Offered is asked, so that the update already brings the next stage when
        // this purchase was the last one allowed. The reward still comes from the stage that was
        // sold.
        filled.buyAmount++;
        player.Send(new SCCustomPackageUpdate { mod = Offered(player) });
        var reward = new DDropInfo();
        // The fixed first part is paid along with the choices. One without a row in the table
        // rolls drop 0.
        foreach (var choice in Choices(stage, filled).Prepend(stage.firstDrop))
            reward.Join(Rewards.Roll(ConfCustomPackage.Get(choice)?.dropId ?? 0));
        return reward;
    }

    /// <summary>A place that is filled can be changed but never emptied, not by a new round either: an order may be on its way.</summary>
    static bool Choose(Player player, CSChoosePackage request)
    {
        // The key turns away a window left open since last week, and the search turns away stages
        // that are not on offer now.
        if (
            request.activitySn != Rounds.KeyAt(player.World.Now)
            || Offered(player).Find(offered => offered.sn == request.packageSn) is not { } package
        )
            return false;
        var stage = ConfCustomPackageStage.Get(package.sn)!;
        // The three places are checked before any is written, so a refused request changes
        // nothing.
        if (
            !Fits(request.sellSn1, stage.otherItemPool1)
            || !Fits(request.sellSn2, stage.otherItemPool2)
            || !Fits(request.sellSn3, stage.otherItemPool3)
        )
            return false;
        package.sellSn1 = request.sellSn1 == Empty ? package.sellSn1 : request.sellSn1;
        package.sellSn2 = request.sellSn2 == Empty ? package.sellSn2 : request.sellSn2;
        package.sellSn3 = request.sellSn3 == Empty ? package.sellSn3 : request.sellSn3;
        player.Send(new SCCustomPackageUpdate { mod = { package } });
        return true;

        // A choice has to be in the pool of its own place, have a row, and be within the player's
        // reach.
        bool Fits(int choice, int[] pool) =>
            choice == Empty || pool.Contains(choice) && ConfCustomPackage.Get(choice) is { } row && HasReached(player, row);
    }

    /// <summary>
    /// A choice whose normalActiveId names no level depends on the stronghold alone.
    /// </summary>
    static bool HasReached(Player player, ConfCustomPackage choice) =>
        player.Get<HomeState>().LevelOf(eBuildingType.Stronghold) >= choice.castleLevel
        && (ConfLevelInfo.Get(choice.normalActiveId) is not { } level || Campaign.IsOpen(player, level));

    /// <summary>Of each type the last stage whose forerunner is sold out.</summary>
    static List<DCustomPackageInfo> Offered(Player player)
    {
        var book = StateOf(player);
        // A stage without a forerunner in the table is open from the start. Take stages A, B and C
        // with a limit of 2: after two purchases of A and one of B, A and B pass the filter and B,
        // the later, is offered. This needs the table to list a type's stages in their order.
        return
        [
            .. ConfCustomPackageStage
                .array.Where(stage =>
                    ConfCustomPackageStage.Get(stage.preSn) is not { } before || book.Open(before.sn).buyAmount >= before.limitNum
                )
                .GroupBy(stage => stage.type)
                .Select(stages => book.Open(stages.Last().sn)),
        ];
    }

    static CustomPackageState StateOf(Player player)
    {
        var book = player.Get<CustomPackageState>();
        var round = Rounds.At(player.World.Now).Number;
        // The counts alone go back to zero, which puts the first stages on offer again with their
        // old choices still in place.
        if (book.Round != round)
            book.Packages.ForEach(package => package.buyAmount = 0);
        book.Round = round;
        return book;
    }

    /// <summary>
    /// The package is matched by sellSn, while the player's book knows the stage by its sn. Null
    /// means that another seller has it; StockOf and HandOver count on Sells having been asked.
    /// </summary>
    static ConfCustomPackageStage? StageOf(ConfRechargePackage package) =>
        ConfCustomPackageStage.array.Find(stage => stage.sellSn == package.sn);

    /// <summary>What stands in the places that the stage leaves to the player: all but the first.</summary>
    static IEnumerable<int> Choices(ConfCustomPackageStage stage, DCustomPackageInfo package) =>
        new[] { package.sellSn1, package.sellSn2, package.sellSn3 }.Take(stage.selectNum - 1);
}
