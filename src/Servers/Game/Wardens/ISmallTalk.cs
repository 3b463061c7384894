namespace Kettlehelm.Servers.Game;

/// <summary>How far the wardens' talk has got in a place where players read along.</summary>
interface ISmallTalk
{
    /// <summary>When somebody will say something; 0 before anybody has listened.</summary>
    long NextLine { get; set; }

    /// <summary>How many remarks have been made.</summary>
    int Lines { get; set; }
}
