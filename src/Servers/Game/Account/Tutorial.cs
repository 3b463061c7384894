using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// The first tutorial. The client plays it by itself, with battles and results that it gets from here at once. When it is done, the server
/// books what the row of its last step says, once, with the ids that the client has given its buildings and heroes.
/// </summary>
sealed class Tutorial : Domain
{
    const int FirstHeroes = 3;
    const int FirstBuildings = 3;
    const int CompletionStep = 10;

    /// <summary>The kinds of pool that it pulls from: the free one, and the heroes'.</summary>
    static readonly int[] Pools = [1, 3];

    public Tutorial()
    {
        On<CSNewPlayerBattle>(
            (player, _) =>
            {
                var levels = Levels();
                player.Send(new SCNewPlayerBattle { info = levels.ConvertAll(Campaign.Describe), results = levels.ConvertAll(Result) });
            }
        );
        On<CSComleteNewGuide>(Complete);
    }

    /// <summary>Who has begun without the tutorial would not fit into it.</summary>
    public override void Enter(Player player)
    {
        if (!IsUntouched(player))
            player.Get<HistoryState>().Record.finishOfflineGuide = true;
    }

    /// <summary>For the game master: as if the player had played it.</summary>
    public static void Finish(Player player)
    {
        var record = player.Get<HistoryState>().Record;
        if (!record.finishOfflineGuide && IsUntouched(player) && Reached(player) is { } row)
            Book(player, row);
        record.finishOfflineGuide = true;
    }

    /// <summary>Whoever has come further in a longer tutorial keeps what they had there.</summary>
    static ConfGuidePlayerData? Reached(Player player)
    {
        var end = ConfGuideClient.array.Find(static step => step.type == CompletionStep)?.sn ?? 0;
        var step = Math.Max(end, Checkpoint(player.Human.clientSet));
        return ConfGuidePlayerData.array.FindLast(row => row.sn <= step);
    }

    /// <summary>The client saves it among its own settings.</summary>
    static int Checkpoint(string? settings)
    {
        try
        {
            return (int?)JsonNode.Parse(settings ?? "{}")?["GuideId"] ?? 0;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            return 0;
        }
    }

    static bool IsUntouched(Player player) =>
        player.Get<CampaignState>().Passed.Count == 0
        && player.Get<HeroState>().LastId <= FirstHeroes
        && player.Get<HomeState>() is { LastId: <= FirstBuildings, Jobs: [] } home
        && home.Buildings.TrueForAll(building => ConfBuilding.Get(building.confId)?.level == 1);

    static List<ConfLevelInfo> Levels(int lastStep = int.MaxValue) =>
        ConfGuidePlayerData
            .array.Where(step => step.sn <= lastStep)
            .Select(step => ConfLevelInfo.Get(step.missionId))
            .OfType<ConfLevelInfo>()
            .Distinct()
            .ToList();

    static SCBattleResult Result(ConfLevelInfo level) =>
        new()
        {
            result = true,
            win = true,
            battleType = BattleType.STAGE_LEVEL,
            targetId = level.sn,
            dropInfo = Rewards.Roll(level.dropID),
        };

    static void Complete(Player player, CSComleteNewGuide request)
    {
        var history = player.Get<HistoryState>();
        if (!history.Record.finishOfflineGuide)
        {
            if (Profile.IsGoodName(request.name))
                player.Human.name = request.name.Trim();
            else
                player.Send(new SCHumanUpdate { human = new DHuman { name = player.Human.name } });
            if (history.Owns(request.avatarSn))
                player.Human.imageId = request.avatarSn;
            Finish(player);

            // The client has made its own records meanwhile, so it gets whole lists in the place of changes.
            player.Get<HeroState>().Remember();
            Heroes.SendAll(player);
            Teams.SendAll(player);
            Campaign.SendAll(player);
            Buildings.SendAll(player);
            Missions.SendAll(player);
            // It frees all areas when it hears that the lesson is over.
            player.SendAfterUpdates(HomeAreas.Free(player));
        }
        player.SendAfterUpdates(new SCComleteNewGuide { result = true });
    }

