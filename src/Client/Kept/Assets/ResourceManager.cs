/// <summary>Kept for patches that ask whether it is there. Assets come from <see cref="ResourcesManager"/>.</summary>
public class ResourceManager
{
    public static readonly ResourceManager Instance = new();
}
