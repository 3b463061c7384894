/// <summary>
/// The tutorial's controller. What a step does comes from the patch; here are the current step, its kind
/// and the answers that hold without a patch.
/// </summary>
public class GuideManager : Singleton<GuideManager>
{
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
            NotificationManager.Instance.Notify(ApplicationCMD.GuideIdChange, value);
        }
    }

    public bool IsGuide => Id > 0;

    /// <summary>The first tutorial, played on local data.</summary>
    public bool IsForceGuide => IsGuide && Id < 1_000_000;

    public bool IsAccwiz => Id is > 1_000_000 and < 10_000_000;

    public bool IsChapterGuide => Id is >= 10_000_000 and < 20_000_000;

    public bool IsFunctionOpenGuide => Id is >= 30_000_000 and < 40_000_000;

    /// <summary>The battle is the tutorial's own and played without the server.</summary>
    public bool IsLocalGuideBattle => IsForceGuide;

    /// <summary>The player is in the game: the tutorial may begin or go on. The steps live in the patch.</summary>
    public void Init() { }

    /// <summary>Called every frame. The steps live in the patch.</summary>
    public void Update() { }

    /// <summary>The player did what the step asked for.</summary>
    public void Next() { }

    /// <summary>Starts a feature's own guide.</summary>
    /// <param name="accwizeCallback">Runs once the guide is over, at once if it doesn't start.</param>
    /// <returns>Whether it has started.</returns>
    public bool SetAccwiz(int accwizId, Action? accwizeCallback = null)
    {
        EventHelper.Instance.Do(accwizeCallback);
        return false;
    }

    /// <summary>Like <see cref="SetAccwiz"/>, for a guide that the client starts by its own rules.</summary>
    public bool SetLocalAccwiz(int accwizId, Action? accwizeCallback = null) => SetAccwiz(accwizId, accwizeCallback);

    /// <summary>Asks whoever has left the tutorial what he thinks of it.</summary>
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

    /// <summary>What a step may point at has gone.</summary>
    public void Remove(int id) { }

    /// <summary>Keeps touches from the whole screen for a moment.</summary>
    public void TransparentCover(bool active) { }

    /// <summary>The step wants a certain board move.</summary>
    public bool IsMatchOperate() => false;

    /// <summary>Only asked while <see cref="IsMatchOperate"/>: true when the cell is refused.</summary>
    public bool IsCanMove(int x, int y) => true;
}
