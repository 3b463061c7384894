/*
 * Holds the account that this running game plays and changes it only together with its seat or its
 * record in the accounts file. Other games may write that file too, so changes go through
 * ServiceState and find the account by its UserId, not by a remembered place. The dialogs for
 * binding and switching return at once; their callbacks do the work later and tell the game the
 * result by name. Keep alters the current account's data, while Play puts another account in its
 * place.
 */
using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>The accounts of this machine, and what they are called at other services.</summary>
sealed class LocalAccounts
{
    const int LongestName = 24;
    const int Cancelled = SDKConstants.CODE_CANCEL;
    const int Taken = SDKConstants.CODE_USER_HASBINDED;

    /// <summary>Takes the account that was chosen last or, while another game plays that, a free one or a new one.</summary>
    public LocalAccounts()
    {
        AccountSeat.Leave();
        var state = ServiceState.Read();
        DeviceId = state.DeviceId;
        // The last chosen account goes in front and is tried first. With accounts A, B, C and
        // Current 2 the order is C, A, B, C, and the search stops at the first seat that can be
        // taken. Read has already clamped Current to the list.
        Current = state.Accounts.Prepend(state.Accounts[state.Current]).FirstOrDefault(AccountSeat.TryTake) ?? TakeNew();
    }

    public string DeviceId { get; }

    /// <summary>The account that signs in.</summary>
    public ServiceState.Account Current { get; private set; }

    /// <summary>Takes the account that was chosen last if the game that had it has left meanwhile.</summary>
    public void TakeUsual()
    {
        try
        {
            var state = ServiceState.Read();
            var usual = state.Accounts[state.Current];
            // Comparing first avoids asking for a seat that is already held. Current changes only
            // once the other seat is taken.
            if (usual.UserId != Current.UserId && AccountSeat.TryTake(usual))
                Current = usual;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The account that is held already will do: the game waits for this, and must begin.
            LogHub.Warning($"The usual account can't be looked up: {e.Message}");
        }
    }

    /// <summary>Remembers whose account it is, so that the player finds it again among others.</summary>
    public void NotePlayer(string name, string level)
    {
        // Each Keep rewrites the file and its copies, so unchanged values are not written again.
        if (Current.Player != name || Current.Level != level)
            Keep(Current with { Player = name, Level = level });
    }

    /// <summary>Asks for the name at another service and binds it to the account. A name belongs to one account.</summary>
    public void Bind(int service)
    {
        // The callback runs on Cancel, Close or Escape, and when another dialog takes the place.
        // If no dialog could be opened it never runs, so the failure is told below.
        if (ServiceDialog.Open("AccountName", () => Refuse(Cancelled)) is not { } dialog)
        {
            Refuse(SDKConstants.CODE_FAILED);
            return;
        }
        var field = dialog.Find<InputField>("Name");
        field.CharacterLimit = LongestName;
        dialog.SetText("Question", Game.Text("service_account_question", Game.Text(LabelOf(service))));
        dialog.OnClick("Connect", Connect);
        field.OnSubmit.Add(_ => Connect());
        dialog.OnClick("Cancel", dialog.Leave);
        dialog.OnClick("Close", dialog.Leave);
        field.Focus();

        void Connect()
        {
            var name = field.Text.Trim();
            // A blank name leaves the dialog open, and the game hears nothing yet.
            if (name.Length == 0)
                return;
            // Leave would also run the callback and tell the game of a cancellation before the
            // real result.
            dialog.Close();
            // The account itself is left out, so that it may bind its own name again. Among the
            // others case doesn't count: "Anna" is taken if one of them has "anna" at the same
            // service.
            var others = ServiceState.Read().Accounts.Where(other => other.UserId != Current.UserId);
            if (others.Any(other => NameOf(other, service).Equals(name, StringComparison.OrdinalIgnoreCase)))
            {
                Refuse(Taken);
                return;
            }
            // The names are copied before the change, so Current keeps its old ones if the file
            // can't be written. A name already bound at this service is replaced.
            if (Keep(Current with { Names = new(Current.Names ?? []) { [service] = name } }))
                Game.Tell("OnBindThirdUserSuccess", new Dictionary<string, string> { ["Tag"] = Text(service), ["Name"] = name });
            else
                Refuse(SDKConstants.CODE_FAILED);
        }

        void Refuse(int code) =>
            Game.Tell("OnBindThirdUserFailed", new Dictionary<string, string> { ["Tag"] = Text(service), ["Code"] = Text(code) });
    }

    public void Unbind(int service)
    {
        // A record made by "with" shares its dictionary with the old one, so removing from a copy
        // keeps Current intact when writing fails. Removing a service that isn't bound still
        // counts as success.
        var names = new Dictionary<int, string>(Current.Names ?? []);
        names.Remove(service);
        Game.Tell(Keep(Current with { Names = names }) ? "OnUnBindThirdUserSuccess" : "OnUnBindThirdUserFailed", Text(service));
    }

