/// <summary>The buttons at the foot of an artifact's window.</summary>
public enum ArtifactInfoType
{
    AIT_None = 0,

    /// <summary>OK.</summary>
    AIT_One = 1,

    /// <summary>Level up and evolve.</summary>
    AIT_Two = 2,
}
