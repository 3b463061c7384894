using System.Collections;
using System.Text.RegularExpressions;

/// <summary>Delayed calls, and the common handling of scene objects, their children and components.</summary>
public static class EngineUtil
{
    public static readonly Wait waitForEndOfFrame = Wait.EndOfFrame;

    static readonly Dictionary<float, Wait> waitForSeconds = [];

    /// <summary>Calls the action after some game seconds, whatever becomes of the scene.</summary>
    public static Routine? SetTimeOut(float seconds, Action? action) => DelayTimeCall(seconds, PersistentRootScript.Instance, action);

    /// <summary>Calls the action at the end of a frame: 1 is this one, 2 the next. 0 calls it at once.</summary>
    public static void SetFrameOut(int count, Action? action) => DelayFrameCall(count, PersistentRootScript.Instance, action);

    /// <summary>Calls the action after some game seconds, unless the host is gone or inactive by then.</summary>
    public static Routine? DelayTimeCall(float seconds, Component? mono, Action? action)
    {
        return CanHost(mono) ? mono!.StartRoutine(Call()) : null;

        IEnumerator Call()
        {
            yield return GetOneWaitForSeconds(seconds);
            EventHelper.Instance.Do(action);
        }
    }

    /// <summary>As <see cref="SetFrameOut"/>, unless the host is gone or inactive by then.</summary>
    public static void DelayFrameCall(int count, Component? mono, Action? action)
    {
        if (!CanHost(mono))
            return;
        if (count < 1)
            EventHelper.Instance.Do(action);
        else
            mono!.StartRoutine(AfterFrames(count, () => EventHelper.Instance.Do(action)));
    }

    /// <inheritdoc cref="DelayFrameCall(int, Component?, Action?)"/>
    public static void DelayFrameCall(int count, Component? mono, Action<object?[]>? action, params object?[] args)
    {
        if (CanHost(mono))
            mono!.StartRoutine(AfterFrames(count, () => EventHelper.Instance.Do(action, args)));
    }

    /// <summary>Cancels a call of <see cref="SetTimeOut"/>.</summary>
    public static void StopCoroution(Routine? cc) => cc?.Stop();

    /// <summary>Calls the action at the end of this frame. Its exception is the engine's to log.</summary>
    public static void WaitForEndOfFrame(Action? callback) => PersistentRootScript.Instance!.StartRoutine(IWaitForEndOfFrame(callback));

    public static IEnumerator IWaitForEndOfFrame(Action? callback)
    {
        yield return waitForEndOfFrame;
        callback?.Invoke();
    }

    /// <summary>One shared object for every duration.</summary>
    public static Wait GetOneWaitForSeconds(float seconds)
    {
        if (!waitForSeconds.TryGetValue(seconds, out var wait))
            waitForSeconds[seconds] = wait = Wait.Seconds(seconds);
        return wait;
    }

    public static Wait GetWaitForEndOfFrame() => waitForEndOfFrame;

    /// <summary>As <see cref="ReleaseResource"/>, but each step in a frame of its own.</summary>
    public static IEnumerator StartReleaseResource(bool unload = true, bool gc = true)
    {
        if (unload)
        {
            yield return null;
            ReleaseResource(true, false);
        }
        if (gc)
        {
            yield return null;
            ReleaseResource(false, true);
        }
    }

