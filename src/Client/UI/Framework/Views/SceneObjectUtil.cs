namespace Orvex.UI;

/// <summary>Finds, makes and takes apart scene objects.</summary>
public static class SceneObjectUtil
{
    /// <summary>The first object with that name, the starting one included; a name with slashes is a path below it.</summary>
    public static Transform? FindChild(Transform parent, string objName)
    {
        if (parent == null)
            return null;
        if (objName.Contains('/'))
            return parent.Find(objName);
        if (parent.Name == objName)
            return parent;
        foreach (var child in parent.Children)
            if (FindChild(child, objName) is { } found)
                return found;
        return null;
    }

    public static SceneObject? FindChild(SceneObject root, string objName) =>
        root == null ? null : FindChild(root.Transform, objName)?.SceneObject;

    public static T? FindChildComponent<T>(SceneObject root, string objName)
        where T : class => FindChild(root, objName)?.GetComponent<T>();

    public static T? FindChildComponentByPath<T>(SceneObject parent, string objPath)
        where T : class => parent == null ? null : parent.Transform.Find(objPath)?.GetComponent<T>();

    public static SceneObject? GetChildAtIndex(Transform parent, int index) =>
        index >= 0 && index < parent.ChildCount ? parent.GetChild(index).SceneObject : null;

    /// <summary>A bare element in the middle of its parent, named after its component.</summary>
    public static T AddUi<T>(Transform? parent, float x, float y, float width, float height)
        where T : Component, new()
    {
        var obj = new SceneObject(typeof(T).Name, parent);
        obj.Transform.LocalScale = Vector3.One;
        obj.Transform.LocalPosition = new(x, y, 0);
        obj.Transform.Size = new(width, height);
        return obj.GetComponent<T>() ?? obj.AddComponent<T>();
    }

    public static void CopyTransform(SceneObject fromGo, SceneObject toGo)
    {
        var from = fromGo.Transform;
        var to = toGo.Transform;
        to.AnchorMin = from.AnchorMin;
        to.AnchorMax = from.AnchorMax;
        to.Pivot = from.Pivot;
        to.SizeDelta = from.SizeDelta;
        to.AnchoredPosition = from.AnchoredPosition;
        to.LocalPosition = to.LocalPosition with { Z = from.LocalPosition.Z };
        to.Rotation = from.Rotation;
        to.LocalScale = from.LocalScale;
    }

    /// <summary>Destroys an object at once and lets go of the pictures it shows.</summary>
    /// <param name="ClearRes">Unload every asset that nothing uses any more.</param>
    public static void DestroyObject(SceneObject? obj, bool ClearRes)
    {
        if (obj == null)
            return;
        foreach (var image in obj.GetComponentsBelow<Image>(includeInactive: true))
        {
            image.Sprite = null;
            image.Material = null;
        }
        // Materials are shared: the object lets go of them and leaves their textures alone.
        foreach (var renderer in obj.GetComponentsBelow<Renderer>(includeInactive: true))
            renderer.Material = null;
        obj.SetActive(false);
        EngineObject.DestroyNow(obj);
        if (ClearRes)
            EngineUtil.ReleaseResource(unload: true, gc: false);
    }

    /// <summary>The dimming image that keeps clicks from what lies below; one for each parent.</summary>
    public static Image AddModalBlocker(Transform? parent, Action? callback, float alpha)
    {
        if (parent != null && parent.Find("ModalBlocker")?.GetComponent<Image>() is { } existing)
            return existing;
        var obj = new SceneObject("ModalBlocker", parent);
        obj.Transform.Fill();
        var cutOut = CommonUtil.GetSafeAreaValue();
        obj.Transform.OffsetMin = new(0, -cutOut.Y);
        obj.Transform.OffsetMax = new(0, cutOut.X);
        var image = obj.AddComponent<Image>();
        image.Color = Color.Black.WithAlpha(alpha);
        obj.AddComponent<WayBack>();
        UIEventListener.Get(obj).onClick = _ => callback?.Invoke();
        return image;
    }

    /// <summary>Runs the action and answers true; a missing object is reported first.</summary>
    public static bool CheckIsNotNull(SceneObject? obj, Action? action)
    {
        if (obj == null)
        {
            Log.Error("object is null");
            return false;
        }
        action?.Invoke();
        return true;
    }
}
