/*
 * Takes the game's side towards the SDK: requests go in through Activity.Current, and the answers
 * arrive at a Listener on the SDKManager object, which writes them into `told`. Other tests use
 * LocalAccounts and ServiceState directly and check what the account files in the data folder
 * hold. Several LocalAccounts objects stand for several games on one machine, with a lock file per
 * account telling which are in use.
 */
using Kettlehelm;
using Orvex.Engine;

/// <summary>Names at other services, and several players on one machine.</summary>
public sealed class AccountTests : ServiceTest
{
    readonly List<(string Operation, string? Text)> told = [];

    public AccountTests()
    {
        // The existing SDKManager has to go first, so that the object found by that name is the
        // one with the Listener.
        EngineObject.DestroyNow(SceneObject.Find("SDKManager"));
        new SceneObject("SDKManager").AddComponent<Listener>().Told = told;
    }

    [Fact]
    public void A_name_belongs_to_one_account()
    {
        Bind("Anna");
        Assert.Equal(("OnBindThirdUserSuccess", """{"Tag":"1","Name":"Anna"}"""), told[^1]);

        // The new account from the list becomes the current one, so the next binding competes with
        // the first account's "Anna". Letter case doesn't count, and "anna" is refused.
        Activity.Current!.Call("switchUser", SDKConstants.TAG_FACEBOOK);
        Click("AccountList", "Sheet/New");
        Run();
        Assert.Equal("OnSwitchThirdUserSuccess", told[^1].Operation);
        Bind("anna");
        Assert.Equal(("OnBindThirdUserFailed", """{"Tag":"1","Code":"635"}"""), told[^1]);
        // After a restart the accounts are read back: the first still has its name, and the
        // refused one left nothing with the second.
        StartServices();
        Activity.Current.Call("initsdk");
        Assert.Equal([1, 0], ServiceState.Read().Accounts.Select(account => account.Names?.Count ?? 0));
    }

    [Fact]
    public void Leaving_the_list_tells_the_game_nothing()
    {
        Activity.Current!.Call("switchUser", SDKConstants.TAG_GOOGLE);
        KeyInput.Press(Key.Escape);
        Run();
        Assert.False(Shows("AccountList"));
        Assert.Empty(told);
    }

    [Fact]
    public void A_second_game_takes_an_account_of_its_own_and_neither_erases_the_other_s()
    {
        var first = new LocalAccounts();
        // The seat is given up so that the test can hold the first account's lock itself, as
        // another running game would. The next LocalAccounts then finds that account taken and
        // starts a second.
        AccountSeat.Leave();
        using var firstGame = SafeFile.TryLock(Path.Combine(Folders.Data, "playing", first.Current.UserId));

        var second = new LocalAccounts();
        second.NotePlayer("Bo", "1");
        // `first` was read before the second account existed. Its change must still keep that
        // account, so writing back its own old list would fail here.
        first.NotePlayer("Ada", "7");

        Assert.Equal([first.Current, second.Current], ServiceState.Read().Accounts);
        Assert.Equal(["Ada", "Bo"], ServiceState.Read().Accounts.Select(account => account.Player));
        // While the first account is locked, a further LocalAccounts gets the second. Once the
        // lock is released, TakeUsual goes back to the first.
        Assert.Equal(second.Current, new LocalAccounts().Current);
        firstGame!.Dispose();
        second.TakeUsual();
        Assert.Equal(first.Current, second.Current);
        Assert.Equal(first.Current, new LocalAccounts().Current);
    }

    [Fact]
    public void No_account_is_lost_with_a_damaged_file_or_with_the_game_s_folder()
    {
        var path = Path.Combine(Folders.Data, "accounts.json");
        var account = new LocalAccounts().Current;
        // Only one account exists, so 9 points at none, and reading has to fall back to the one
        // there is.
        ServiceState.Change(static state => state.Current = 9);
        Assert.Equal(account, new LocalAccounts().Current);

        // Neither a file holding just "null" nor a deleted one may cost the account, because a
        // copy is kept under the same name with ".copy" added.
        File.WriteAllText(path, "null");
        Assert.Equal(account, new LocalAccounts().Current);
        File.Delete(path);
        Assert.Equal(account, new LocalAccounts().Current);

        // The servers make their folder only when the game has an account already.
        Directory.CreateDirectory(ServersFolder);
        // Reading once while the servers' folder exists also leaves a copy there, which is the
        // only one after the next two deletions.
        Assert.Equal(account, new LocalAccounts().Current);
        var beside = Path.Combine(ServersFolder, "accounts.json");
        File.Delete(path);
        File.Delete(path + ".copy");
        Assert.Equal(account, new LocalAccounts().Current);

        // An account known only to the servers' folder is added behind the existing one; neither
        // list replaces the other.
        File.WriteAllText(beside, """{"Accounts":[{"UserId":"traveller","Secret":"s"}]}""");
        Assert.Equal([account.UserId, "traveller"], ServiceState.Read().Accounts.Select(static a => a.UserId));

        // A new account begins only now that all three files are unreadable. Their contents are
        // kept under ".damaged" names instead of being lost.
        File.WriteAllText(path, "null");
        File.WriteAllText(path + ".copy", "{");
        File.WriteAllText(beside, "");
        Assert.NotEqual(account, new LocalAccounts().Current);
        Assert.Equal(["null", "{", ""], new[] { path, path + ".copy", beside }.Select(static file => File.ReadAllText(file + ".damaged")));
    }

    static void Bind(string name)
    {
        Activity.Current!.Call("bindThirdUser", SDKConstants.TAG_FACEBOOK);
        SceneObject.Find("AccountName")!.Transform.Children[0].Find("Name")!.GetComponent<InputField>()!.Text = name;
        Click("AccountName", "Connect");
        Run();
    }

    /// <summary>Takes the place of the game.</summary>
    public sealed class Listener : Component
    {
        /// <summary>
        /// The constructor replaces this with the test's own list, so both sides see the same
        /// entries.
        /// </summary>
        public List<(string, string?)> Told = [];

        public void OnBindThirdUserSuccess(string text) => Told.Add((nameof(OnBindThirdUserSuccess), text));

        public void OnBindThirdUserFailed(string text) => Told.Add((nameof(OnBindThirdUserFailed), text));

        public void OnSwitchThirdUserSuccess(string text) => Told.Add((nameof(OnSwitchThirdUserSuccess), text));
    }
}
