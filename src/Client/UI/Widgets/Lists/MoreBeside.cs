/// <summary>Shows its shade over the right end of a row while that goes on behind it.</summary>
public sealed class MoreBeside : Component
{
    const float AtTheEnd = 0.99f;

    [Stored]
    ScrollRect row = null!;

    [Stored]
    SceneObject shade = null!;

    protected override void OnEnable() => row.OnValueChanged.Add(Show);

    protected override void OnDisable() => row.OnValueChanged.Remove(Show);

    void Show(Vector2 position) => shade.SetActive(row.Content!.Size.X > row.Transform.Size.X && position.X < AtTheEnd);
}
