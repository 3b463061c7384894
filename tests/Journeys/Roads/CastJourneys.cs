/*
 * Fights two fixed levels with five chosen heroes each and opens the tips of a monster and of the
 * heroes on the way. Fight prepares the player by commands, saves the team, enters the level and
 * plays it out; IdOf finds the ids that the team needs.
 */
extern alias servers;

using msg;

namespace Kettlehelm.Journeys;

/// <summary>The great heroes against the monsters with tricks: every picture, effect and line that they need is shown once.</summary>
public sealed class CastJourneys : Journey
{
    [Journey]
    public void The_convoy_meets_the_mother_of_tyres() => Fight(11106, 5105, 5204, 5305, 4402, 5505);

    [Journey]
    public void The_night_lane_crosses_a_bridge_under_spells() => Fight(21705, 3102, 5211, 5310, 5402, 5504);

    void Fight(int level, params int[] heroes)
    {
        Start([Gm.Level(60), Gm.FullEnergy, Gm.Pass(20205), Gm.Pass(level - 1), .. heroes.Select(hero => Gm.Hero(hero, 40, 3))]);
        // Positions count from 1 in the order of the arguments, and the later comparison with the
        // field relies on that order.
        var team = new DTeam
        {
            teamType = 1,
            items = [.. heroes.Select((kind, place) => new DTeamItem { positionId = place + 1, heroId = IdOf(kind) })],
        };
        Send(new CSSaveTeam { teams = [team] });
        EnterLevel(level);
        Assert.Equal(heroes, Field.GetAllHerosData_Unnull().Select(hero => hero.GetConfSn));
        Hold(AnyEnemy, () => ShowsTip("MonsterTip", "monster"));
        foreach (var position in Enumerable.Range(1, heroes.Length))
            Hold(HeroAt(position), () => ShowsTip("HeroTip", $"hero {position}"));
        PlayToTheEnd();
    }

    void ShowsTip(string tip, string picture)
    {
        See(tip);
        Picture(picture);
    }

    /// <summary>
    /// A team names heroes by record id, not by kind. First throws when the kind was not granted
    /// before.
    /// </summary>
    int IdOf(int kind) =>
        Booked(player => player.Get<servers::Kettlehelm.Servers.Game.HeroState>().Records.First(hero => hero.confId == kind).id);
}
