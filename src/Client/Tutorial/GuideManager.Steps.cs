using System.Collections;

// What the game tells and asks the tutorial. The patch fills these slots; here are the answers that hold without it.
public partial class GuideManager
{
    /// <summary>The player is in the game: the tutorial may begin or go on.</summary>
    public void Init() { }

    /// <summary>Called every frame.</summary>
    public void Update() { }

    /// <summary>The login has brought the saved <see cref="ClientSet"/>.</summary>
    public void HandleClientSet(string? clientSetJson) { }

    /// <summary>The player did what the step asked for. Test <see cref="IsGuide"/> first, and <see cref="Id"/> if the step is known.</summary>
    public void Next() { }

    public void Skip() { }

    /// <summary>The player has pressed the back key, which leads nowhere now.</summary>
    public void Insist() { }

    /// <summary>Goes on at that step.</summary>
    public void SetGuideId(int guideId) { }

    /// <summary>Reports that the player has skipped that dialog.</summary>
    public void SkipSendEvent(int id) { }

    /// <summary>Drops the guide that runs.</summary>
    /// <param name="isReconnect">The player has left for the login. Otherwise they have had enough, and the guide counts as done.</param>
    public void Clear(bool isReconnect) { }

    public void RemoveGuide(bool isReconnect) { }

    // Targets

    /// <summary>Offers an element for steps to point at, until <see cref="Remove"/>.</summary>
    public void Add(int id, Transform obj, Action? callBack = null) { }

    public void Remove(int id) { }

    public bool Contains(int id) => false;

    /// <summary>What the step points at.</summary>
    public Transform? GetGuideTf() => null;

    /// <summary>Keeps touches from the whole screen for a moment.</summary>
    public void TransparentCover(bool active) { }

    public bool IsTransparentCover() => false;

    // The board

    /// <summary>The step wants a certain board move.</summary>
    public bool IsMatchOperate() => false;

    /// <summary>Only asked while <see cref="IsMatchOperate"/>: true when the cell is refused.</summary>
    public bool IsCanMove(int x, int y) => true;

    /// <summary>The step ends when the board is the player's again.</summary>
    public bool IsNextMatchOperate() => false;

    // The features' own guides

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

    /// <summary>Starts the guide even where <see cref="SetAccwiz"/> would refuse.</summary>
    public void ForceAccwize(int accwizId, Action? accwizeCallback = null) { }

    public bool IsCompleteAccwiz(int accwizId) => false;

    /// <summary>Shows or clears the zombies of an area of the home.</summary>
    public static void SetZombieState(int areaId, bool active) { }

    // Slots that the game never calls: a patch may use them among its own steps

    public static void InitialGuideData() { }

    public static void HandleUIFaceFinalShow() { }

    public void CheckGuide() { }

    public void CheckGuideId() { }

    public int GetGuideId(int id) => -1;

    /// <summary>Looks at the step that runs, whatever it is asked about.</summary>
    public bool CheckIsChapterGuide(int id) => Id > GuideId.ChapterGuideStartId;

    public void OpenWindow(string uiName) { }

    public void OnTriggerBlackBgTextWithTarget() { }

    public void OnTriggerBlackBgTextGuide() { }

    public void OnTriggerBlackTransitionGuide() { }

    public void OnTriggerTransparentCoverGuide() { }

    public IEnumerator OnTriggerButtonClickGuide()
    {
        yield break;
    }

    public void OnTriggerBattleGuide() { }

    public void StartBattleBlackTransitionGuide() { }

    public void ShowBattleScreen(int screenId) { }

    public void DoBattleGuideStep() { }

    public void RemoveBeforeLoadGuideBattle() { }

    public void SendGuideEvent(int guideId, bool before) { }

    public void SendGuideInfoToServer(int guideId) { }

    public void OnBecomeSpecialGuideId() { }

    public void OnResumeSpecialGuideId(ref int id) { }
}
