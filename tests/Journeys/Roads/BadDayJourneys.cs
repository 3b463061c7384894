/*
 * Makes trouble around the running game and follows the player through it: a wrong date, a damaged
 * or locked database, a house with no room, senseless settings. The trouble is made on the machine
 * itself, by moving its clock, writing into its files or opening a second SqliteConnection on
 * players.db, or by changing the servers' state through OnServers. The journey then answers what
 * the game shows and checks that nothing was lost or paid for in vain. Where the database is
 * damaged or the date is wrong from the start, the game is left and the servers are stopped first.
 */
extern alias servers;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>The machine's clock is wrong, its disk is damaged, another program is in the way: the player reads it and goes on.</summary>
public sealed class BadDayJourneys : Journey
{
    [Journey(EndedBy = Interruption.Lasting)]
    public void A_date_that_is_far_ahead_is_asked_about_before_anything_ends()
    {
        Start(Gm.Level(12), Gm.Mail(gems: 25));
        Leave();
        // The clock is moved while the servers stand still, so they meet the 40 days when they
        // start. SleepFor covers the other case, a clock that jumps while everything runs.
        Machine.StopServers();
        ((FirstMachine)Machine).SetClockWrong(TimeSpan.FromDays(40));
        Machine.StartServers();
        Launch();
        Answer("It's wrong");
        Tap("Mail");
        Tap("From the game master");
        Tap("Collect");
        Leave();

        Launch();
        // The clock still stands 40 days ahead. Denied, the date left the letter in place;
        // confirmed, it must make the letter disappear.
        Answer("It's right");
        Tap("Mail");
        SeeNo("From the game master");
    }

    [Journey(EndedBy = Interruption.Account)]
    public void Who_wakes_the_machine_after_a_holiday_is_asked_about_the_date_once()
    {
        Start(Gm.Level(12));
        Tap("Button_Bag");
        SleepFor(days: 10);
        Tap("It's wrong");
        // Long enough for the question to come back if the answer had not been remembered.
        Wait(70);
        SeeNo("It's right");
        // The game's time should lag about ten days behind the machine's, and nine leaves a day of
        // slack.
        Assert.True(PlayerInfoModel.Instance.CurrentTimestamp < Now.AddDays(-9).ToUnixTimeSeconds());

        // The next time they are sure.
        SleepFor(days: -10);
        Wait(40);
        SleepFor(days: 10);
        Tap("It's right");
        Wait(15);
        Assert.InRange(PlayerInfoModel.Instance.CurrentTimestamp - Now.ToUnixTimeSeconds(), -2, 2);
        GoHome();
    }

    [Journey(EndedBy = Interruption.Login)]
    public void A_damaged_database_gives_way_to_its_last_sound_copy()
    {
        Start(Gm.Gems(70));
        Leave();
        // The copy is made after the gems were given and the game was left, so it already holds
        // the 70 gems that are looked for at the end.
        Machine.Servers.KeepCopy();
        Machine.StopServers();
        Damage("players.db");
        Machine.StartServers();
        Arrive();
        See("Back a little way");
        Tap("OK");
        GoHome();
        Assert.Equal(70, Gems);
    }

    [Journey(EndedBy = Interruption.Any)]
    public void Who_cannot_save_reads_why_and_goes_on_when_it_is_mended()
    {
        Start(Gm.Gems(5000));
        Tolerate("has failed");
        // Without pooling the connection is really closed at the end of the block and keeps no
        // hold on the file.
        using (var other = new SqliteConnection($"Data Source={Path.Combine(ServersFolder, "players.db")};Pooling=false"))
        {
            other.Open();
            // A transaction that is not deferred takes SQLite's write lock at once, though it
            // writes nothing. The servers can't save until the block ends.
            using var hold = other.BeginTransaction(deferred: false);
            Tap("Shop");
            Tap("Battle");
            Tap(Named("Buy").Near("Jump Leads"));
            Tap("GameButton_Buy");
            See("A breakdown");
            Tap("OK");
        }
        Tap("GameButton_Buy");
        GoHome();
        // 5000 less one price of 10: the attempt that failed has cost nothing, and the repeated
        // one was paid once.
        Assert.Equal(4990, Gems);
    }

