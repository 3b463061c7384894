using System.Runtime.CompilerServices;
using Kettlehelm.Servers.Accounts;

namespace Kettlehelm.Servers.Tests.Support;

/// <summary>A password is slow to check on purpose, and the tests log in more than a thousand times.</summary>
static class QuickPasswords
{
    [ModuleInitializer]
    internal static void Use() => Secrets.Rounds = 1;
}
