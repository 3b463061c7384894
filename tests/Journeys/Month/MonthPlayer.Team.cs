/*
 * Chooses the heroes of a team and puts them in place with their troops and artifacts.
 * `Favourites` picks from the ranked heroes within the player's team cost, `LineUp` swaps them in
 * through the editor, and for the main team `Equip` then improves what they carry. The models are
 * read again before each swap, since the taps before it have changed the team. An editor must
 * already be open when `LineUp` is called.
 */
namespace Kettlehelm.Journeys;

// Who fights, and with what.
public sealed partial class MonthPlayer
{
    const int MainTeamId = 1;
    const int CheapestHero = 4;

    static TeamData MainTeam => EditTeamNewModel.Instance.GetTeamData(MainTeamId);

    static int Power
    {
        get
        {
            MainTeam.GetTeamCostAndPower(out _, out var power);
            return power;
        }
    }

    /// <summary>The most promising first: stars count for more than what a hero has learned so far.</summary>
    static IEnumerable<HeroData> Heroes =>
        HeroModel
            .Instance.GetAllValues()
            .Where(static hero => !hero.IsExpCard)
            .OrderByDescending(static hero => hero.ConfHero.star)
            .ThenByDescending(LevelsOf)
            .ThenBy(static hero => hero.ID);

    /// <summary>The best of each element and then the best of the rest, as far as the player's level lets them lead these.</summary>
    static List<HeroData> Favourites(Func<HeroData, bool>? isAdmitted = null)
    {
        var admitted = Heroes.Where(isAdmitted ?? (static _ => true)).ToList();
        var team = new List<HeroData>();
        // The first of each element in ranking order, then everybody in that same order; Union
        // drops those who have already had their turn.
        foreach (var hero in admitted.DistinctBy(static hero => hero.ConfHero.relation).Union(admitted))
        {
            // A hero joins only if the places left after him can still be filled at the lowest
            // cost. With three places open after him, 3 * 4 = 12 of the allowance stays reserved.
            // One who is too dear is passed over, and the next may still fit.
            var openAfterHim = TeamData.Positions - team.Count - 1;
            if (
                openAfterHim >= 0
                && team.Append(hero).Sum(static each => each.TeamCost) + openAfterHim * CheapestHero <= Me.ConfHuman!.teamCost
            )
                team.Add(hero);
        }
        return team;
    }

    /// <summary>In an editor: the favourites take the places of the others.</summary>
    void LineUp(int teamId, Func<HeroData, bool>? isAdmitted = null)
    {
        var favourites = Favourites(isAdmitted);
        // With a condition, those who aren't favourites must leave even if nobody takes their
        // place. Without one they stay until a favourite replaces them.
        if (isAdmitted != null)
            SendHome(EditTeamNewModel.Instance.GetShowTeamData(teamId).Heroes.Except(favourites).ToList());
        // The cheapest come in first and push out the dearest, which keeps the cost of the
        // half-changed team low.
        foreach (var hero in favourites.OrderBy(static hero => hero.TeamCost))
        {
            var team = EditTeamNewModel.Instance.GetShowTeamData(teamId);
            if (team.IsContainHero(hero.ID))
                continue;
            // An empty place holds null, which is no favourite, so it is free to take. There are
            // never more favourites than places, so while one of them is missing a place is left
            // for him.
            var places = Enumerable.Range(1, TeamData.Positions).Where(place => !favourites.Contains(team.GetHeroData(place)!));
            // Empty places count as cost 0 and are therefore filled last, after the dearest of the
            // others have been replaced.
            Pick(TeamPosition(places.MaxBy(place => team.GetHeroData(place)?.TeamCost ?? 0)), CardOf(hero));
        }
        if (teamId == MainTeamId)
            Equip();
    }

    void SendHome(List<HeroData> heroes)
    {
        if (heroes.Count == 0)
            return;
        // Any place opens the picker, where the cards of all who leave carry their own button; one
        // opening serves the whole list.
        Tap(TeamPosition(1));
        foreach (var hero in heroes)
            Tap(
                Target.Of<GameButton>(button =>
                    button.Name == "GameButton_Down" && button.SceneObject.GetComponentAbove<HeroItem_New>()!.ID == hero.ID
                )
            );
        ClosePicker();
    }

    /// <summary>A hero who joins brings the best that is free; one who stays must be given what has come since.</summary>
    void Equip()
    {
        for (var place = 1; place <= TeamData.Positions; place++)
        {
            var team = EditTeamNewModel.Instance.GetShowTeamData(MainTeamId);
            if (team.GetHeroData(place)?.ConfHero is not { } hero)
                continue;
            // Troops that another place already holds are left out, so that equipping one hero
            // never strips another.
            var troop = TroopModel
                .Instance.GetSameRelationTroops(hero.relation)
                .Where(troop => !team.troopDict.ContainsValue(troop.ID))
                .MaxBy(static troop => troop.Star);
            // A basic troop or none counts as 0 stars, and equals are not exchanged: 3 stars held
            // and 3 found changes nothing, 4 found does.
            if (troop is { IsBasic: false } && troop.Star > (team.GetTroopData(place) is { IsBasic: false } held ? held.Star : 0))
                Pick(TroopAt(place), CardOf(troop));
            if (
                Artifacts.IsOpen
                && BestArtifactFor(hero, team) is { } artifact
                && artifact.Power > (team.GetArtifactData(place)?.Power ?? 0)
            )
            {
                Pick(ArtifactAt(place), CardOf(artifact));
                Did(Feature.Artifacts);
            }
        }
    }

    void Pick(Target place, Target card)
    {
        Tap(place);
        TapOnMap(card);
        ClosePicker();
    }
}
