/*
 * Damages, fills, swaps and shares the servers' data folder and checks what survives. A sound copy
 * lies beside the database as ".copy": KeepCopy or SoundCopy makes it, and SoundCopy.Open falls
 * back on it when the main file can't be used. Content turns a database into lines of text that
 * can be compared before and after, and Noise makes damage that can be repeated. Tests that stop
 * the servers or drive them to their end start them again with Restart.
 */
using System.Diagnostics;
using System.Net;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Storage;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>The data folder on a bad day.</summary>
public sealed class StorageTests : OwnServersTest
{
    /// <summary>
    /// The tests damage and count the file in steps of this size, so it has to agree with the page
    /// size of the database.
    /// </summary>
    const int PageSize = 4096;

    [Fact]
    public async Task Whichever_page_is_damaged_the_next_start_has_everything_of_the_last_copy()
    {
        for (var i = 0; i < 3; i++)
            await Enter($"player {i}");
        var file = Servers.Settings.DatabaseFile;
        // The servers must let go of the file before the test opens, copies and overwrites it.
        await Servers.Host.DisposeAsync();
        using (var database = new Database(file))
            new SoundCopy(file).Make(database);
        var saved = Content(new Database(file));
        var sound = await File.ReadAllBytesAsync(file);

        for (var page = 0; page < sound.Length / PageSize; page++)
        {
            // Zeros and noise are different kinds of damage: a zeroed page can look like an empty
            // one, while noise fits no format. Each round starts from the sound bytes, so only one
            // page is bad at a time.
            foreach (var damage in new[] { new byte[PageSize], Noise(page) })
            {
                var bytes = (byte[])sound.Clone();
                damage.CopyTo(bytes, page * PageSize);
                await File.WriteAllBytesAsync(file, bytes);
                // Content closes the database that Open returns, so nothing holds the file when
                // the next round overwrites it.
                Assert.Equal(saved, Content(new SoundCopy(file).Open(out _)));
            }
        }
        await File.WriteAllBytesAsync(file, []);
        Assert.Equal(saved, Content(new SoundCopy(file).Open(out _)));
        File.Delete(file);
        Assert.Equal(saved, Content(new SoundCopy(file).Open(out _)));

        // A loss of power may leave the journal of a file that can't be read.
        using (var database = new Database(file))
        {
            database.Execute("UPDATE player SET name = 'lost'");
            // The journal is copied while the database is open, because SQLite clears it away when
            // the last connection closes.
            File.Copy(file + "-wal", file + "-left");
        }
        await File.WriteAllBytesAsync(file, Noise(0));
        File.Move(file + "-left", file + "-wal");
        // The name 'lost' stands only in the journal that was left behind. It must not get into
        // the data that is brought back from the copy.
        Assert.Equal(saved, Content(new SoundCopy(file).Open(out _)));

        await File.WriteAllBytesAsync(file, Noise(0));
        await File.WriteAllBytesAsync(file + ".copy", Noise(1));
        // With neither file readable, opening has to fail and not quietly begin an empty world.
        var refusal = Assert.Throws<TroubleException>(() => new SoundCopy(file).Open(out _));
        Assert.Equal(Trouble.Damaged, refusal.Key);
        // As the text tells players to.
        File.Delete(file);
        // Once the player has deleted the main file, a new world may begin. The bad copy is put
        // aside under another name and not thrown away.
        Assert.Empty(Content(new SoundCopy(file).Open(out _)));
        Assert.Equal(Noise(1), await File.ReadAllBytesAsync(file + ".copy.damaged"));
        await File.WriteAllBytesAsync(file, sound);
        await Servers.Restart();
    }

    [Fact]
    public void A_copy_that_is_a_day_old_is_renewed()
    {
        var file = Servers.Settings.DatabaseFile;
        Servers.Host.KeepCopy();
        // Two days is clearly beyond the one day after which Refresh has to write anew.
        File.SetLastWriteTimeUtc(file + ".copy", DateTime.UtcNow.AddDays(-2));

        new SoundCopy(file).Refresh(Servers.Host.World.Database);

        Assert.True(File.GetLastWriteTimeUtc(file + ".copy") > DateTime.UtcNow.AddDays(-1));
    }

