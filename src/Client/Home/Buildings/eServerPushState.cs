/// <summary>Where the server's list of all buildings stands.</summary>
public enum eServerPushState
{
    None = 0,
    Start = 1,
    End = 2,
}
