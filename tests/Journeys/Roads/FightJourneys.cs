/*
 * Plays random battles and compares, turn after turn, what the screen draws with what the rules
 * hold. Watch hands the client a start made from the battle's number, waits for a turn, lets a
 * FieldEye look for faults and has Act make the next move, until the battle ends or a fault is
 * noted.
 */
using Orvex.UI;

namespace Kettlehelm.Journeys;

/// <summary>Battles of all types between whoever chance brings together. They play by themselves, and every turn is looked at.</summary>
public sealed class FightJourneys : Journey
{
    const float Frame = 0.1f;

    /// <summary>Longer than any bar, blow or flight that the end of a turn still shows.</summary>
    const float Settling = 4;
    const float LongestTurn = 120;

    static BattleManager Battle => BattleManager.Instance;

    [Journey(EndedBy = Interruption.Any)]
    public void What_a_fight_draws_is_what_its_rules_hold()
    {
        Start();
        var usual = Machine.FrameSeconds;
        Machine.FrameSeconds = Frame;
        // The frame time belongs to the whole machine, so it is put back even when a battle
        // throws.
        try
        {
            // Range takes a start and a count: 7 and 3 give the battles 7, 8 and 9.
            foreach (var number in Enumerable.Range(Options.FirstBattle, Options.Battles))
                Watch(number);
        }
        finally
        {
            Machine.FrameSeconds = usual;
        }
        BattleExits.GoHome();
        WaitUntil(static () => IsHome, "the player is at home");
    }

    /// <summary>Until the battle ends, or shows something that isn't so.</summary>
    void Watch(int number)
    {
        // The number seeds the start and the moves alike, so a noted battle can be played again by
        // its number.
        var chance = new Random(number);
        var start = Starts.Any(chance);
        BattleServerModel.Instance.Take(start);
        OpenBattle();
        var eye = new FieldEye(Field, ScreenManager.GetScreen(ScreenType.BATTLE_SCREEN)!.ViewRoot!, start.LevelSkills);
        List<string> faults = [];
        for (var turn = 1; AwaitTurn(number); turn++)
        {
            // Differences are normal while things still move, so a fault counts when it outlasts
            // the settling time.
            if (!FramesUntil(() => (faults = eye.Faults()).Count == 0, Settling))
            {
                NoteFlaws([$"Battle {number}, turn {turn}:\n{string.Join('\n', faults)}"]);
                break;
            }
            // Switched at each turn, so that both ways of drawing get looked at.
            PlayerModel.Instance.SetColorBlindness(!PlayerModel.Instance.ColorBlindnessSetting);
            Act(chance);
            Frames(Frame);
        }
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        Frames(Frame);
    }

    bool AwaitTurn(int number)
    {
        if (!FramesUntil(static () => Battle.canOperate() || Battle.isBattleFinish(), LongestTurn))
            throw new JourneyFault($"Battle {number} stands still.");
        return !Battle.isBattleFinish();
    }

    static void Act(Random chance)
    {
        // An item already chosen has to be used first. Otherwise an enemy is tapped in 1 of 8
        // turns and an item tried in 7 of 64; AutoPlayer takes the other 49 of 64, and steps in
        // when the item refuses the tap.
        if (Field.itemChoose != null)
            Battle.UseChosenItem(chance.Pick(Field.ItemTargets.DefaultIfEmpty(Field.enemies[0]).ToList()));
        else if (chance.Next(8) == 0)
            Battle.TapEnemy(chance.Pick(Field.getAliveEnemies()));
        else if (chance.Next(8) > 0 || !Battle.TapItem(chance.Pick(Field.items)))
            AutoPlayer.Play(chance);
    }
}