    [Fact]
    public async Task A_damaged_database_is_never_copied_over_a_sound_copy()
    {
        await Enter("careful");
        var file = Servers.Settings.DatabaseFile;
        Servers.Host.KeepCopy();
        var copied = await File.ReadAllBytesAsync(file + ".copy");
        // Zeros of the same length leave the file well formed for SQLite, so only a look at the
        // contents of the part can tell that it is damaged.
        Servers.Host.World.Do(() =>
            Servers.Host.World.Database.Execute("UPDATE part SET body = zeroblob(length(body)) WHERE kind = 'HeroBag'")
        );
        Servers.Host.KeepCopy();
        Assert.Equal(copied, await File.ReadAllBytesAsync(file + ".copy"));
    }

    [Fact]
    public async Task Damage_that_is_found_while_they_run_ends_the_servers_and_the_next_start_goes_on_from_the_copy()
    {
        var client = await Enter("unlucky");
        Servers.Host.KeepCopy();
        var file = Servers.Settings.DatabaseFile;
        var database = Servers.Host.World.Database;
        Servers.Host.World.Do(() =>
        {
            // Else the pages would be read from the journal or from memory.
            database.Find<long>("PRAGMA wal_checkpoint(TRUNCATE)");
            database.Find<long>("PRAGMA shrink_memory");
        });
        // The servers still have the file open, so the stream has to share it for reading and
        // writing.
        await using (var stream = new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            // The first page is spared. It holds SQLite's header and the list of tables, and the
            // damage is meant to be met in the data behind it.
            stream.Position = PageSize;
            for (var page = 1; page < stream.Length / PageSize; page++)
                stream.Write(Noise(page));
        }
        client.Send(new CSSaveClientSet { settings = "on" });
        await Servers.Host.WaitForEnd().WaitAsync(TimeSpan.FromMinutes(1));

        // As the program does when it ends.
        Servers.Host.KeepCopy();
        await Servers.Restart();
        // The same id shows that the account came from the copy. An account made anew would not
        // prove that.
        Assert.Equal(client.Human.id, (await Enter("unlucky")).Human.id);
    }

    [Fact]
    public async Task On_a_full_disk_everybody_hears_why_and_goes_on_once_there_is_room()
    {
        var client = await Enter("hoarder");
        // The token has to be fetched while there is still room, since it is used for a login
        // after the disk is full.
        var pass = (await Servers.AskLobby("late", "secret")).GetProperty("token").GetString();
        using var chat = await GameClient.Connect(Servers.Host.ChatPort);
        await chat.Ask<SCZChatLoginResult>(new CSZChatLogin { token = client.LoginToken, humanId = client.Human.id });
        // The longest settings allowed are sure to need new pages, which a few bytes might not.
        var settings = new CSSaveClientSet { settings = new string('x', Limits.ClientSettings) };
        SetMostPages(1);
        Assert.Equal(Trouble.Full, (await client.Ask<SCInformMsg>(settings)).content);
        // The last pages have room for some more lines and accounts.
        for (var i = 0; i < 100; i++)
            chat.Send(new CSZChatSendMessage { roomType = 1, content = new string('x', Limits.ChatLine) });
        // The trouble is told on the game connection, although the chat lines that caused it went
        // over the chat connection.
        Assert.Equal(Trouble.Full, (await client.Next<SCInformMsg>()).content);
        var answer = await Servers.AskLobby("newcomer", "secret");
        // Accounts are small, so new names are tried until one no longer fits and the answer lacks
        // "ok".
        for (var i = 0; answer.TryGetProperty("ok", out _); i++)
            answer = await Servers.AskLobby($"newcomer {i}", "secret");
        Assert.Equal((Trouble.Full, Servers.Settings.DataFolder), (Text("trouble"), Text("folder")));

        // Who was there before is sent back to it.
        using var late = await Servers.Connect();
        SCLoginResult login;
        // Code 1 asks for another try, as long as the last pages still have room for what a login
        // writes.
        do login = await late.Ask<SCLoginResult>(new CSLogin { loginStr = $$"""{"uid":"late","token":"{{pass}}"}""" });
        while (login.resultCode == 1);
        Assert.Equal(LoginRefusal.Unknown, login.resultCode);

        SetMostPages(1_000_000);
        Assert.True((await client.Ask<SCSaveClientSet>(settings)).result);
        Assert.Equal(1, (await Servers.AskLobby("newcomer", "secret")).GetProperty("ok").GetInt32());

        // Reads the latest answer, because the local function shares the variable that the loop
        // above keeps replacing.
        string? Text(string name) => answer.GetProperty(name).GetString();
        // The file can't grow beyond what it has.
        void SetMostPages(int pages) =>
            Servers.Host.World.Do(() => Servers.Host.World.Database.Find<long>($"PRAGMA max_page_count = {pages}"));
    }

