/// <summary>How players get in.</summary>
public enum AllianceType
{
    None,
    Open,
    InviteOnly,
}
