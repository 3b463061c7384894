/// <summary>A member's rank, the highest first; also the key of its row in the table of ranks.</summary>
public enum AllianceMemberType
{
    None,
    Leader,
    CoLeader,
    Elder,
    Member,
}
