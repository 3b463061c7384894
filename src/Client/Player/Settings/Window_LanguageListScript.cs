/// <summary>The languages that the game offers. A tap on one of them makes the change.</summary>
public class Window_LanguageListScript : DialogWindow
{
    /// <summary>
    /// The rows made so far, handed to RefreshItemList at each initUI, so the list has to outlive a
    /// single drawing.
    /// </summary>
    readonly List<SettingLanguageItemScript> _itemList = [];
    ScrollRect ScrollView = null!;

    protected override void bindingData()
    {
        ScrollView = Bind<ScrollRect>("ScrollView");
        BindButton("GameButton_Cancel", closeUI);
        BindButton("GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        var path = ResourcePath.GetUITemplatePath(GameUINames.SettingLanguageItem);
        // Without the template no row can be made, and the list stays as it was.
        if (AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab") is not { } template)
            return;
        // Only languages with isOpen at 1 get a row. ProcessItemCard fills it and marks the
        // player's own.
        CanvasHelper.RefreshItemList(
            ConfGameLanguage.array.FindAll(static language => language.isOpen == 1),
            _itemList,
            template.GetComponent<SettingLanguageItemScript>()!,
            ScrollView.Content!,
            SettingLanguageItemScript.ProcessItemCard
        );
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        // The rows must not be used again once the window is disposed of.
        _itemList.Clear();
    }
}
