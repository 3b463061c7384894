/*
 * Plays a guide's dialogue one line at a time. SetDialog clears what the last line left running,
 * reads the table row that the guide's dialogId names, and sets box, figures, picture, typing and
 * buttons from it. The row in guideDialogConfig marks a line as showing: Clear empties it, and the
 * skip button, the box's fade and a late picture check it. Clear is enough between two lines;
 * Close also removes the figures and hides the root, and Dispose ends the window for good. Taps to
 * go on or skip go to GuideManager.
 */
using System.Collections;
using System.Globalization;

/// <summary>A told scene: somebody on the left or the right, or the narrator, says a line, before a picture or over the game.</summary>
public class Window_GuideDialog
{
    /// <summary>
    /// These three are the values of msgPos in the dialogue table. A row with another number gets
    /// no box and no typing, but still its picture and buttons.
    /// </summary>
    const int Left = 1;
    const int Right = 2;
    const int Middle = 3;
    const float LetterSeconds = 0.03f;
    const float ZombieStays = 0.8f;
    const float ZombieFades = 1.5f;
    const float BobSeconds = 0.8f;
    const float BobTop = 74;
    const float BobBottom = 44;
    const string TopLayer = "_1";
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
    /// <summary>
    /// The bobbing of the next button. It loops without end, so Clear has to stop it.
    /// </summary>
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
        Backgrounds.Cover(BgImage1);
        zombieImage = view.Bind<Image>("BgImage/zombieImage");
        imageBlack = view.Bind<Image>("BlackMod");
        // The manager keeps this handler until Dispose removes it, so a window that is dropped
        // must be disposed of, not just closed.
        NotificationManager.Instance.Add(ApplicationCMD.ON_HIDE_GUIDE_DIALOG_BLACK, OnHideBlack);
    }

    public bool IsOpen() => guideDialogConfig != null;

    public void SetDialog(ConfGuideClient guideClient)
    {
        // Must come before the new line starts anything: it stops every routine on imageBlack, and
        // the old typing would otherwise go on writing to its label.
        Clear();
        mSceneObject.SetActive(true);
        _guideClient = guideClient;
        var row = guideDialogConfig = ConfGuideDialog.Get(guideClient.dialogId)!;
        zombieImage.SceneObject.SetActive(row.additionImage == 1);
        // The fade of an earlier line may have left the image transparent.
        zombieImage.Color = Color.White;

        var message = MessageOf(row);
        // The box is set before the figure, because Say rewinds the fade that SetDialogAnim,
        // handed on by SetRole, plays. The narrator has no figure to wait for, so his fade starts
        // directly.
        switch (row.msgPos)
        {
            case Left:
                SetLeftDialog(row.leftRoleName, message);
                SetRole(row);
                break;
            case Right:
                SetRightDialog(row.rightRoleName, message);
                SetRole(row);
                break;
            case Middle:
                DestroyRole();
                SetMiddleDialog(message);
                SetDialogAnim();
                break;
        }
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
        // Held in a local because the action empties the field itself; the result tells whether
        // typing was under way before the call.
        var finish = finishTyping;
        finish?.Invoke();
        return finish != null;
    }

    /// <summary>Takes the words and the buttons away. Picture and figures stay.</summary>
    public void Clear()
    {
        StopAllRoutine();
        mySequence?.Stop();
        left.EndSlide();
        right.EndSlide();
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

    /// <summary>With the player's name in it. A stray brace must not cost the line.</summary>
    static string MessageOf(ConfGuideDialog row)
    {
        var line = TextOf(row.msg);
        try
        {
            // {0} in the line stands for the name: "Run, {0}!" becomes "Run, Ann!". A line that
            // asks for {1} throws as a stray brace does, and is shown raw.
            return string.Format(CultureInfo.InvariantCulture, line, PlayerText.Plain(PlayerModel.Instance.Name));
        }
        catch (FormatException)
        {
            return line;
        }
    }

    /// <summary>
    /// A picture is named after its enum member plus the ending: UI_guide_scene_step_002 for the
    /// lower layer, UI_guide_scene_step_002_1 for the upper.
    /// </summary>
    static Sprite? Layer(IconType scene, string ending) => AssetManager.Instance.LoadSpriteItem(scene, $"{scene}{ending}");

    void OnClickSkip()
    {
        if (guideDialogConfig == null)
            return;
        GuideManager.Instance.SkipSendEvent(guideDialogConfig.sn);
        // When the check answers true, the guide isn't skipped here; nextUtGo appears instead and
        // stays until the next SetDialog hides it.
        if (battleCheck.CheckToBattle(_guideClient!.skipId))
            nextUtGo.SetActive(true);
        else
            GuideManager.Instance.Skip();
    }

    /// <summary>
    /// The sender must pass a boxed int; unboxing accepts no other number type.
    /// </summary>
    void OnHideBlack(object? alpha) => imageBlack.Color = imageBlack.Color.WithAlpha((int)alpha!);

    void SetLeftDialog(string nameKey, string message) => Say(left, nameKey, message);

    void SetRightDialog(string nameKey, string message) => Say(right, nameKey, message);

    void Say(DialogSpeaker speaker, string nameKey, string message)
    {
        speaker.Box.SetActive(true);
        speaker.DialogTween.ResetToBeginning();
        speaker.DialogName.SetI18N(nameKey);
        StartRoutine(TypeTextEffect(speaker.DialogMsg, message));
    }

    void SetMiddleDialog(string message)
    {
        middleDialog.SetActive(true);
        middleDialogTween.ResetToBeginning();
        StartRoutine(TypeTextEffect(middleDialogMsg, message));
    }

    /// <summary>Fades in the box of the one who speaks.</summary>
    void SetDialogAnim()
    {
        // With no line showing, the config is null and nothing fades, so a call that comes after
        // Clear does no harm.
        var fade = guideDialogConfig?.msgPos switch
        {
            Left => left.DialogTween,
            Right => right.DialogTween,
            Middle => middleDialogTween,
            _ => null,
        };
        fade?.PlayForward();
    }

    /// <summary>
    /// With msgPos 1 the left figure is loaded and placed, while the right one keeps what an
    /// earlier line gave it and is just scaled and greyed. The box's fade goes along as a callback
    /// to SetRolePos.
    /// </summary>
    void SetRole(ConfGuideDialog row)
    {
        var (leftRole, rightRole) = (DialogSpeaker.LeftOf(row), DialogSpeaker.RightOf(row));
        var isLeft = row.msgPos == Left;
        var speaker = isLeft ? left : right;
        var role = isLeft ? leftRole : rightRole;
        speaker.SetRoleData(role);
        left.SetRoleScale(leftRole.Scale);
        right.SetRoleScale(rightRole.Scale);
        speaker.SetRolePos(role, slides: row.dialogAnim == 1, SetDialogAnim);
        SetRoleColor(isLeft);
    }

    /// <summary>Who listens is grey.</summary>
    void SetRoleColor(bool isLeft)
    {
        (isLeft ? left : right).Display.SetNormal();
        (isLeft ? right : left).Display.SetGray();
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
        if (name == "")
            return;
        var scene = EnumHelper.GetEnumValues<IconType>(name);
        ShowScene(scene);
        // ShowScene has already put up what could be loaded at once, perhaps the default; the
        // callback shows the scene again when its asset has come.
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(name, AssetType.IconObjectDictionary, LoadAssetCallback);

        void LoadAssetCallback(LoadAssetItem loaded)
        {
            // By now the window may be destroyed, closed or at a line with another picture, and a
            // late asset must not replace that one.
            if (loaded.Obj != null && BgImage1 != null && guideDialogConfig?.dialogBg == loaded.FileName)
                ShowScene(scene);
        }
    }

    void ShowScene(IconType scene)
    {
        BgImage1.Sprite = Layer(scene, "");
        BgImage2.Sprite = Layer(scene, TopLayer);
        // The two assignments above overwrite the last scene even with null, which is what lets
        // the default step in.
        CheckToDefaultBg();
    }

    /// <summary>A scene that is still to be fetched has the usual one in its place.</summary>
    void CheckToDefaultBg()
    {
        BgImage1.Sprite ??= Layer(DefaultScene, "");
        BgImage2.Sprite ??= Layer(DefaultScene, TopLayer);
    }

    IEnumerator TypeTextEffect(Text label, string message, float pause = LetterSeconds)
    {
        label.Content = message;
        finishTyping = () =>
        {
            finishTyping = null;
            label.VisibleCharacters = int.MaxValue;
        };
        var start = Clock.Time;
        // The count comes from elapsed time, so a slow frame reveals several letters at once:
        // after 0.1 s it is 1 + (int)3.33 = 4. finishTyping is tested first, or a line just
        // completed would be cut short again. An empty or one-letter message ends without waiting.
        while (finishTyping != null && (label.VisibleCharacters = 1 + (int)((Clock.Time - start) / pause)) < label.CharacterCount)
            yield return null;
        // At the natural end this empties finishTyping, so a later FinishTyping returns false.
        FinishTyping();
    }

    /// <summary>
    /// The image stays 0.8 s and fades over 1.5 s, so it is gone 2.3 s after the line began.
    /// </summary>
    IEnumerator ZombieDisapper()
    {
        yield return Wait.Seconds(ZombieStays);
        new Tween(ZombieFades, share => zombieImage.Color = Color.White.WithAlpha(1 - share), zombieImage).SetUnscaled();
    }

    /// <summary>
    /// This class is no Component, so its routines run on imageBlack.
    /// </summary>
    void StartRoutine(IEnumerator routine) => imageBlack.StartRoutine(routine);

    void StopAllRoutine()
    {
        // A stopped routine never reaches its own FinishTyping, so the field is emptied here.
        finishTyping = null;
        imageBlack.StopAllRoutines();
        // The fade is a tween that outlives the routine which started it, so stopping the routines
        // doesn't end it.
        Tween.StopOf(zombieImage);
    }
}
