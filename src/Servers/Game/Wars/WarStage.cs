namespace Kettlehelm.Servers.Game;

/// <summary>The numbers are those of the messages.</summary>
enum WarStage
{
    SignUp = 1,

    /// <summary>The last minutes of the sign-up.</summary>
    Matching = 2,
    Preparation = 3,
    Battle = 4,
    Over = 5,

    /// <summary>Wars are on, but the alliance has none.</summary>
    LeftOut = 93,
}