    [Theory]
    [InlineData("rm -r $0 && mv $0.backup $0")]
    [InlineData("cp -a $0.backup/. $0 && rm -r $0.backup")]
    public async Task Servers_end_when_a_backup_takes_their_place_and_leave_it_as_it_is(string exchange)
    {
        // The backup is made while ada plays and before bo has an account, so bo is the mark of
        // anything that leaks into it.
        using (await Servers.Enter("ada"))
            Shell("cp -a $0 $0.backup");
        using (await Servers.Enter("bo")) { }
        // Once nobody plays, nothing lies beside the file that could get into another one.
        while (new FileInfo(Servers.Settings.DatabaseFile + "-wal").Length > 0)
            Servers.Host.GuardFiles();
        Shell(exchange);

        // The backup leads a game to the servers that ran when it was made.
        using var http = new HttpClient();
        var answer = await http.GetAsync($"http://127.0.0.1:{Servers.Host.LobbyPort}/owner/question");
        Assert.Equal(HttpStatusCode.Gone, answer.StatusCode);
        await Servers.Host.WaitForEnd().WaitAsync(TimeSpan.FromMinutes(1));
        Servers.Host.KeepCopy();
        await Servers.Restart();
        // Only ada may be there: bo would mean that the old servers had written into the backup.
        Assert.Equal(["ada"], Servers.Host.World.Database.Read("SELECT uid FROM account", static row => row.GetString(0)));

        // The argument after the command becomes $0 in sh, which is how the data folder gets into
        // the commands.
        void Shell(string command) => Process.Start("sh", ["-c", command, Servers.Settings.DataFolder]).WaitForExit();
    }

    [Fact]
    public async Task Two_servers_never_run_on_one_folder()
    {
        // Other ports are used, so that the folder is what the two servers have in common.
        var refusal = await Assert.ThrowsAsync<TroubleException>(() => ServerHost.Start(Servers.Settings.OnFreePorts()));
        Assert.Equal(Trouble.Taken, refusal.Key);

        // Afterwards nothing leads to them any more.
        await Servers.Host.DisposeAsync();
        Assert.False(File.Exists(Path.Combine(Servers.Settings.DataFolder, "running")));
        await Servers.Restart();
    }

    /// <summary>
    /// Takes over the database and closes it after reading. Secrets and bodies are written in hex,
    /// so a single changed byte shows. The rows are compared in the order in which they are read.
    /// </summary>
    static List<string> Content(Database database)
    {
        using (database)
        {
            return
            [
                .. database.Read("SELECT uid, hex(secret), player FROM account", row =>
                    $"{row.GetString(0)} {row.GetString(1)} {row.GetInt64(2)}"
                ),
                .. database.Read("SELECT owner, kind, hex(body) FROM part", row =>
                    $"{row.GetInt64(0)} {row.GetString(1)} {row.GetString(2)}"
                ),
                .. database.Read("SELECT id, name FROM player", row => $"{row.GetInt64(0)} {row.GetString(1)}"),
            ];
        }
    }

    /// <summary>
    /// The same seed gives the same bytes, so a test can later recognise a damaged file by making
    /// its noise again.
    /// </summary>
    static byte[] Noise(int seed)
    {
        var bytes = new byte[PageSize];
        new Random(seed).NextBytes(bytes);
        return bytes;
    }
}
