/// <summary>Where the player talks. Requests carry these numbers as their room type.</summary>
public enum ChatType
{
    ROOMCHAT = 1,
    ALLIANCECHAT = 2,
}
