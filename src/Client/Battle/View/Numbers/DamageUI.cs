/// <summary>A number or a word that floats over a fighter. It is invisible until <see cref="DamageUIManager"/> lets it start.</summary>
public class DamageUI : Component
{
    public const string commonSkin = "putong_fnt";
    public const string strickSkin = "baoji_fnt";
    public const string strengthSkin = "zengqiang_fnt";
    public const string weakSkin = "xueruo_fnt";
    public const string recoverSkin = "huixue_fnt";

    /// <summary>For the word of an enemy who is guarded by another.</summary>
    public const string xueliangrSkin = "xueliang_fnt";

    /// <summary>For a miss and all other words about a state.</summary>
    public const string missSkin = "purple_fnt";

    /// <summary>For a taunt.</summary>
    public const string ReadSkin = "Red_fnt";

    /// <summary>For a gain of shield.</summary>
    public const string BlueSkin = "Blue_fnt";

    const float Seconds = 1.3f;

    /// <summary>Words are longer than numbers and matter less.</summary>
    const float WordSize = 0.56f;

    static readonly Color RedOutLine = Color.Parse("#5A0000");
    static readonly Color BlackOutLine = Color.Parse("#191430");
    static readonly Look common = new(1.2f, "#ffc457", "#ffec78", BlackOutLine);
    static readonly Dictionary<string, Look> looks = new()
    {
        [strengthSkin] = new(1.2f, "#e2561a", "#ff9d03", RedOutLine),
        [strickSkin] = new(1.2f, "#04cfb0", "#09ffff", RedOutLine),
        [weakSkin] = new(1, "#7d7d7d", "#d1d1d1", BlackOutLine),
        [recoverSkin] = new(1, "#2cd74f", "#05b52a", BlackOutLine),
        [xueliangrSkin] = new(1, "#2cd74f", "#05b52a", BlackOutLine),
        [missSkin] = new(1.3f, "#f7ebdd", "#9b00ff", BlackOutLine),
        [ReadSkin] = new(1, "#FFA100", "#EE007C", BlackOutLine),
        [BlueSkin] = new(1, "#55DCFF", "#1235FF", BlackOutLine),
    };

    public Text label = null!;
    public Image BuffImg = null!;
    public ClipPlayer BattleRoadAnim = null!;

    [NotStored]
    public bool IsInUse;

    float lableSize;
    Action? callBack;

    sealed record Look(float Size, string Top, string Bottom, Color Outline);

    /// <summary>From its middle to its farther end, with the icon on its left.</summary>
    public float HalfWidth => label.PreferredSize.X / 2 + (BuffImg.SceneObject.ActiveSelf ? BuffImg.Transform.Size.X : 0);

    /// <param name="callBack">Runs when it has faded.</param>
    public void show(string textContent, string textFont, Action? callBack, string buffIcon)
    {
        this.callBack = callBack;
        BattleRoadAnim.SceneObject.SetActive(false);
        label.Content = textContent;
        var isWord = !textContent.All(char.IsAsciiDigit);
        ChangeType(looks.GetValueOrDefault(textFont, common), isWord);
        BattleRoadAnim.PlayOnEnable = isWord ? "stand" : "float";
        BuffImg.SceneObject.SetActive(buffIcon != "");
        if (buffIcon != "")
        {
            BuffImg.SetSprite(IconType.Buff, buffIcon);
            BuffImg.Transform.SetAnchorPositionX(-label.PreferredSize.X / 2);
        }
        DamageUIManager.Instance.AddDamageUI(Begin);
    }

    void ChangeType(Look look, bool isWord)
    {
        if (lableSize == 0)
            lableSize = label.FontSize;
        label.FontSize = lableSize * look.Size * (isWord ? WordSize : 1);
        label.TopColor = Color.Parse(look.Top);
        label.BottomColor = Color.Parse(look.Bottom);
        label.OutlineColor = label.ShadowColor = look.Outline;
    }

    void Begin()
    {
        BattleRoadAnim.SceneObject.SetActive(true);
        Tween.After(Seconds, handleOnShowOneFinished, this);
    }

    void handleOnShowOneFinished()
    {
        EventHelper.Instance.Do(callBack);
        BattlePreLoadRes.unSpawnDamageUIItem(this);
    }
}
