/// <summary>A hero or a troop that has joined. A tap opens its window.</summary>
public class HeroOrTroopForBattleResult : ResultRow
{
    public Image Image_Bg = null!;
    public Sprite[] Plates = [];
    public Image Image_Icon = null!;
    public Text Text_Kind = null!;
    public StarRow Rect_Stars = null!;

    /// <summary>
    /// Set by either InitUI, so the last row shown decides which window opens. Until then a tap
    /// does nothing.
    /// </summary>
    Action? open;

    public static HeroOrTroopForBattleResult GetheroOrTroopForBag(Transform parent) =>
        Make<HeroOrTroopForBattleResult>("HeroOrTroopForBattleResult", parent);

    public void InitUI(ConfHero row)
    {
        Show(row.name, "battle_result_hero", row.relation, row.star);
        Image_Icon.SetSprite(IconType.HeroIcon, row.icon);
        // The hero is built only on a tap, from the table row at level 1 and rank 1. The window
        // thus shows a fresh hero and not one from the player's collection.
        open = () =>
        {
            var hero = new HeroData();
            hero.InitDataBySn(row.sn, level: 1, rank: 1);
            Window_HeroInfoScript.Open(hero, OpenHeroInfoType.FromBattleResult);
        };
    }

    public void InitUI(ConfTroops row)
    {
        Show(row.name, "battle_result_troop", row.relation, row.star);
        Image_Icon.SetSprite(IconType.TroopsIcon, row.card);
        // As with heroes, a new troop of level 1 is made at each tap; the closure keeps only the
        // row.
        open = () =>
        {
            var troop = new TroopData();
            troop.InitTroopDataBySnAndLevel(row.sn, level: 1);
            Window_TroopInfoScript.Open(troop, OpenTroopInfoType.FromBattleResult);
        };
    }

    protected override void onHandleClick() => open?.Invoke();

    /// <summary>
    /// Elements count from 1 and the plates from 0, so element 3 takes Plates[2]. An element needs
    /// both a ConfRelation row and a plate, or this throws.
    /// </summary>
    void Show(string nameKey, [TextKey] string kindKey, int element, int stars)
    {
        Text_Name.SetI18N(nameKey);
        Text_Kind.SetI18N(kindKey);
        Text_Kind.Tint(ConfRelation.Get(element)!.cardTextLight);
        Image_Bg.Sprite = Plates[element - 1];
        Rect_Stars.Show(stars);
    }
}
