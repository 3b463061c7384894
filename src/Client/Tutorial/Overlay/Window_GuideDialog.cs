using System.Collections;

/// <summary>A told scene: somebody on the left or the right, or the narrator, says a line, before a picture or over the game.</summary>
public class Window_GuideDialog
{
    const int Left = 1;
    const int Right = 2;
    const int Middle = 3;
    const float LetterSeconds = 0.03f;
    const float ZombieStays = 0.8f;
    const float ZombieFades = 1.5f;
    const float BobSeconds = 0.8f;
    const float BobTop = 74;
    const float BobBottom = 44;
    const IconType DefaultScene = IconType.UI_guide_scene_step_002;

    /// <summary>The name of the picture behind it; empty without one.</summary>
    public string GuideSceneStepCommon = "";

    readonly SceneObject mSceneObject;
    readonly DialogSpeaker left;
    readonly DialogSpeaker right;
    readonly SceneObject middleDialog;
    readonly Text middleDialogMsg;
    readonly UTweenAlpha middleDialogTween;
    readonly SceneObject skipGo;
    readonly GameButton nextBtn;
    readonly SceneObject nextUtGo;
    readonly Image BgImage1;
    readonly Image BgImage2;
    readonly Image imageBlack;
    readonly Image zombieImage;
    readonly GuideBattleCheck battleCheck = new();

    ConfGuideDialog? guideDialogConfig;
    ConfGuideClient? _guideClient;
    Tween? mySequence;

    /// <summary>Shows the rest of the line that is being typed.</summary>
    Action? finishTyping;

    public Window_GuideDialog(SceneObject root)
    {
        mSceneObject = root;
        var view = root.Transform;
        left = view.Bind<DialogSpeaker>("LeftRole");
        right = view.Bind<DialogSpeaker>("RightRole");
        middleDialog = view.Bind<SceneObject>("MiddleDialog");
        middleDialogTween = view.Bind<UTweenAlpha>("MiddleDialog");
        middleDialogMsg = view.Bind<Text>("MiddleDialog/Image/DialogText");
        skipGo = view.Bind<SceneObject>("LeftLowerSkip");
        view.BindButton("LeftLowerSkip/SkipBtn", OnClickSkip);
        nextBtn = view.BindButton("RightLowerNext/NextBtn", OnClickNext);
        nextUtGo = view.Bind<SceneObject>("RightLowerNext/NextBtn/Rect_Ut");
        BgImage1 = view.BindButton("BgImage", OnClickNext).GetComponent<Image>()!;
        BgImage2 = view.BindButton("BgImage/Top", OnClickNext).GetComponent<Image>()!;
        zombieImage = view.Bind<Image>("BgImage/zombieImage");
        imageBlack = view.Bind<Image>("BlackMod");
        NotificationManager.Instance.Add(ApplicationCMD.ON_HIDE_GUIDE_DIALOG_BLACK, OnHideBlack);
    }

    public bool IsOpen() => guideDialogConfig != null;

    public void SetDialog(ConfGuideClient guideClient)
    {
        Clear();
        mSceneObject.SetActive(true);
        _guideClient = guideClient;
        var row = guideDialogConfig = ConfGuideDialog.Get(guideClient.dialogId)!;
        zombieImage.SceneObject.SetActive(row.additionImage == 1);
        zombieImage.Color = Color.White;

        var message = MessageOf(row);
        if (row.msgPos is Left or Right)
            SetRole(row, message);
        else if (row.msgPos == Middle)
            SetMiddleDialog(message);
        SetBackground(row.dialogBg);

        skipGo.SetActive(guideClient.skipId != 0);
        nextBtn.SceneObject.SetActive(true);
        nextUtGo.SetActive(false);
        battleCheck.Open();
        mySequence = new Tween(BobSeconds, Bob, nextBtn).SetEase(Ease.InOutSine).SetLoops(-1, backAndForth: true);
        if (row.shadowDisappear == 1)
            StartRoutine(ZombieDisapper());

        void Bob(float share) => nextBtn.Transform.AnchoredPosition = new(0, float.Lerp(BobTop, BobBottom, share));
    }

    /// <summary>Shows the whole line at once; false when it is whole already.</summary>
    public bool FinishTyping()
    {
        var finish = finishTyping;
        finish?.Invoke();
        return finish != null;
    }

    /// <summary>Takes the words and the buttons away. Picture and figures stay.</summary>
    public void Clear()
    {
        StopAllRoutine();
        mySequence?.Stop();
        foreach (var part in new[] { left.Box, right.Box, middleDialog, skipGo, nextBtn.SceneObject })
            part.SetActive(false);
        guideDialogConfig = null;
    }