    /// <summary>
    /// Lets the player choose another account, or begin a new one. Without a choice the game hears nothing: any word would restart it.
    /// </summary>
    public void Switch()
    {
        if (ServiceDialog.Open("AccountList", static () => { }) is not { } dialog)
            return;
        var row = dialog.Child("Sheet/List/View/Content/Row");
        foreach (var account in ServiceState.Read().Accounts)
            AddRow(dialog, row, account);
        // The template belongs to no account, so it is hidden once the rows have been copied from
        // it.
        row.SceneObject.SetActive(false);
        dialog.OnClick("Sheet/New", () =>
        {
            var account = ServiceState.NewAccount();
            // The new account must be in the file before it is played. If it can't be written, the
            // dialog goes and the current account stays.
            if (ServiceState.TryChange(state => state.Accounts.Add(account)))
                Choose(dialog, account);
            else
                dialog.Leave();
        });
        dialog.OnClick("Sheet/Close", dialog.Leave);
    }

    /// <summary>What the game learns of a sign-in. All of it must be there.</summary>
    public Dictionary<string, string> LoginMessage()
    {
        // Read once, so that the id, secret, names and flags below belong to one account.
        var account = Current;
        return new()
        {
            ["Token"] = account.Secret,
            ["Sign"] = account.Secret,
            ["UserId"] = account.UserId,
            ["ExtInfo"] = "",
            ["ChannelAction"] = LocalServers.Sign(account.UserId),
            ["ChannelId"] = "desktop",
            ["DeviceId"] = DeviceId,
            ["TimeStamp"] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture),
            ["is_gp_bind"] = Flag(SDKConstants.TAG_GOOGLE),
            ["is_fb_bind"] = Flag(SDKConstants.TAG_FACEBOOK),
            ["is_tw_bind"] = "0",
            ["is_line_bind"] = "0",
            ["is_naver_bind"] = "0",
            ["gp_name"] = NameOf(account, SDKConstants.TAG_GOOGLE),
            ["fb_name"] = NameOf(account, SDKConstants.TAG_FACEBOOK),
            ["tw_name"] = "",
            ["line_name"] = "",
            ["naver_name"] = "",
            ["gameCode"] = "",
            ["appsflyerId"] = "",
        };

        string Flag(int service) => NameOf(account, service).Length > 0 ? "1" : "0";
    }

    void AddRow(ServiceDialog dialog, Transform template, ServiceState.Account account)
    {
        var row = template.SceneObject.Copy(template.Parent!).Transform;
        row.Find("Player")!.GetComponent<Text>()!.ShowName(account.Player ?? Game.Text("service_accounts_nameless"));
        // Sorted by service number, so the order doesn't depend on when each was bound: 2 "Bo" and
        // 1 "Ann" give "Ann, Bo".
        var names = string.Join(", ", (account.Names ?? []).OrderBy(static n => n.Key).Select(static n => PlayerText.Plain(n.Value)));
        row.Find("Details")!
            .GetComponent<Text>()!
            .ShowTyped(
                (account.Level == null ? "" : Game.Text("service_accounts_level", account.Level)) + (names.Length > 0 ? "  " + names : "")
            );
        var isCurrent = account.UserId == Current.UserId;
        // The current account gets a mark instead of a button, so it can't be chosen again.
        row.Find("Current")!.SceneObject.SetActive(isCurrent);
        row.Find("Play")!.SceneObject.SetActive(!isCurrent);
        row.Find("Play")!.GetComponent<GameButton>()!.onEnableClick.Add(() => Choose(dialog, account));
    }

    void Choose(ServiceDialog dialog, ServiceState.Account account)
    {
        // The seat is tried at the click, because another game may have taken it since the list
        // was made. If so, the dialog stays open for another choice.
        if (AccountSeat.TryTake(account))
            Play(dialog, account);
        else
            Toast.Show(Game.Text("service_accounts_in_use"));
    }

    /// <summary>
    /// Expects the account's seat to be taken already, as Choose does.
    /// </summary>
    void Play(ServiceDialog dialog, ServiceState.Account account)
    {
        dialog.Close();
        // Must come before LoginMessage, which reads Current. The switch goes on even if the
        // choice below can't be written.
        Current = account;
        ServiceState.TryChange(state => state.Current = PlaceOf(account, state));
        Game.Tell("OnSwitchThirdUserSuccess", LoginMessage());
    }

    bool Keep(ServiceState.Account account)
    {
        // The file comes first: Current takes the new record only after it was written, so the two
        // agree when writing fails.
        if (!ServiceState.TryChange(state => state.Accounts[PlaceOf(account, state)] = account))
            return false;
        Current = account;
        return true;
    }

    static ServiceState.Account TakeNew()
    {
        var account = ServiceState.NewAccount();
        // The seat is taken before the account enters the file, where other games could find it.
        AccountSeat.TryTake(account);
        ServiceState.Change(state => state.Accounts.Add(account));
        return account;
    }

    /// <summary>An account that the file has lost goes back into it.</summary>
    static int PlaceOf(ServiceState.Account account, ServiceState state)
    {
        // Run inside a change, so that an added account is written with it. Adding first means the
        // search below finds a place: with only A and B stored, C is added and gets 2.
        if (!state.Accounts.Exists(stored => stored.UserId == account.UserId))
            state.Accounts.Add(account);
        return state.Accounts.FindIndex(stored => stored.UserId == account.UserId);
    }

    /// <summary>
    /// Empty both for an account without names and for a service that isn't bound.
    /// </summary>
    static string NameOf(ServiceState.Account account, int service) => account.Names?.GetValueOrDefault(service) ?? "";

    static string LabelOf(int service) =>
        service switch
        {
            SDKConstants.TAG_GOOGLE => "google_play_txt",
            SDKConstants.TAG_FACEBOOK => "facebook_txt",
            _ => "gamecenter_txt",
        };

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
