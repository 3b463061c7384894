/*
 * Saves the teams that players put together and turns them into what battles and other players are
 * shown. Save takes a request as a whole or not at all: IsSound, with LineUpRules, judges each
 * team, and only then are the old ones in TeamState replaced. A saved team holds just ids. Line
 * looks them up among the player's heroes, troops and artifacts whenever it is called, so a battle
 * gets their present levels. Campaign.Start and ShowOwn both build on Line.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Saving teams, and what a team looks like to a battle.</summary>
sealed class Teams : Domain
{
    public const int FirstTeam = (int)TeamType.NormalTeam;
    public const int ForTower = (int)TeamType.BabylonTowerTeam;

    public Teams()
    {
        On<CSSaveTeam>(Save);
        On<CSSaveDefendHeroTeam>(
            (player, request) =>
                player.Send(new SCSaveDefendHeroTeam { result = ChooseDefence(player, request.teamId), teamId = request.teamId })
        );
    }

    /// <summary>
    /// GameServer calls this once for a new player, domain by domain. The first heroes must be in
    /// HeroState by then, or the team is saved empty.
    /// </summary>
    public override void Create(Player player)
    {
        var team = new DTeam { teamType = FirstTeam };
        // The count is read before the slot is added, so positions run 1, 2, 3 and stay within the
        // range that IsSound asks for.
        foreach (var hero in player.Get<HeroState>().Records.Take(TeamSizes.Heroes))
            team.items.Add(new DTeamItem { positionId = team.items.Count + 1, heroId = hero.id });
        player.Get<TeamState>().Teams.Add(team);
        player.Human.defendTeamId = FirstTeam;
    }

    /// <summary>
    /// GameServer calls this after a login, and after a reconnection that can't go on with the old
    /// session.
    /// </summary>
    public override void Enter(Player player) => SendAll(player);

    public static void SendAll(Player player)
    {
        player.Send(Describe(player));
        player.Send(player.Get<TeamState>().LastUsed);
    }

    public static SCTeamUpdate Describe(Player player)
    {
        var book = player.Get<TeamState>();
        return new()
        {
            teams = book.Teams,
            buyTeams = book.Bought,
            mineTeams = player.Get<MineCrewState>().TeamIds,
        };
    }

    /// <summary>One more normal team, for gems.</summary>
    public static bool BuyTeam(Player player)
    {
        var book = player.Get<TeamState>();
        // Rows are looked up by the number of the purchase: with two teams bought, the next is row
        // 3. Without such a row nothing more can be bought, and no gems are asked for.
        if (ConfAddTeam.Get(book.Bought.Count + 1) is not { } row || !new Bill().Add(GameResourceID.GEM, row.addPrice).Pay(player))
            return false;
        // Bought teams are numbered on from the free ones. The count is read before the number is
        // added, so with two bought the new one is FreeTeams + 3. IsSound accepts a team of this
        // number from then on.
        book.Bought.Add(TeamSizes.FreeTeams + book.Bought.Count + 1);
        player.Send(new SCTeamUpdate { buyTeams = book.Bought });
        return true;
    }

    /// <summary>The heroes of a team as a battle needs them.</summary>
    public static DBattleTeam Line(Player player, int teamId) => Line(player, player.Get<TeamState>().Find(teamId) ?? new DTeam());

    /// <summary>
    /// Also takes a team that isn't saved. An unknown number reaches it as an empty team and gives
    /// an empty line, which Campaign.Start refuses.
    /// </summary>
    public static DBattleTeam Line(Player player, DTeam team)
    {
        var line = new DBattleTeam();
        foreach (var slot in team.items)
        {
            // A slot whose hero is gone is left out. The others keep their positions, so the line
            // may have gaps.
            if (player.Get<HeroState>().Find(slot.heroId) is not { } hero)
                continue;
            // A hero whose troop isn't found still fights, with 0 as the troop's kind and level.
            var troop = player.Get<TroopState>().Find(slot.troopId);
            var fighter = new DBattleHero
            {
                id = hero.id,
                sn = hero.confId,
                skillLevel = hero.skillLevel,
                rank = hero.rank,
                level = hero.level,
                position = slot.positionId,
                soldierSn = troop?.confId ?? 0,
                soldierLevel = troop?.level ?? 0,
                talentsList = hero.talents,
                grade = hero.grade,
            };
            // The equipment fields are set only when there is an artifact. ShowOwn relies on this
            // when it asks equipmentSnSpecified.
            if (player.Get<ArtifactState>().Find(slot.equipmentId) is { } artifact)
            {
                fighter.equipmentSn = artifact.confId;
                fighter.equipmentLevel = artifact.level;
                fighter.equipmentRank = artifact.rank;
            }
            line.battleHero.Add(fighter);
        }
        // Takes the smaller of what the player owns and what may be carried, which is at least 1.
        // Who owns 5 of an item with carryNum 3 brings 3; with carryNum 0, or no row, it is 1.
        // Nothing is used up here, but ResultCheck holds the reported uses against this count.
        foreach (var item in team.itemSns.Where(item => player.Get<ItemState>().CountOf(item) > 0))
            line.battleItem.Add(
                new DItemInfo
                {
                    sn = item,
                    count = Math.Min(player.Get<ItemState>().CountOf(item), Math.Max(1, ConfItem.Get(item)?.carryNum ?? 1)),
                }
            );
        return line;
    }

    /// <summary>The heroes of a team as others see them.</summary>
    public static List<DMatchHero> Show(Player player, int teamId) =>
        player.Warden is { } warden ? WardenTeams.Of(warden, RaceRulesOf(teamId)) : ShowOwn(player, teamId);

    /// <summary>Notes the team that a battle was begun with: the game offers it first the next time.</summary>
    public static void NoteUse(Player player, Action<SCLastbattleTeam> note)
    {
        // The note changes the saved object itself, so a mode sets only its own field, and the
        // client gets the whole record with the others as they were.
        var last = player.Get<TeamState>().LastUsed;
        note(last);
        player.Send(last);
    }

    /// <summary>Whether it is one of the teams that serve for everything, and not one of a mode's own.</summary>
    public static bool IsNormal(int team) => TeamRules.KindOf(team) == TeamKind.Normal;

    /// <summary>Whether a mode keeps it for itself: the war, the mines, or an event's levels.</summary>
    static bool IsOfMode(int team) =>
        (TeamType)team is TeamType.AllianceBattleDefTeam or TeamType.AllianceBattleAtkTeam
        || MineCrewState.IsCrew(team)
        || !IsNormal(team) && ConfActiveInfo.array.Exists(level => level.teamId == team);

    /// <summary>
    /// Null for a team without star limits. Otherwise the first event level that uses the team
    /// names the rules.
    /// </summary>
    static ConfSpecialAttack? RaceRulesOf(int team) =>
        TeamRules.LimitsStars(team)
            ? ConfSpecialAttack.Get(ConfActiveInfo.array.Find(level => level.teamId == team)?.specialAttackId ?? 0)
            : null;

    static List<DMatchHero> ShowOwn(Player player, int teamId) =>
        Line(player, teamId)
            .battleHero.ConvertAll(fighter =>
            {
                // The hero is surely found, since Line has already left out the slots without one.
                var shown = new DMatchHero
                {
                    hero = player.Get<HeroState>().Find(fighter.id)!,
                    position = fighter.position,
                    troopSn = fighter.soldierSn,
                    troopLevel = fighter.soldierLevel,
                };
                if (fighter.equipmentSnSpecified)
                {
                    shown.equipmentSn = fighter.equipmentSn;
                    shown.equipmentLevel = fighter.equipmentLevel;
                    shown.equipmentRank = fighter.equipmentRank;
                }
                return shown;
            });

    static void Save(Player player, CSSaveTeam request)
    {
        var book = player.Get<TeamState>();
        // Every team is judged before any is replaced, because LineUpRules compares a new team
        // with the saved one of the same number. One bad team refuses the whole request.
        var isAllowed =
            AreDifferent(request.teams.Select(team => team.teamType))
            && request.teams.TrueForAll(team => IsSound(player, team))
            && MineCrewState.Allow(player, request.teams);
        if (isAllowed)
        {
            foreach (var team in request.teams)
            {
                // The new team takes the old one's place entirely, so that Find has only one team
                // of this number to meet.
                book.Teams.RemoveAll(old => old.teamType == team.teamType);
                book.Teams.Add(team);
            }
            // Comes after the loop, so that a team from this very request can be chosen. If the
            // choice is refused, the teams stay saved and the earlier defence remains.
            ChooseDefence(player, request.defendTeam);
            player.Send(new SCTeamUpdate { teams = request.teams });
            Wars.ShowDefence(player);
        }
        player.Send(new SCSaveTeam { result = isAllowed });
    }

    static bool ChooseDefence(Player player, int team)
    {
        // The team must be saved and have at least one slot filled; otherwise the present defence
        // is kept.
        var isAllowed = player.Get<TeamState>().Find(team) is { items.Count: > 0 };
        if (isAllowed)
            player.Human.defendTeamId = team;
        return isAllowed;
    }

    /// <summary>Whether the player may have this team, owns all that stands in it, and has kept the rules of choosing.</summary>
    public static bool IsSound(Player player, DTeam team) =>
        (
            team.teamType is >= FirstTeam and <= TeamSizes.FreeTeams
            || player.Get<TeamState>().Bought.Contains(team.teamType)
            || IsOfMode(team.teamType)
        )
        && team.items.Append<msg_base>(team).All(Limits.HasKnownFields)
        && team.teamName.Length <= Limits.TeamName
        && team.items.TrueForAll(slot =>
            slot.positionId is >= 1 and <= TeamSizes.Heroes
            && player.Get<HeroState>().Find(slot.heroId) != null
            && (slot.troopId == 0 || player.Get<TroopState>().Find(slot.troopId) != null)
            && (slot.equipmentId == 0 || player.Get<ArtifactState>().Find(slot.equipmentId) != null)
        )
        && team.itemSns.Count <= TeamSizes.Items
        && AreDifferent(team.itemSns)
        && AreDifferent(team.items.Select(slot => slot.positionId))
        && AreDifferent(team.items.Select(slot => slot.heroId))
        && AreDifferent(team.items.Select(slot => slot.troopId))
        && AreDifferent(team.items.Select(slot => slot.equipmentId))
        && LineUpRules.AreKept(player, team);

    static bool AreDifferent(IEnumerable<int> ids)
    {
        // Zeros are dropped first, as an empty place may occur many times: [0, 0, 7] passes, [7,
        // 7] doesn't, and an empty list does.
        var used = ids.Where(id => id != 0).ToList();
        return used.Distinct().Count() == used.Count;
    }
}
