/*
 * Runs numbered commands that change a player's state directly. They come from the client's
 * CSGmCmd or, for a new player, from the configured text, and both end as a list of text fields.
 * The first Obey turns the fields into numbers and logs what fails; the second picks the action by
 * command and arguments and returns false if nothing fits.
 */
using System.Globalization;
using Microsoft.Extensions.Logging;

namespace Kettlehelm.Servers.Game;

/// <summary>Obeys the game master, so that any feature can be reached in a minute. Only servers in test mode have this domain.</summary>
sealed class GameMaster : Domain
{
    readonly string firstCommands;
    readonly GameClock clock;
    readonly Letters letters;
    readonly ILogger log;

    /// <param name="firstCommands">Obeyed for every new player, written as in the game master's window: "101,20; 102,1,500".</param>
    public GameMaster(string firstCommands, GameClock clock, Letters letters, ILogger log)
    {
        this.firstCommands = firstCommands;
        this.clock = clock;
        this.letters = letters;
        this.log = log;
        // The command's number goes in front of its arguments, which gives the same shape as a
        // split piece of firstCommands.
        On<CSGmCmd>(
            (player, command) => Obey(player, [Convert.ToString(command.operateType, CultureInfo.InvariantCulture), .. command.@params])
        );
    }

    public override void Create(Player player)
    {
        // "101,20; 102,1,500" becomes the fields 101, 20 and then 102, 1, 500. They are obeyed in
        // this order, so a later command can build on an earlier one.
        foreach (var command in firstCommands.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            Obey(player, command.Split(','));
    }

    void Obey(Player player, string[] fields)
    {
        // A field that is no number becomes -1, which rejects the whole command and shows in the
        // log in its place. A written -1 is therefore refused too.
        var numbers = Array.ConvertAll(fields, field => int.TryParse(field, CultureInfo.InvariantCulture, out var number) ? number : -1);
        if (numbers.Contains(-1) || !Obey(player, (GmCommand)numbers[0], numbers[1..]))
            log.LogWarning("the game master's command {Numbers} can't be obeyed", string.Join(',', numbers));
    }

    bool Obey(Player player, GmCommand command, int[] values)
    {
        // The list patterns check how many arguments there are and some ranges, and the guards
        // look numbers up in the tables. Whatever fits no case reaches the default and is logged
        // by the caller.
        switch (command, values)
        {
            case (GmCommand.Item, [var item, var count]) when ConfItem.Get(item) != null:
                player.Get<ItemState>().Add(item, count);
                return true;
            case (GmCommand.FillWorldEnergy, _):
                Energies.Fill(player, TokenType.PveEnergy);
                return true;
            case (GmCommand.FillRaidEnergy, _):
                Energies.Fill(player, TokenType.RaidEnergy);
                return true;
            case (GmCommand.FillTitanEnergy, _):
                Energies.Fill(player, TokenType.BossEnergy);
                return true;
            case (GmCommand.ClearBag, _):
                player.Get<ItemState>().Records.Clear();
                return true;
            case (GmCommand.Veteran, []):
                MakeVeteran(player);
                return true;
            case (GmCommand.Level, [var level]) when ConfHuman.Get(level) != null:
                player.Human.level = level;
                player.Human.exp = 0;
                return true;
            case (GmCommand.Goods, [var resource, >= 0 and var amount]) when GameResourceID.Owned.Contains(resource):
                // Change takes a difference, but the command names the final amount: with 300
                // owned and 500 wanted, it adds 200.
                player.Human.Change(resource, amount - player.Human.Get(resource));
                return true;
            case (GmCommand.Hero, [var kind, ..]):
                // A level or rank that was left out arrives as 0.
                return AddHero(player, kind, values.ElementAtOrDefault(1), values.ElementAtOrDefault(2));
            // The guard itself adds the troop, and the case is taken only if Add returned one. A
            // missing level becomes 1.
            case (GmCommand.Troop, [var kind, ..]) when player.Get<TroopState>().Add(kind) is { } troop:
                troop.level = Math.Max(values.ElementAtOrDefault(1), 1);
                return true;
            case (GmCommand.Artifact, [var kind]):
                return player.Get<ArtifactState>().Add(kind) != null;
            case (GmCommand.Building, [var kind, var level]):
                return Buildings.Grant(player, kind, level);
            case (GmCommand.Pass, [var level]) when ConfLevelInfo.Get(level) != null:
                Pass(player, [level]);
                return true;
            case (GmCommand.MoveClock, [> 0 and var minutes]):
                MoveClock(player, TimeSpan.FromMinutes(minutes));
                return true;
            case (GmCommand.Mail, [] or [>= 0]):
                // Without an argument the letter carries 0 diamonds.
                MailState.Deliver(player, "letter_gm_title", "letter_gm_text", new DDropInfo { diamond = values.FirstOrDefault() });
                return true;
            case (GmCommand.SampleLetters, []):
                letters.SendSamples(player);
                return true;
            case (GmCommand.Peace, []):
                WardenRaids.KeepAway(player);
                return true;
            case (GmCommand.Raid, [(0 or 1) and var isWon]):
                WardenRaids.RaidNow(player, isWon == 1);
                return true;
            case (GmCommand.SkipTutorial, []):
                SkipTutorial(player);
                return true;
            case (GmCommand.FinishTutorial, []):
                Tutorial.Finish(player);
                return true;
            default:
                return false;
        }
    }

    static void SkipTutorial(Player player)
    {
        player.Get<HistoryState>().Record.finishOfflineGuide = true;
        // GameSystem reads this flag whenever it sends the switches, and then reports the guides
        // as closed.
        player.Get<GuideState>().IsOff = true;
    }

    static void MakeVeteran(Player player)
    {
        // Whoever has played the first tutorial keeps their guides.
        if (!player.Get<HistoryState>().Record.finishOfflineGuide)
            SkipTutorial(player);
        Veteran.Make(player);
        if (player.IsListening)
            player.SendAfterUpdates(Teams.Describe(player));
        // Includes only levels whose chapter is above 0.
        Pass(player, [.. ConfLevelInfo.array.Where(row => row.chapter > 0).Select(row => row.sn)]);
    }

    static bool AddHero(Player player, int kind, int level, int rank)
    {
        if (player.Get<HeroState>().Add(kind) is not { } hero)
            return false;
        HeroState.Raise(hero, level, rank);
        return true;
    }

    /// <summary>Passes the levels and those that they wait for.</summary>
    static void Pass(Player player, int[] levels)
    {
        // Walks from the given levels through the unlock lists. If 3 waits for 2 and 2 for 1,
        // asking for 3 passes 1, 2 and 3. A level is followed only when first added to the set, so
        // shared or circular conditions end.
        var passed = player.Get<CampaignState>().Passed;
        var waiting = new Stack<int>(levels);
        var all = new SortedSet<int>();
        while (waiting.TryPop(out var level))
        {
            if (ConfLevelInfo.Get(level) is { } row && all.Add(level))
                Array.ForEach(row.unlock, waiting.Push);
        }
        // The set is sorted, so lower numbers pass first. Except copies the passed levels when the
        // loop begins, so Campaign.Pass may add to them meanwhile.
        foreach (var level in all.Except(passed))
            Campaign.Pass(player, level, withRewards: false);
        if (player.IsListening)
            Campaign.SendAll(player);
    }

    void MoveClock(Player player, TimeSpan time)
    {
        // Moves the clock of the world, not just the player's; the ping then tells this player the
        // new time at once.
        clock.Move(player.World, time);
        player.Send(new SCPing { date = player.World.Now });
    }
}
