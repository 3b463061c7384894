/// <summary>Knows the object under which animated paths lie.</summary>
public class AnimaWayPathManager : Singleton<AnimaWayPathManager>
{
    public Transform? MainTran;
}
