/*
 * Lets a battle play by itself until a wanted moment comes, then takes a row of pictures of it.
 * Each journey gives Film a test for its moment and the seconds to cover; PlayOn makes a move and
 * asks that test again until it holds.
 */
using Orvex.Engine;

namespace Kettlehelm.Journeys;

/// <summary>The moments of a battle, frame by frame. Each must come about, and its sheet shows whether the eye can follow it.</summary>
public sealed class BattleFilms : Journey
{
    const int Pictures = 13;

    [Journey]
    public void A_cascade() => Film(static () => Shows<CommonAttackItem>(), seconds: 1.7f);

    [Journey]
    public void A_skill() => Film(static () => Field.skillAmount > 0, seconds: 2);

    [Journey]
    public void A_round_of_the_enemies() => Film(static () => SceneObject.Find("npcGroup")?.Transform.AnchoredPosition.Y < 0, seconds: 2);

    [Journey]
    public void A_new_wave() => Film(static () => Field.waveAmount == 3, seconds: 2.2f);

    [Journey]
    public void A_victory() => Film(static () => Shows<BattleEndTextUI>(), seconds: 2.4f);

    [Journey]
    public void The_death_of_a_boss() =>
        Film(static () => Field.getAllEnemies().Exists(static enemy => enemy is { boss: true, hasPlayedDead: true }), seconds: 7);

    static bool Shows<T>()
        where T : Component => SceneObject.Find("ScreenLayer")!.GetComponentBelow<T>() != null;

    void Film(Func<bool> begins, float seconds)
    {
        Start();
        // One hero of three stars for each relation, the first in the table, placed from position
        // 1 on.
        var team = ConfHero.array.Where(static row => row.star == 3).DistinctBy(static row => row.relation);
        var heroes = team.Select(static (row, index) => Starts.Hero(row.sn, index + 1));
        var start = Starts.Level(BattleType.STAGE_LEVEL, 10110, new() { battleHero = [.. heroes] });
        BattleServerModel.Instance.Take(start with { Boxes = 12, Materials = 2000 });
        OpenBattle();
        AwaitTurn();
        // The fixed seed repeats the player's random choices from run to run.
        var player = new Random(1);
        Assert.True(FramesUntil(PlayOn, seconds: 600));
        // Spreads the pictures evenly from the moment on: 1.7 seconds give steps of about 0.13,
        // with the last picture at 1.57.
        for (var picture = 0; picture < Pictures; picture++)
        {
            Picture($"{picture * seconds / Pictures:0.00} s");
            Frames(seconds / Pictures);
        }

        bool PlayOn()
        {
            AutoPlayer.Play(player);
            return begins();
        }
    }
}
