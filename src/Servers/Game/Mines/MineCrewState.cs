using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A player's teams of the mine war: their energy, and what they dig.</summary>
[ProtoContract]
[SavedAs("MineCrews")]
sealed class MineCrewState : RecordBag<DMineTeamInfo>
{
    public const int FirstTeam = (int)TeamType.MineWarFirstTeam;

    /// <summary>The game has room for no more.</summary>
    const int MostTeams = 3;

    [ProtoMember(1)]
    public override List<DMineTeamInfo> Records { get; } = [];

    /// <summary>When the raids on the player's teams are due, so that the whole field is opened only then.</summary>
    [ProtoMember(2)]
    List<long> Raids { get; } = [];

    public static long Shift => ConfConstants.Int("MINEWAR_SHIFT_TIME") * Time.Second;

    public static int MostEnergy => ConfConstants.Int("MINEWAR_ENERGY_MAX_COUNT");

    public List<int> TeamIds => Records.ConvertAll(crew => crew.teamId);

    /// <summary>Whether it is the id of such a team, also of one that the player hasn't yet.</summary>
    public static bool IsCrew(int team) => team is >= FirstTeam and < FirstTeam + MostTeams;

    public DMineTeamInfo? In(long mine) => Records.Find(crew => crew.status == MineRules.Working && crew.mineId == mine);

    /// <summary>Gives the player as many teams as their furnace allows.</summary>
    public static void Open(Player player, int teams)
    {
        var crews = player.Get<MineCrewState>().Records;
        if (crews.Count >= Math.Min(teams, MostTeams))
            return;
        while (crews.Count < Math.Min(teams, MostTeams))
            crews.Add(new DMineTeamInfo { teamId = FirstTeam + crews.Count, energy = MostEnergy });
        player.Send(new SCTeamUpdate { mineTeams = player.Get<MineCrewState>().TeamIds });
    }

    /// <summary>Lets the time pass that has passed: teams rest, dig, and come home when their shift is over.</summary>
    public static MineCrewState Of(Player player)
    {
        var crews = player.Get<MineCrewState>();
        var now = player.World.Now;
        if (crews.Raids.RemoveAll(time => time <= now) > 0)
            MineFieldState.Of(player.World);
        foreach (var crew in crews.Records)
        {
            Energies.Recover(
                new(
                    "MineEnergy",
                    MostEnergy,
                    () => crew.energy,
                    value => crew.energy = value,
                    () => crew.nextTime,
                    time => crew.nextTime = time
                ),
                now
            );
            if (crew.status == MineRules.Working && crew.endTime <= now)
                ComeHome(player, crew, now);
            else if (crew.status == MineRules.Working && crew.speed != Speed(crew, now))
            {
                (crew.speed, crew.storeNum) = (Speed(crew, now), Dug(crew, now));
                crew.storeNumTime = now;
            }
        }
        return crews;
    }

    /// <summary>Sends a team into a mine for one shift. It leaves the one it was in.</summary>
    public static void MoveIn(Player player, DMineTeamInfo crew, Mine mine)
    {
        var field = MineFieldState.Of(player.World);
        var now = player.World.Now;
        if (crew.status == MineRules.Working)
            CallBack(player, crew);
        crew.status = MineRules.Working;
        crew.mineId = mine.Id;
        crew.mineSn = mine.Kind.sn;
        crew.startTime = now;
        crew.endTime = now + Shift;
        crew.speed = Speed(crew, now);
        crew.storeNum = 0;
        crew.storeNumTime = now;
        var raid = WardenMiners.PlanRaid(mine, now);
        if (raid != 0)
            player.Get<MineCrewState>().Raids.Add(raid);
        field.Hand(
            mine.Id,
            new MineClaim
            {
                Mine = mine.Id,
                Player = player.Id,
                Team = crew.teamId,
                Start = now,
                End = crew.endTime,
                Name = player.Human.name,
                Power = HeroPower.WithGear(Teams.Show(player, crew.teamId)),
                RaidAt = raid,
            }
        );
    }

    public static void CallBack(Player player, DMineTeamInfo crew)
    {
        MineFieldState.Of(player.World).Hand(crew.mineId, null);
        ComeHome(player, crew, player.World.Now);
    }

    /// <summary>The team gives its player what it has dug, but for what was taken from it.</summary>
    public static void ComeHome(Player player, DMineTeamInfo crew, long time, int lost = 0)
    {
        Mines.Gain(player, new DDropInfo { mine = Dug(crew, time) - lost });
        crew.status = 0;
        crew.mineId = 0;
        crew.mineSn = 0;
        crew.speed = 0;
        crew.storeNum = 0;
        crew.startTime = 0;
        crew.endTime = 0;
        crew.storeNumTime = 0;
    }

    /// <summary>What a team digs in a mine of that kind between two times.</summary>
    public static int Dug(int kind, long start, long end) =>
        (int)MineRules.Dug(OrePerMinute(kind), end - start + MineActivity.Bonus * MineActivity.TimeRun(start, end));

    /// <summary>
    /// Whether teams may be saved like this: those in a mine stay as they are, and no hero stands in two teams of the mine war.
    /// </summary>
    public static bool Allow(Player player, List<DTeam> changed)
    {
        var crews = player.Get<MineCrewState>().Records;
        var heroes = crews
            .SelectMany(crew =>
                (changed.FindLast(team => team.teamType == crew.teamId) ?? player.Get<TeamState>().Find(crew.teamId))?.items ?? []
            )
            .Select(slot => slot.heroId)
            .ToList();
        return heroes.Distinct().Count() == heroes.Count
            && changed
                .Where(team => IsCrew(team.teamType))
                .All(team => crews.Exists(crew => crew.teamId == team.teamType && crew.status != MineRules.Working));
    }

    protected override int KeyOf(DMineTeamInfo crew) => crew.teamId;

    protected override msg_base News(List<DMineTeamInfo> added, List<DMineTeamInfo> changed, List<int> removed) =>
        new SCMineUpdate { warInfoAdd = added, warInfoMod = changed };

    static int Dug(DMineTeamInfo crew, long now) => Dug(crew.mineSn, crew.startTime, Math.Clamp(now, crew.startTime, crew.endTime));

    static int OrePerMinute(int kind) => ConfMineTemplate.Get(kind)?.producePerMin ?? 0;

    static double Speed(DMineTeamInfo crew, long now) =>
        OrePerMinute(crew.mineSn) * (MineActivity.RunningAt(now) == null ? 1 : 1 + MineActivity.Bonus);
}
