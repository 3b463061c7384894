// Changing what a team holds. Every change goes to the working copy.
public partial class EditTeamNewModel
{
    /// <summary>Puts a hero on the position, with the best troop and artifact for it. Hero 0 empties the position.</summary>
    /// <param name="troopLimitStar">The highest star that the troop may have.</param>
    public void SetTeamHeroInfo(int teamId, int position, int upHeroId, int troopLimitStar)
    {
        var team = GetEditTeamData(teamId);
        team.heroDict[position] = upHeroId;
        if (team.GetHeroData(position) is { } hero)
            RefreshTeamTroopAndArtifact(team, position, hero, troopLimitStar);
        else
            team.troopDict[position] = team.artifactDict[position] = 0;
        TellChange();
    }

    /// <summary>Keeps the position's troop and artifact if the hero can use them, and else chooses others.</summary>
    public void RefreshTeamTroopAndArtifact(TeamData editTeamData, int position, HeroData heroData, int troopLimitStar)
    {
        var element = heroData.ConfHero.relation;
        var star = heroData.ConfHero.star;
        if (
            TroopModel.Instance.GetDataByKey(editTeamData.troopDict.GetValueOrDefault(position)) is not { } troop
            || troop.ConfTroops.relation != element
            || troop.ConfTroops.star > troopLimitStar
        )
            editTeamData.troopDict[position] = TroopModel.Instance.GetTeamTroopID(editTeamData.troopDict, element, troopLimitStar);
        if (
            editTeamData.GetArtifactData(position)?.ConfArtifacts is not { } artifact
            || artifact.relation != element
            || artifact.star > star
        )
            editTeamData.artifactDict[position] = ArtifactModel.Instance.GetTeamArtifactId(editTeamData.artifactDict, element, star);
    }

    public void SetTeamTroopInfo(int teamId, int position, int upTroopId)
    {
        GetEditTeamData(teamId).troopDict[position] = upTroopId;
        TellChange();
    }

    public void SwitchTroopInfo(int teamId, int pos1, int pos2)
    {
        var troops = GetEditTeamData(teamId).troopDict;
        (troops[pos1], troops[pos2]) = (troops.GetValueOrDefault(pos2), troops.GetValueOrDefault(pos1));
        TellChange();
    }

    public void SetTeamArtifactInfo(int teamId, int position, int upArtifactId)
    {
        GetEditTeamData(teamId).artifactDict[position] = upArtifactId;
        TellChange();
    }

    /// <summary>Swaps two artifacts. If the hero at <paramref name="pos2"/> can't carry the other one, the player is asked first.</summary>
    public void SwitchArtifactInfo(int teamId, int pos1, int pos2)
    {
        var team = GetEditTeamData(teamId);
        if (team.GetHeroData(pos2)?.ConfHero.star < team.GetArtifactData(pos1)?.ConfArtifacts?.star)
            Dialogs.Ask(
                "UI_Window_Artifact_TwiceNotarize_05",
                TextOf("UI_Window_Artifact_TwiceNotarize_04"),
                "UI_Window_TwiceNotarize_05",
                () => Take(inReturn: 0),
                "UI_Window_TwiceNotarize_08"
            );
        else
            Take(inReturn: team.artifactDict.GetValueOrDefault(pos1));

        void Take(int inReturn)
        {
            team.artifactDict[pos1] = team.artifactDict.GetValueOrDefault(pos2);
            team.artifactDict[pos2] = inReturn;
            TellChange();
        }
    }

    /// <summary>Takes the items over in the order of their slots.</summary>
    public void SetTeamItemInfo(int teamId, Dictionary<int, int>? itemDict)
    {
        var team = GetEditTeamData(teamId);
        team.ClearItem();
        if (itemDict != null)
            team.itemList.AddRange(itemDict.Values.Where(static sn => sn > 0));
    }

