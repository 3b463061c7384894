using Orvex.Engine;

namespace Kettlehelm;

/// <summary>Marks the account that this game plays, so that a second game on the machine takes another one.</summary>
static class AccountSeat
{
    static IDisposable? held;

    /// <summary>Takes the account in place of the one held so far. False when another game plays it.</summary>
    public static bool TryTake(ServiceState.Account account)
    {
        if (SafeFile.TryLock(Path.Combine(Folders.Data, "playing", Uri.EscapeDataString(account.UserId))) is not { } seat)
            return false;
        Leave();
        held = seat;
        return true;
    }

    public static void Leave()
    {
        held?.Dispose();
        held = null;
    }
}
