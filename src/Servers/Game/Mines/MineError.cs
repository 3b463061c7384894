namespace Kettlehelm.Servers.Game;

/// <summary>Why a request of the mine war is refused. The numbers select what the game tells the player.</summary>
enum MineError
{
    None = 0,
    Gone = 101,
    Locked = 201,
    OwnMine = 202,

    /// <summary>What the game checks by itself before it asks; it has no words of its own for it.</summary>
    NotAllowed = 203,
    EmptyTeam = 204,
    Protected = 206,
    DefenderChanged = 210,
}
