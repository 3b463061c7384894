namespace Kettlehelm.Servers.Game;

/// <summary>Forge, training camp and artifact furnace: formulas are researched, then made one unit after the other.</summary>
sealed class Workshops : Domain
{
    const int ResearchTimer = 1;
    const int ProductionTimer = 2;

    /// <summary>What waits to be taken travels unit by unit.</summary>
    const int MostUnits = 999;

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
        var kind = (BuildingKind)building.typeId;
        if (kind is not (BuildingKind.Forge or BuildingKind.TrainingCamp or BuildingKind.ArtifactFurnace))
            return null;
        var shop = Open(player, building.buildingId)!;
        Work(player, shop);
        var known = player.Get<WorkshopState>().KnownTo(kind);
        var research = Left(player, shop.ResearchEnd);
        var rest = RestOfProduction(player, kind, shop);
        return kind switch
        {
            BuildingKind.Forge => new SCBuildingCraft
            {
                building = building,
                unlockIds = known,
                researchId = shop.Research,
                researchLeftTime = research,
                itemId = shop.Finished > 0 ? shop.Output : 0,
                itemCnt = shop.Finished,
                leftTime = rest,
                buildId = shop.Formula,
            },
            BuildingKind.TrainingCamp => new SCBuildingTrain
            {
                building = building,
                unlockIds = known,
                researchId = shop.Research,
                researchLeftTime = research,
                heroIds = Waiting(shop),
                leftTime = rest,
                buildId = shop.Formula,
            },
            _ => new SCBuildingFurnace
            {
                building = building,
                unlockIds = known,
                researchId = shop.Research,
                researchLeftTime = research,
                equipmentIds = Waiting(shop),
                leftTime = rest,
                buildId = shop.Formula,
            },
        };
    }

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
            && formula.Research.Pay(player, gems);
        if (isAllowed)
        {
            shop.Research = key;
            shop.ResearchEnd = player.World.Now + formula.ResearchSeconds * 1000L;
        }
        Show(player, id);
        return isAllowed;
    }

    public static bool Produce(Player player, int id, int key, bool gems)
    {
        var isAllowed =
            Find(player, id, key, out var shop, out var formula)
            && shop.Research == 0
            && shop.Formula == 0
            && (shop.Finished == 0 || shop.Output == formula.Output)
            && player.Get<WorkshopState>().KnownTo(KindOf(player, id)).Contains(key)
            && formula.Unit().Pay(player, gems);
        if (isAllowed)
        {
            shop.Formula = key;
            shop.Units = 1;
            shop.Output = formula.Output;
            shop.UnitEnd = player.World.Now + formula.UnitSeconds * 1000L;
        }
        Show(player, id);
        return isAllowed;
    }

    static void ChangeUnits(Player player, int id, int count)
    {
        if (Open(player, id) is not { Formula: > 0 } shop || !Find(player, id, shop.Formula, out _, out var formula))
            return;
        while (shop.Units < Math.Min(count, MostUnits) && formula.Unit().Pay(player))
            shop.Units++;
        if (shop.Units > Math.Max(0, count))
        {
            // What is not made after all is not lost: its cost comes back.
            formula.Unit().GiveBack(player, shop.Units - Math.Max(0, count));
            shop.Units = Math.Max(0, count);
        }
        if (shop.Units == 0)
        {
            var cancelled = shop.Formula;
            shop.Formula = 0;
            player.Send(
                KindOf(player, id) switch
                {
                    BuildingKind.Forge => new SCCraftCancelBuild { buildingId = id, craftSn = cancelled },
                    BuildingKind.TrainingCamp => new SCTrainCancelBuild { buildingId = id, trainSn = cancelled },
                    _ => new SCFurnaceCancelBuild { buildingId = id, furnaceSn = cancelled },
                }
            );
        }
        Show(player, id);
    }

    static void HurryResearch(Player player, int id)
    {
        if (
            Open(player, id) is { Research: > 0 } shop
            && Find(player, id, shop.Research, out _, out var formula)
            && new Bill()
                .Add(Resource.Gems, Share(formula.ResearchSkip, Left(player, shop.ResearchEnd), formula.ResearchSeconds))
                .Pay(player)
        )
        {
            shop.ResearchEnd = player.World.Now;
        }
        Show(player, id);
    }

    static void HurryProduction(Player player, int id)
    {
        if (Open(player, id) is { Formula: > 0 } shop && Find(player, id, shop.Formula, out _, out var formula))
        {
            var rest = RestOfProduction(player, KindOf(player, id), shop);
            if (new Bill().Add(Resource.Gems, Share(formula.UnitSkip * shop.Units, rest, formula.UnitSeconds * shop.Units)).Pay(player))
            {
                shop.Finished += shop.Units;
                shop.Units = 0;
                shop.Formula = 0;
            }
        }
        Show(player, id);
    }

    static void TakeResearch(Player player, int id)
    {
        var kind = KindOf(player, id);
        var shop = Open(player, id);
        var isReady = shop is { Research: > 0 } && shop.ResearchEnd <= player.World.Now;
        var key = shop?.Research ?? 0;
        if (isReady)
        {
            player.Get<WorkshopState>().Known.Add(new KnownFormula { Kind = kind, Key = key });
            shop!.Research = 0;
        }
        player.Send(
            kind switch
            {
                BuildingKind.Forge => new SCCraftDrawResearchItem { success = isReady, craftSn = key },
                BuildingKind.TrainingCamp => new SCTrainDrawResearchItem { success = isReady, trainSn = key },
                _ => new SCFurnaceDrawResearchItem { success = isReady, furnaceSn = key },
            }
        );
    }

    static void TakeOutput(Player player, int id)
    {
        var kind = KindOf(player, id);
        var shop = Open(player, id);
        var isReady = shop is { Finished: > 0 };
        var output = shop?.Output ?? 0;
        var count = shop?.Finished ?? 0;
        var waiting = shop == null ? [] : Waiting(shop);
        if (isReady)
        {
            var reward = new DDropInfo();
            reward.Add(
                kind switch
                {
                    BuildingKind.Forge => Rewards.ItemKind,
                    BuildingKind.TrainingCamp => Rewards.HeroKind,
                    _ => Rewards.ArtifactKind,
                },
                output,
                count
            );
            Rewards.Grant(player, reward, RewardSource.Unlisted);
            shop!.Finished = 0;
            Progress.Count(player, Deed.Made, (int)kind, count);
        }
        player.Send(
            kind switch
            {
                BuildingKind.Forge => new SCCraftDrawItem
                {
                    success = isReady,
                    buildingId = id,
                    itemId = output,
                    num = count,
                },
                BuildingKind.TrainingCamp => new SCTrainDrawHero
                {
                    success = isReady,
                    buildingId = id,
                    heroIds = waiting,
                },
                _ => new SCFurnaceDrawEquipment
                {
                    success = isReady,
                    buildingId = id,
                    equipmentIds = waiting,
                },
            }
        );
    }

    /// <summary>The client doesn't call a research finished by its own clock: it waits for this word.</summary>
    static void EndResearch(Player player, Workshop shop)
    {
        if (shop.Research == 0 || shop.ResearchEnd == 0 || shop.ResearchEnd > player.World.Now)
            return;
        shop.ResearchEnd = 0;
        player.Send(
            KindOf(player, shop.Building) switch
            {
                BuildingKind.Forge => new SCCraftResearchComplete { buildingId = shop.Building, craftSn = shop.Research },
                BuildingKind.TrainingCamp => new SCTrainResearchComplete { buildingId = shop.Building, trainSn = shop.Research },
                _ => new SCFurnaceResearchComplete { buildingId = shop.Building, furnaceSn = shop.Research },
            }
        );
    }

    /// <summary>Finishes every unit whose time is over, also those of a time when the player was away.</summary>
    static void Work(Player player, Workshop shop)
    {
        var kind = KindOf(player, shop.Building);
        if (shop.Formula == 0 || Formula.Find(kind, shop.Formula) is not { } formula)
            return;
        var made = 0;
        while (shop.Units > 0 && shop.UnitEnd <= player.World.Now)
        {
            made++;
            shop.Units--;
            shop.UnitEnd += Math.Max(1, formula.UnitSeconds) * 1000L;
        }
        if (made == 0)
            return;
        var key = shop.Formula;
        shop.Finished += made;
        if (shop.Units == 0)
            shop.Formula = 0;
        player.Send(
            kind switch
            {
                BuildingKind.Forge => new SCCraftAddItem
                {
                    buildingId = shop.Building,
                    itemId = shop.Output,
                    itemCount = made,
                    formulaSn = key,
                },
                BuildingKind.TrainingCamp => new SCTrainAddHero
                {
                    buildingId = shop.Building,
                    heroIds = Enumerable.Repeat(shop.Output, made).ToList(),
                },
                _ => new SCFurnaceAddEquipment { buildingId = shop.Building, equipmentIds = Enumerable.Repeat(shop.Output, made).ToList() },
            }
        );
    }

    static void Show(Player player, int id)
    {
        if (player.Get<HomeState>().Find(id) is not { } building || StateOf(player, building) is not { } state)
            return;
        var shop = Open(player, id)!;
        player.Send(state);
        if (shop.Research > 0)
            player.Send(
                new SCBuildingTimer
                {
                    id = id,
                    leftTime = Left(player, shop.ResearchEnd),
                    type = ResearchTimer,
                    buildId = shop.Research,
                }
            );
        else if (shop.Formula > 0)
            player.Send(
                new SCBuildingTimer
                {
                    id = id,
                    leftTime = RestOfProduction(player, (BuildingKind)building.typeId, shop),
                    type = ProductionTimer,
                    buildId = shop.Formula,
                }
            );
    }

    static bool Find(Player player, int id, int key, out Workshop shop, out Formula formula)
    {
        shop = Open(player, id)!;
        formula = Formula.Find(KindOf(player, id), key)!;
        return shop != null
            && formula != null
            && player.Get<HomeState>().Find(id) is { } building
            && ConfBuilding.Get(building.confId)?.level >= formula.Level;
    }

    static Workshop? Open(Player player, int id)
    {
        if (KindOf(player, id) is not (BuildingKind.Forge or BuildingKind.TrainingCamp or BuildingKind.ArtifactFurnace))
            return null;
        var all = player.Get<WorkshopState>().All;
        var shop = all.Find(candidate => candidate.Building == id);
        if (shop == null)
            all.Add(shop = new Workshop { Building = id });
        return shop;
    }

    static BuildingKind KindOf(Player player, int id) => (BuildingKind)(player.Get<HomeState>().Find(id)?.typeId ?? 0);

    static long Left(Player player, long end) => Math.Max(0, end - player.World.Now);

    static long RestOfProduction(Player player, BuildingKind kind, Workshop shop) =>
        shop.Formula == 0
            ? 0
            : Left(player, shop.UnitEnd) + (shop.Units - 1) * 1000L * (Formula.Find(kind, shop.Formula)?.UnitSeconds ?? 0);

    static List<int> Waiting(Workshop shop) => Enumerable.Repeat(shop.Output, shop.Finished).ToList();

    static int Share(int whole, long leftMilliseconds, int seconds) =>
        (int)Math.Ceiling(whole * Math.Clamp(leftMilliseconds / 1000.0 / Math.Max(1, seconds), 0, 1));
}