    [Journey(EndedBy = Interruption.Any)]
    public void A_victory_on_a_full_disk_counts_when_the_game_is_left_after_there_is_room()
    {
        Start(Gm.Level(12), Gm.Hero(3301, 30, 2));
        EnterLevel(10101);
        Tolerate("has failed");
        BattleBackup.Flush();
        var kept = Path.Combine(Folders.Data, $"BattleLog_{PlayerModel.Instance.ID}");
        File.Delete(kept);
        // A directory under the file's own name makes every later attempt to write that file fail,
        // much as a full disk would. The lock below does the same for the database.
        Directory.CreateDirectory(kept);
        using (var other = new SqliteConnection($"Data Source={Path.Combine(ServersFolder, "players.db")};Pooling=false"))
        {
            other.Open();
            using var hold = other.BeginTransaction(deferred: false);
            PlayUntil(BattleManager.Instance.isBattleFinish, "the enemies are beaten");
            See("A breakdown");
        }
        // Both obstacles must be gone before Leave, as leaving is the moment at which the victory
        // can still be kept.
        Directory.Delete(kept);
        Leave();

        ArriveAt("Window_BattleResultScript");
        Assert.True(WorldMapModel.Instance.IsPassLevel(10101));
    }

    [Journey]
    public void Who_can_keep_no_more_heroes_pays_for_none_and_takes_the_letter_later()
    {
        Start(Gm.Level(12), Gm.Gems(2700));
        OnServers("a house full of heroes", static player =>
        {
            var gift = new DDropInfo();
            Served.Rewards.Add(gift, BonusType.Hero, 3101, 1);
            Served.MailState.Deliver(player, "letter_gm_title", "letter_gm_text", gift);
            var heroes = player.Get<Served.HeroState>();
            // Fills the house to its limit, however many heroes the player began with. The hero in
            // the letter is not among the records yet.
            while (heroes.Records.Count < Served.Limits.Heroes)
                heroes.Add(3101);
        });
        Tap("Button_Summon");
        ScrollTo("The Hero Gate");
        Tap("The Hero Gate");
        Tap("TenBtn");
        Tap("GameButton_Confirm");
        See("No more room");
        Tap("OK");
        See("The Hero Gate");
        GoHome();
        Assert.Equal(2700, Gems);

        Tap("Mail");
        Tap("From the game master");
        Tap("Collect");
        See("No more room");
        Tap("OK");
        // Exactly one place becomes free. The count is at the limit again below only if the
        // refused letter has kept its hero.
        OnServers("a bed is free", static player => player.Get<Served.HeroState>().Records.RemoveAt(20));
        Tap("From the game master");
        Tap("Collect");
        GoHome();
        Assert.Equal(Served.Limits.Heroes, Booked(static player => player.Get<Served.HeroState>().Records.Count));
    }

    [Journey]
    public void Nonsense_in_the_settings_keeps_nobody_out()
    {
        Start(Gm.Veteran);
        var file = Path.Combine(Folders.Data, "settings.json");
        foreach (var nonsense in new object?[] { null, "", "%", -1, int.MaxValue, double.MaxValue, Array.Empty<int>() })
        {
            // Some that wait for their moment are seldom there.
            foreach (var type in Enum.GetValues<MessageQueueType>())
                SettingsStore.SetText($"Untold_{PlayerModel.Instance.ID}_{(int)type}", "");
            SettingsStore.SetText($"UntoldSettings{PlayerModel.Instance.ID}", "");
            Leave();
            // The keys stay and every value is replaced by the same nonsense, so each setting is
            // read once as null, as text, as a number out of range and as a list. The game has
            // been left by now and reads the file when it comes back.
            var settings = JsonSerializer.Deserialize<Dictionary<string, object?>>(File.ReadAllText(file))!;
            File.WriteAllText(file, JsonSerializer.Serialize(settings.ToDictionary(static setting => setting.Key, _ => nonsense)));
            ComeBack();
        }
    }

    /// <summary>
    /// Waits for the question only when the clock goes forward; turning it back returns at once.
    /// </summary>
    void SleepFor(int days)
    {
        ((FirstMachine)Machine).SetClockWrong(TimeSpan.FromDays(days));
        if (days > 0)
            WaitUntil(static () => SceneObject.Find("DateQuestion") != null, "the question shows", 60);
    }

    /// <summary>
    /// For a launch that is bound to ask about the date: without the question the first wait would
    /// fail.
    /// </summary>
    void Answer(string word)
    {
        // Words have no language before the game has read which one its player speaks.
        WaitUntil(static () => SceneObject.Find("DateQuestion") != null, "the question shows");
        Tap(word);
        WaitUntil(static () => ScreenManager.IsOpen(ScreenType.HOME_SCREEN), "the game has started", 60);
        GoHome();
    }

    /// <summary>
    /// Blanks 4096 bytes from offset 32768 on. OpenWrite doesn't cut the file, so its header and
    /// all the rest stay, and the damage lies inside what still looks like a database. The servers
    /// must be stopped, and the file must be longer than that offset.
    /// </summary>
    void Damage(string file)
    {
        using var stream = File.OpenWrite(Path.Combine(ServersFolder, file));
        stream.Position = 8 * 4096;
        stream.Write(new byte[4096]);
    }
}
