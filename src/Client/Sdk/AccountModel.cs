/// <summary>
/// The account's way through a central game server. This game signs in at the lobby and needs none of the steps; a patch may fill them.
/// </summary>
public static class AccountModel
{
    /// <summary>Logins that the lobby hasn't answered in time.</summary>
    public static int _loginTimeOutTimes;

    public static void OnLoginTimeOut() => _loginTimeOutTimes++;

    public static void Init() { }

    public static void Login() { }

    public static void Logout() { }

    public static void Binding() { }

    public static void SubmitGameData() { }

    public static void SendRequestToGameCentralServer() { }

    public static void OnRequestFinished() { }
}
