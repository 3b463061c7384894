/// <summary>
/// The button of the game's windows. It shrinks while it is held, and a click counts only where its picture is. The tutorial can
/// take the next click for itself (<see cref="onGuideClick"/>, <see cref="IsBanFunction"/>) or make one (<see cref="ExecuteClickEvent"/>).
/// </summary>
public class GameButton : Control, IPointerClick
{
    const float PressedScale = 0.95f;
    const float runTime = 0.06f;

    static readonly Color offColor = Color.Parse("#EFEAF7");

    static Material? disMaterial;

    /// <summary>Off: the button is grey, and its clicks go to <see cref="onUnEnableClick"/>.</summary>
    public bool IsButtonEnable = true;
    public bool IsPlayAnim = true;

    /// <summary>Place in <see cref="ClickSoundNames"/>; counts once <see cref="SetMusicIndex"/> was called.</summary>
    public int PlaySoundNameIndex;

    /// <summary>The tutorial step that waits for this button; the next click clears it.</summary>
    public int TriggerGuideID;

    /// <summary>The next click only runs the tutorial's listeners.</summary>
    public bool IsBanFunction;

    /// <summary>A dark text, which turns light while the button is off.</summary>
    public Text? label;

    [NotStored]
    public int[] ClickSoundNames = [SoundType.MUSIC_Click, SoundType.MUSIC_Collect];

    /// <summary>Called at every press, also of a disabled button.</summary>
    public Action? OnButtonPointerDown;

    readonly List<Action<object>> MsgListeners = [];
    Image? _buttonImage;
    Color? labelColor;
    Vector3 cocheScale;
    Vector3 from;
    Vector3 to;
    float nowRunTime;
    bool isInitCocheScale;
    bool isSetMusci;
    bool isPlay;
    bool isBeginClick;

    public UIEvent onEnableClick { get; set; } = new();

    public UIEvent onUnEnableClick { get; set; } = new();

    /// <summary>The tutorial's listeners for the next click; then they are gone.</summary>
    public UIEvent onGuideClick { get; } = new();

    /// <summary>Somebody would hear of a press or a click.</summary>
    internal bool IsHeard => onEnableClick.Count + onGuideClick.Count + MsgListeners.Count > 0 || OnButtonPointerDown != null;

    static Material? DisabledMaterial => disMaterial = disMaterial.IfAlive() ?? AssetManager.Instance.GraySharedMaterial;

    /// <summary>Adds a listener that gets the button itself; one that is there already is refused.</summary>
    public void AddListener(Action<object> listener)
    {
        if (MsgListeners.Contains(listener))
            Log.Error("Listener is already exist.");
        else
            MsgListeners.Add(listener);
    }

    public void ClearAllListener() => MsgListeners.Clear();

    /// <summary>A disabled button shows its picture for that or, without one, turns grey.</summary>
    public void SetButtonEnable(bool isEnable)
    {
        IsButtonEnable = Interactable = isEnable;
        if (_buttonImage == null)
            _buttonImage = GetComponent<Image>();
        if (_buttonImage != null)
            _buttonImage.Material = isEnable || DisabledSprite != null ? null : DisabledMaterial;
        if (label != null)
        {
            labelColor ??= label.Color;
            label.Color = isEnable ? labelColor.Value : offColor;
        }
    }

    /// <summary>Takes over another button's pictures and the colour of its label.</summary>
    public void LookLike(GameButton other)
    {
        GetComponent<Image>()!.Sprite = other.GetComponent<Image>()!.Sprite;
        (HoverSprite, PressedSprite, DisabledSprite) = (other.HoverSprite, other.PressedSprite, other.DisabledSprite);
        labelColor = other.labelColor ?? other.label!.Color;
        SetButtonEnable(IsButtonEnable);
    }

    /// <summary>Chooses the click sound; an index beyond the list keeps the last one.</summary>
    public void SetMusicIndex(int index)
    {
        isSetMusci = true;
        if (index < ClickSoundNames.Length)
            PlaySoundNameIndex = index;
    }

    /// <summary>Clicks the button, wherever the pointer is.</summary>
    public void ExecuteClickEvent() => clickThis();

    /// <summary>Back to the full size at once.</summary>
    public void ResetButton()
    {
        isPlay = false;
        Transform.LocalScale = cocheScale;
    }

    /// <summary>Whether the button was ever pressed.</summary>
    public bool GetButtonIsClick() => isBeginClick;

    public override void OnPointerDown(PointerEvent e)
    {
        KeepRestScale();
        isBeginClick = true;
        if (IsButtonEnable)
        {
            base.OnPointerDown(e);
            Animate(PressedScale);
        }
        EventHelper.Instance.Do(OnButtonPointerDown);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (IsButtonEnable && isBeginClick)
            Animate(1);
        // The edge has shrunk away from under the pointer, so no click event will come. It may also be that something has come between.
        if (e.MayClick && !IsOwn(e.Hit) && IsOwn(HitsAtFullSize(e.Position).FirstOrDefault()))
            downUpGameButton(e.Position);
    }

    public virtual void OnPointerClick(PointerEvent e) => downUpGameButton(e.Position);

    protected override void OnCreate()
    {
        KeepRestScale();
        if (TargetGraphic == null)
            TargetGraphic = GetComponent<Graphic>() ?? SceneObject.GetComponentBelow<Graphic>(includeInactive: true);
    }

    protected override void OnStart() => SetButtonEnable(IsButtonEnable);

    protected override void OnDisable()
    {
        base.OnDisable();
        ResetButton();
    }

    protected override void OnUpdate()
    {
        if (!isPlay)
            return;
        nowRunTime += Clock.UnscaledDelta;
        Transform.LocalScale = Vector3.Lerp(from, to, Math.Clamp(nowRunTime / runTime, 0, 1));
        isPlay = nowRunTime < runTime;
    }

    /// <summary>Counts the click if it lies on the picture at its full size, whatever covers it, or on a caption beside it.</summary>
    void downUpGameButton(Vector2 position)
    {
        if (TargetGraphic != null && HitsAtFullSize(position).Exists(hit => ReferenceEquals(hit, TargetGraphic.SceneObject) || IsOwn(hit)))
            clickThis();
    }

    bool IsOwn(SceneObject? hit) => ReferenceEquals(PointerInput.HandlerOf<IPointerClick>(hit), SceneObject);

    List<SceneObject> HitsAtFullSize(Vector2 position)
    {
        var shown = Transform.LocalScale;
        Transform.LocalScale = cocheScale;
        var hits = HitTest.All(position);
        Transform.LocalScale = shown;
        return hits;
    }

    void clickThis()
    {
        if (!IsButtonEnable)
        {
            onUnEnableClick.Invoke();
            return;
        }
        SoundManager.Instance.PlaySound(ClickSoundNames[isSetMusci ? PlaySoundNameIndex : 0]);
        if (!IsBanFunction)
        {
            onEnableClick.Invoke();
            foreach (var listener in MsgListeners.ToArray())
                EventHelper.Instance.Do(listener, this);
        }
        onGuideClick.Invoke();
        onGuideClick.Clear();
        IsBanFunction = false;
        TriggerGuideID = 0;
    }

    void Animate(float scale)
    {
        if (IsPlayAnim)
        {
            from = Transform.LocalScale;
            to = cocheScale * scale;
            nowRunTime = 0;
            isPlay = true;
        }
    }

    void KeepRestScale()
    {
        if (!isInitCocheScale)
        {
            cocheScale = Transform.LocalScale;
            isInitCocheScale = true;
        }
    }
}
