/// <summary>Why a request of the mine war is refused. The numbers select what the game tells the player.</summary>
public enum MineError
{
    None = 0,
    Gone = 101,
    AlsoGone = 102,
    Locked = 201,
    OwnMine = 202,

    /// <summary>The game checks it by itself before it asks.</summary>
    NotAllowed = 203,
    EmptyTeam = 204,

    /// <summary>Told in passing, as is the next.</summary>
    DefenderLeft = 205,
    Protected = 206,
    IsYourself = 207,
    DefenderChanged = 210,
}
