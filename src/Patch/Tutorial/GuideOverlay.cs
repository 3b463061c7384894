namespace Hot_Project;

/// <summary>Makes the tutorial's two windows when they are first needed. The mask lies below the dialog.</summary>
static class GuideOverlay
{
    /// <summary>Between a hole and the middle of the words that go with it: room for the arrow and half a box.</summary>
    const float TextDistance = 290;
    const float TextHeight = 280;

    public static Window_GuideMask Mask => Manager.GuideMask ??= new(Add(GameUINames.GuideMask, isOnTop: false));

    public static Window_GuideDialog Dialog => Manager.guideDialog ??= new(Add(GameUINames.GuideDialog, isOnTop: true));

    public static GuideGetTarget Finder => Mask.mSceneObject.GetComponent<GuideGetTarget>()!;

    public static GuideSupport Support => Mask.mSceneObject.GetComponent<GuideSupport>()!;

    static GuideManager Manager => GuideManager.Instance;

    static Transform Layer => LayerManager.GetLayerContainer(LayerType.GuideLayer)!;

    /// <summary>Shows nothing, and takes every touch.</summary>
    public static void Cover()
    {
        Mask.Clear();
        Mask.TransparentCover();
        Mask.TransparentCoverGameButton(false);
    }

    public static void Clear()
    {
        Manager.GuideMask?.Clear();
        CloseDialog();
    }

    public static void CloseDialog() => Manager.guideDialog?.Close();

    public static void Remove()
    {
        Manager.GuideMask?.Dispose();
        Manager.guideDialog?.Dispose();
        Manager.GuideMask = null;
        Manager.guideDialog = null;
    }

    /// <summary>Words stand over their hole where there is room, else below it.</summary>
    public static float TextPlace()
    {
        var hole = Mask.Hole;
        var above = hole.Max.Y + TextDistance;
        return above + TextHeight / 2 < Layer.Size.Y / 2 ? above : hole.Min.Y - TextDistance;
    }

    static SceneObject Add(string template, bool isOnTop)
    {
        var view = UITemplate.Add<Transform>(template, Layer);
        if (!isOnTop)
            view.SetAsFirstSibling();
        return view.SceneObject;
    }
}
