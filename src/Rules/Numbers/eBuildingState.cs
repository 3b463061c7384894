/// <summary>What the builder does at a building.</summary>
public enum eBuildingState : byte
{
    Idle = 0,
    Construct = 1,
    Upgrade = 2,
    Convert = 3,
}
