extern alias servers;
using Command = servers::Kettlehelm.Servers.Game.GmCommand;

namespace Kettlehelm.Journeys;

/// <summary>The game master's commands, as a person would type them.</summary>
public static class Gm
{
    /// <summary>No first tutorial, and none of the later guides.</summary>
    public static string SkipTutorial => Line(Command.SkipTutorial);

    /// <summary>All that the first tutorial gives; the later guides are still to come.</summary>
    public static string FinishTutorial => Line(Command.FinishTutorial);

    /// <summary>
    /// All that a month of play would bring: heroes, troops, artifacts and items of every kind, every building, all levels passed, an
    /// alliance, a full mailbox, and names as wide as they can be.
    /// </summary>
    public static string Veteran => Line(Command.Veteran);

    /// <summary>Fills the energies of world, raid and titan.</summary>
    public static string FullEnergy => $"{Line(Command.FillWorldEnergy)};{Line(Command.FillRaidEnergy)};{Line(Command.FillTitanEnergy)}";

    public static string Level(int level) => Line(Command.Level, level);

    /// <summary>Sets how many the player has, as do the other goods.</summary>
    public static string Gems(int amount) => Line(Command.Goods, 1, amount);

    public static string Food(int amount) => Line(Command.Goods, 2, amount);

    public static string Iron(int amount) => Line(Command.Goods, 3, amount);

    public static string Recruits(int amount) => Line(Command.Goods, 4, amount);

    public static string Ore(int amount) => Line(Command.Goods, 6, amount);

    public static string Item(int item, int count) => Line(Command.Item, item, count);

    /// <summary>The player has no items any more.</summary>
    public static string EmptyBag => Line(Command.ClearBag);

    /// <summary>One more hero. A level beyond the rank's last is that last one.</summary>
    public static string Hero(int kind, int level = 1, int rank = 1) => Line(Command.Hero, kind, level, rank);

    public static string Troop(int kind, int level = 1) => Line(Command.Troop, kind, level);

    public static string Artifact(int kind) => Line(Command.Artifact, kind);

    /// <summary>Brings the first building of that class to the level; builds it on a free plot if there is none.</summary>
    public static string Building(int buildingClass, int level) => Line(Command.Building, buildingClass, level);

    /// <summary>Passes that level and all that must be passed before it.</summary>
    public static string Pass(int level) => Line(Command.Pass, level);

    /// <summary>A letter with a gift of gems, or without one.</summary>
    public static string Mail(int gems = 0) => Line(Command.Mail, gems);

    /// <summary>Every journey begins with it, so that no raid and its report come in between.</summary>
    public static string Peace => Line(Command.Peace);

    /// <summary>A warden raids the home at once, and from then on others do a few times a day.</summary>
    public static string Raid(bool isLost) => Line(Command.Raid, isLost ? 1 : 0);

    /// <summary>Four update notices: with one link and with two, without a gift and with one of every kind.</summary>
    public static string SampleLetters => Line(Command.SampleLetters);

    /// <summary>Moves only the servers' clock. A journey moves both with <c>LetPass</c>.</summary>
    public static string MoveClock(int minutes) => Line(Command.MoveClock, minutes);

    static string Line(Command command, params int[] values) => string.Join(',', values.Prepend((int)command));
}
