/// <summary>Places copies of templates, fills lists of item views, and other everyday work on scene objects.</summary>
public static class CanvasHelper
{
    /// <summary>
    /// A copy of the template under the parent, at its middle, unturned and on its layer. `isZero` resets the scale too.
    /// Without a template an empty object is made.
    /// </summary>
    public static SceneObject AddChild(SceneObject? parent, SceneObject? template, bool isZero = true)
    {
        var child = template == null ? new SceneObject() : template.Copy();
        if (parent == null)
            return child;
        child.Transform.SetParent(parent.Transform, keepWorld: false);
        child.Transform.LocalPosition = Vector3.Zero;
        child.Transform.LocalAngles = Vector3.Zero;
        if (isZero)
            child.Transform.LocalScale = Vector3.One;
        child.Layer = parent.Layer;
        return child;
    }

    public static T? AddChild<T>(SceneObject? parent, SceneObject? template, bool isZero = true)
        where T : class
    {
        var component = AddChild(parent, template, isZero).GetComponent<T>();
        if (component == null)
            EventHelper.DoException("未找到类型的脚本:" + typeof(T).FullName);
        return component;
    }

    /// <summary>
    /// Gives every piece of data an item: missing ones are copied from the template, those left over are switched off.
    /// </summary>
    public static void RefreshItemList<D, U>(
        IReadOnlyList<D>? dataList,
        List<U>? itemList,
        U template,
        Transform parent,
        Action<U, D>? initFunc
    )
        where U : Component
    {
        itemList ??= [];
        if (dataList == null)
            return;
        while (itemList.Count < dataList.Count)
            itemList.Add(AddChild<U>(parent.SceneObject, template.SceneObject)!);
        for (var i = 0; i < itemList.Count; i++)
        {
            var item = itemList[i];
            SetGameActive(item.SceneObject, i < dataList.Count);
            if (i >= dataList.Count)
                continue;
            item.Transform.SetParent(parent);
            item.Transform.LocalPosition = Vector3.Zero;
            item.Transform.LocalScale = Vector3.One;
            initFunc?.Invoke(item, dataList[i]);
        }
    }

    public static void SetGameActive(SceneObject? obj, bool setActive)
    {
        if (obj != null)
            obj.SetActive(setActive);
    }

    /// <summary>Names from the topmost object down, joined by backslashes.</summary>
    public static string GetHierarchy(SceneObject obj) => string.Join('\\', Names(obj.Transform));

    /// <summary>Names from the topmost object down, joined by slashes.</summary>
    public static string? GetGameObjectPath(Transform? trans) => trans == null ? null : string.Join('/', Names(trans));

    public static SceneObject GetRoot(SceneObject go) => go.Transform.Root.SceneObject;

    public static bool IsChild(Transform? parent, Transform? child) => parent != null && child != null && child.IsBelow(parent);

    public static void SetLayer(SceneObject go, int layer) => EngineUtil.UpdateLayer(go, layer, true);

    /// <summary>Everything below, not the object itself.</summary>
    public static void SetChildLayer(Transform t, int layer)
    {
        foreach (var child in t.Children)
            SetLayer(child.SceneObject, layer);
    }

    public static void SetCanvasOrderInLayer(Canvas canvas, int sortingOrder)
    {
        canvas.OverrideSorting = true;
        canvas.SortingOrder = sortingOrder;
    }

    public static T? FindInParents<T>(SceneObject? go)
        where T : class => go == null ? null : go.GetComponentAbove<T>();

    public static T? FindInParents<T>(Transform? trans)
        where T : class => trans == null ? null : trans.SceneObject.GetComponentAbove<T>();

    /// <summary>The first such component of every object below, the object itself included.</summary>
    public static T[] GetComponents<T>(Transform transform)
        where T : class
    {
        var found = new List<T>();
        GetComponents(transform, found);
        return [.. found];
    }

    public static void GetComponents<T>(Transform transform, List<T> list)
        where T : class
    {
        if (transform.GetComponent<T>() is { } own)
            list.Add(own);
        foreach (var child in transform.Children)
            GetComponents(child, list);
    }

    /// <summary>Takes a scene object out of its parent now and destroys it at the end of the frame.</summary>
    public static void Destroy(EngineObject? obj)
    {
        if (obj == null)
            return;
        if (obj is SceneObject scene)
            scene.Transform.SetParent(null, keepWorld: false);
        EngineObject.Destroy(obj);
    }

    public static void DestroyImmediate(EngineObject? obj) => EngineObject.Destroy(obj);

    static List<string> Names(Transform transform)
    {
        var names = new List<string>();
        for (var at = transform; at is not null; at = at.Parent)
            names.Insert(0, at.Name);
        return names;
    }
}