    static void Book(Player player, ConfGuidePlayerData row)
    {
        BookHome(player, row);
        BookHeroes(player, row);
        // Whatever the player has got besides, such as gems that were paid for meanwhile, stays theirs.
        foreach (var (kind, amount) in row.getResType.Zip(row.getResNumber).Where(goods => GameResourceID.Owned.Contains(goods.First)))
            player.Human.Change(kind, amount - Profile.FirstGoods.GetValueOrDefault(kind));

        foreach (var (item, count) in row.getItemId.Zip(row.getItemNum))
            player.Get<ItemState>().Add(item, count);

        // What the client could not give: the rewards of the main missions, and the player's next level.
        foreach (var level in Levels(row.sn))
        {
            Campaign.Pass(player, level.sn);
            Progress.Count(player, Deed.BattleWon, BattleType.STAGE_LEVEL);
            Game.Levels.AddExperience(player, ConfDrops.Get(level.dropID)?.exp ?? 0);
        }
    }

    static void BookHome(Player player, ConfGuidePlayerData row)
    {
        var home = player.Get<HomeState>();
        foreach (var (id, key, plot) in row.getBuildingInstanceId.Zip(row.getBuildingConfId, row.getBuildingGrid))
        {
            var kind = ConfBuilding.Get(key)!;
            if (home.Find(id)?.confId == key)
                continue;
            if (home.Find(id) is { } standing)
                standing.confId = key;
            else
            {
                var site = home.Make(plot, kind);
                home.Buildings.Add(site);
                // Whoever left in the middle of the tutorial was promised that it works on while they are away.
                if (site.Gathers())
                    home.Stores.Add(new BuildingStore { Building = site.buildingId, Since = player.Human.timeCreate });
            }
            Progress.Count(player, Deed.BuildingFinished, kind.buildingClass);
            if ((eBuildingType)kind.buildingClass is eBuildingType.Forge or eBuildingType.TrainingCamp)
                BookFirstWork(player, (eBuildingType)kind.buildingClass);
        }
        Progress.Count(player, Deed.Collected, GameResourceID.FOOD);
    }

    /// <summary>The trained hero and the prices are in the row already; items are not.</summary>
    static void BookFirstWork(Player player, eBuildingType workshop)
    {
        player.Get<WorkshopState>().Known.Add(new KnownFormula { Kind = workshop, Key = LessonRules.FirstFormula });
        Progress.Count(player, Deed.Made, (int)workshop);
        if (workshop != eBuildingType.Forge || ConfCraftFormula.Get(LessonRules.FirstFormula) is not { } recipe)
            return;
        foreach (var (item, count) in recipe.produceCostItem.Zip(recipe.produceCostItemNum))
            new Bill().AddItem(item, count).Pay(player);
        player.Get<ItemState>().Add(recipe.craftItem, 1);
    }

    static void BookHeroes(Player player, ConfGuidePlayerData row)
    {
        var bag = player.Get<HeroState>();
        foreach (var kind in row.getHero)
            bag.Add(kind);
        bag.Records.RemoveAll(hero => row.heroDeleteId.Contains(hero.id));
        // The partner has come at the very end, and the mark on the heroes' button leads to his lesson.
        bag.Records.ForEach(hero => hero.isNew = ConfHero.Get(hero.confId)!.IsExpCard);
        Array.ForEach(Pools, pool => Progress.Count(player, Deed.Summoned, pool));

        var team = player.Get<TeamState>().Find(Teams.FirstTeam)!;
        foreach (var place in row.heroGroup.Chunk(2))
        {
            team.items.RemoveAll(slot => slot.positionId == place[1]);
            team.items.Add(new DTeamItem { heroId = place[0], positionId = place[1] });
        }
        if (bag.Find(row.heroLevelUp) is { } pupil)
        {
            Progress.Count(player, Deed.HeroLevelled, amount: row.heroLevelUpNum - pupil.level);
            pupil.level = row.heroLevelUpNum;
        }
        if (bag.Find(row.heroAdvance) is not { } ascended)
            return;
        ascended.level = 1;
        ascended.rank = row.heroAdvanceNum;
        ascended.skillLevel++;
        Progress.Count(player, Deed.HeroAscended);
        Missions.Settle(player, LessonRules.AscensionMission);
    }
}
