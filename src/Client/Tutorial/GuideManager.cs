/// <summary>The tutorial's controller: the step that runs, and its kind. What a step does comes from the patch.</summary>
public partial class GuideManager : Singleton<GuideManager>, IPlayerData
{
    /// <summary>What steps may point at, by target id.</summary>
    public readonly Dictionary<int, Transform> objDic = [];
    public readonly Dictionary<int, Action> callBackDic = [];
    public readonly List<int> _hardCodeAdd = [];
    public ClientSet? clientSet;

    /// <summary>The tutorial's two windows. The patch makes them when they are first needed.</summary>
    public Window_GuideMask? GuideMask;
    public Window_GuideDialog? guideDialog;

    /// <summary>The move that the step wants on the board.</summary>
    public GuideBattleData? _guideBattleData;

    /// <summary>The row of the step that runs.</summary>
    public ConfGuideClient? nowData;

    /// <summary>For the routines of steps.</summary>
    public readonly Wait _waitForEndOfFrame = Wait.EndOfFrame;

    /// <summary>Runs when the feature's guide is over.</summary>
    public Action? accwizeCallback;

    /// <summary>The level of the guide's battle that is on its way.</summary>
    public int _toBattleLevelId;

    int _id;
    SceneObject? questionPanel;
    Window_Questionnaire? questionnaire;

    /// <summary>The step that runs; 0 without a guide.</summary>
    public int Id
    {
        get => _id;
        set
        {
            if (_id == value)
                return;
            _id = value;
            Guidance.Instance.HoldsStill = IsGuide;
            Guidance.Instance.IsOffline = IsForceGuide;
            NotificationManager.Instance.Notify(ApplicationCMD.GuideIdChange, value);
        }
    }

    public bool IsGuide => Id > 0;

    /// <summary>The first tutorial, played on local data.</summary>
    public bool IsForceGuide => IsGuide && Id <= GuideId.LastForceEndId;

    /// <summary>A short guide or story that a feature has started.</summary>
    public bool IsAccwiz => Id is > 1_000_000 and < GuideId.ChapterGuideStartId;

    public bool IsChapterGuide => Id is >= GuideId.ChapterGuideStartId and < GuideId.ChapterGuideEndId;

    public bool IsFunctionOpenGuide => Id is >= GuideId.FunctionOpenGuideStartId and < GuideId.FunctionOpenGuideEndId;

    /// <summary>The battle is the tutorial's own and played without the server.</summary>
    public bool IsLocalGuideBattle => IsForceGuide;

    public void AddHardCodeGuideId(int guideId) => _hardCodeAdd.Add(guideId);

    /// <summary>Fetches the backgrounds and figures of a story ahead of need.</summary>
    /// <returns>Whether anything had to be fetched.</returns>
    public bool StoryResourceDownload(int guideId)
    {
        var paths = StoryResources(guideId);
        return paths.Count(static path => RemoteResourcesManager.Instance.DownLoadFile(path, ".prefab", typeof(SceneObject)) != null) > 0;
    }

    /// <summary>Asks whoever has left the tutorial what they think of it.</summary>
    public void ShowQuestionDialog()
    {
        if (questionPanel == null)
        {
            var path = ResourcePath.GetUITemplatePath(GameUINames.GuideQuestionDialog);
            if (AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab") is not { } template)
                return;
            questionPanel = template.Copy(LayerManager.GetLayerContainer(LayerType.GuideLayer));
            questionnaire = new(questionPanel);
            questionPanel.Transform.BindButton("bg/GameButton_Close", questionnaire.Close);
        }
        questionnaire!.Show();
    }

    void IPlayerData.ClearData() => Clear(isReconnect: true);

    /// <summary>What the dialogs of a chain of steps show, backgrounds first; nothing when one of the steps is no dialog.</summary>
    internal static List<string> StoryResources(int guideId)
    {
        List<ConfGuideDialog> dialogs = [];
        HashSet<int> seen = [];
        for (var step = ConfGuideClient.Get(guideId); step != null && seen.Add(step.sn); step = ConfGuideClient.Get(step.nextId))
        {
            if (ConfGuideDialog.Get(step.dialogId) is not { } dialog)
                return [];
            dialogs.Add(dialog);
        }
        var backgrounds = Named(dialogs.Select(static dialog => dialog.dialogBg));
        var roles = Named(dialogs.SelectMany(static dialog => new[] { dialog.leftRoleRes, dialog.rightRoleRes }));
        return [.. backgrounds.Select(ResourcePath.GetIconObjectDictionaryPath), .. roles.Select(ResourcePath.GetSkeletonPath)];

        static IEnumerable<string> Named(IEnumerable<string> names) => names.Where(static name => !string.IsNullOrEmpty(name)).Distinct();
    }
}
