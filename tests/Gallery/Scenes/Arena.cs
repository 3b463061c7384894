/*
 * Hands made-up rankings and raid logs to RankModel and BattleLogModel in the shape of the
 * server's messages, then opens one window over them. Player, Alliance and Raid each turn a name
 * and its index into one entry, so the lists are as long as the names. The models are filled
 * before ShowWindow, whichever window the arguments choose.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>The arena's lists with made-up people: "Arena ranking", "Arena alliances", "Arena raided".</summary>
sealed class Arena : GalleryScene
{
    /// <summary>
    /// The index of a name also picks a row of ConfHeadPhoto, which needs at least as many rows as
    /// there are names.
    /// </summary>
    static readonly string[] names = ["Brock", "Rowan of the Long Road", "Tolla", "<b>Wick</b>", "Odo Fernwhistle", "Marta", "Ash", "Vane"];

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        // Player uses the index as id, so the fifth name in the ranking is the player himself.
        PlayerModel.Instance.ID = 4;
        RankModel.Instance.SCGainRanking(
            new()
            {
                rankingType = (int)RankingType.All,
                rankings2 = [.. names.Select(Player)],
                leagueRankings2 = [.. names.Select(Alliance)],
            }
        );
        BattleLogModel.Instance.OnSCBattleLogUpdate(new() { adds = [.. names.Select(Raid)] });
        // The patterns match one argument alone; anything else, or more than one, ends at the
        // global ranking.
        if (Arguments is ["raided"])
            WindowManager.ShowWindow(WindowType.Window_EnemyRaid);
        else
            WindowManager.ShowWindow(
                WindowType.Window_Rank,
                new Window_RankScript.Param { rankType = Arguments is ["alliances"] ? RankType.ALLIANCERANK : RankType.GLOBALRANK }
            );
    }

    /// <summary>
    /// The ranking jumps after the sixth entry: index 5 is placed 6th, index 6 is placed 99th.
    /// </summary>
    static DHumanRankingInfo Player(string name, int index) =>
        new()
        {
            id = index,
            name = name,
            leagueName = index % 3 == 2 ? "" : "Road Wardens",
            icon = ConfHeadPhoto.array[index].sn,
            level = 40 - 3 * index,
            score = 2400 - 320 * index,
            ranking = index < 6 ? index + 1 : 93 + index,
        };

    static DLeagueRankingInfo Alliance(string name, int index) =>
        new()
        {
            name = "Road Wardens",
            leader = name,
            banner = 214,
            bannerBackgroud = 101 + index % 4,
            score = 18240 - 900 * index,
            ranking = index + 1,
        };

    static DBattleLog Raid(string name, int index)
    {
        // Held at index 1, 4 and 7, which gain medals and lose no goods; the others lose both.
        var isHeld = index % 3 == 1;
        return new()
        {
            id = -index,
            type = index == 2 ? 2 : 1,
            targetName = name,
            imageId = ConfHeadPhoto.array[index].sn,
            targetMedal = 300 * index,
            createTime = TimeHelper.GetCurrentUTC() - index * 3_000_000,
            isWin = isHeld,
            revengeAmount = index == 3 ? 0 : 1,
            medalChange = isHeld ? 12 : -18,
            foodChange = isHeld ? 0 : -1250,
            ironChange = isHeld ? 0 : -840,
        };
    }
}
