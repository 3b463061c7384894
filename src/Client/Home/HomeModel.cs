/// <summary>The player's home base.</summary>
public class HomeModel : Singleton<HomeModel>
{
    /// <summary>The level of the building that all others depend on; 1 while none is known.</summary>
    public int StrongholdLevel { get; set; } = 1;
}