    public void Close()
    {
        Clear();
        DestroyRole();
        mSceneObject.SetActive(false);
        battleCheck.Close();
    }

    public void Dispose()
    {
        Close();
        NotificationManager.Instance.Remove(ApplicationCMD.ON_HIDE_GUIDE_DIALOG_BLACK, OnHideBlack);
        EngineObject.Destroy(mSceneObject);
    }

    static void OnClickNext() => GuideManager.Instance.Next();

    /// <summary>Not formatted, so that a stray brace can't cost the line.</summary>
    static string MessageOf(ConfGuideDialog row) =>
        row.msg == "" ? "" : TextOf(row.msg).Replace("{0}", PlayerText.Plain(PlayerModel.Instance.Name));

    void OnClickSkip()
    {
        if (guideDialogConfig == null)
            return;
        GuideManager.Instance.SkipSendEvent(guideDialogConfig.sn);
        if (battleCheck.CheckToBattle(_guideClient!.skipId))
            nextUtGo.SetActive(true);
        else
            GuideManager.Instance.Skip();
    }

    void OnHideBlack(object? alpha) => imageBlack.Color = imageBlack.Color.WithAlpha((int)alpha!);

    void SetRole(ConfGuideDialog row, string message)
    {
        var (leftRole, rightRole) = (DialogSpeaker.LeftOf(row), DialogSpeaker.RightOf(row));
        var (speaker, role, listener) = row.msgPos == Left ? (left, leftRole, right) : (right, rightRole, left);
        speaker.Box.SetActive(true);
        speaker.DialogTween.ResetToBeginning();
        speaker.DialogName.SetI18N(role.Name);
        StartRoutine(TypeTextEffect(speaker.DialogMsg, message));

        speaker.SetRoleData(role);
        left.SetRoleScale(leftRole.Scale);
        right.SetRoleScale(rightRole.Scale);
        speaker.SetRolePos(role, slides: row.dialogAnim == 1, speaker.DialogTween.PlayForward);
        speaker.Display.SetNormal();
        listener.Display.SetGray();
    }

    void SetMiddleDialog(string message)
    {
        DestroyRole();
        middleDialog.SetActive(true);
        middleDialogTween.PlayForward();
        StartRoutine(TypeTextEffect(middleDialogMsg, message));
    }

    void DestroyRole()
    {
        left.DestroyRole();
        right.DestroyRole();
    }

    void SetBackground(string name)
    {
        GuideSceneStepCommon = name;
        BgImage1.Color = BgImage2.Color = Color.White.WithAlpha(name == "" ? 0 : 1);
        BgImage1.Transform.LocalScale = new(LayerManager.Instance.UIAspectRatioInfo.EnlargeMultiple);
        if (name == "")
            return;

        var scene = EnumHelper.GetEnumValues<IconType>(name);
        ShowScene(scene);
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(name, AssetType.IconObjectDictionary, LoadAssetCallback);

        void LoadAssetCallback(LoadAssetItem loaded)
        {
            if (loaded.Obj != null && BgImage1 != null && guideDialogConfig?.dialogBg == loaded.FileName)
                ShowScene(scene);
        }
    }

    /// <summary>A scene that is still to be fetched has the usual one in its place.</summary>
    void ShowScene(IconType scene)
    {
        BgImage1.Sprite = Layer(scene, "") ?? Layer(DefaultScene, "");
        BgImage2.Sprite = Layer(scene, "_1") ?? Layer(DefaultScene, "_1");

        static Sprite? Layer(IconType scene, string ending) => AssetManager.Instance.LoadSpriteItem(scene, $"{scene}{ending}");
    }

    /// <summary>The letters to come are there, unseen, so that no word jumps to the next line.</summary>
    IEnumerator TypeTextEffect(Text label, string message, float pause = LetterSeconds)
    {
        finishTyping = () =>
        {
            finishTyping = null;
            label.Content = message;
        };
        var start = Clock.Time;
        for (var shown = 1; shown < message.Length && finishTyping != null; shown = 1 + (int)((Clock.Time - start) / pause))
        {
            label.Content = $"{message[..shown]}<color=#00000000>{message[shown..]}</color>";
            yield return null;
        }
        FinishTyping();
    }

    IEnumerator ZombieDisapper()
    {
        yield return Wait.Seconds(ZombieStays);
        new Tween(ZombieFades, share => zombieImage.Color = Color.White.WithAlpha(1 - share), zombieImage).SetUnscaled();
    }

    void StartRoutine(IEnumerator routine) => imageBlack.StartRoutine(routine);

    void StopAllRoutine()
    {
        finishTyping = null;
        imageBlack.StopAllRoutines();
        Tween.StopOf(zombieImage);
    }
}
