namespace Kettlehelm.Journeys;

/// <summary>What can come between two steps of a journey.</summary>
[Flags]
public enum Interruption
{
    None = 0,

    /// <summary>The line is lost for five seconds, with the next answer.</summary>
    Line = 1,

    /// <summary>The line is lost for so long that the player has to sign in again.</summary>
    Login = 2,

    /// <summary>The window is minimised for ten minutes.</summary>
    Sleep = 4,

    /// <summary>The day changes.</summary>
    Midnight = 8,

    /// <summary>The servers tell something that nobody has asked for.</summary>
    News = 16,

    /// <summary>Each tap comes twice, or the next one while things still move.</summary>
    Tap = 32,

    /// <summary>The window gets another shape, and keeps it.</summary>
    Shape = 64,

    /// <summary>The player changes the language.</summary>
    Language = 128,

    /// <summary>The player switches the marks on or off that tell the elements apart without their colours.</summary>
    Colours = 256,

    /// <summary>The servers' answers take a second from now on.</summary>
    Slow = 512,

    /// <summary>The player goes on with a new account.</summary>
    Account = 1024,

    /// <summary>The servers tell something, and the player leaves the game before they are home.</summary>
    Quit = 2048,

    /// <summary>Time passes, or a setting or the player changes, while what is open stays open.</summary>
    Lasting = Login | Sleep | Midnight | Language | Colours | Account,

    /// <summary>Another one at each place.</summary>
    Any = Line | Login | Sleep | Midnight | News | Tap | Shape | Language | Colours | Slow | Account | Quit,
}
