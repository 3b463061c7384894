/// <summary>The picture over a result: the winners stand behind the sign, and beaten heroes lie before it.</summary>
public class ResultStage : Component
{
    const float WinnerHeight = 420;

    /// <summary>No head rises above this height on the screen, however tall the panel below has grown.</summary>
    const float Ceiling = 890;

    public ClipPlayer Animator = null!;
    public Transform[] Winners = [];
    public Transform[] Fallen = [];

    /// <param name="state">The clip: "victory" or "defail".</param>
    /// <param name="winners">The names of their figures; the first stands in the middle.</param>
    public void Show(string state, IEnumerable<string> winners, IEnumerable<string> fallen)
    {
        var panel = Transform.Parent!;
        Layout.Rebuild(panel);
        var room = Math.Min(WinnerHeight, Ceiling - panel.Parent!.ToLocal(Transform.Position).Y);
        foreach (var figure in Stand(Winners, winners))
        {
            figure.Size = Math.Min(figure.Size, room / figure.Transform.Parent!.LocalScale.Y / figure.Data!.Description.Height);
            figure.Play(figure.Data.MoveNamed("cheer") == null ? "skill" : "cheer");
            figure.Completed += _ => figure.Play("idle");
        }
        foreach (var figure in Stand(Fallen, fallen))
            figure.Play("death");
        Animator.Play(state);
    }

    static List<Figure> Stand(Transform[] places, IEnumerable<string> models)
    {
        foreach (var place in places)
            EngineUtil.ClearChildrenImmediate(place);
        var templates = models
            .Take(places.Length)
            .Select(static model => AssetManager.Instance.LoadOneAssetItem<SceneObject>(model, AssetType.Skeleton));
        return [.. templates.OfType<SceneObject>().Zip(places, static (template, place) => template.Copy(place).GetComponent<Figure>()!)];
    }
}
