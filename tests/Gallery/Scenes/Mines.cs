/*
 * Fills the models of the mine war with made-up data and then opens one of its windows. Build
 * turns the arguments into a furnace row, whose limits decide the mine level and the number of
 * crews. LoadState hands the login and ranking messages to the game, LoadMines adds the mines and
 * an opponent, and Show comes last because it needs the clicked mine that LoadMines leaves in the
 * shared MineBattleModel. Crews and opponent take their heroes from HeroModel, so SampleRoster has
 * to be loaded before both.
 */
using System.Numerics;
using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The mine war in states that take weeks to reach: "Mines WINDOW [furnace level] [activity] [soon]", as in "Mines list 16 102".
/// The windows: hub, list, info, cart, attack, revenge, result, log, ranking, rules, banner, and the selector "levels".
/// </summary>
sealed class Mines : GalleryScene
{
    const long Hour = 3_600_000;

    /// <summary>
    /// Log and Rank go through these by index. One name is long and one holds tags, so a window
    /// shows how it deals with either.
    /// </summary>
    static readonly string[] names = ["Brock", "Rowan of the Long Road", "<b>Wick</b>", "Odo", "Marta", "Ash", "Vane", "Tolla"];

    static MineBattleModel Model => MineBattleModel.Instance;

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        SampleRoster.Load();
        PlayerModel.Instance.Name = "Ada";
        var level = int.Parse(Arguments.ElementAtOrDefault(1) ?? "8");
        // The second argument is the level of the furnace, not of the mines; mine level and crew
        // count come from this row. A level without a row gives null, and the next line throws.
        var furnace = ConfBuilding.array.Find(row => row.buildingClass == (int)eBuildingType.ArtifactFurnace && row.level == level)!;
        // Goes before LoadMines, which asks MineActivity.IsRunning. The third argument is parsed
        // as a number, so "soon" has to stand behind it, as in "hub 16 102 soon".
        LoadState(furnace.maxMinWarLevel, furnace.maxMinWarParty, int.Parse(Arguments.ElementAtOrDefault(2) ?? "0"));
        LoadMines(furnace.maxMinWarLevel);
        Show(Arguments.FirstOrDefault("hub"), canvas);
    }

    static void Show(string window, Transform canvas)
    {
        var bus = NotificationManager.Instance;
        switch (window)
        {
            case "hub":
                Window_MineWarReadyScript.Open();
                break;
            case "info":
                Window_MineTeamInfo.Open(new(Model.mCurClickMine!.mineId));
                // Sent 0.2 seconds after the call that opens the window; the data to show,
                // mMineViewInfo, is already set by LoadMines.
                Tween.After(0.2f, () => bus.Notify(ApplicationCMD.MineViewInfo));
                break;
            case "attack" or "revenge":
                Model.mineBattleType = window == "attack" ? MineBattleType.Mine : MineBattleType.MineLog;
                EditTeamNewModel.Instance.curMineWarSelectId = window == "attack" ? 301 : 1;
                WindowManager.ShowWindow(WindowType.Window_MineReadyToBattle, new Window_MineReadyToBattleScript.Param());
                break;
            case "result":
                var loot = new DDropInfo
                {
                    mine = 84,
                    iron = 320,
                    bonus = [Bonus(BonusType.Item, ItemKey.MineEnergy, 1)],
                };
                WindowManager.ShowWindow(WindowType.Window_MineBattleResult, new MineResultData { isWin = true, dDropInfo = loot });
                break;
            case "levels":
                ShowSelector(canvas);
                break;
            default:
                // An unknown name ends at the list as well, so a misspelt argument raises no
                // error.
                WindowManager.ShowWindow(
                    window switch
                    {
                        "cart" => WindowType.Window_MineCar,
                        "log" => WindowType.Window_MineBattleLog,
                        "ranking" => WindowType.Window_MineRank,
                        "rules" => WindowType.Window_MineWarRule,
                        "banner" => WindowType.Window_MineWarOpen,
                        _ => WindowType.Window_MineList,
                    }
                );
                break;
        }
    }

    static void ShowSelector(Transform canvas)
    {
        var host = UITemplate.Add<Transform>("Window_MineBattle/MineListLvSelector", canvas);
        host.AnchoredPosition = new Vector2(0, 300);
        var selector = new MineListLvAnim();
        selector.Init(host);
        selector.OnOpen();
    }

    void LoadState(int level, int teams, int activity)
    {
        // Ids run from 301 to 300 + teams. At least one crew is needed, because crews[0] is
        // changed below.
        List<DMineTeamInfo> crews = [.. Enumerable.Range(301, teams).Select(static id => new DMineTeamInfo { teamId = id, energy = 7 })];
        // The first crew alone is given work, at the mine of kind 1 (301 on level 3). It began an
        // hour ago and ends in three, so a quarter of its time has passed.
        crews[0].status = 1;
        crews[0].mineSn = 100 * level + 1;
        crews[0].speed = 4.5;
        crews[0].startTime = crews[0].storeNumTime = Now - Hour;
        crews[0].endTime = Now + 3 * Hour;
        var heroes = HeroModel.Instance.GetAllValues().Chunk(TeamData.Positions).Take(teams);
        EditTeamNewModel.Instance.SCTeamUpdate(new() { mineTeams = crews.ConvertAll(static crew => crew.teamId) });
        // Zip stops at the shorter side: if the heroes run out, the last crews get no heroDict
        // here. Positions count from 1, hence Index + 1.
        foreach (var (crew, team) in crews.Zip(heroes))
            EditTeamNewModel.Instance.GetTeamData(crew.teamId).heroDict = team.Index().ToDictionary(at => at.Index + 1, at => at.Item.ID);

        // Matters with an activity only; when the number is 0, the login carries null and this
        // status is dropped.
        var status = Arguments.Contains("soon") ? MineStage.Announced : MineStage.Runs;
        var login = new SCMineInit
        {
            warInfos = crews,
            logs = [.. names.Select(Log)],
            carInfo = new()
            {
                speed = 0.25 * level,
                storeNum = 260,
                storeNumTime = Now,
            },
            activeLevel = level,
            maxLevel = 5,
            newLogAmount = 2,
            activity =
                activity == 0
                    ? null
                    : new()
                    {
                        activeId = activity,
                        status = status,
                        triggerTime = Now + 30 * Hour,
                    },
        };
        new SCMineHandler().OnSCMineInit(login);
        RankModel.Instance.SCMineRanking(
            new()
            {
                myrank = 4,
                rankings = [.. names.Select(Rank)],
                nextRefreshTime = Now + 50 * Hour,
            }
        );
    }

    static void LoadMines(int level)
    {
        // Eight mines, or nine while the activity runs. The kind is added to 100 times the level,
        // so kind 4 on level 3 becomes 304.
        int[] kinds = [1, 2, 2, 2, 3, 3, 3, 3, .. MineActivity.IsRunning ? [4] : Array.Empty<int>()];
        List<DMineInfo> mines = [.. kinds.Select((kind, index) => Mine(100 * level + kind, index))];
        // The six pages share one list, so the same mines, with the same ids, come again on each
        // page.
        var pages = Enumerable.Range(1, 6).Select(page => new DMinePageInfo { page = page, mines = mines });
        Model.GetMineInfos(
            new()
            {
                level = level,
                maxPage = 6,
                sortType = 1,
                pages = [.. pages],
            }
        );
        Model.mCurClickMine = mines[0];
        Model.matchReward = "1,6,120,132;1,3,480,640;2,4004,0,1";
        var heroes = HeroModel.Instance.GetAllValues().TakeLast(4);
        // Both fields point to the same object; a change through one is seen through the other.
        Model.mMineMatchInfo = Model.mMineViewInfo = new()
        {
            name = names[1],
            leagueName = "Road Wardens",
            level = 31,
            imageId = ConfHeadPhoto.array[3].sn,
            heros = [.. heroes.Select(static (hero, index) => new DMatchHero { position = index + 1, hero = hero.Dhero })],
        };
    }

    /// <summary>
    /// Each mine runs four hours, shifted by 20 minutes per index: index 0 began 20 minutes ago and
    /// has 3:40 left, index 8 began three hours ago and has one left. An index of 11 or more would
    /// already be over.
    /// </summary>
    static DMineInfo Mine(int kind, int index) =>
        new()
        {
            mineId = index,
            mineSn = kind,
            isNpc = index % 2 == 1,
            isLock = index == 2,
            targetId = 1 + index,
            targetName = names[(index / 2 + 1) % names.Length],
            power = 2400 + 310 * index,
            startTime = Now - (1 + index) * Hour / 3,
            endTime = Now + (11 - index) * Hour / 3,
        };

    /// <summary>
    /// The remainders mix the cases: the first four entries are attack won, defence lost, attack
    /// lost, defence won. Index 5 is a lost defence with no revenge left, by team 303 at mine 102,
    /// for 125 ore.
    /// </summary>
    static DMineBattleLog Log(string name, int index) =>
        new()
        {
            id = -index,
            targetName = name,
            imageId = ConfHeadPhoto.array[index].sn,
            createTime = TimeHelper.GetCurrentUTC() - index * Hour,
            isAttacker = index % 2 == 0,
            isWin = index % 3 == 0,
            revengeAmount = index == 5 ? 0 : 1,
            attackTeamId = 301 + index % 3,
            mineSn = 101 + index % 4,
            bonus = [Bonus(BonusType.Resource, GameResourceID.ORE, 40 + 17 * index)],
        };

    /// <summary>
    /// Level and score fall with the rank: index 7 is rank 8 with level 19 and score 2960. Indexes
    /// 2 and 5 have no league.
    /// </summary>
    static DRankingInfo Rank(string name, int index) =>
        new()
        {
            id = 1 + index,
            name = name,
            leagueName = index % 3 == 2 ? "" : "Road Wardens",
            icon = ConfHeadPhoto.array[index].sn,
            level = 40 - 3 * index,
            score = 9400 - 920 * index,
            ranking = index + 1,
        };

    static DBonus Bonus(int type, int key, int amount) =>
        new()
        {
            type = type,
            amountType = key,
            amount = amount,
        };
}
