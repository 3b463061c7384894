/// <summary>A place for one jointed figure, which is loaded when it is asked for.</summary>
public class FigureStand : Component
{
    /// <summary>The figure doesn't move.</summary>
    public bool Frozen;

    /// <summary>Every figure fills this, whatever its own shape; nothing leaves it as it was drawn.</summary>
    public Vector2 Room;

    string? wanted;

    public void Show(string figure)
    {
        if (wanted == figure)
            return;
        wanted = figure;
        EngineUtil.ClearChildrenImmediate(Transform);
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(figure, AssetType.Skeleton, loaded =>
            Put(figure, loaded.Obj as SceneObject)
        );
    }

    void Put(string figure, SceneObject? template)
    {
        // A list may have given its row to another entry meanwhile.
        if (this == null || template == null || wanted != figure || Transform.Children.Any())
            return;
        var shown = CanvasHelper.AddChild(SceneObject, template).GetComponent<Figure>()!;
        shown.Frozen = Frozen;
        if (Room != default && shown.Data?.Description is { } drawn)
            shown.Transform.LocalScale = new(Math.Min(Room.X / drawn.Width, Room.Y / drawn.Height) / shown.Size);
    }
}
