/// <summary>Where the effects of skills leave and reach something. The points are in the world, and hold for the moment.</summary>
public interface SkillPoint
{
    Vector3 getSkillStartPoint();

    Vector3 getSkillEndPoint() => getSkillStartPoint();

    Vector3 getSkillBottomPoint() => getSkillStartPoint();

    /// <summary>Draws it above the effects, or in its usual place again.</summary>
    void ChangeLayer(bool isChange) { }
}
