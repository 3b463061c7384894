namespace Kettlehelm.Journeys;

/// <summary>The game master's commands, as a person would type them.</summary>
public static class Gm
{
    /// <summary>No first tutorial, and none of the later guides.</summary>
    public static string SkipTutorial => Line(GmCommand.SkipTutorial);

    /// <summary>All that the first tutorial gives; the later guides are still to come.</summary>
    public static string FinishTutorial => Line(GmCommand.FinishTutorial);

    /// <summary>
    /// All that a month of play would bring: heroes, troops, artifacts and items of every kind, every building, all levels passed, an
    /// alliance, a full mailbox, and names as wide as they can be.
    /// </summary>
    public static string Veteran => Line(GmCommand.Veteran);

    /// <summary>Fills the energies of world, raid and titan.</summary>
    public static string FullEnergy =>
        $"{Line(GmCommand.FillWorldEnergy)};{Line(GmCommand.FillRaidEnergy)};{Line(GmCommand.FillTitanEnergy)}";

    public static string Level(int level) => Line(GmCommand.Level, level);

    /// <summary>Sets how many the player has, as do the other goods.</summary>
    public static string Gems(int amount) => Line(GmCommand.Goods, GameResourceID.GEM, amount);

    public static string Food(int amount) => Line(GmCommand.Goods, GameResourceID.FOOD, amount);

    public static string Iron(int amount) => Line(GmCommand.Goods, GameResourceID.IRON, amount);

    public static string Recruits(int amount) => Line(GmCommand.Goods, GameResourceID.HUMAN, amount);

    public static string Ore(int amount) => Line(GmCommand.Goods, GameResourceID.ORE, amount);

    public static string Item(int item, int count) => Line(GmCommand.Item, item, count);

    /// <summary>The player has no items any more.</summary>
    public static string EmptyBag => Line(GmCommand.ClearBag);

    /// <summary>One more hero. A level beyond the rank's last is that last one.</summary>
    public static string Hero(int kind, int level = 1, int rank = 1) => Line(GmCommand.Hero, kind, level, rank);

    public static string Troop(int kind, int level = 1) => Line(GmCommand.Troop, kind, level);

    public static string Artifact(int kind) => Line(GmCommand.Artifact, kind);

    /// <summary>Brings the first building of that class to the level; builds it on a free plot if there is none.</summary>
    public static string Building(int buildingClass, int level) => Line(GmCommand.Building, buildingClass, level);

    /// <summary>Passes that level and all that must be passed before it.</summary>
    public static string Pass(int level) => Line(GmCommand.Pass, level);

    /// <summary>A letter with a gift of gems, or without one.</summary>
    public static string Mail(int gems = 0) => Line(GmCommand.Mail, gems);

    /// <summary>Every journey begins with it, so that no raid and its report come in between.</summary>
    public static string Peace => Line(GmCommand.Peace);

    /// <summary>A warden raids the home at once, and from then on others do a few times a day.</summary>
    public static string Raid(bool isLost) => Line(GmCommand.Raid, isLost ? 1 : 0);

    /// <summary>Four update notices: with one link and with two, without a gift and with one of every kind.</summary>
    public static string SampleLetters => Line(GmCommand.SampleLetters);

    /// <summary>Moves only the servers' clock. A journey moves both with <c>LetPass</c>.</summary>
    public static string MoveClock(int minutes) => Line(GmCommand.MoveClock, minutes);

    static string Line(GmCommand command, params int[] values) => string.Join(',', values.Prepend((int)command));
}
