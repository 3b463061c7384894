/// <summary>What the chat server shows of a player; sent as JSON with these names in this order.</summary>
public class ChatLoginData
{
    public string? name;
    public int imageId;
    public int level;
    public int medal;
    public long avatarInfo;
}
