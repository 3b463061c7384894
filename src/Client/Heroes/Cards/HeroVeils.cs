/// <summary>Why a hero can't be chosen for something, in the words that his card shows; null when he can.</summary>
public static class HeroVeils
{
    /// <summary>
    /// Read anew at each use, so an answer reflects the teams as they stand when it is asked for,
    /// and nothing is cached here.
    /// </summary>
    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    /// <summary>
    /// The first reason found wins: a hero who is both locked and in a tournament team shows the
    /// lock.
    /// </summary>
    public static string? ForLevelUp(HeroData hero) => Needed(hero) ?? InArena(hero);

    /// <summary>
    /// Needed comes first here too, so a locked hero who is also no material shows the lock. The
    /// tournament is asked about only when the use type has not already ruled him out.
    /// </summary>
    public static string? ForEvolution(HeroData hero, HeroUseType useType) =>
        Needed(hero) ?? (useType == HeroUseType.HERO_EVOLUTION_UNUSE ? TextOf("special_team_hero_allowed_txt") : InArena(hero));

    public static string? ForErrand(HeroData hero) =>
        DispatchModel.Instance.IsUseInOtherTask(hero.ID) ? TextOf(DispatchTaskKey.task_detail_hero_be_dispatched) : null;

    /// <summary>
    /// The arms are tried from the top, and the first match gives the text: a hero with class 0 and
    /// too few stars shows the class reason. Rank 1 passes, rank 2 does not.
    /// </summary>
    public static string? ForBreakUp(HeroData hero) =>
        Needed(hero)
        ?? hero switch
        {
            { ConfHero.heroClass: 0 } => TextOf("UI_Window_disenchant_select_reason_noclass"),
            { ConfHero.star: < HeroRules.FewestStarsToBreakUp } => TextOf("UI_Window_disenchant_select_reason_under4star"),
            { Dhero.rank: > 1 } => TextOf("UI_Window_disenchant_select_reason_leveled_002"),
            _ => null,
        };

    /// <summary>For the team that is being edited.</summary>
    public static string? ForTeam(HeroData hero, int limitStar, int specialAttackSn)
    {
        // The mode's rules go before the star limit and the team's own members, so a hero who
        // fails several checks shows the mode's reason.
        if (ForMode(hero, Teams.OperateTeamId, specialAttackSn) is { } rule)
            return rule;
        // The limit itself is allowed: with a limit of 3, a hero of 3 stars passes and one of 4 is
        // refused.
        if (hero.ConfHero.star > limitStar)
            return TextOf("special_team_hero_allowed_txt");
        return Teams.GetShowTeamData(Teams.OperateTeamId).IsContainHero(hero.ID) ? TextOf("UI_Window_HeroLevelUp_10") : null;
    }

    /// <summary>For one who has a place in the team: its next fight may admit other classes and elements than the last.</summary>
    public static string? ForPlace(HeroData hero, int teamId, int specialAttackSn)
    {
        // Class and element must both fit; failing one is enough to refuse him.
        var isAdmitted = HeroItem_New.isTalentClass(specialAttackSn, hero) && HeroItem_New.isElementColor(specialAttackSn, hero);
        // The two checks count only for a team whose rules name classes; for others the answer is
        // null whatever they found.
        return TeamRules.NamesClasses(teamId) && !isAdmitted ? TextOf("special_team_hero_allowed_txt") : null;
    }

    /// <summary>
    /// Class and element are judged first, then at most one check that belongs to the team's kind.
    /// A war team other than the attack team, and a kind without an arm, falls through to null.
    /// </summary>
    static string? ForMode(HeroData hero, int teamId, int specialAttackSn) =>
        ForPlace(hero, teamId, specialAttackSn)
        ?? TeamRules.KindOf(teamId) switch
        {
            TeamKind.Champions when Teams.IsQuestChampionEventTeamUsed(hero.ID) => TextOf("alliance_war_hero_already_use_txt"),
            TeamKind.War when teamId == (int)TeamType.AllianceBattleAtkTeam && Teams.IsAllianceWarAtkTeamUsed(hero.ID) => TextOf(
                "alliance_war_hero_already_use_txt"
            ),
            TeamKind.Mine when Teams.IsMineWarOtherTeamUsed(teamId, hero.ID, out var other) => TextOf(
                "UI_Window_Minewar_hero_in_other_party",
                EditTeamNewModel.MineTeamNumber(other)
            ),
            _ => null,
        };

    /// <summary>What keeps a hero from being used up in any way.</summary>
    static string? Needed(HeroData hero)
    {
        // The pattern matches a list with at least one entry, so neither null nor an empty list
        // holds him back.
        if (Teams.GetHeroInTeamList(hero.ID, true) is [_, ..])
            return TextOf("UI_Window_HeroLevelUp_10");
        if (hero.IsLock)
            return TextOf("UI_Window_HeroLevelUp_11");
        // The errand is asked about last, so its text shows only for a hero who is in no team,
        // unlocked and outside the war defence.
        return Teams.IsInAllianceWarDefTeam(hero.ID, true) ? TextOf("alliance_war_hero_in_war_team_txt") : ForErrand(hero);
    }

    static string? InArena(HeroData hero) =>
        RaidsModel.Instance.HeroInToutnamentTeam(hero.ID) ? TextOf("tournament_hero_in_team_txt") : null;
}
