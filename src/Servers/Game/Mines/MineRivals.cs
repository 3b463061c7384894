namespace Kettlehelm.Servers.Game;

/// <summary>Whom one meets in the mine war: other players' teams, and the guards of the mines that nobody holds.</summary>
static class MineRivals
{
    public static DMineMatchInfo In(World world, Mine mine)
    {
        if (MineField.Of(world).HolderOf(mine) is not { } holder)
            return Guards(mine.Kind);
        var rival = Show(world.Player(holder.Player), holder.Team);
        // heroes may be used up while they are at work
        if (rival.heros.Count == 0)
            rival.heros = Guards(mine.Kind).heros;
        return rival;
    }

    /// <summary>The other side of an entry of the log; a player comes with the team that defends his home.</summary>
    public static DMineMatchInfo? Of(World world, DMineBattleLog entry)
    {
        if (entry.isRobot)
            return ConfMineTemplate.Get(entry.mineSn) is { } kind ? Guards(kind) : null;
        var other = world.Player(entry.targetId);
        return Show(other, other.Human.defendTeamId);
    }

    public static DMineMatchInfo Show(Player player, int team)
    {
        var human = player.Human;
        var rival = new DMineMatchInfo
        {
            id = player.Id,
            name = human.name,
            level = human.level,
            medal = human.medal,
            imageId = human.imageId,
            avatarInfo = human.avatarInfo,
            heros = Teams.Show(player, team),
        };
        if (Alliances.Of(player) is { } alliance)
        {
            rival.leagueId = alliance.Id;
            rival.leagueName = alliance.Record.Settings.name;
        }
        return rival;
    }

    public static DPlayerInfo ProfileOf(World world, DMineMatchInfo rival)
    {
        var profile = rival.isRobort
            ? new DPlayerInfo
            {
                name = rival.name,
                level = rival.level,
                medal = rival.medal,
                imageId = rival.imageId,
                lastActiveTime = world.Now,
            }
            : Profile.Describe(world, rival.id)!;
        profile.heros = rival.heros;
        return profile;
    }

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
