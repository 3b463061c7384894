/*
 * Runs research and production in a player's workshops and answers the client's requests about
 * them. A request finds its Workshop record through Open, is checked and paid for, changes the
 * record and reports the outcome. Time passes in Tick and StateOf, which compare stored end times
 * in milliseconds with the world's clock. A formula goes through Research and TakeResearch into
 * Known; Produce then starts Units, Finish moves them to Finished, and TakeOutput grants them.
 * Research and Formula are never both set, and a new job needs both to be 0.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Forge, training camp and artifact furnace: formulas are researched, then made one unit after the other.</summary>
sealed class Workshops : Domain
{
    /// <summary>What waits to be taken travels unit by unit.</summary>
    const int MostUnits = 999;

    /// <summary>
    /// The three families of messages lead to the same methods. The building's own type, not the
    /// type of the message, decides which formulas apply and in which dialect the answer goes out.
    /// </summary>
    public Workshops()
    {
        On<CSCraftResearchItem>((player, request) => Research(player, request.buildingId, request.craftSn, gems: false));
        On<CSTrainResearchItem>((player, request) => Research(player, request.buildingId, request.trainSn, gems: false));
        On<CSFurnaceResearchItem>((player, request) => Research(player, request.buildingId, request.furnaceSn, gems: false));
        On<CSCompleteCraftResearch>((player, request) => HurryResearch(player, request.buildingId));
        On<CSCompleteTrainResearch>((player, request) => HurryResearch(player, request.buildingId));
        On<CSCompleteFurnaceResearch>((player, request) => HurryResearch(player, request.buildingId));
        On<CSCraftDrawResearchItem>((player, request) => TakeResearch(player, request.buildingId));
        On<CSTrainDrawResearchItem>((player, request) => TakeResearch(player, request.buildingId));
        On<CSFurnaceDrawResearchItem>((player, request) => TakeResearch(player, request.buildingId));
        On<CSCraftBuildItem>((player, request) => Produce(player, request.buildingId, request.craftSn, gems: false));
        On<CSTrainTrainHero>((player, request) => Produce(player, request.buildingId, request.trainSn, gems: false));
        On<CSFurnaceFurnaceEquipment>((player, request) => Produce(player, request.buildingId, request.furnaceSn, gems: false));
        On<CSCraftChangeCount>((player, request) => ChangeUnits(player, request.buildingId, request.count));
        On<CSTrainChangeCount>((player, request) => ChangeUnits(player, request.buildingId, request.count));
        On<CSFurnaceChangeCount>((player, request) => ChangeUnits(player, request.buildingId, request.count));
        On<CSCompleteCraftBuildItem>((player, request) => HurryProduction(player, request.buildingId));
        On<CSCompleteTrainTrainHero>((player, request) => HurryProduction(player, request.buildingId));
        On<CSCompleteFurnaceFurnaceEquipment>((player, request) => HurryProduction(player, request.buildingId));
        On<CSCraftDrawItem>((player, request) => TakeOutput(player, request.buildingId));
        On<CSTrainDrawHero>((player, request) => TakeOutput(player, request.buildingId));
        On<CSFurnaceDrawEquipment>((player, request) => TakeOutput(player, request.buildingId));
    }

    /// <summary>
    /// Neither call may use Open for a building without a record: that would add to All while it is
    /// being walked, and the loop would throw.
    /// </summary>
    public override void Tick(Player player)
    {
        foreach (var workshop in player.Get<WorkshopState>().All)
        {
            EndResearch(player, workshop);
            Work(player, workshop);
        }
    }

    /// <summary>The whole state of a workshop; null when the building is none.</summary>
    public static msg_base? StateOf(Player player, DCommonBuilding building)
    {
        var kind = (eBuildingType)building.typeId;
        if (Open(player, building.buildingId) is not { } shop)
            return null;
        // Catches up first, so that the state doesn't count units as pending whose time is over.
        // This can send a Made message and a timer before the caller sends the state returned
        // here.
        Work(player, shop);
        return WorkshopDialect
            .Of(kind)
            .State(
                building,
                shop,
                player.Get<WorkshopState>().KnownTo(kind),
                Left(player, shop.ResearchEnd),
                RestOfProduction(player, kind, shop)
            );
    }

    /// <summary>
    /// Starts a research if the workshop is free, no other workshop of the kind is at the same
    /// formula and it isn't known yet. Those checks keep a formula from entering Known twice.
    /// Paying comes last in the chain, so a refused request costs nothing.
    /// </summary>
    public static bool Research(Player player, int id, int key, bool gems)
    {
        var isAllowed =
            Find(player, id, key, out var shop, out var formula)
            && shop.Research == 0
            && shop.Formula == 0
            && !player
                .Get<WorkshopState>()
                .All.Exists(other => other.Research == key && KindOf(player, other.Building) == KindOf(player, id))
            && !player.Get<WorkshopState>().KnownTo(KindOf(player, id)).Contains(key)
            && formula.ResearchBill.Pay(player, gems);
        if (isAllowed)
        {
            shop.Research = key;
            // The long factor keeps the product from overflowing an int, which would happen from
            // about 24.8 days on.
            shop.ResearchEnd = player.World.Now + formula.ResearchSeconds * 1000L;
        }
        // Sent after a refusal too, so that the client returns to the true state.
        Show(player, id);
        return isAllowed;
    }

    /// <summary>
    /// Starts a batch with a single unit; ChangeUnits adds the others. Formula stays set while
    /// finished units wait, so the old batch must be taken before a new one can start.
    /// </summary>
    public static bool Produce(Player player, int id, int key, bool gems)
    {
        var isAllowed =
            Find(player, id, key, out var shop, out var formula)
            && shop.Research == 0
            && shop.Formula == 0
            && player.Get<WorkshopState>().KnownTo(KindOf(player, id)).Contains(key)
            && formula.UnitBill.Pay(player, gems);
        if (isAllowed)
        {
            shop.Formula = key;
            shop.Units = 1;
            shop.UnitEnd = player.World.Now + formula.UnitSeconds * 1000L;
        }
        Show(player, id);
        return isAllowed;
    }

    /// <summary>
    /// The count is the total of units still to be made, not a difference. It works only on a
    /// running batch, and not while a builder is at the building.
    /// </summary>
    static void ChangeUnits(Player player, int id, int count)
    {
        if (Open(player, id) is not { Units: > 0 } shop || !Find(player, id, shop.Formula, out _, out var formula))
            return;
        // Units are paid for one by one, and the first that can't be paid ends the rise. With 2
        // units, a count of 5 and means for two more, the batch ends at 4.
        while (shop.Units < Math.Min(count, MostUnits) && formula.UnitBill.Pay(player))
            shop.Units++;
        // A negative count is taken as 0. Going from 5 units to 2 gives back the cost of 3; going
        // to 0 gives back the running unit's cost too.
        if (shop.Units > Math.Max(0, count))
        {
            // What is not made after all is not lost: its cost comes back.
            formula.UnitBill.GiveBack(player, shop.Units - Math.Max(0, count));
            shop.Units = Math.Max(0, count);
        }
        if (shop.Units == 0)
        {
            // Remembered for the message, since the formula may be cleared next. It is kept while
            // finished units wait, and TakeOutput then clears it.
            var cancelled = shop.Formula;
            if (shop.Finished.Count == 0)
                shop.Formula = 0;
            player.Send(Dialect(player, id).Cancelled(id, cancelled));
        }
        Show(player, id);
    }

    /// <summary>
    /// Charges gems by the time that is left, out of the formula's full research time.
    /// </summary>
    static void HurryResearch(Player player, int id)
    {
        if (
            Open(player, id) is { Research: > 0 } shop
            && Find(player, id, shop.Research, out _, out var formula)
            && new Bill()
                .Add(
                    GameResourceID.GEM,
                    GemPrice.OfTime(formula.ResearchSkipCost, Seconds(Left(player, shop.ResearchEnd)), formula.ResearchSeconds)
                )
                .Pay(player)
        )
        {
            // Only moves the end to now. The next Tick sends the word that the research is over,
            // and the player still has to take it.
            shop.ResearchEnd = player.World.Now;
        }
        Show(player, id);
    }

    /// <summary>
    /// Buys the whole batch, not just the running unit. With 3 units of 60 seconds and 30 left on
    /// the first, the price is worked out for 150 seconds out of 180, from three times the skip
    /// cost.
    /// </summary>
    static void HurryProduction(Player player, int id)
    {
        if (Open(player, id) is { Units: > 0 } shop && Find(player, id, shop.Formula, out _, out var formula))
        {
            var rest = Seconds(RestOfProduction(player, KindOf(player, id), shop));
            var price = GemPrice.OfTime(formula.UnitSkipCost * shop.Units, rest, formula.UnitSeconds * shop.Units);
            if (new Bill().Add(GameResourceID.GEM, price).Pay(player))
                Finish(player, shop, formula, shop.Units);
        }
        Show(player, id);
    }

    /// <summary>
    /// Makes a finished research known, which production requires. The answer goes out in any case,
    /// with key 0 if there is no workshop or no research.
    /// </summary>
    static void TakeResearch(Player player, int id)
    {
        var kind = KindOf(player, id);
        var shop = Open(player, id);
        // An end of 0, which EndResearch leaves behind, counts as ready too. The player needn't
        // wait for that word once the time is over.
        var isReady = shop is { Research: > 0 } && shop.ResearchEnd <= player.World.Now;
        var key = shop?.Research ?? 0;
        if (isReady)
        {
            player.Get<WorkshopState>().Known.Add(new KnownFormula { Kind = kind, Key = key });
            shop!.Research = 0;
        }
        player.Send(WorkshopDialect.Of(kind).ResearchTaken(key, isReady));
    }

    static void TakeOutput(Player player, int id)
    {
        var kind = KindOf(player, id);
        var dialect = WorkshopDialect.Of(kind);
        var shop = Open(player, id);
        var hasRoom = dialect.Makes != BonusType.Hero || Heroes.HasFreeBed(player);
        // A copy, because Finished is cleared below while the answer still needs the units.
        // Without a free bed it stays empty: heroes remain in the workshop and the client is told
        // of a failure.
        List<int> waiting = hasRoom ? [.. shop?.Finished ?? []] : [];
        if (waiting.Count > 0)
        {
            var reward = new DDropInfo();
            waiting.ForEach(unit => reward.Add(dialect.Makes, unit, 1));
            Rewards.Grant(player, reward, RewardSource.Unlisted);
            shop!.Finished.Clear();
            // While units are still being made, the formula must stay, as Work looks it up for
            // them.
            if (shop.Units == 0)
                shop.Formula = 0;
            Progress.Count(player, Deed.Made, (int)kind, waiting.Count);
            // Whoever has full stores can't harvest, but can put them to work.
            Progress.Count(player, Deed.Collected);
        }
        player.Send(dialect.Taken(id, waiting));
    }

    /// <summary>The client doesn't call a research finished by its own clock: it waits for this word.</summary>
    static void EndResearch(Player player, Workshop shop)
    {
        // An end of 0 marks that the client has been told, so the message goes out once. Research
        // itself stays set until it is taken.
        if (shop.Research == 0 || shop.ResearchEnd == 0 || shop.ResearchEnd > player.World.Now)
            return;
        shop.ResearchEnd = 0;
        player.Send(Dialect(player, shop.Building).ResearchDone(shop));
    }

    /// <summary>Finishes every unit whose time is over, also those of a time when the player was away.</summary>
    static void Work(Player player, Workshop shop)
    {
        var kind = KindOf(player, shop.Building);
        if (shop.Units == 0 || Formula.Find(kind, shop.Formula) is not { } formula)
            return;
        var made = 0;
        // Steps on from the old end rather than from now, so time already spent counts for the
        // next unit. With 5 units of 60 seconds, an end at 100 and the clock at 230, the ends 100,
        // 160 and 220 are over: 3 are made and the next ends at 280. The step is at least one
        // second, so a formula without a duration doesn't finish its whole batch at once.
        for (; made < shop.Units && shop.UnitEnd <= player.World.Now; made++)
            shop.UnitEnd += Math.Max(1, formula.UnitSeconds) * 1000L;
        if (made == 0)
            return;
        Finish(player, shop, formula, made);
        ShowTimer(player, shop);
    }

    /// <summary>
    /// Callers pass a count from 1 to shop.Units. The formula is asked for its output once per
    /// unit, and the new units wait in Finished until they are taken.
    /// </summary>
    static void Finish(Player player, Workshop shop, Formula formula, int count)
    {
        List<int> made = [.. Enumerable.Range(0, count).Select(_ => formula.Output())];
        shop.Units -= count;
        shop.Finished.AddRange(made);
        player.Send(Dialect(player, shop.Building).Made(shop, made));
    }

    /// <summary>
    /// Sends nothing for a building that doesn't exist or is no workshop. Otherwise Open can't
    /// answer null below, since StateOf has just found the shop.
    /// </summary>
    static void Show(Player player, int id)
    {
        if (player.Get<HomeState>().Find(id) is not { } building || StateOf(player, building) is not { } state)
            return;
        player.Send(state);
        ShowTimer(player, Open(player, id)!);
    }

    /// <summary>The client works out its countdown anew from the last time that it was told, so every change ends with this.</summary>
    static void ShowTimer(Player player, Workshop shop) =>
        player.Send(
            shop.Research > 0
                ? new SCBuildingTimer
                {
                    id = shop.Building,
                    leftTime = Left(player, shop.ResearchEnd),
                    type = WorkshopTimer.Research,
                    buildId = shop.Research,
                }
                : new SCBuildingTimer
                {
                    id = shop.Building,
                    leftTime = RestOfProduction(player, KindOf(player, shop.Building), shop),
                    type = WorkshopTimer.Production,
                    buildId = shop.Formula,
                }
        );

    /// <summary>Whether the workshop can do that. None works while a builder is at it.</summary>
    static bool Find(Player player, int id, int key, out Workshop shop, out Formula formula)
    {
        // Both results can be null in spite of their types, so callers may use them only after the
        // answer true.
        shop = Open(player, id)!;
        formula = Formula.Find(KindOf(player, id), key)!;
        // A building whose table row is missing fails the last test, because comparing a null
        // level gives false.
        return shop != null
            && formula != null
            && player.Get<HomeState>().Find(id) is { status: (int)eBuildingState.Idle } building
            && ConfBuilding.Get(building.confId)?.level >= formula.Level;
    }

    /// <summary>
    /// Makes the record on first use and keeps it in the player's state. The answer is null for a
    /// building that isn't one of these four kinds.
    /// </summary>
    static Workshop? Open(Player player, int id)
    {
        if (
            KindOf(player, id)
            is not (eBuildingType.Forge or eBuildingType.HunterLodge or eBuildingType.TrainingCamp or eBuildingType.ArtifactFurnace)
        )
            return null;
        var all = player.Get<WorkshopState>().All;
        var shop = all.Find(candidate => candidate.Building == id);
        if (shop == null)
            all.Add(shop = new Workshop { Building = id });
        return shop;
    }

    /// <summary>
    /// Answers 0 for an id that the home doesn't have.
    /// </summary>
    static eBuildingType KindOf(Player player, int id) => (eBuildingType)(player.Get<HomeState>().Find(id)?.typeId ?? 0);

    static WorkshopDialect Dialect(Player player, int id) => WorkshopDialect.Of(KindOf(player, id));

    /// <summary>
    /// Never negative: an end that is past, or 0, leaves 0 milliseconds.
    /// </summary>
    static long Left(Player player, long end) => Math.Max(0, end - player.World.Now);

    /// <summary>
    /// What is left of the running unit plus the full time of those after it. With 3 units of 60
    /// seconds and 20 left on the first, that is 140,000 milliseconds.
    /// </summary>
    static long RestOfProduction(Player player, eBuildingType kind, Workshop shop) =>
        shop.Units == 0 ? 0 : Left(player, shop.UnitEnd) + (shop.Units - 1) * 1000L * (Formula.Find(kind, shop.Formula)?.UnitSeconds ?? 0);

    /// <summary>
    /// Drops a begun second, so the gem prices count whole seconds only.
    /// </summary>
    static int Seconds(long milliseconds) => (int)(milliseconds / Time.Second);
}