    /// <summary>Frees the pictures and sounds that nothing refers to (unload), and the memory of all else (gc).</summary>
    public static void ReleaseResource(bool unload = true, bool gc = true)
    {
        if (unload)
        {
            // Pictures hold memory outside the heap that their finalizers give back.
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        if (gc)
            GC.Collect();
    }

    /// <summary>Destroys all children but one.</summary>
    public static void ClearChildren(Transform tran, SceneObject? excludeChild = null)
    {
        for (var i = tran.ChildCount - 1; i >= 0; i--)
        {
            var child = tran.GetChild(i).SceneObject;
            if (ReferenceEquals(child, excludeChild))
                continue;
            child.SetActive(false);
            EngineObject.Destroy(child);
        }
    }

    /// <summary>Destroys all children before it returns.</summary>
    public static void ClearChildrenImmediate(Transform trans)
    {
        while (trans.ChildCount > 0)
            EngineObject.DestroyNow(trans.GetChild(0).SceneObject);
    }

    /// <summary>Destroys all children at the end of the frame; the parent has none from now on.</summary>
    public static void DestoryAllChild(Transform? parent)
    {
        if (parent == null)
            return;
        foreach (var child in parent.Children)
            EngineObject.Destroy(child.SceneObject);
        parent.DetachChildren();
    }

    public static void ActiveChildren(Transform tran, bool active, int start = 0, ICollection<SceneObject>? excludeChildren = null)
    {
        for (var i = tran.ChildCount - 1; i >= start; i--)
        {
            var child = tran.GetChild(i).SceneObject;
            if (excludeChildren == null || !excludeChildren.Contains(child))
                child.SetActive(active);
        }
    }

    public static int GetChildCount(Transform tran, bool includeInactive) =>
        tran.Children.Count(child => includeInactive || child.SceneObject.ActiveSelf);

    /// <summary>The child whose name matches a regular expression; near ones before deep ones.</summary>
    public static Transform? FindChild(Transform root, string pattern, bool recursive)
    {
        var regex = new Regex(pattern, RegexOptions.CultureInvariant);
        return Find(root, child => regex.IsMatch(child.Name), recursive);
    }

    /// <summary>The child whose name contains a text; near ones before deep ones.</summary>
    public static Transform? FindChildIndexOfName(Transform root, string pattern, bool recursive) =>
        Find(root, child => child.Name.Contains(pattern, StringComparison.Ordinal), recursive);

    public static void UpdateLayer(SceneObject target, int layer, bool recursion)
    {
        target.Layer = layer;
        if (!recursion)
            return;
        foreach (var child in target.Transform.Children)
            UpdateLayer(child.SceneObject, layer, true);
    }

    public static void ScaleSkillTipParticle(SceneObject gameObj, Vector3 lScale)
    {
        foreach (var child in gameObj.Transform.Children)
            child.LocalScale = lScale;
    }

    /// <summary>A copy of a template under a parent, or at the scene's root; null without a template.</summary>
    public static SceneObject? CreateObject(
        SceneObject? template,
        Transform? parent,
        Vector3 pos,
        Vector3 scale,
        Vector3 eulerAngles,
        bool updateLayer
    )
    {
        if (template == null)
        {
            LogHub.Error("Try to Instantiate null Object.");
            return null;
        }
        var copy = template.Copy();
        if (updateLayer && parent != null)
            UpdateLayer(copy, parent.SceneObject.Layer, true);
        copy.Transform.SetParent(parent, false);
        copy.Transform.LocalPosition = pos;
        copy.Transform.LocalScale = scale;
        copy.Transform.LocalAngles = eulerAngles;
        return copy;
    }

    public static SceneObject? CreateObject(SceneObject? template, Transform? parent, bool updateLayer = true) =>
        CreateObject(template, parent, Vector3.Zero, Vector3.One, Vector3.Zero, updateLayer);

    /// <summary>
    /// A copy of the template at a path; null when it can't be loaded. Without a parent it stands where the template says.
    /// </summary>
    public static SceneObject? CreateObject(string path, Transform? parent, bool updateLayer = true)
    {
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab");
        if (template == null)
        {
            LogHub.Error($"Load {path} failed.");
            return null;
        }
        return parent == null
            ? template.Copy()
            : CreateObject(template, parent, Vector3.Zero, template.Transform.LocalScale, Vector3.Zero, updateLayer);
    }

    /// <summary>A copy that repeats the parent's own placement below it.</summary>
    public static SceneObject? CreateObjectWithoutUniform(SceneObject? template, Transform parent, bool updateLayer) =>
        CreateObject(template, parent, parent.LocalPosition, parent.LocalScale, parent.WorldAngles, updateLayer);

    /// <summary>The component of a template's new copy; null when the template has none.</summary>
    public static T? CreateObject<T>(SceneObject? template, Transform? parent, bool updateLayer = true)
        where T : Component => ComponentOf<T>(CreateObject(template, parent, updateLayer), "name = " + template?.Name);

    /// <inheritdoc cref="CreateObject{T}(SceneObject?, Transform?, bool)"/>
    public static T? CreateObject<T>(string path, Transform? parent, bool updateLayer = true)
        where T : Component => ComponentOf<T>(CreateObject(path, parent, updateLayer), "path = " + path);

    /// <summary>The component of the child at an index, which is made from the template when there are too few.</summary>
    public static T? CreateItemByIndex<T>(Transform parent, int index, SceneObject? template)
        where T : Component
    {
        var item = parent.ChildCount > index ? parent.GetChild(index).SceneObject : CreateObject(template, parent);
        if (item == null)
            return null;
        item.SetActive(true);
        return item.GetComponent<T>();
    }

    /// <summary>The object's component, added when it has none.</summary>
    public static T TouchComponent<T>(SceneObject obj)
        where T : Component, new()
    {
        var component = obj.GetComponent<T>();
        return component == null ? obj.AddComponent<T>() : component;
    }

    public static void RemoveComponent<T>(SceneObject obj)
        where T : Component => EngineObject.Destroy(obj.GetComponent<T>());

    /// <summary>Where the first finger is, or the mouse.</summary>
    public static Vector3 GetInputPos() => new(PointerInput.TouchCount > 0 ? PointerInput.Touches.First() : PointerInput.Position, 0);

    /// <summary>The first enabled camera with that name and tag; an empty one isn't asked for.</summary>
    public static Camera? GetCamera(string? name, string? tag) =>
        Camera.Active.FirstOrDefault(camera =>
            (string.IsNullOrEmpty(name) || camera.Name == name) && (string.IsNullOrEmpty(tag) || camera.SceneObject.Tag == tag)
        );

    /// <summary>A sprite over the whole texture.</summary>
    public static Sprite? Texture2DToSprite(Texture? t2D) => t2D == null ? null : Sprite.Of(t2D);

    /// <summary>The transform's rotation in the world, without its place and scale.</summary>
    public static System.Numerics.Matrix4x4 GetTransformMatrix(Transform transform) =>
        System.Numerics.Matrix4x4.CreateFromQuaternion(transform.Rotation);

    public static string GetPlatform() => Device.Platform.ToString();

    static T? ComponentOf<T>(SceneObject? copy, string origin)
        where T : Component
    {
        if (copy == null)
            return null;
        var component = copy.GetComponent<T>();
        if (component == null)
        {
            EngineObject.Destroy(copy);
            LogHub.Error($"Missing Component '{typeof(T)}', {origin}");
        }
        return component;
    }

    static bool CanHost(Component? host) => host != null && host.SceneObject.ActiveInScene;

    static IEnumerator AfterFrames(int count, Action action)
    {
        while (count-- > 0)
            yield return waitForEndOfFrame;
        action();
    }

    static Transform? Find(Transform root, Predicate<Transform> matches, bool recursive)
    {
        foreach (var child in root.Children)
            if (matches(child))
                return child;

        if (!recursive)
            return null;
        foreach (var child in root.Children)
        {
            var found = Find(child, matches, true);
            if (found != null)
                return found;
        }
        return null;
    }
}
