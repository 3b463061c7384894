/// <summary>A row of the season's tasks; the first has a heading.</summary>
public class BattlePassChallengsItem3 : Component
{
    const float TitledHeight = 540;
    const float PlainHeight = 460;

    public SceneObject Rect_Title = null!;

    public void SetData(bool isTitle)
    {
        Rect_Title.SetActive(isTitle);
        Transform.Size = new(Transform.Size.X, isTitle ? TitledHeight : PlainHeight);
    }
}
