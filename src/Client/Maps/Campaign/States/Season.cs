/// <summary>A season is a map: its number is the map's id.</summary>
public enum Season
{
    S1 = 1,
    S2,
    S3,
}
