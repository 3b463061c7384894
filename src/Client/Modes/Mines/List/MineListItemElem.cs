/*
 * Draws one mine of a page from its DMineInfo and opens the pop-up over it when tapped.
 * MineListItem calls SetData for each of its places, with null for one that stays empty. The mine
 * is kept in mMineInfo, which the countdown and the tap handler read later, so both act on the
 * mine drawn last.
 */
using System.Text.RegularExpressions;

/// <summary>One mine on a page, with who holds it. Its style is "mine-place".</summary>
public partial class MineListItemElem : Follower
{
    static readonly Color ownName = Color.Parse("#FFD35C");
    static readonly Color otherName = Color.Parse("#FFF3DC");

    public Image icon = null!;
    public Image Image_Left = null!;
    public Text Text_Level = null!;
    public Text Text_Name = null!;
    public SceneObject power_bg = null!;
    public Text power = null!;
    public HoldingBar Slider_Time = null!;

    /// <summary>The fire of the team that holds it.</summary>
    public SceneObject fire = null!;

    /// <summary>Somebody is fighting for it.</summary>
    public SceneObject swords = null!;

    /// <summary>Everything that a tap may hit.</summary>
    public GameButton[] buttons = [];

    public DMineInfo? mMineInfo { get; private set; }

    /// <summary>A holder's name without its colours.</summary>
    public static string CheckName(string? name) => ColourTag().Replace(name ?? "", "").TrimStart('#');

    /// <summary>Without a mine the place is empty.</summary>
    public void SetData(DMineInfo? mine)
    {
        mMineInfo = mine;
        SceneObject.SetActive(mine != null);
        if (mine == null)
            return;
        var level = MineBattleModel.Instance.curMineLv;
        // The template exists for mines that come through MineListItem: it groups them by their
        // template's type, and one without a template lands in no group that it reads.
        icon.SetSprite(IconType.MineBattle, ConfMineTemplate.Get(mine.mineSn)!.icon);
        // The level is the one being viewed, not a value of the mine. Level 1 and mines held by an
        // NPC share a frame.
        Image_Left.SetSprite(IconType.MineBattle, level == 1 || mine.isNpc ? "Ui_mine_war_frame_009" : "Ui_mine_war_frame_010");
        Text_Level.Content = $"{level}";
        var holder = mine.isNpc ? TextOf("UI_Windows_Minewar_defender_npc") : CheckName(mine.targetName);
        Text_Name.ShowName(TextOf("UI_Windows_Minewar_defender_player", holder));
        Text_Name.Color = mine.targetId == PlayerModel.Instance.ID ? ownName : otherName;
        power_bg.SetActive(!mine.isNpc);
        power.Content = $"{mine.power}";
        fire.SetActive(!mine.isNpc);
        swords.SetActive(mine.isLock);
        SetCdTime();
    }

    protected override void OnCreate()
    {
        foreach (var button in buttons)
            button.onEnableClick.Add(ClickMine);
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(SetCdTime);

    /// <summary>
    /// Takes out the tags but not the text between them, as the lazy match stops at the first
    /// "&gt;": "&lt;color=#FF0000&gt;Ann&lt;/color&gt;" and "&lt;#FF0000&gt;Ann" both give "Ann".
    /// CheckName then drops leading "#" signs.
    /// </summary>
    [GeneratedRegex("<(color=|#).*?>|</color>", RegexOptions.IgnoreCase)]
    private static partial Regex ColourTag();

    void SetCdTime()
    {
        if (mMineInfo != null)
            Slider_Time.Show(mMineInfo);
    }

    void ClickMine()
    {
        // Must be set before the pop-up opens, because its attack button reads the mine from the
        // model.
        MineBattleModel.Instance.mCurClickMine = mMineInfo;
        Window_MineOperate.Open(new(Transform, mMineInfo!));
    }
}
