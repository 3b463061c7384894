/*
 * Builds the opponent that a player sees and fights in the mine war, as one DMineMatchInfo whoever
 * stands behind it. In starts from a mine and asks MineFieldState who holds it, while Of starts
 * from a log entry. Both show either a player's team or the guards that Guards makes from the row
 * of the mine's kind. A team without heroes gets those of the guards but stays that player's in
 * all else, so callers can still compare ids.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Whom one meets in the mine war: the teams of players and wardens, and the guards of the mines that nobody holds.</summary>
static class MineRivals
{
    public static DMineMatchInfo In(Mine mine, Player viewer) =>
        MineFieldState.Of(viewer.World).HolderOf(mine) is { } holder
            ? OrGuards(Show(viewer.World.Player(holder.Player), holder.Team), mine.Kind)
            : ShowGuards(mine.Kind, viewer);

    public static int PowerOfGuards(ConfMineTemplate kind) => HeroPower.Of(Guards(kind).heros);

    /// <summary>The other side of an entry of the log; a player comes with the team that defends their home.</summary>
    public static DMineMatchInfo? Of(DMineBattleLog entry, Player viewer)
    {
        // Null when the kind of the logged mine is no longer in the tables; StartRevenge then
        // answers Gone.
        if (ConfMineTemplate.Get(entry.mineSn) is not { } kind)
            return null;
        if (entry.isRobot)
            return ShowGuards(kind, viewer);
        var other = viewer.World.Player(entry.targetId);
        return OrGuards(Show(other, other.Human.defendTeamId), kind);
    }

    public static DMineMatchInfo Show(Player player, int team) =>
        player.Portray(new DMineMatchInfo { id = player.Id, heros = Teams.Show(player, team) });

    public static DPlayerInfo ProfileOf(World world, DMineMatchInfo rival)
    {
        // Guards have no player id to look up, so their profile is put together from the match
        // itself.
        var profile = rival.isRobort
            ? new DPlayerInfo
            {
                name = rival.name,
                level = rival.level,
                medal = rival.medal,
                imageId = rival.imageId,
            }
            : Profile.Describe(world, rival.id)!;
        // The heroes are those of this match, which after OrGuards may be the guards' even under a
        // player's profile.
        profile.heros = rival.heros;
        return profile;
    }

    /// <summary>A player's heroes may have been used up; the guards stand in for them.</summary>
    static DMineMatchInfo OrGuards(DMineMatchInfo rival, ConfMineTemplate kind)
    {
        // Only the heroes change hands: id, name and isRobort stay the player's.
        if (rival.heros.Count == 0)
            rival.heros = Guards(kind).heros;
        return rival;
    }

    static DMineMatchInfo ShowGuards(ConfMineTemplate kind, Player viewer)
    {
        var guards = Guards(kind);
        // Guards gives the name as it stands in the row; it is put into the viewer's language only
        // here, where a viewer is known.
        guards.name = Texts.For(viewer, guards.name);
        return guards;
    }

    /// <summary>
    /// Makes a new object on each call, so callers may change its name or hand its heroes on. The
    /// id stays 0. The lists of levels, ranks and skill levels must be at least as long as
    /// heroGroup, since they are read by the same index.
    /// </summary>
    static DMineMatchInfo Guards(ConfMineTemplate kind)
    {
        var row = ConfRaidRobot.Get(kind.npcStageId)!;
        return new DMineMatchInfo
        {
            isRobort = true,
            name = row.name,
            level = row.level,
            medal = row.cup,
            imageId = row.image,
            heros =
            [
                .. row.heroGroup.Select(
                    (hero, i) =>
                        new DMatchHero
                        {
                            position = i + 1,
                            hero = new DHero
                            {
                                id = i + 1,
                                confId = hero,
                                level = row.heroLevel[i],
                                rank = row.heroRank[i],
                                skillLevel = row.heroSkillLevel[i],
                            },
                        }
                ),
            ],
        };
    }
}
