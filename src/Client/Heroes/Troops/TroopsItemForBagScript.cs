/// <summary>A troop in the bag, with its bonuses: 500 by 260.</summary>
public class TroopsItemForBagScript : Component
{
    public GameButton GameButton_Bg = null!;
    public SceneObject Rect_New = null!;
    public Image Image_TroopsIcon = null!;
    public Image Image_Professional = null!;
    public Text Text_Name = null!;
    public Text Text_Level = null!;
    public StarRow Rect_Stars = null!;
    public TroopPropertyRect Rect_Buffs = null!;

    /// <summary>
    /// InitUI sets it and the click handler reads it at the moment of the tap, so a card that has
    /// been given another troop opens the one it shows now.
    /// </summary>
    TroopData troopData = null!;

    public int ID { get; private set; }

    public static TroopsItemForBagScript GetTroopsItemForBag(Transform parent) =>
        UITemplate.Add<TroopsItemForBagScript>("TroopsItemForBagItem/TroopsItemForBag", parent);

    /// <summary>
    /// The relation of the troop must have a row in ConfRelation, because the result is used
    /// without a check for null.
    /// </summary>
    public void InitUI(TroopData troop)
    {
        troopData = troop;
        ID = troop.ID;
        var kind = troop.ConfTroops;
        Rect_New.SetActive(troop.IsNew);
        Image_TroopsIcon.SetSprite(IconType.TroopsIcon, kind.card);
        Image_TroopsIcon.Transform.LocalScale = new(kind.cardScale);
        Image_Professional.SetSprite(IconType.HeroTypeIcon, ConfRelation.Get(kind.relation)!.heroCardRelation);
        Text_Name.Content = TextOf(kind.name);
        Text_Level.SetI18N("UI_Window_EditTeamScript_15", troop.Level);
        Rect_Stars.Show(kind.star);
        // Show hides the row of a bonus that is not among those passed, so a card that is filled
        // again keeps no row of the troop before.
        Rect_Buffs.Show(TroopBonus.Of(troop));
    }

    /// <summary>
    /// FromBag is what makes the info window offer the lock, unless the troop is basic.
    /// </summary>
    protected override void OnCreate() =>
        GameButton_Bg.onEnableClick.Add(() => Window_TroopInfoScript.Open(troopData, OpenTroopInfoType.FromBag));
}
