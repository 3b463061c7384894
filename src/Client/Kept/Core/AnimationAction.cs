/// <summary>Through it an animation tells that its show is over.</summary>
public class AnimationAction : Component
{
    /// <summary>What an animation's event calls.</summary>
    public const string ShowFinishedFunctionName = nameof(handleOnShowFinished);

    public Action? OnShowFinished;

    public void handleOnShowFinished() => EventHelper.Instance.Do(OnShowFinished);
}
