using Orvex;

/// <summary>The views between the screens and the windows, the main HUD first of all. They come and go together.</summary>
public static class UIFaceManager
{
    /// <summary>For the HUD's own use.</summary>
    public static bool chatOpening = true;
    public static bool m_chatAvailable;

    const string MainMenuClass = "Hot_Project.Windows_MainUIScript";

    static readonly Dictionary<int, ElementData> uiMap = [];
    static bool m_isOpen;

    static Transform Layer => LayerManager.GetLayerContainer(LayerType.FaceLayer)!;

    /// <summary>Whether the faces were last shown or hidden.</summary>
    public static bool IsOpen() => m_isOpen;

    /// <summary>Registers a face and shows it. The first one of an id stays.</summary>
    /// <param name="separateElement">The face doesn't come and go with the others.</param>
    public static void addUIElement(int ID, UIView element, Vector3 offset, string align, bool separateElement)
    {
        if (!uiMap.TryAdd(ID, new ElementData(element, separateElement)))
            return;
        element.Show(Layer);
    }

    public static UIView? GetUIElement(int ID) => uiMap.GetValueOrDefault(ID)?.content;

    public static void Show()
    {
        m_isOpen = true;
        foreach (var face in uiMap.Values.Where(face => !face.separate))
            face.content.Show(face.content.Parent ?? Layer);
        initUIFace();
    }

    /// <summary>Makes the main HUD out of the patch, if there is none yet.</summary>
    public static void initUIFace()
    {
        if (!uiMap.ContainsKey(UIFaceType.MAINMENU) && hotMgr.appdomain is { } patch && patch.Has(MainMenuClass))
            addUIElement(UIFaceType.MAINMENU, patch.Instantiate<UIView>(MainMenuClass), Vector3.Zero, "", separateElement: false);
    }

    public static void Hide()
    {
        m_isOpen = false;
        foreach (var face in uiMap.Values.Where(face => !face.separate))
            face.content.Hide();
    }

    /// <summary>Gives up a face: a patch takes its own along when it goes.</summary>
    public static void Remove(int ID)
    {
        if (uiMap.Remove(ID, out var face))
            face.content.Dispose();
    }

    sealed record ElementData(UIView content, bool separate);
}
