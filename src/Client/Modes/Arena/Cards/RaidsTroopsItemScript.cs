/// <summary>A troop of another player's team, as large as a slot card.</summary>
public class RaidsTroopsItemScript : Component
{
    public GameButton GameButton_Bg = null!;
    public Image Image_TroopsIcon = null!;
    public Image Image_Fram = null!;
    public Image Image_Professional = null!;
    public StarRow Rect_Stars = null!;
    public Text Text_Level = null!;

    public TroopData TroopData { get; private set; } = null!;

    public static RaidsTroopsItemScript GetTroopsItem(Transform parent, string template = "Window_Raids/TroopsItem") =>
        UITemplate.Add<RaidsTroopsItemScript>(template, parent);

    /// <summary>
    /// Needs a troop with its ConfTroops and a known relation; there is no empty look as on a
    /// hero's card.
    /// </summary>
    public void InitUI(TroopData data)
    {
        // The tap handler is added once and reads this property when tapped, so a card filled
        // again opens its latest troop.
        TroopData = data;
        var kind = data.ConfTroops;
        Image_TroopsIcon.SetSprite(IconType.TroopsIcon, kind.card);
        // Set on each fill, since the scale belongs to the troop and would otherwise stay from the
        // one before.
        Image_TroopsIcon.Transform.LocalScale = new(kind.cardScale);
        Image_Fram.SetSprite(IconType.HeroFrame, ConfRelation.Get(kind.relation)!.troopFrameImage);
        Image_Professional.SetSprite(IconType.HeroTypeIcon, kind.typeIcon);
        Text_Level.SetI18N("UI_Window_EditTeamScript_15", data.Level);
        Rect_Stars.Show(kind.star);
    }

    protected override void OnCreate() =>
        GameButton_Bg.onEnableClick.Add(() => Window_TroopInfoScript.Open(TroopData, OpenTroopInfoType.FromRaidsPlayerInfo));
}
