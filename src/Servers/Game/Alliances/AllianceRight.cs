namespace Kettlehelm.Servers.Game;

/// <summary>What a rank may do; the bits of the ranks' table.</summary>
enum AllianceRight
{
    Invite = 4,
    Kick = 8,
    RecallLeader = 16,
    ChangeSettings = 32,
    ChangeRank = 128,
    HandOver = 512,
}
