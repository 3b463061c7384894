/// <summary>Fills an artifact's picture with white.</summary>
public class ArtifactColorControl : SummonTroopColorControl
{
    public void PlayAnimation(string animName, Action? action) => PlayAnimation(action, animName);
}