    /// <summary>Replaces the items that the player has no more or that are too good, and fills the free slots.</summary>
    public void FillItem(int teamId, int limitStar)
    {
        var candidates = ItemModel.Instance.GetItemForTypeAndStar(ItemType.Battle, limitStar);
        var team = GetEditTeamData(teamId);
        var isChosen = team.HasOwnItems(GetTeamData(teamId));
        var items = team.itemList;
        var kept = items.ToList();
        var unusable = new List<int>();
        for (var slot = 0; slot < TeamData.ItemSlots; slot++)
        {
            var sn = kept.ElementAtOrDefault(slot);
            if (ItemModel.Instance.GetDataByKey(sn)?.ConfItem is { } row && row.star <= limitStar)
                continue;
            unusable.Add(sn);
            if (GetFillItemId(candidates, items) is > 0 and var other)
                items.Add(other);
        }
        foreach (var sn in unusable.Distinct())
            items.Remove(sn);
        if (!isChosen)
            team.filledItems = [.. items];
    }

    /// <summary>The first item that the team doesn't take along yet, or 0.</summary>
    public int GetFillItemId(List<ItemData> allItemList, List<int> teamItemList) =>
        allItemList.Find(item => !teamItemList.Contains(item.ID))?.ID ?? 0;

    /// <summary>Fills every empty position with the strongest hero that the team can still afford.</summary>
    public TeamData AutoFillHeroAndTroop(int teamId)
    {
        var team = GetEditTeamData(teamId);
        var candidates = HeroModel.Instance.GetAllValues().OrderByDescending(static hero => hero.FightNum).ToList();
        for (var position = 1; position <= TeamData.Positions; position++)
        {
            if (team.GetHeroData(position) is { } hero)
                RefreshTeamTroopAndArtifact(team, position, hero, int.MaxValue);
            else
                SetTeamHeroInfo(teamId, position, GetAutoFillHeroId(team, ref candidates), int.MaxValue);
        }
        return team;
    }

    /// <summary>The next hero that fits, or 0. Those that don't are taken off the list, too: the room only shrinks.</summary>
    public int GetAutoFillHeroId(TeamData teamData, ref List<HeroData> candidates)
    {
        teamData.GetTeamCostAndPower(out var cost, out _);
        var room = TeamRules.CostLimit(PlayerModel.Instance.Level) - cost;
        while (candidates is [var hero, ..])
        {
            candidates.RemoveAt(0);
            var hasFought = teamData.teamId == (int)TeamType.AllianceBattleAtkTeam && IsAllianceWarAtkTeamUsed(hero.ID);
            if (!hasFought && !teamData.IsContainHero(hero.ID) && hero.TeamCost <= room)
                return hero.ID;
        }
        return 0;
    }

    /// <summary>A normal team has an empty position, and a hero at home could have taken it.</summary>
    public bool HasRoom(int teamId)
    {
        var team = GetShowTeamData(teamId);
        if (!NormalTeamList.Contains(teamId) || team.FirstEmptyPosition == 0)
            return false;
        var fighters = HeroModel.Instance.GetAllValues().Where(static hero => !hero.IsExpCard).ToList();
        return GetAutoFillHeroId(team, ref fighters) > 0;
    }

    /// <summary>As <see cref="HasRoom"/>, but true only once for each team, and never while a guide leads the player.</summary>
    public bool AsksAboutRoom(int teamId) => !GuideManager.Instance.IsGuide && HasRoom(teamId) && teamsAskedAboutRoom.Add(teamId);

    /// <summary>Whether a hero of that cost on the edited position would make the team too expensive.</summary>
    public bool GetTeamCostIsExceed(int teamId, int newCost)
    {
        var others = GetEditTeamData(teamId).heroDict.Where(place => place.Key != OperatePosition);
        GetTeamData(teamId).GetTeamCostAndPower(out var costBefore, out _);
        return TeamRules.CostLimit(PlayerModel.Instance.Level, costBefore)
            < newCost + others.Sum(static place => HeroModel.Instance.GetDataByKey(place.Value)?.TeamCost ?? 0);
    }

    /// <summary>Counts the heroes of each family, and marks those who aren't alone.</summary>
    public Dictionary<int, int> GetTeamFamiy(List<HeroData?> heroList)
    {
        var families = heroList
            .OfType<HeroData>()
            .Where(static hero => hero.ConfHero.family > 0)
            .GroupBy(static hero => hero.ConfHero.family)
            .ToList();
        foreach (var family in families)
        {
            foreach (var hero in family)
                hero.IsHaveFamily = family.Count() > 1;
        }
        return families.ToDictionary(static family => family.Key, static family => family.Count());
    }

    static void TellChange() => NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_EDIT_TEAM);
}
